import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { type Box, clock, type RichText, type Scroller, stage, type TextInput } from '#engine';
import { pointer, tap, tapAt } from '#engine/testing';
import { FriendController } from '#game/module/friend/FriendController';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { eventState } from '#server/state/events';
import { startBesideServer } from '#session/testing/besideServer';
import { EmergencyController } from './EmergencyController';
import type { CircleCell } from './runtime/CircleCell';

const posts = tables.event_condition.filter(({ type }) => type === EmergencyType.Friends);

/** A player who has posted so many things, the last a minute ago, and looks at them. */
async function read(count: number, name = '早点睡') {
  const game = await startBesideServer({ name });
  const now = Math.floor(clock.now / 1000);
  const events = EmergencyController.getInstance();
  events.init();
  const done = posts.slice(0, count).map(({ id, type }, index) => ({
    ...{ id, event_id: id, type, stage: 1, completed: 1 },
    completed_time: now - 60 * (count - index),
  }));
  eventState.set(game.player, done);
  events.getModel().setEmergencyInfos(done);
  events.initEventMsg({});
  UIManager.getInstance().open(ScreenId.Circle);
  game.play(1);
  const panel = game.node<Scroller>('pnlContent');
  const cells = () => (panel.inside.children as CircleCell[]).toSorted((one, other) => one.y - other.y);
  const shown = () => cells().flatMap(({ postId }) => postId ?? []);
  return { ...game, events, panel, cells, shown, ids: done.map(({ event_id }) => event_id) };
}

test('hundreds of posts stand below each other in ten cells, the newest first', async () => {
  const { panel, cells, shown, ids } = await read(60);
  expect(shown()).toEqual(ids.slice(-9).reverse());
  const seen = new Set(shown());
  for (const way of [1, -1]) {
    for (let step = 0; step < 400; step++) {
      panel.scrollY += 137 * way;
      for (const id of shown()) seen.add(id);
      const [first, ...others] = cells();
      const bottom = others.reduce((y, cell) => {
        expect(cell.y).toBe(y);
        return y + cell.height;
      }, first!.y + first!.height);
      expect(cells().length).toBe(10);
      expect(first!.y).toBeLessThanOrEqual(Math.max(panel.scrollY, 116));
      const isEnd = others.at(-1)!.postId === undefined;
      if (!isEnd) expect(bottom).toBeGreaterThanOrEqual(panel.scrollY + panel.height);
    }
    if (way > 0) expect(seen.size).toBe(60);
  }
  expect(panel.scrollY).toBe(0);
  expect(cells()[0]!.y).toBe(116);
});

test('who puts his other thumb down while he pulls the page away leaves it, too', async () => {
  const { play, isOpen } = await read(3);
  const touch = (finger: number) => (type: Parameters<typeof pointer>[1], x: number) =>
    pointer(stage.root, type, [x, 600], finger);
  const [first, second] = [touch(1), touch(2)];
  first('pointerdown', 10);
  play(0.2);
  first('pointermove', 400);
  second('pointerdown', 600);
  first('pointerup', 400);
  second('pointerup', 600);
  play(1);
  expect(isOpen(ScreenId.Circle)).toBe(false);
});

test('a post is liked, answered and left alone again, and what stands below moves', async () => {
  const { cells, node, play, player, ids } = await read(3);
  const newest = () => cells().find(({ postId }) => postId === ids.at(-1))!;
  const says = () => newest().viewBase.imgContent;
  const { btnLike, btnComment } = newest().viewBase.comment;
  tap(btnLike);
  expect(says().like.labLike.text).toContain(player.record.name);
  expect(btnLike.skin).toContain('icon_03');
  tap(btnLike);
  expect(says().like.labLike.text).not.toContain(player.record.name);

  const before = newest().height;
  tap(btnComment);
  play(1);
  node<TextInput>('inputName').text = '像他爸，也像我！';
  tap(node('btnConfirm'));
  play(1);
  expect(UIManager.getInstance().isShow(ScreenId.CircleWriteComment)).toBe(false);
  const answer = says().boxReply.children.at(-1) as unknown as { labReply: RichText };
  expect(answer.labReply.html).toMatch(/【我】早点睡.*：像他爸，也像我！/);
  expect(newest().height).toBeGreaterThan(before);
  const [, , next] = cells();
  expect(next!.y).toBe(newest().y + newest().height);

  vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, _text, confirm) => confirm?.());
  tap(btnComment);
  expect(newest().height).toBe(before);
});

test('a friend’s word appears under the open post, and goes when he takes it back', async () => {
  const { cells, ids } = await read(1);
  const answers = () => cells()[1]!.viewBase.imgContent.boxReply.children.length;
  const before = answers();
  const word = { nid: ids[0]!, uid: 7, like_time: 0, message: '真可爱', msg_time: 1 };
  PacketManager.getInstance().dispatchPacket('onFriendAddMessage', word);
  expect(answers()).toBe(before + 1);
  PacketManager.getInstance().dispatchPacket('onFriendDelMessage', word);
  expect(answers()).toBe(before);
});

test('who liked a post when the line broke sees it after the next login', async () => {
  const { breakLineAt, cells, player } = await read(1);
  const { imgContent, comment } = cells()[1]!.viewBase;
  breakLineAt('game.friendHandler.addEventLike', true);
  tap(comment.btnLike);
  expect(imgContent.like.labLike.text).not.toContain(player.record.name);
  FriendController.getInstance().startData();
  expect(imgContent.like.labLike.text).toContain(player.record.name);
});

test('markup in a name is shown as it is written', async () => {
  const { events, cells, ids, player } = await read(1, '<b>x');
  const [nid = 0] = ids;
  events.getModel().talk.updateCommentInfo({ nid, uid: player.id, like_time: 0, message: '<i>', msg_time: 1 });
  cells()[1]!.initUI();
  const answer = cells()[1]!.viewBase.imgContent.boxReply.children.at(-1) as unknown as { labReply: RichText };
  expect(answer.labReply.html).toContain('&lt;b&gt;x');
  expect(answer.labReply.html).toContain('&lt;i&gt;');
});

test.each([
  { text: '', tip: TextId.commentIsEmpty },
  { text: '太 好', tip: TextId.commentHasSpaces },
  { text: '好', tip: TextId.commentHasWrongLength },
  { text: 'good!', tip: TextId.commentHasForbiddenSigns },
  { text: '两行\n两行', tip: TextId.commentHasForbiddenSigns },
  { text: '他是笨蛋', tip: TextId.commentHasForbiddenWord },
])('"$text" isn’t sent, and the player hears why', async ({ text, tip }) => {
  const { node, play, ids, player } = await read(1);
  UIManager.getInstance().open(ScreenId.CircleWriteComment, null, ids[0]);
  play(1);
  const tips = vi.spyOn(GameUtil, 'flyTipsByKey');
  node<TextInput>('inputName').text = text;
  tap(node('btnConfirm'));
  expect(tips).toHaveBeenCalledWith(tip);
  expect(player.sections.circle ?? {}).toEqual({});
  expect(UIManager.getInstance().isShow(ScreenId.CircleWriteComment)).toBe(true);
});

test('the photo of a post is shown as large as fits, and a tap beside it leads back', async () => {
  const { node, play } = await read(1);
  const post = tables.circle_of_friends.find(({ image }) => image)!;
  const isOpen = () => UIManager.getInstance().isShow(ScreenId.CircleImgDetail);
  UIManager.getInstance().open(ScreenId.CircleImgDetail, null, post);
  await vi.waitFor(() => expect(node('imgPhoto').visible).toBe(true));
  const [width = 0, height = 0] = post.image_size.split('|').map(Number);
  const { img } = node<Box & { img: Box }>('imgPhoto');
  expect(img.width / img.height).toBeCloseTo(width / height, 1);
  expect(Math.max(img.width / 500, img.height / 1000)).toBeCloseTo(1, 1);
  play(1);
  tapAt(stage.root, 5, 5);
  expect(isOpen()).toBe(false);
});
