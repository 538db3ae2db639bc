import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { stayAtHome } from '../support/days';
import { posted, waiting } from '../support/events';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const COINS = 121;
const MATCH = 301;
const POST = 144;
const NOTICE = 'Home / MIDDLE_RIGHT > boxEmergency > emergencyItem';
const MINUTE = 60_000;

const eventsOf = (game: Game) => game.section<EmergencyInfo[]>('events');

/** Reads on until something else is open, or the story is over. */
async function read(game: Game, screen: 'Story' | 'OutStory'): Promise<void> {
  const isOver = async () => (await game.state()).screens.at(-1) !== screen;
  await game.until(`${screen} has been told`, async () => {
    if (!(await isOver())) await game.tapAt({ x: 100, y: 100 });
    // No time passes after the last word: the toast that comes with it only stays for a moment.
    if (await isOver()) return true;
    await game.passTime(1500, 100);
    return false;
  });
}

test('somebody brings coins: the story is told, and they are taken once', async () => {
  const game = await startGame({ player: { sections: { events: [waiting(COINS)] } }, isTimeStopped: true });
  await goHome(game);
  await game.waitForText(NOTICE, /00:(19|20):/);
  await game.tap(NOTICE);
  await game.screen('Story');
  await read(game, 'Story');
  await game.screen('StoryCoin');
  await game.passTime(3200, 100);
  const { money } = await game.record();
  await game.tap('StoryCoin > btnOp2');
  await waitForToast(game, /金币\+/);
  await game.closed('StoryCoin');
  await read(game, 'Story');
  await game.closed('Story');
  expect((await game.record()).money).toBeGreaterThan(money);
  expect(await eventsOf(game)).toMatchObject([{ event_id: COINS, completed: 1 }]);
  await game.until('the notice is gone', async () => !(await game.isVisible(NOTICE)));
});

test.each([
  { answer: 'btnOp1', leadsTo: 'Battle' },
  { answer: 'btnOp2', leadsTo: 'Story' },
])('somebody compares children, and $answer leads to $leadsTo', async ({ answer, leadsTo }) => {
  const { record, sections } = household(3);
  const game = await startGame({ player: { record, sections: { ...sections, events: [waiting(MATCH)] } } });
  await goHome(game);
  await game.tap(NOTICE);
  await game.screen('Story');
  await game.until('there is a question', async () => {
    if (await game.canTap(`Story > ${answer}`)) return true;
    await game.tapAt({ x: 100, y: 100 });
    await game.passTime(1500, 100);
    return false;
  });
  await game.tap(`Story > ${answer}`);
  await game.screen(leadsTo);
  const [match] = await eventsOf(game);
  expect(match?.completed).toBe(leadsTo === 'Story' ? 1 : 0);
});

test('something happens by itself, and waits at the edge of the home', async () => {
  const game = await startGame({ player: household(1, { record: { exp: 500 } }) });
  await goHome(game);
  await game.until('there is news', async () => {
    await stayAtHome(game, MINUTE);
    return await game.isVisible(NOTICE);
  });
  expect((await eventsOf(game)).length).toBe(1);
});

test('a post is liked and answered, and still is when one comes back', async () => {
  const player = { record: { name: '早点睡', authorization: 1 }, sections: { events: [posted(POST, 5)] } };
  const post = `Circle > post${POST}`;
  const game = await startGame({ player });
  await goHome(game);
  await game.server.push(game.account, 'onEvent', posted(POST, 5));
  await game.tap(NOTICE);
  await game.screen('Circle');
  await game.waitFor(`${post} > spNew`);
  await game.waitForText(`${post} > labText`, tables.circle_of_friends.get(POST)!.text);
  await game.settle(); // the heart has its picture, and so its place
  await game.tap(`${post} > btnLike`);
  await game.waitForText(`${post} > labLike`, /早点睡/);
  await game.tap(`${post} > btnComment`);
  await game.screen('CircleWriteComment');
  await game.type('CircleWriteComment > inputName', '<b>像我</b>');
  await game.tap('CircleWriteComment > btnConfirm');
  await waitForToast(game, /只能包含/);
  await game.type('CircleWriteComment > inputName', '像我，也像他爸！');
  await game.tap('CircleWriteComment > btnConfirm');
  await game.closed('CircleWriteComment');
  await game.waitForText(`${post} > boxReply`, /【我】早点睡：像我，也像他爸！/);

  await game.reload();
  await goHome(game);
  await game.tap('Home / BOTTOM_CENTER > btnCircle');
  await game.waitForText(`${post} > boxReply`, /像我，也像他爸！/);
  expect(await game.isVisible(`${post} > spNew`)).toBe(false);
  await game.tap('Circle > btnClose');
  await game.closed('Circle');
});

test('an outing brings a photo, which tells its story and stands in the friends’ circle', async () => {
  const outing = tables.out_type.get(1)!;
  const event = tables.illustration_type.get(outing.illustration_id)!.event_friends_id;
  const now = TODAY / 1000;
  const game = await startGame({ player: { record: { out_id: outing.id, out_time: now } } });
  await game.until('the child is welcomed', async () => {
    await game.passTime(500);
    const { screens } = await game.state();
    if (screens.includes('OutEnd')) return true;
    for (const screen of screens) if (screen !== 'Home') await game.dismiss(screen as 'Offline');
    return false;
  });
  await game.tap('OutEnd > btnConfirm');
  await game.screen('OutStory');
  await game.waitForText('OutStory > labTime', /拍摄于/);
  await read(game, 'OutStory');
  await waitForToast(game, /解锁了新的图鉴/);
  await goHome(game);
  await game.open('Circle');
  await game.waitForText(`Circle > post${event} > labText`, tables.circle_of_friends.get(event)!.text);
  await game.tap(`Circle > post${event} > imgShare > img`);
  await game.waitFor('CircleImageDetail > imgPhoto');
  await goHome(game);
  await game.open('Illustration');
  await game.tap('Illustration > tabMain > item1');
  await game.tap('Illustration > viewStory > listPhoto > item0');
  await game.waitForText('OutStory > labTime', /拍摄于/);
});
