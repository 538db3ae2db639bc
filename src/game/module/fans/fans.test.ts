import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { stage } from '#engine';
import { tap } from '#engine/testing';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { FansItem } from './FansItem';

const [drawing, another] = tables.fan_works.filter(({ session }) => session === 3);

/** The sheet of one drawing, on a day of the contest or after it. */
async function lookAtDrawing(day: Date) {
  const game = await startBesideServer({ like_num: 1 });
  game.world.clock.set(day.getTime());
  const sheet = new FansItem();
  stage.root.addChild(sheet);
  sheet.init(drawing!);
  return { ...game, sheet };
}

test('a like is given once, and a video brings three more', async () => {
  const { sheet, player, play, node } = await lookAtDrawing(new Date(2020, 8, 20));
  tap(sheet.btnVote);
  expect([sheet.fontNum.value, sheet.btnVote.skin, player.record.like_num]).toEqual([
    '1',
    expect.stringContaining('tr_icon_00'),
    0,
  ]);
  tap(sheet.btnVote);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(TextId.noLikesLeft));

  UIManager.getInstance().open(ScreenId.FansAd);
  play(1);
  tap(node('btnConfirm'));
  expect([ownPlayer().getLikeNum(), UIManager.getInstance().isShow(ScreenId.FansAd)]).toEqual([3, false]);
  tap(sheet.btnVote);
  expect([sheet.fontNum.value, player.record.like_num]).toEqual(['1', 3]);
  sheet.init(another!);
  tap(sheet.btnVote);
  expect([sheet.fontNum.value, player.record.like_num]).toEqual(['1', 2]);
});

test('after the contest a like stays with the player', async () => {
  const { sheet, player } = await lookAtDrawing(new Date(2020, 9, 18));
  tap(sheet.btnVote);
  expect([sheet.fontNum.value, player.record.like_num]).toEqual(['0', 1]);
});
