import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GuideStep } from '#protocol/enums/GuideStep';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { LostState, NpcData, NpcEventRecord } from '#protocol/routes/npcHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { GuideFollower } from '../support/GuideFollower';
import { growUp, listen } from '../support/growUp';
import { goHome } from '../support/home';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

interface Partners {
  partners: NpcData[];
  events: NpcEventRecord[];
  lostItems: Record<string, LostState>;
}

const XIAOHE = 1;
const PLAYGROUND = 1;
const [talk, keepsake] = tables.partner_event.filter(({ partner_id }) => partner_id === XIAOHE);
const explained = { guide: 5, guide_func: 2 ** 14 - 1 };

let game: Game;

const living = () => game.section<Partners>('partners');
const favour = async () => (await living()).partners.find(({ npc_id }) => npc_id === XIAOHE)!.num;

/** She stands on the playground and likes him so much. */
const onPlayground = (num: number): Partners => ({
  partners: [{ npc_id: XIAOHE, pos: PLAYGROUND, num }],
  events: [],
  lostItems: {},
});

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
  for (let line = 0; line < lines; line++) {
    if (line > 0) await game.tap('NpcChat > paper');
    await game.passTime(5000, 250);
  }
}

async function doHomework(): Promise<void> {
  await game.tap('NpcChat > btnGongNeng');
  await game.tap('NpcStudy > item2 > btnTab');
  await game.passTime(5000, 250);
  await game.screen('NpcStudyIng');
  await game.tap('NpcStudyIng > btnClick');
  await waitForToast(game, '小禾好感度+5');
  await game.passTime(11_000, 500);
  await game.closed('NpcStudyIng');
}

async function leaveTown(): Promise<void> {
  await game.tap('NpcChat > btnLeave');
  await game.closed('NpcChat');
  await game.tap('NpcMap > btnHome');
  await game.closed('NpcMap');
}

test('middle school opens the town, and a guide leads there', async () => {
  const guide_func = explained.guide_func & ~GuideStep.FuncGuideStrategyNpc;
  game = await startGame({ player: lastDayOf(5, { ...explained, guide_func }) });
  await goHome(game);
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
  for (let wish = await follower.next(); wish; wish = await follower.next()) await follower.obey(wish);
  await game.screen('NpcMap');
  expect((await living()).partners.filter(({ pos }) => pos)).toHaveLength(3);
});

test('from the first greeting to what she gives him for good', async () => {
  const player = household(6, { level: 1, record: { ...explained, mod_num: 20, flower: 0 } });
  game = await startGame({ player: { ...player, sections: { ...player.sections, partners: onPlayground(0) } } });
  await goHome(game);
  await goToTown();
  await meet();
  await game.passTime(5000, 250);
  await game.waitForText('NpcChat > lblTalk', '你来了。从那棵树到这儿，四十步。');
  await doHomework();
  expect((await game.record()).mod_num).toBe(15);
  await leaveTown();

  // A few weeks later.
  await game.server.changePlayer(game.account, { sections: { partners: onPlayground(keepsake!.likability - 5) } });
  await game.reload();
  await goHome(game);
  await goToTown();
  await game.waitFor('NpcMap > IconNpc > redTips');
  await meet();
  await listenTo(3);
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
  expect((await living()).events.map(({ type }) => type)).toEqual([NpcEventType.Talk, NpcEventType.Fetter]);
  await game.tap('NpcChat > btnLeave');
  await game.tap('NpcMap > type2');
  await game.waitForText('NpcReward > lstGoods', /手绘地图.*每次学习时【智】所需时间减少10%/s);
});

test('something lost goes back to its owner', async () => {
  const things = tables.partner_lost_item.filter(({ stage_id, partner_id }) => stage_id === 6 && partner_id !== XIAOHE);
  const player = household(6, { level: 1, record: { ...explained, mod_num: 20, exp: 5800 } });
  const known = onPlayground(50);
  // All that others have lost has been found already.
  for (const { id } of things) known.lostItems[id] = { get: 1, give: 1 };
  game = await startGame({ player: { ...player, sections: { ...player.sections, partners: known } } });
  await goHome(game);
  await goToTown();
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
  expect(await favour()).toBe(58);
});
