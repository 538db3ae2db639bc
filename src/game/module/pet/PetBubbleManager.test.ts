import '#app/start/controllers';
import { beforeEach, expect, test } from 'vitest';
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
const middle = readPoint(tables.room_type.get(STAGE)!.img_size).x / 2;

beforeEach(() => {
  resetEngine();
  startSession();
});

test.each(tables.cat_motion_type.filter(({ id }) => Math.floor(id / 100) === STAGE))(
  'what the cat wishes and thinks while it does $motion leaves the child’s face free',
  ({ coordinate }) => {
    const { x, y } = readPoint(coordinate);
    const items = stage.root.addChild(new Box());
    const cat = items.addChild(new LivingFigure({ x, y }));
    const user = UserController.getInstance().getUserInfo();
    user.writeData({ stage: STAGE, close: 300 });
    PetBubbleManager.getInstance().start(cat, user);
    const seen = new Set<unknown>();
    for (let second = 0; second < 20; second++) {
      passTime(1000);
      for (const bubble of items.children) {
        if (!(bubble instanceof PopIconTips) && !(bubble instanceof PopEmojiTips)) continue;
        seen.add(bubble.constructor);
        const body = bubble instanceof PopIconTips ? bubble.imgBig.width : bubble.width;
        expect(bubble.x >= middle + HEAD || bubble.x + body <= middle - HEAD).toBe(true);
      }
    }
    expect(seen.size).toBe(2);
    PetBubbleManager.getInstance().end();
  },
);
