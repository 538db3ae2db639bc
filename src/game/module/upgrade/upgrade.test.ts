/*
 * Plays titles, marks, the report card and the step into the next stage against a server that runs
 * beside the session, so that both the server's record and the session's copy can be checked. Time
 * moves when a test calls play() with a number of seconds, and much depends on these lengths. The
 * tests of the step share watchBuilding(), which stops shortly before the request goes out; what a
 * test changes after it, such as the server's record or the connection, decides how the request
 * ends.
 */
import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { Box, type Label, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { HomeController } from '#game/module/home/HomeController';
import { NetClient } from '#net/NetClient';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { AttributeName, PlayerRecord } from '#protocol/PlayerRecord';
import type { Route } from '#protocol/routes';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { buildOf } from '#server/state/room';
import { schoolState } from '#server/state/schools';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { admitted } from '#test/support/lastDay';
import type { ToneButton } from '#ui/kit';
import { roomOfToday, roomToCome, SmallRoom } from './SmallRoom';
import { attributeMark } from './transcriptRules';
import { UpgradeController } from './UpgradeController';

/**
 * The texts of all tips so far; this needs flyTips to be a mock already, since nothing here makes
 * it one.
 */
const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
const titlesOf = (id: number) => tables.stage_evaluation.filter((row) => row.stage_id === id);

/** Just as many points as these levels take: one for all attributes, or one for each. */
function points(levels: number | readonly number[]): Partial<PlayerRecord> {
  // Levels in an array follow the order of ATTRIBUTES. A level without a row in train_type makes
  // this throw.
  const entries = ATTRIBUTES.map((type, i) => {
    const level = typeof levels === 'number' ? levels : levels[i];
    const row = tables.train_type.find((candidate) => candidate.type === type && candidate.lv === level)!;
    return [attributeNames[type] as AttributeName, row.exp];
  });
  return Object.fromEntries(entries);
}

// The expected title is a position among the stage's rows, counted from 0. In the last case a
// single attribute at 77 is enough to miss a title that asks for 78 in it, as every attribute must
// reach its level.
test.each([
  { name: 'nothing is earned: the first title', id: 2, levels: 1, title: 0 },
  { name: 'everything is earned: the best title', id: 2, levels: 19, title: 11 },
  { name: 'several are earned: the last of them', id: 2, levels: [7, 7, 9, 10, 11], title: 4 },
  { name: 'one level is lacking', id: 8, levels: [78, 78, 78, 78, 77], title: 4 },
])('$name', async ({ id, levels, title }) => {
  await startBesideServer({ stage: id, ...points(levels) });
  const model = UpgradeController.getInstance().getModel();
  const chosen = model.getCurEvaluationInfo();
  expect(titlesOf(id).findIndex((row) => row.id === chosen?.id)).toBe(title);
  // One way goes through the home's current attributes, the other through the points in the
  // record. Both must end at the very same row object, not just an equal one.
  expect(model.getCurEvaluationInfoByAttr(UserController.getInstance().getUserInfo())).toBe(chosen);
});

// A bound itself still belongs to the lower grade: 4 of 20 is 20 percent and stays at 0, while 5
// of 20 is 25 percent and gets 1. Likewise 16 of 20 is 80 percent and gets 2, and 17 of 20 is 85
// percent and gets 3.
test.each([
  { level: 1, best: 9, mark: 0 },
  { level: 4, best: 20, mark: 0 },
  { level: 5, best: 20, mark: 1 },
  { level: 16, best: 20, mark: 2 },
  { level: 17, best: 20, mark: 3 },
  { level: 9, best: 9, mark: 3 },
])('level $level of $best gets mark $mark', ({ level, best, mark }) => {
  const bounds = new Map([20, 40, 80, 100].map((percent, grade) => [grade, percent]));
  expect(attributeMark(level, best, bounds)).toBe(mark);
});

async function openCard(record: Partial<PlayerRecord>, schools: number[] = []) {
  const game = await startBesideServer({ name: '妈妈', son_name: '小满', ...record });
  // The schools have to be in the server's state before the school data are requested below, or
  // the card would show a child whom no school has taken.
  schoolState.set(
    game.player,
    schools.map((school_id) => ({ school_id, num: 1, pass: 1 })),
  );
  HomeController.getInstance();
  UpgradeController.getInstance();
  UserController.getInstance().reqSchoolWorkInfo();
  UIManager.getInstance().open(ScreenId.Transcript);
  game.play(1);
  return game;
}

const school = (id: number) => tables.school_type.get(id)!;
test.each([
  { name: 'a baby', record: { stage: 1 }, says: TextId.tooYoungForSchool, badge: undefined },
  { name: 'a toddler', record: { stage: 2 }, says: school(1).stage_school_name, badge: TextId.preparingForExam },
  {
    name: 'an admitted toddler',
    record: { stage: 2 },
    schools: [1, 2],
    says: school(2).school_name,
    badge: TextId.admitted,
  },
  {
    name: 'a pupil',
    record: { stage: 3, school: 2 },
    schools: [6],
    says: school(2).school_name,
    badge: TextId.attendingSchool,
  },
  { name: 'a grown man without a school', record: { stage: 8 }, says: '', badge: undefined },
])('the report card of $name names the school', async ({ record, schools, says, badge }) => {
  const { node } = await openCard(record, schools);
  // A number is the id of a text and has to be looked up; a string comes from the school table as
  // it is.
  expect(node<Label>('labSchoolState').text).toBe(typeof says === 'number' ? text(says) : says);
  const shown = node<ToneButton>('labInSchool');
  // A hidden badge gives false whatever text it holds, so the cases without a badge expect false.
  expect(shown.visible && shown.text).toBe(badge ? text(badge) : false);
});

// The first two cases lie on both sides of a border: 730 points are still too young, and with 731
// in stage 2 only being out or at a class stands in the way.
test.each([
  { name: 'too young', record: { exp: 730 }, tip: TextId.restartFromToddlerOn },
  { name: 'out', record: { exp: 731, stage: 2, out_id: 1, out_time: 2e9 }, tip: TextId.noRestartWhileOut },
  { name: 'at a class', record: { exp: 731, stage: 2, bk_id: 1 }, tip: TextId.noRestartDuringClass },
  { name: 'free', record: { exp: 731, stage: 2 }, tip: undefined },
])('another life for a child who is $name', async ({ record, tip }) => {
  const { node, play } = await openCard(record);
  tap(node('btnRestart'));
  play(1);
  expect(said()).toEqual(tip ? [text(tip)] : []);
  expect(isOpen(ScreenId.Restart)).toBe(!tip);
});

// ---- the step into the next stage

/** A toddler on his last day, whose player has watched until the room is being built. */
async function watchBuilding() {
  // getCanUpgrade() wants both: no days left in the stage, and NextStage as the pending change.
  const exp = lastDayOfStage(tables.age_type, 2);
  const game = await startBesideServer({ stage: 2, exp, if_change: GrowthChange.NextStage });
  schoolState.set(game.player, admitted(2));
  HomeController.getInstance();
  EventCenter.event(EventName.LoadCommonRes);
  UpgradeController.getInstance().enterUpgrade();
  // Long enough for the opening text, the fade of 1 second and the transformation, whose 58 ticks
  // at 12 a second take about 4.8 seconds. A tap before its end would find no listener.
  game.play(10);
  tapAt(stage.root, 300, 300);
  listen(game, 2);
  game.play(2.5);
  // The request leaves only after the second round of building. This makes sure that it hasn't
  // been carried out yet, so callers can still change its outcome.
  expect(game.player.record.stage).toBe(2);
  return game;
}

function listen({ play }: { play(seconds: number): void }, lines: number): void {
  // Each line gets 4 seconds before the tap that leads on to the next one; the short play at the
  // end lets the last tap take effect.
  for (let line = 0; line < lines; line++) {
    play(4);
    tapAt(stage.root, 300, 300);
  }
  play(0.1);
}

test('the new stage is there before the parents have their say', async () => {
  const game = await watchBuilding();
  game.play(4);
  const user = UserController.getInstance().getUserInfo();
  // The reply brings the stage; the clothes are the default ones that the controller looks up for
  // it.
  expect([user.getStage(), user.getClothesId(), user.getChange()]).toEqual([3, 30_001, 0]);
  // The film has shown the very room that he gets.
  const idsOf = (builds: readonly BuildRecord[]) => builds.filter(({ lv }) => lv > 0).map(({ build_id }) => build_id);
  const given = idsOf(DecorationController.getInstance().getModel().getBuildInfo());
  // Two empty rooms would also be equal, so the comparison below needs at least one piece of
  // furniture. It uses sets because the order doesn't matter.
  expect(given.length).toBeGreaterThan(0);
  expect(new Set(idsOf(roomToCome(3).builds))).toEqual(new Set(given));
  listen(game, 2);
  expect(isOpen(ScreenId.Upgrade)).toBe(false);
});

/** On his last day as a toddler, with a toy in the middle of his room. */
async function withToy() {
  const { build_id } = tables.decorate_train_type.find(({ stage_id }) => stage_id === 2)!;
  const exp = lastDayOfStage(tables.age_type, 2);
  const game = await startBesideServer({ stage: 2, exp, if_change: GrowthChange.NextStage });
  const place = { img: 'toy.png', img_size: '200:200', coordinate: '600,900' };
  // Every row gets the same picture and place, so it makes no difference which piece was found for
  // stage 2.
  const rows = tables.decorate_type.map((row) => ({ ...row, ...place }));
  ConfigManager.getInstance().addTable('decorate_type', rows);
  Object.assign(buildOf(game.player, build_id)!, { lv: 1, buy: 1 });
  HomeController.getInstance();
  // The toy was put into the server's state directly; the session learns of it through this
  // request.
  UserController.getInstance().reqRoomData();
  return { ...game, toy: `name_${build_id}` };
}

test('the toys in the film are only to be looked at', async () => {
  const { play, press, toy } = await withToy();
  UpgradeController.getInstance().enterUpgrade();
  play(10);
  tapAt(stage.root, 300, 300);
  play(2);
  // By now the tap has started the parents' talk, and the old room with its toy is on the screen.
  press(`Upgrade > boxOldRoom > ${toy}`);
  expect(isOpen(ScreenId.StudyUse)).toBe(false);
});

test('on a slow line the film begins, and he grows when its lights have come', async () => {
  const { play } = await withToy();
  const arrivals: ((() => void) | undefined)[] = [];
  const { load } = ResourceLoader.getInstance();
  vi.mocked(load).mockImplementation((list, onLoaded) => {
    // Only the list with the film's effects is held back; every other load is finished at once, so
    // that the screen itself can open.
    if (list.includes('effect/upgrade_1.json')) arrivals.push(onLoaded);
    else onLoaded?.();
  });
  UpgradeController.getInstance().enterUpgrade();
  play(10);
  const { boxStage } = UIManager.getInstance().getView(ScreenId.Upgrade)!.ui.MIDDLE_CENTER;
  // The text is over after these 10 seconds, but the fade waits for two things, the text and the
  // resources, and the second is still due.
  expect(boxStage.visible).toBe(false);
  for (const arrive of arrivals) arrive?.();
  play(10);
  expect(boxStage.visible).toBe(true);
});

test('a film that ends while furniture comes in leaves none of it pale', async () => {
  const { play, toy } = await withToy();
  const furnish = () => new SmallRoom(stage.root.addChild(new Box({ w: 640, h: 600 })), roomOfToday());
  const room = furnish();
  room.empty();
  room.bring(0, 1);
  // Stops the tween shortly after its start, when the toy is not yet fully visible. The room built
  // next must show it with an alpha of 1.
  play(0.1);
  room.destroy();
  expect(furnish().findByName(toy)?.alpha).toBe(1);
});

test('when the server refuses, the player is told and comes back to the old room', async () => {
  const game = await watchBuilding();
  // The step is no longer due in the server's record, so the coming request is refused. The
  // session still holds the old stage, and the view tells the player once and closes when its last
  // animation ends.
  game.player.record.if_change = GrowthChange.Birthday;
  game.play(7);
  expect(said()).toHaveLength(1);
  expect(isOpen(ScreenId.Upgrade)).toBe(false);
  expect(UserController.getInstance().getUserInfo().getStage()).toBe(2);
});

test('a connection is given up when it brings no new stage, but not while it may only be slow', async () => {
  const game = await watchBuilding();
  // Requests vanish without an answer from here on, as on a dead line.
  PacketManager.getInstance().connection = { Request() {} };
  const reConnect = vi.spyOn(NetClient.getInstance(), 'reConnect').mockImplementation(() => {});
  // The wait of 60 seconds starts with the request, a few seconds into this play. It can't be over
  // after 45 seconds, but it is after 75.
  game.play(45);
  expect(reConnect).not.toHaveBeenCalled();
  game.play(30);
  expect(reConnect).toHaveBeenCalled();
});

/** The connection breaks as the request goes out; then a new login brings the home back. */
async function loseConnection(isAnswered: boolean) {
  const game = await watchBuilding();
  const packets = PacketManager.getInstance();
  const { connection } = packets;
  packets.connection = {
    Request(route: Route) {
      // The server takes the step, but its answer is dropped here, so the session still believes
      // in the old stage until the login.
      if (route === 'game.roomHandler.reqStageUp' && isAnswered) game.ask(route, {});
    },
  };
  // Enough for the request to go out, and far less than the 60 seconds after which the view would
  // reconnect by itself.
  game.play(5);
  packets.connection = connection;
  game.logIn();
  HomeController.getInstance().refreshRoom();
  game.play(2);
  return game;
}

test.each([
  { name: 'after the server has taken the step', isAnswered: true },
  { name: 'before the server has heard of it', isAnswered: false },
])('a connection lost $name leads to the next stage all the same', async ({ isAnswered }) => {
  const game = await loseConnection(isAnswered);
  // If the step was taken, the login brings stage 3 and the view just finishes. If not, the step
  // is still due and the view asks a second time. Either way no tip about a failure may appear.
  expect(game.player.record.stage).toBe(3);
  expect(UserController.getInstance().getUserInfo().getStage()).toBe(3);
  listen(game, 2);
  expect(isOpen(ScreenId.Upgrade)).toBe(false);
  expect(said()).toEqual([]);
});
