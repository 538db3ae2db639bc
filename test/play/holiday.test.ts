import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { GuideFollower } from '../support/GuideFollower';
import { goHome } from '../support/home';
import { waitForToast } from '../support/toasts';

const FIRST_DAY = new Date(2021, 1, 11, 10).getTime();
const PHOTO = tables.puzzle_activity.get(1)!;

/** On the first day of the holiday he has so many pieces of each place, and some lie in the photo. */
function pieces(held: Record<number, number>, placed: readonly number[] = []) {
  const places = Array.from({ length: 9 }, (_, i) => i + 1);
  const all = places.map((fragment) => {
    const piece = { fragment, num: held[fragment] ?? 0, compose: Number(placed.includes(fragment)) };
    return [fragment, piece] as const;
  });
  const photos = { [PHOTO.id]: { pid: PHOTO.id, complete: 0, reward: 0, sub: 0 } };
  return { puzzles: { photos, pieces: { [PHOTO.id]: Object.fromEntries(all) }, offers: [], found: 0, watched: 0 } };
}

async function openHoliday(game: Game): Promise<void> {
  await goHome(game);
  await game.tap('Home > viewDaily');
  await game.screen('Daily');
  await game.tap('Daily > listTab > item1');
}

async function openPhoto(game: Game): Promise<void> {
  await openHoliday(game);
  await game.tap('Daily > listActivity > item0');
  await game.screen('ActivityDetail');
}

test('his mother shows him the first photo of his first holiday', async () => {
  const all = 2 ** 14 - 1;
  const record = { guide_func: all & ~GuideStep.FunGuideHolidayActivity };
  const game = await startGame({ player: { record }, time: FIRST_DAY });
  await openHoliday(game);
  const guide = new GuideFollower(game);
  await guide.obey((await guide.next())!);
  await game.screen('ActivityDetail');
  expect((await game.record()).guide_func).toBe(all);
});

test('the last piece finishes the photo of a holiday; its story is told, its gift opened and a packet comes', async () => {
  const opened = { packets: { 5: [], 6: [] }, entries: [], day: 30, lastId: 0, withdrawnOn: '' };
  const sections = { ...pieces({ 1: 1 }, [2, 3, 4, 5, 6, 7, 8, 9]), redPackets: opened };
  const player = { record: { flower: 0, lsf_num: 0 }, sections };
  const game = await startGame({ host: 'app_pellam', player, time: FIRST_DAY });
  await openPhoto(game);
  await game.tap('ActivityDetail > listCollect > item0 > imgFragment');
  await game.waitForText('ActivityDetail > listCollect > item0 > btnUse', '使用');
  await game.tap('ActivityDetail > listCollect > item0 > btnUse');
  await game.until('the photo is whole', async () => {
    await game.passTime(500, 50);
    return (await game.state()).screens.includes('OutStory');
  });
  await game.dismiss('OutStory');
  await game.closed('OutStory');
  const newsOfTab = 'Daily > listTab > item1 > redTips';
  await game.waitFor(newsOfTab);
  await game.tap('ActivityDetail > btnGift');
  await game.screen('ActivityGift');
  await game.tapAt({ x: 180, y: 500 });
  await game.until('the gift is paid', async () => (await game.record()).flower === 80);
  await game.screen('RedPacketFastOpen');
  await game.waitForText('RedPacketOpen > imgAfter > num', '100');
  await game.tap('RedPacketOpen > btnClose');
  await game.closed('RedPacketFastOpen');
  expect((await game.record()).lsf_num).toBe(100);
  await game.until('nothing more waits there', async () => !(await game.isVisible(newsOfTab)));
});

test('two players help each other out with pieces, by links that they send', async () => {
  const ming = await startGame({ player: { sections: pieces({ 2: 1 }) }, time: FIRST_DAY });
  await openPhoto(ming);
  const pieceOf = (place: number) => `ActivityDetail > listCollect > item${place - 1}`;
  await ming.tap(`${pieceOf(2)} > btnSendGet`);
  await waitForToast(ming, '好友点击你的分享链接后，Ta就会获得的此碎片哦！');

  const hua = await startGame({
    neighbourOf: ming,
    player: { sections: pieces({ 1: 1 }) },
    link: await ming.copiedText(),
  });
  await hua.waitForText('ActivityFriendFragment > labTips', '收到了好友赠送的1号拼图2号碎片');
  await hua.tap('ActivityFriendFragment > btnConfirm');
  await hua.screen('FragmentReward');
  await ming.waitForText(`${pieceOf(2)} > fontNum`, '0');

  await ming.tap(`${pieceOf(1)} > btnSendGet`);
  await waitForToast(ming, '好友点击你的分享链接后，就可以向你赠送的此碎片哦！');
  await hua.reload(await ming.copiedText());
  await hua.waitForText('ActivityFriendFragment > labHave', '当前拥有：1');
  await hua.tap('ActivityFriendFragment > btnConfirm');
  await ming.screen('FragmentReward');
  await ming.dismiss('FragmentReward');
  await ming.waitForText(`${pieceOf(1)} > fontNum`, '1');
});
