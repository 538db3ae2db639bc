import { expect, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { stage } from '#engine';
import { passTime, resetEngine, tap } from '#engine/testing';
import { ownPlayer } from '#session/ownPlayer';
import { startSession } from '#session/testing/startSession';
import { ActiveBtnFloat } from './ActiveBtnFloat';
import { IconInspiration } from './IconInspiration';

test('the present stays over his head when he turns to something else', () => {
  resetEngine();
  const [first, second] = [tables.motion_type[0]!, tables.motion_type[1]!];
  const present = stage.root.addChild(new ActiveBtnFloat({ ...first, s_coordinate: '100,-250' }));
  expect(present).toMatchObject({ x: 100, y: -220 });
  EventCenter.event(EventName.FRIEND_MOTION_CHANGE, [{ ...second, s_coordinate: '140,300' }]);
  expect(present).toMatchObject({ x: 140, y: 330 });

  const open = vi.spyOn(UIManager.getInstance(), 'open').mockReturnValue(undefined);
  tap(present.btnActive);
  expect(open).toHaveBeenCalledExactlyOnceWith(ScreenId.FriendHandsel);
});

test('talent points are counted when they have arrived, and at once when they are spent', () => {
  resetEngine();
  startSession();
  ownPlayer().writeData({ spe_num: 5 });
  const { fontNum } = stage.root.addChild(new IconInspiration());
  ownPlayer().changeSpeNum(3);
  passTime(500);
  expect(fontNum.value).toBe(5);
  passTime(600);
  expect(fontNum.value).toBe(8);
  ownPlayer().changeSpeNum(-6);
  expect(fontNum.value).toBe(2);
});
