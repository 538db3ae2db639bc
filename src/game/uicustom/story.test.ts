import '#app/start/controllers';
import { beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { Box, stage, textures } from '#engine';
import { passTime, pointer, resetEngine, tapAt } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { StoryTalk } from '#script/StoryTalk';
import { StoryItem } from './StoryItem';

const line = (text: string, icon_place = 1) => ({ name: '阿乐', icon: 'npc_normal005.jpg', icon_place, text });
const tapStage = () => tapAt(stage.root, 5, 5);

beforeEach(() => {
  resetEngine();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
});

test('a whole story goes on with taps, once the tap that opened it is over', () => {
  const rows = [line('先说好'), line('打完一起去吃面。', 0)].map((row, id) => ({ ...row, id, story_id: 7 }));
  ConfigManager.getInstance().addTable(ConfigTable.STORY_TYPE, rows);
  const talk = new StoryTalk();
  const ground = new Box({ w: 750, h: 1334, tap: true });
  stage.root.addChild(ground, talk);
  let ends = 0;
  talk.onEnd(() => ends++);
  talk.start(7, ground);

  tapStage();
  expect(talk.txtContent.text).toBe('');
  passTime(1000);
  talk.txtContent.showEffect('先说好');
  tapStage();
  expect(talk.txtContent.text).toBe('先说好');
  expect(talk.txtName.visible).toBe(true);
  tapStage();
  expect(talk.txtName.visible).toBe(false);
  tapStage();
  expect(talk.txtContent.text).toBe('打完一起去吃面。');
  for (let i = 0; i < 3; i++) {
    tapStage();
    passTime(50);
  }
  expect([ends, talk.getIsTalking()]).toEqual([1, false]);
});

test('all who will speak are fetched when a story begins', () => {
  const acquire = vi.spyOn(textures, 'acquire').mockResolvedValue(true);
  const speakers = ['dad.jpg', 'mom.jpg'].map((icon) => ({ ...line('走！'), icon }));
  new StoryItem().init([line('树没低头。', 0), ...speakers]);
  const fetched = acquire.mock.calls.flatMap(([list]) => list);
  acquire.mockRestore();
  expect(fetched).toEqual([expect.stringContaining('npc/dad.jpg'), expect.stringContaining('npc/mom.jpg')]);
});

test('a story hears taps on its ground and on the speech, not those on what lies over it', () => {
  const rows = ['慢慢说', '不急'].map((text, id) => ({ ...line(text), id, story_id: 7 }));
  ConfigManager.getInstance().addTable(ConfigTable.STORY_TYPE, rows);
  const ground = new Box({ w: 750, h: 1334, tap: true });
  const talk = new StoryTalk();
  talk.y = 1000;
  stage.root.addChild(ground, talk, new Box({ w: 100, h: 100, tap: true }));
  talk.start(7, ground);
  passTime(2000);
  const said = [50, 500, 1150].map((y) => {
    tapAt(stage.root, 50, y);
    passTime(50);
    return talk.getIsTalking() && talk.txtContent.getIsComplete();
  });
  expect(said).toEqual([true, false, true]);
});

test('a story that has no lines ends instead of holding the player up', () => {
  ConfigManager.getInstance().addTable(ConfigTable.STORY_TYPE, []);
  const talk = stage.root.addChild(new StoryTalk());
  talk.start(8, new Box());
  let isOver = false;
  talk.onEnd(() => {
    isOver = true;
  });
  passTime(50);
  expect(isOver).toBe(true);
});

test('a press hurries one line on, and its release does not skip the next', () => {
  const story = stage.root.addChild(new StoryItem());
  let ends = 0;
  story.init([line('鞋带系好了，开始吧！'), line('别客气', 2)], null, () => ends++);
  passTime(320);
  expect(story.txtContent.text).toBe('鞋带系');

  pointer(stage.root, 'pointerdown', [5, 5]);
  passTime(300);
  expect(story.txtContent.text).toBe('鞋带系好了，开始吧！');
  expect(story.spContinue.visible).toBe(true);
  pointer(stage.root, 'pointerup', [5, 5]);
  expect(story.txtContent.text).toBe('鞋带系好了，开始吧！');

  tapStage();
  passTime(220);
  expect(story.txtContent.text).toBe('别客');
  passTime(300);
  tapStage();
  tapStage();
  expect(ends).toBe(1);
});
