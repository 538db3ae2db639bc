/*
 * Plays through the log against a server that runs beside the game: taking a gift, cheering, a
 * lost answer and a lack of flowers. All tests but the one with the baby start from openLetter,
 * which logs in, opens the log and scrolls to the wanted letter. They then tap, let game time pass
 * and compare the player's record or the screen with what is expected.
 */
import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { type Digits, type Label, type List, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import type { LivingFigure } from '#game/figure/LivingFigure';
import { startBesideServer } from '#session/testing/besideServer';
import { NoticeController } from './NoticeController';
import type { NoticeItem } from './runtime/NoticeItem';

type Letter = Tables['notice'];

/** Opens the log at one of its letters. Somebody has cheered for the next one before. */
async function openLetter(isMeant: (letter: Letter) => boolean, flower: number) {
  const game = await startBesideServer({ flower: 99 });
  // This cheer is made before the login, so the first count that the log shows is 1.
  game.ask('match.matchHandler.addNotice', { id: tables.notice.find(({ type }) => type === 1)!.id });
  // Set after the cheer, which has cost some of the 99, so each test starts with exactly the
  // flowers it names.
  game.player.record.flower = flower;
  game.logIn();
  NoticeController.getInstance();
  UIManager.getInstance().open(ScreenId.Notice);
  game.play(1);
  const list = game.node<List<Letter, NoticeItem>>('listData');
  const place = list.items.findIndex(isMeant);
  list.scrollTo(place);
  const { btnDo, cheers } = list.cellAt(place)!;
  return { ...game, letter: list.items[place]!, button: btnDo, cheers };
}

const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);

test('what is enclosed with a letter is taken once', async () => {
  const { letter, button, player, play, node } = await openLetter(({ reward }) => reward !== '', 0);
  // The amount is read from the letter itself: 8891:8891:50 would give 50. If nothing matches, it
  // is NaN and the comparison below fails.
  const flowers = Number(/8891:8891:(\d+)/.exec(letter.reward)?.[1]);
  expect(button.redTips.visible).toBe(true);
  tap(button);
  play(1);
  // The first tap takes the gift. The second must bring only the tip, and the flowers may be added
  // just once.
  for (let taps = 0; taps < 2; taps++) tap(node('btnGet'));
  expect(player.record.flower).toBe(flowers);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(text(TextId.updateRewardAlreadyTaken));
  expect([button.redTips.visible, node('imgGetted').visible]).toEqual([false, true]);
});

test('a cheer for the next letter costs what its button says, and is counted', async () => {
  const { button, cheers, player, play, node } = await openLetter(({ type }) => type === 1, 100);
  // Taken from the button, so the test holds for whatever the price is, and proves that the shown
  // price is the one paid.
  const price = Number((button.lblPay as Label).text);
  const count = () => Number((cheers.fontNum as Digits).value);
  expect(count()).toBe(1);
  tap(button);
  play(1);
  // Opening the drum costs nothing yet; the flowers go with the cheer.
  expect(player.record.flower).toBe(100);
  // The first tap starts the second animation and the next one sends. Each waits for play(5),
  // since a tap during an animation is ignored.
  for (let taps = 0; taps < 2; taps++) {
    play(5);
    expect(node('tap').alpha).toBe(1);
    tapAt(stage.root, 20, 20);
  }
  play(5);
  expect(isOpen(ScreenId.Urge)).toBe(false);
  expect(player.record.flower).toBe(100 - price);
  expect(count()).toBe(2);
});

test('a baby cheers as a baby, in what he wears', async () => {
  const { play, node } = await startBesideServer({ stage: 1, clothes_id: 10003 });
  NoticeController.getInstance();
  UIManager.getInstance().open(ScreenId.Urge, null, 1);
  play(1);
  // The figure gets its looks some time after opening, so the check is repeated until it holds.
  await vi.waitFor(() =>
    expect(node<LivingFigure>('child').appearance).toMatchObject({ role: 'role1.ani', outfit: 10003 }),
  );
});

test('a cheer whose answer was lost with the line is counted after the next login', async () => {
  const { cheers, ask, letter } = await openLetter(({ type }) => type === 1, 100);
  // Asked past the controller, so the game doesn't hear the answer. The count can rise from 1 to 2
  // only through the new request after Relogin.
  ask('match.matchHandler.addNotice', { id: letter.id });
  EventCenter.event(EventName.Relogin);
  expect(Number((cheers.fontNum as Digits).value)).toBe(2);
});

test('who can’t pay for a cheer is shown where flowers come from', async () => {
  const { button } = await openLetter(({ type }) => type === 1, 0);
  // Replaced by an empty function: only the call counts, and no mall has to open.
  const offer = vi.spyOn(GameUtil, 'showMall').mockImplementation(() => {});
  tap(button);
  expect([offer.mock.calls.length, isOpen(ScreenId.Urge)]).toEqual([1, false]);
});
