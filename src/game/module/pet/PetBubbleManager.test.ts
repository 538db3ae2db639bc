/*
 * Checks the cat's bubbles against the real content tables, with the engine's time moved by hand.
 * One test runs through the cat motions of a single stage and measures where the bubbles lie; the
 * other follows gains that are held back until they may be told. Both put the cat into a parent
 * first, because the manager ignores one without, and both end the manager, which is shared
 * between tests.
 */
import '#app/start/controllers';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tables } from '#content/tables';
import { Box, stage } from '#engine';
import { passTime, resetEngine } from '#engine/testing';
import { LivingFigure } from '#game/figure/LivingFigure';
import { readPoint } from '#game/module/home/room/roomRules';
import { PopEmojiTips } from '#game/uicustom/PopEmojiTips';
import { PopIconTips } from '#game/uicustom/PopIconTips';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { PetBubbleManager } from './PetBubbleManager';

const STAGE = 3;
/** Half the width of the child's head. */
const HEAD = 95;
/**
 * The child stands in the middle of the room, so half the width of the room's picture is where his
 * face is.
 */
const middle = readPoint(tables.room_type.get(STAGE)!.img_size).x / 2;

beforeEach(() => {
  resetEngine();
  startSession();
});

// The hundreds of a motion's id are its stage: 300 to 399 belong to stage 3.
test.each(tables.cat_motion_type.filter(({ id }) => Math.floor(id / 100) === STAGE))(
  'what the cat wishes and thinks while it does $motion leaves the child’s face free',
  ({ coordinate }) => {
    const { x, y } = readPoint(coordinate);
    const items = stage.root.addChild(new Box());
    const cat = items.addChild(new LivingFigure({ x, y }));
    const user = UserController.getInstance().getUserInfo();
    // Written before start, which reads the owner's stage at once to find wishes and thoughts.
    user.writeData({ stage: STAGE, close: 300 });
    PetBubbleManager.getInstance().start(cat, user);
    const seen = new Set<unknown>();
    for (let second = 0; second < 20; second++) {
      passTime(1000);
      // The bubbles become children of the cat's parent, so their x can be compared with the
      // room's middle directly.
      for (const bubble of items.children) {
        if (!(bubble instanceof PopIconTips) && !(bubble instanceof PopEmojiTips)) continue;
        seen.add(bubble.constructor);
        const body = bubble instanceof PopIconTips ? bubble.imgBig.width : bubble.width;
        // Free means that the bubble begins at least 95 right of the middle or ends at least 95
        // left of it.
        expect(bubble.x >= middle + HEAD || bubble.x + body <= middle - HEAD).toBe(true);
      }
    }
    // Both kinds must have appeared; otherwise the loop would pass without having measured
    // anything.
    expect(seen.size).toBe(2);
    PetBubbleManager.getInstance().end();
  },
);

test('what the time with the cat has brought is told at home, not during an exam', () => {
  const cat = stage.root.addChild(new LivingFigure());
  const isHome = vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(false);
  const tell = vi.spyOn(GameUtil, 'flyTips').mockImplementation(() => {});
  PetBubbleManager.getInstance().start(cat, UserController.getInstance().getUserInfo());
  for (const gain of [17, 18]) EventCenter.event(EventName.PET_END_ACTION, [gain]);
  passTime(5000);
  expect(tell).not.toHaveBeenCalled();
  isHome.mockReturnValue(true);
  // The manager tries again at its next tick, so no new event is needed once home is in view.
  passTime(3000);
  // 17 and 18 have been added up, so one tip tells of 35 and later ticks stay silent.
  expect(tell).toHaveBeenCalledTimes(1);
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('+35'));
  PetBubbleManager.getInstance().end();
});
