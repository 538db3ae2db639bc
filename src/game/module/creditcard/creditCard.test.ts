import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { nodeAt, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { CreditCardController } from './CreditCardController';
import { CreditCardBtn } from './runtime/CreditCardBtn';

test('a loan of thousands is told as what it is', async () => {
  const game = await startBesideServer({ borrow_first: 1 });
  const tip = vi.spyOn(GameUtil, 'flyTips');
  const loans = CreditCardController.getInstance();
  loans.work = { getPerSecondWorkMoney: () => 1000 };
  loans.sendBorrow();
  game.play(1);
  expect(tip).toHaveBeenCalledWith(expect.stringContaining('+300a'));
});

test('the tenth loan of a day is the last: the book is shut and its button gone until tomorrow', async () => {
  const game = await startBesideServer({ borrow_first: 1, borrow_num: 9, money: 0 });
  const tips = vi.spyOn(GameUtil, 'flyTipsByKey');
  const button = new CreditCardBtn();
  expect(button.visible).toBe(true);
  const ask = () => {
    UIManager.getInstance().open(ScreenId.CreditCard);
    game.play(1);
    const { width, height } = nodeAt('CreditcardView > btnVideo');
    const { x, y } = nodeAt('CreditcardView > btnVideo').localToStage(width / 2, height / 2);
    tapAt(stage.root, x, y);
    game.play(1);
  };
  ask();
  expect(UIManager.getInstance().isShow(ScreenId.CreditCard)).toBe(false);
  expect([CreditCardController.getInstance().getIsMaxCount(), button.visible]).toEqual([true, false]);
  const { money } = game.player.record;
  expect(money).toBeGreaterThan(0);
  expect(ownPlayer().getMoney()).toBe(money);

  ask();
  expect(tips).toHaveBeenCalledWith(TextId.noLoansLeftToday);
  expect(game.player.record).toMatchObject({ borrow_num: 10, money });

  game.player.record.borrow_num = 0;
  game.logIn();
  EventCenter.event(EventName.UpdateToday);
  expect(button.visible).toBe(true);
});

test('whose first loan came while the line broke is offered the next one, which is for a film', async () => {
  const game = await startBesideServer({ borrow_first: 0, borrow_num: 0 });
  game.open(ScreenId.CreditCard);
  game.breakLineAt('game.userHandler.borrowMoney', true);
  game.press('CreditcardView > btnFree');
  game.logIn();
  expect([nodeAt('CreditcardView > boxNon').visible, nodeAt('CreditcardView > boxOwe').visible]).toEqual([false, true]);
});
