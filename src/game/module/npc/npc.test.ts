import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { type Box, clock, type Digits, type Image, type Label, nodeAt, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { AttrType } from '#protocol/enums/AttrType';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Route } from '#protocol/routes';
import type { HtmlDiv } from '#script/HtmlDiv';
import { partnerState } from '#server/state/partners';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { NpcController } from './NpcController';
import { drawLostItems, getMovieLst, getTopic } from './runtime/draws';
import { IconLost } from './runtime/IconLost';
import { IconNpc } from './runtime/IconNpc';

const [YARD, SHOP, PARK, CINEMA, STALLS] = [1, 2, 3, 4, 7];
const DAY_MS = 24 * 3600 * 1000;
const able = { morality: 1e6, wisdom: 1e6, physical: 1e6, taste: 1e6, labour: 1e6 };
const ofFirst = (type: NpcEventType, stage = 6) =>
  tables.partner_event.find((row) => row.partner_id === 1 && row.type === type && row.stage_id === stage)!;
const photo = ofFirst(NpcEventType.Illu);

/** A pupil whose partners stand where they are wanted. */
async function inTown(
  standing: [partner: number, place: number, favour?: number][],
  record: Partial<PlayerRecord> = {},
) {
  const game = await startBesideServer({ stage: 6, exp: 5800, mod_num: 20, flower: 50, ...able, ...record });
  const state = partnerState.of(game.player);
  state.partners = standing.map(([npc_id, pos, num = 0]) => ({ npc_id, pos, num }));
  game.logIn();
  const npc = NpcController.getInstance();
  npc.init();
  npc.startData();
  return {
    ...game,
    npc,
    state,
    /** Goes to town and meets the one who is there. */
    meet() {
      game.open(ScreenId.NpcMap);
      game.press('NpcMap > IconNpc > btnChat');
      game.play(5);
    },
  };
}

const control = <Node extends Box>(path: string) => nodeAt(path) as Node;
const says = () => control<Label>('NpcChat > lblTalk').text;
const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId, ...values: (string | number)[]) =>
  StringUtil.getInstance().getStringFormatByKey(id, ...values);
const lineOf = (talk: number) => tables.partner_talk.find(({ talk_id }) => talk_id === talk)!.text;

describe('what comes next with a partner', () => {
  const talk = ofFirst(NpcEventType.Talk);
  const keepsake = ofFirst(NpcEventType.Fetter);
  const elsewhere = (talk.map_id % 3) + 1;

  test.each([
    { name: 'nothing before she likes him', place: talk.map_id, favour: talk.likability - 1, next: 0 },
    { name: 'the talk, at its place', place: talk.map_id, favour: talk.likability, next: talk.id },
    { name: 'nothing elsewhere', place: elsewhere, favour: talk.likability, next: 0 },
    { name: 'the keepsake anywhere', place: elsewhere, favour: keepsake.likability, next: keepsake.id },
    { name: 'first things first', place: talk.map_id, favour: 999, next: talk.id },
    { name: 'nothing of middle school later', place: PARK, favour: photo.likability, stage: 7, next: 0 },
  ])('$name', async ({ place, favour, stage = 6, next }) => {
    const { npc } = await inTown([[1, place, favour]], { stage });
    npc.getModel().updateNpcData({ npc_id: 1, pos: place, num: favour });
    npc.getModel().refreshCurEvent();
    expect(npc.getModel().getHaveEventByNpcId(1)).toBe(next);
  });

  test('one thing after another, and what she gives him helps at home', async () => {
    const { meet, press, play, npc, isOpen, state } = await inTown([[1, talk.map_id, keepsake.likability]]);
    meet();
    for (let line = 0; line < 2; line++) {
      press('NpcChat > paper');
      play(5);
    }
    expect(state.events.map(({ id }) => id)).toEqual([talk.id]);
    expect(npc.getModel().getHaveEventByNpcId(1)).toBe(keepsake.id);
    press('NpcChat > btnLeave');
    press('NpcMap > IconNpc > btnChat');
    for (let line = 0; line < 3; line++) {
      if (line > 0) press('NpcChat > paper');
      play(5);
    }
    expect(isOpen(ScreenId.NpcRewardTips)).toBe(true);
    expect(npc.getModel().getFetterRate(AttrType.Wisdom)).toBe(10);
    expect(npc.getModel().getFetterRate(AttrType.Taste)).toBe(0);
  });
});

describe('a visit', () => {
  test('begins with a tap on her, too, and not only on her sign', async () => {
    const { open, press, play, isOpen } = await inTown([[1, YARD]]);
    open(ScreenId.NpcMap);
    press('NpcMap > IconNpc > imgHead');
    play(1);
    expect(isOpen(ScreenId.NpcChat)).toBe(true);
  });

  test.each([
    { points: 3, restored: 15, opened: ScreenId.NpcChat },
    { points: 2, restored: 10, opened: ScreenId.NpcRestore },
    { points: 2, restored: 15, opened: undefined },
  ])('with $points points and $restored restored', async ({ points, restored, opened }) => {
    const { meet, isOpen, player } = await inTown([[1, YARD]], { mod_num: points, mod_ex: restored });
    meet();
    for (const screen of [ScreenId.NpcChat, ScreenId.NpcRestore]) expect(isOpen(screen)).toBe(screen === opened);
    expect(player.record.mod_num).toBe(opened === ScreenId.NpcChat ? 0 : points);
    expect(said().includes(text(TextId.noActionPointsLeftToday))).toBe(opened === undefined);
  });

  test.each([
    { name: 'before he goes to town', isThere: false },
    { name: 'while he is in town', isThere: true },
  ])('past midnight costs points of the new day: $name', async ({ isThere }) => {
    const { meet, open, press, play, isOpen, player, world } = await inTown([[1, YARD]], { mod_num: 1, mod_ex: 15 });
    if (isThere) open(ScreenId.NpcMap);
    world.clock.pass(DAY_MS);
    clock.tick(DAY_MS);
    UserController.getInstance().beginDay();
    if (isThere) press('NpcMap > IconNpc > btnChat');
    else meet();
    play(1);
    expect(isOpen(ScreenId.NpcChat)).toBe(true);
    expect(player.record).toMatchObject({ mod_num: 17, mod_ex: 0 });
  });

  test('after a new login finds in town what waited there before', async () => {
    const talk = ofFirst(NpcEventType.Talk);
    const { open, press, play, npc, player, logIn } = await inTown([[1, talk.map_id, talk.likability]]);
    open(ScreenId.NpcMap);
    player.record.mod_num = 5;
    logIn();
    npc.startData();
    expect(Number(control<Digits>('NpcMap > pMood > fontEnergy').value)).toBe(5);
    press('NpcMap > IconNpc > btnChat');
    play(1);
    expect(npc.getModel().getHaveEventByNpcId(1)).toBe(talk.id);
  });

  test.each([
    [1, 34, 0],
    [1, 35, 1],
    [1, 179, 5],
    [1, 180, 6],
    [4, 32, 0],
    [4, 100, 3],
    [4, 180, 6],
  ])('begins with a greeting: partner %s, favour %s', async (partner, favour, greeting) => {
    const { open } = await inTown([[partner, 0, favour]]);
    open(ScreenId.NpcChat, tables.partner_npc_type.get(partner), tables.map_type.get(PARK));
    const greetings = tables.partner_talk_condition.filter(
      (row) => row.stage_id === 6 && row.partner_id === partner && !row.type,
    );
    control<Label & { compEffect(): void }>('NpcChat > lblTalk').compEffect();
    expect(says()).toBe(lineOf(greetings[greeting]!.talk_id));
  });

  test('brings something new whenever he asks', async () => {
    const { open, press, play } = await inTown([[1, PARK]]);
    open(ScreenId.NpcChat, tables.partner_npc_type.get(1), tables.map_type.get(PARK));
    let last = '';
    for (let asked = 0; asked < 30; asked++) {
      press('NpcChat > pnlLiaojie');
      play(5);
      expect(says()).not.toBe(last);
      last = says();
    }
  });

  test('to somebody who expects more of him is asked about before it costs anything, and ends with a talk', async () => {
    const { meet, press, play, isOpen, player } = await inTown([[3, SHOP]], { taste: 0 });
    const alert = vi.spyOn(GameUtil, 'showAlertByContent').mockImplementation(() => {});
    const wish = text(TextId.partnerExpectsMore, '铃铛', '美', '美', 38);
    meet();
    const [, question, go] = alert.mock.lastCall!;
    expect(question).toContain(wish);
    expect(player.record.mod_num).toBe(20);
    go?.();
    play(5);
    press('NpcChat > btnGongNeng');
    expect(alert).toHaveBeenLastCalledWith(expect.anything(), wish);
    expect(isOpen(ScreenId.NpcGift)).toBe(false);
    expect(player.record.mod_num).toBe(17);
    press('NpcChat > pnlGuiHuan');
    expect(isOpen(ScreenId.NpcLost)).toBe(true);
  });

  test.each([
    { name: 'homework', place: YARD, opened: ScreenId.NpcStudy },
    { name: 'a present', place: SHOP, opened: ScreenId.NpcGift },
    { name: 'a topic', place: PARK, opened: ScreenId.NpcTopic },
  ])('lets the player see first what there is to choose, also when he taps twice: $name', async ({ place, opened }) => {
    const { meet, play, isOpen, player, state } = await inTown([[1, place, 20]]);
    meet();
    const button = control('NpcChat > btnGongNeng');
    const { x, y } = button.localToStage(button.width / 2, button.height / 2);
    for (const seconds of [0.1, 1]) {
      tapAt(stage.root, x, y);
      play(seconds);
    }
    expect(isOpen(opened)).toBe(true);
    expect(player.record.flower).toBe(50);
    expect(state.partners[0]!.num).toBe(20);
  });

  test('brings a present, which is paid for once', async () => {
    const { meet, press, player, state, play } = await inTown([[1, SHOP, 20]]);
    meet();
    press('NpcChat > btnGongNeng');
    const name = control<Label>('NpcGift > gift2 > lblName').text;
    const gift = tables.partner_gift.find((row) => row.stage_id === 6 && row.name === name)!;
    press('NpcGift > gift2 > btnBuy');
    play(5);
    const isLoved = gift.like.split(',').includes('1');
    const gain = isLoved ? 8 : gift.dislike.split(',').includes('1') ? -2 : 4;
    expect(player.record).toMatchObject({ flower: 45, mod_num: 15 });
    expect(state.partners[0]!.num).toBe(20 + gain);
    expect(said()).toEqual([
      text(TextId.friendshipItemBought, name),
      text(gain > 0 ? TextId.favourRose : TextId.favourFell, '小禾', Math.abs(gain)),
    ]);
    expect(Number(control<Digits>('NpcChat > fontHeart').value)).toBe(20 + gain);
  });

  test('to the cinema shows what it has changed when the film is over', async () => {
    const { meet, press, play, isOpen, state } = await inTown([[1, CINEMA, 20]], { stage: 7, exp: 6800 });
    meet();
    press('NpcChat > btnGongNeng');
    press('NpcMovie > lstCinerma > item0 > btnSelect');
    play(6);
    expect(isOpen(ScreenId.NpcMovieIng)).toBe(true);
    expect(said()).toEqual([]);
    play(41);
    expect(isOpen(ScreenId.NpcMovieIng)).toBe(false);
    const gain = state.partners[0]!.num - 20;
    expect(said()).toEqual([gain ? text(TextId.favourRose, '小禾', gain) : text(TextId.filmDidNotMatter, '小禾')]);
  });

  test('to dinner has on the table what he has chosen', async () => {
    const { meet, press, play, isOpen } = await inTown([[1, STALLS]], { stage: 8, exp: 7700 });
    meet();
    press('NpcChat > btnGongNeng');
    press('NpcDinner > list > item4 > btnSelect');
    play(6);
    expect(isOpen(ScreenId.NpcDinnerWatch)).toBe(true);
    expect(control<Image>('NpcStudyIng > imgDish').skin).toContain(tables.partner_eat[4]!.icon);
  });

  test('to the cinema needs flowers', async () => {
    const { meet, press, isOpen } = await inTown([[1, CINEMA]], { stage: 7, exp: 6800, flower: 2 });
    const offer = vi.spyOn(GameUtil, 'showMall').mockImplementation(() => {});
    meet();
    press('NpcChat > btnGongNeng');
    press('NpcMovie > lstCinerma > item0 > btnSelect');
    expect(offer).toHaveBeenCalledTimes(1);
    expect(isOpen(ScreenId.NpcMovie)).toBe(true);
  });
});

describe('a story', () => {
  /** Reads on until it asks or ends. */
  function read({ play, press, isOpen }: Awaited<ReturnType<typeof inTown>>): void {
    while (isOpen(ScreenId.NpcStory) && !nodeAt('NpcStory > spOption').visible) {
      play(6);
      press('NpcStory > paper');
    }
  }

  const begin = async () => {
    const game = await inTown([[1, photo.map_id, photo.likability]]);
    const before = tables.partner_event.filter((row) => row.partner_id === 1 && row.id < photo.id);
    game.state.events = before.map(({ id, type }) => ({ id, type, npc_id: 1, line_id: 0 }));
    game.npc.startData();
    return game;
  };

  test.each([
    { answer: 1, isKept: true },
    { answer: 2, isKept: false },
  ])('ends with a photo after answer $answer: $isKept', async ({ answer, isKept }) => {
    const game = await begin();
    game.meet();
    read(game);
    game.press(`NpcStory > btnOp${answer}`);
    expect(nodeAt('NpcStory > viewPhoto').visible).toBe(isKept);
    nodeAt('NpcStory > spOption').visible = false;
    read(game);
    expect(game.isOpen(ScreenId.NpcChat)).toBe(false);
    expect(said().includes(text(TextId.newEventUnlocked))).toBe(isKept);
    expect(game.state.events.at(-1)).toMatchObject({ id: photo.id, line_id: answer });
    expect(game.npc.getModel().getCompleteIllEventByParterIdAndId(1, photo.id)).toBe(isKept);
  });

  test.each([
    { how: 'ended without a photo', stage: photo.stage_id, ended: [{ ...photo, npc_id: 1, line_id: 2 }] },
    { how: 'never happened at its time', stage: photo.stage_id + 1, ended: [] },
  ])('that $how no longer asks for favour: it comes in the next life', async ({ stage, ended }) => {
    const game = await begin();
    const condition = () => {
      game.open(ScreenId.NpcFavorLock, photo, photo.stage_id);
      return control<HtmlDiv>('LockPhoto > htmlContent').html;
    };
    const asksForFavour = () => {
      game.open(ScreenId.NpcFavorDesc, tables.partner_npc_type.get(1));
      return nodeAt('NpcFavorDesc > item0 > boxFavour').visible;
    };
    expect([condition().includes('重生'), asksForFavour()]).toEqual([false, true]);
    game.state.events.push(...ended);
    game.player.record.stage = stage;
    game.logIn();
    game.npc.startData();
    expect([condition().includes('重生'), asksForFavour()]).toEqual([true, false]);
  });

  test('can be lived through again without being asked', async () => {
    const game = await begin();
    game.state.events.push({ id: photo.id, type: photo.type, npc_id: 1, line_id: 1 });
    game.npc.startData();
    const ask = vi.spyOn(game.npc, 'ask');
    game.open(ScreenId.NpcFavorDesc, tables.partner_npc_type.get(1));
    game.press('NpcFavorDesc > lstNpcFavor > item0');
    expect(game.isOpen(ScreenId.NpcStory)).toBe(true);
    read(game);
    expect(game.isOpen(ScreenId.NpcStory)).toBe(false);
    expect(ask).not.toHaveBeenCalled();
    expect(said()).toEqual([]);
  });

  test('without lines closes at once', async () => {
    const { open, isOpen } = await inTown([]);
    open(ScreenId.NpcStory, 1);
    expect(isOpen(ScreenId.NpcStory)).toBe(false);
  });
});

describe('what is offered', () => {
  test('three topics, one or two of which she likes', async () => {
    await inTown([]);
    for (let i = 0; i < 20; i++) {
      const topics = getTopic(6, 4);
      expect(new Set(topics.map(({ id }) => id)).size).toBe(3);
      expect([1, 2]).toContain(topics.filter(({ likability_effect }) => likability_effect >= 0).length);
    }
  });

  test('films of five kinds in their order', async () => {
    await inTown([]);
    for (let i = 0; i < 20; i++) {
      const kinds = getMovieLst().map(({ type }) => type);
      expect(kinds).toHaveLength(5);
      expect(kinds).toEqual([...new Set(kinds)].sort((one, other) => one - other));
    }
  });

  test('nothing to find that nobody has lost yet, or that he has found', async () => {
    const [first] = tables.partner_lost_item.filter(({ stage_id }) => stage_id === 6);
    const { npc, state } = await inTown([], { exp: first!.exp });
    const found = () => Array.from({ length: 60 }, drawLostItems).flatMap((items) => items.map(({ row }) => row.id));
    expect(new Set(found())).toEqual(new Set([first!.id]));
    npc.getMsg().addLost(first!.id);
    expect(state.lostItems[first!.id]).toEqual({ get: 1, give: 0 });
    expect(found()).toEqual([]);
  });
});

const lying = () => control('NpcMap > pMap').children.filter((child) => child instanceof IconLost).length;

test('what was picked up when the line broke lies there no longer', async () => {
  const { breakLineAt, logIn, npc, open, press } = await inTown([]);
  open(ScreenId.NpcMap);
  breakLineAt('game.npcHandler.addLost', true);
  press('NpcMap > IconLost');
  expect(lying()).toBe(3);
  logIn();
  npc.startData();
  expect(lying()).toBe(2);
});

test('each late answer begins what was paid for with it', async () => {
  const { answerLate, npc } = await inTown([]);
  const begun: string[] = [];
  answerLate(() => {
    npc.getMsg().subMod(2, () => begun.push('a present'));
    npc.getMsg().subMod(0, () => begun.push('a talk'));
  });
  expect(begun).toEqual(['a present', 'a talk']);
});

test('a visit that the line cut off doesn’t begin at midnight', async () => {
  const { breakLineAt, logIn, isOpen, meet, play } = await inTown([[1, YARD]]);
  breakLineAt('game.npcHandler.subMod', false);
  meet();
  logIn();
  UserController.getInstance().beginDay();
  play(1);
  expect(isOpen(ScreenId.NpcChat)).toBe(false);
});

test('something found is out of the way as soon as its card goes, and lies nowhere twice', async () => {
  const { open, press, play, isOpen } = await inTown([[1, YARD]]);
  const screens = UIManager.getInstance();
  open(ScreenId.NpcMap);
  const before = lying();
  screens.close(ScreenId.NpcMap);
  screens.open(ScreenId.NpcMap);
  expect([before, lying()]).toEqual([3, 3]);
  play(1);
  press('NpcMap > IconLost');
  expect(isOpen(ScreenId.NpcRewardTips)).toBe(true);
  screens.close(ScreenId.NpcRewardTips);
  play(0.3); // it still shrinks
  press('NpcMap > IconNpc > btnChat');
  expect(isOpen(ScreenId.NpcChat)).toBe(true);
});

test('something lost is shown to the wrong one, then to its owner', async () => {
  const [thing] = tables.partner_lost_item.filter((row) => row.stage_id === 6 && row.partner_id === 2);
  const { npc, open, press, state, play } = await inTown([
    [1, YARD, 20],
    [2, SHOP, 20],
  ]);
  npc.getMsg().addLost(thing!.id);
  const show = (partner: number, place: number) => {
    open(ScreenId.NpcChat, tables.partner_npc_type.get(partner), tables.map_type.get(place));
    press('NpcChat > pnlGuiHuan');
    press('NpcLost > lstGoods > item0 > btnClick');
    play(5);
    press('NpcChat > btnLeave');
  };
  // A refusal leaves nothing behind that the next one would be told, too.
  state.lostItems = {};
  show(1, YARD);
  expect(said()).toEqual([]);
  state.lostItems[thing!.id] = { get: 1, give: 0 };
  show(1, YARD);
  show(2, SHOP);
  expect(said()).toEqual([text(TextId.favourFell, '小禾', 2), text(TextId.favourRose, '棉棉', 8)]);
  expect(npc.getModel().lostItems.getCurLostItem()).toEqual([]);
});

test('flowers move a partner up', async () => {
  const { open, press, player } = await inTown([], { flower: 11 });
  const offer = vi.spyOn(GameUtil, 'showMall').mockImplementation(() => {});
  open(ScreenId.NpcRank);
  press('NpcRank > lab10');
  press('NpcRank > listRank > item1 > btnLike');
  expect(player.record.flower).toBe(1);
  const row = control('NpcRank > listRank > item0');
  expect([row.findByName('labName'), row.findByName('fontNum')]).toMatchObject([{ text: '石榴' }, { value: 83 }]);
  press('NpcRank > listRank > item0 > btnLike');
  expect(offer).toHaveBeenCalledTimes(1);
  expect(player.record.flower).toBe(1);
});

test('who taps twice pays once', async () => {
  const { npc, open, press } = await inTown([[1, YARD]]);
  const sent: Route[] = [];
  vi.spyOn(npc, 'sendPackFun').mockImplementation((route) => void sent.push(route));
  open(ScreenId.NpcMap);
  press('NpcMap > IconNpc > btnChat');
  press('NpcMap > IconNpc > btnChat');
  expect(sent).toEqual(['game.npcHandler.subMod']);
});

test('who wants to meet others has them walk about, and finds each where the map shows him', async () => {
  const { open, press, state, npc } = await inTown([
    [1, YARD],
    [2, SHOP],
    [3, 0],
  ]);
  open(ScreenId.NpcMap);
  const places = () => state.partners.map(({ pos }) => pos).join();
  const before = places();
  for (let tries = 0; tries < 9 && places() === before; tries++) press('NpcMap > btnRefresh');
  expect(places()).not.toBe(before);
  const there = state.partners.filter(({ pos }) => pos);
  expect(npc.getModel().getNpcPosition()).toEqual(there);
  expect(control('NpcMap > pMap').children.filter((child) => child instanceof IconNpc)).toHaveLength(there.length);
});
