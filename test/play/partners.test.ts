/*
 * Plays a child's life in town with one partner, from the first greeting to gifts, lost things,
 * films and dinners. Most tests begin with `visitTown`, which prepares child and partners and ends
 * on the map; `meet` then opens the chat from which the other helpers start. Where weeks would
 * have to pass, the partners section is replaced on the server and the page reloaded. `game` is
 * shared by tests and helpers, so it must be set before a helper runs.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GuideStep } from '#protocol/enums/GuideStep';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { LostState, NpcData, NpcEventRecord } from '#protocol/routes/npcHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { GuideFollower } from '../support/GuideFollower';
import { growUp, listen } from '../support/growUp';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

/**
 * The shape of the 'partners' section, which `standing` writes as a starting point and `living`
 * reads back. lostItems is keyed by the id of the lost thing.
 */
interface Partners {
  partners: NpcData[];
  events: NpcEventRecord[];
  lostItems: Record<string, LostState>;
}

const XIAOHE = 1;
const [PLAYGROUND, PARK, CINEMA, STALLS] = [1, 3, 4, 7];
/**
 * Relies on the order of the table: her first row is the talk, her second the keepsake. Rows put
 * before them would change what the tests expect.
 */
const [talk, keepsake] = tables.partner_event.filter(({ partner_id }) => partner_id === XIAOHE);
/**
 * 2 ** 14 - 1 sets all fourteen guide flags, so no guide gets in the way of the taps.
 */
const explained = { guide: 5, guide_func: 2 ** 14 - 1 };

let game: Game;

const living = () => game.section<Partners>('partners');
const favour = async () => (await living()).partners.find(({ npc_id }) => npc_id === XIAOHE)!.num;

/** She is there and likes him so much. */
const standing = (num: number, pos = PLAYGROUND): Partners => ({
  partners: [{ npc_id: XIAOHE, pos, num }],
  events: [],
  lostItems: {},
});

/** He is in town at that stage of his life. */
async function visitTown(stage: number, partners: Partners, record: Partial<PlayerRecord> = {}): Promise<void> {
  // The caller's record is spread last and so wins over the defaults, as with the mod_num of 1 in
  // the dinner test. The partners are added to the sections of the household and do not replace
  // them.
  const player = household(stage, { level: 1, record: { ...explained, mod_num: 20, ...record } });
  game = await startGame({ player: { ...player, sections: { ...player.sections, partners } } });
  await goHome(game);
  await goToTown();
}

async function goToTown(): Promise<void> {
  await game.tap('Home / TOP_CENTER > viewMap');
  await game.screen('NpcMap');
}

async function meet(): Promise<void> {
  await game.tap('NpcMap > IconNpc > btnChat');
  await game.screen('NpcChat');
}

/** She says it letter by letter; a tap brings the next line. */
async function listenTo(lines: number): Promise<void> {
  // Taps only between lines: three lines take three waits and two taps, and the last line stays on
  // the paper.
  for (let line = 0; line < lines; line++) {
    if (line > 0) await game.tap('NpcChat > paper');
    await game.passTime(5000, 250);
  }
}

/** Lets time pass no further than to the moment when a screen opens or closes: a toast only stays for a moment. */
async function waitUntilScreen(name: string, isOpen: boolean): Promise<void> {
  // Each look moves the clock by 500 ms before it compares, so one helper can wait for a screen to
  // open as well as to close.
  const look = async () => {
    await game.passTime(500, 250);
    return (await game.state()).screens.includes(name) === isOpen;
  };
  await game.until(`${name} is ${isOpen ? 'open' : 'closed'}`, look, 60_000);
}

/**
 * Needs the chat to be open and returns to it. One round costs 5 mod_num and brings 5 favour. The
 * toast is awaited before the button is tapped, while it can still be seen.
 */
async function doHomework(): Promise<void> {
  await game.tap('NpcChat > btnGongNeng');
  await game.tap('NpcStudy > item2 > btnTab');
  await waitUntilScreen('NpcStudyIng', true);
  await waitForToast(game, '小禾好感度+5');
  await game.tap('NpcStudyIng > btnClick');
  await waitUntilScreen('NpcStudyIng', false);
}

/**
 * Each screen must be gone before the next tap, since the map's button lies beneath the chat.
 */
async function leaveTown(): Promise<void> {
  await game.tap('NpcChat > btnLeave');
  await game.closed('NpcChat');
  await game.tap('NpcMap > btnHome');
  await game.closed('NpcMap');
}

test('middle school opens the town, and a guide leads there', async () => {
  // Clears a single flag, so the guide to the town is the one that is left to run.
  const guide_func = explained.guide_func & ~GuideStep.FuncGuideStrategyNpc;
  game = await startGame({ player: lastDayOf(5, { ...explained, guide_func }) });
  await goHome(game);
  // Checked before he grows up, so that the way to the map is shown to come with the new stage.
  expect(await game.isVisible('Home / TOP_CENTER > viewMap')).toBe(false);
  await growUp(game);
  await game.passTime(10_000, 50);
  await game.waitFor('Upgrade > imgContinue');
  await game.tapAt({ x: 180, y: 250 });
  await listen(game, 2);
  await game.waitFor('Upgrade > labReBuild');
  await game.passTime(10_000, 100);
  await listen(game, 2);
  await game.closed('Upgrade');
  const follower = new GuideFollower(game);
  // The follower is asked again after each wish has been obeyed, and the loop ends when it has
  // none left.
  for (let wish = await follower.next(); wish; wish = await follower.next()) await follower.obey(wish);
  await game.screen('NpcMap');
  // Partners whose pos is 0 are not in town; three must have a place there.
  expect((await living()).partners.filter(({ pos }) => pos)).toHaveLength(3);
});

test('from the first greeting to what she gives him for good', async () => {
  await visitTown(6, standing(0), { flower: 0 });
  await meet();
  await game.passTime(5000, 250);
  await game.waitForText('NpcChat > lblTalk', '你来了。从那棵树到这儿，四十步。');
  await doHomework();
  // He came with 20, and the homework took 5.
  expect((await game.record()).mod_num).toBe(15);
  await leaveTown();

  // A few weeks later.
  await game.server.changePlayer(game.account, { sections: { partners: standing(keepsake!.likability - 5) } });
  // The page only learns of the changed partners by loading again. She now stands 5 below what the
  // keepsake asks for, so a single homework reaches it exactly.
  await game.reload();
  await goHome(game);
  await goToTown();
  await game.waitFor('NpcMap > IconNpc > redTips');
  await meet();
  await listenTo(3);
  // The talk must have been recorded before the homework goes on, because the order of the events
  // is compared at the end.
  await game.until('the talk is remembered', async () => (await living()).events.some(({ id }) => id === talk!.id));
  await doHomework();
  expect(await favour()).toBe(keepsake!.likability);
  await leaveTown();

  await goToTown();
  await meet();
  await listenTo(3);
  await game.waitForText('ClothesReward > lblName', '手绘地图');
  await game.passTime(1000, 100);
  await game.tapAt({ x: 180, y: 60 });
  await game.closed('NpcRewardTips');
  // Exactly two entries in this order: the talk was not recorded a second time, and the gift came
  // after it.
  expect((await living()).events.map(({ type }) => type)).toEqual([NpcEventType.Talk, NpcEventType.Fetter]);
  await game.tap('NpcChat > btnLeave');
  await game.tap('NpcMap > type2');
  // The s flag lets the dot cross line breaks between the name of the gift and its effect.
  await game.waitForText('NpcReward > lstGoods', /手绘地图.*每次学习时【智】所需时间减少10%/s);
});

test('something lost goes back to its owner', async () => {
  // Her own things are left out of the filter, so they are the ones still to be found at this
  // stage.
  const things = tables.partner_lost_item.filter(({ stage_id, partner_id }) => stage_id === 6 && partner_id !== XIAOHE);
  const known = standing(50);
  // All that others have lost has been found already.
  for (const { id } of things) known.lostItems[id] = { get: 1, give: 1 };
  await visitTown(6, known, { exp: 5800 });
  // The thing need not lie there at first sight, so the map is left and entered again until it
  // does.
  while (!(await game.isVisible('NpcMap > IconLost'))) {
    await game.tap('NpcMap > btnHome');
    await game.closed('NpcMap');
    await goToTown();
  }
  await game.tap('NpcMap > IconLost');
  await game.screen('NpcRewardTips');
  await game.passTime(1000, 100);
  await game.tapAt({ x: 180, y: 60 });
  await game.closed('NpcRewardTips');
  await meet();
  await game.tap('NpcChat > pnlGuiHuan');
  await game.tap('NpcLost > item0 > btnClick');
  await waitForToast(game, '小禾好感度+8');
  await game.passTime(5000, 250);
  await game.waitForText('NpcChat > lblTalk', '是它！我往回找了六百步。你在哪儿捡的？');
  // 50 at the start and 8 for the thing returned.
  expect(await favour()).toBe(58);
});

test('she answers whatever he begins with', async () => {
  await visitTown(6, standing(20, PARK));
  await meet();
  await game.tap('NpcChat > btnGongNeng');
  // Which topics are offered is not fixed, so the name is read off the button before the tap and
  // the expected answer and effect are looked up by it.
  const topic = await game.text('NpcTopic > btnTopic1');
  const { likability_effect, after_talk_id } = tables.partner_topic.find(
    (row) => row.partner_id === XIAOHE && row.stage_id === 6 && row.name === topic,
  )!;
  await game.tap('NpcTopic > btnTopic1');
  await game.passTime(5000, 250);
  await game.waitForText('NpcChat > lblTalk', tables.partner_talk.find((row) => row.talk_id === after_talk_id)!.text);
  expect(await favour()).toBe(20 + likability_effect);
});

/** Reads a story up to its question, or to its end. */
async function readStory(): Promise<void> {
  // False both when the options appear and when the story has closed, so the same helper serves
  // before and after a choice.
  const isReading = async () =>
    (await game.state()).screens.includes('NpcStory') && !(await game.isVisible('NpcStory > spOption'));
  while (await isReading()) {
    await game.passTime(4000, 250);
    // A tap counts only once the line is complete and the sign is shown; the short wait afterwards
    // lets the next line begin.
    if (await game.isVisible('NpcStory > spContinue')) await game.tap('NpcStory > paper');
    await game.passTime(500, 50);
  }
}

test('a film, and an hour that ends as a photo in the album', async () => {
  const story = tables.partner_event.find(({ partner_id, stage_id }) => partner_id === XIAOHE && stage_id === 7)!;
  // 20 below what the story asks for, so the chat opens first and offers the film. With the full
  // likability, further down, meeting her opens the story instead.
  await visitTown(7, standing(story.likability - 20, CINEMA), { flower: 5 });
  await meet();
  await game.tap('NpcChat > btnGongNeng');
  await game.tap('NpcMovie > item0 > btnSelect');
  await waitUntilScreen('NpcMovieIng', true);
  await waitUntilScreen('NpcMovieIng', false);
  // The film cost 3 of 5 flowers and 5 of 20 mod_num.
  expect(await game.record()).toMatchObject({ flower: 2, mod_num: 15 });
  await leaveTown();

  await game.server.changePlayer(game.account, { sections: { partners: standing(story.likability, CINEMA) } });
  await game.reload();
  await goHome(game);
  await goToTown();
  await meet();
  await game.screen('NpcStory');
  await readStory();
  await game.tap('NpcStory > btnOp1');
  await readStory();
  await waitForToast(game, '解锁了新的事件！');
  await game.closed('NpcChat');

  await game.tap('NpcMap > type1');
  await game.waitForText('NpcFavor > lstNpcFavor > item0', '1/3');
  await game.tap('NpcFavor > lstNpcFavor > item0');
  await game.tap('NpcFavorDesc > lstNpcFavor > item2');
  await game.waitForText('LockPhoto > htmlContent', /大学.*小禾.*550/s);
  await game.tapAt({ x: 180, y: 20 });
  await game.tap('NpcFavorDesc > lstNpcFavor > item1');
  await readStory();
  await game.closed('NpcStory');
  // Reading the story again from the album must not add a second event.
  expect((await living()).events).toHaveLength(1);
});

test('dinner after a rest, and flowers for whoever is liked best', async () => {
  // With a mod_num of 1 the chat button opens NpcRestore, which is why the test taps it directly
  // before it can use `meet`.
  await visitTown(8, standing(0, STALLS), { mod_num: 1, flower: 14 });
  await game.tap('NpcMap > IconNpc > btnChat');
  await game.tap('NpcRestore > btnRestore2');
  await waitForToast(game, '恢复行动力5');
  await game.tap('NpcRestore > btnClose');
  await game.closed('NpcRestore');
  await meet();
  await game.tap('NpcChat > btnGongNeng');
  await game.tap('NpcDinner > item3 > btnSelect');
  await waitUntilScreen('NpcDinnerWatch', true);
  await waitUntilScreen('NpcDinnerWatch', false);
  await waitForToast(game, '小禾好感度+8');
  await game.tap('NpcChat > btnLeave');
  await game.closed('NpcChat');

  await game.tap('NpcMap > type4');
  await game.tap('NpcRank > lab10');
  await game.tap('NpcRank > item1 > btnLike');
  await game.waitForText('NpcRank > item0', /石榴.*83/s);
  // Of the 14 flowers he brought, 13 have been spent since the start of the test.
  expect((await game.record()).flower).toBe(1);
  await game.tap('NpcRank > btnClose');
  await game.closed('NpcRank');
  await game.tap('NpcMap > pFriend > btnMore');
  await game.tap('NpcPartner > item0 > btnInfo');
  await game.waitForText('NpcInfo > lblDesc', /住你家楼下/);
});
