import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, type Digits, type Label, type List, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { EmergencyBox } from '#game/module/emergency/runtime/EmergencyBox';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { schoolState } from '#server/state/schools';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { ExaminationController } from './ExaminationController';
import type { SchoolItem } from './runtime/SchoolItem';

const MUSHROOMS = 1;
const able = { morality: 8000, wisdom: 8000, physical: 8000, taste: 8000, labour: 8000 };
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const exams = () => ExaminationController.getInstance();

const schoolAt = ({ node }: GameBesideServer, place: number) =>
  node<List<unknown, SchoolItem>>('listSchool').cellAt(place)!;

/** A toddler who stands before the exam of the mushroom house. */
async function standAtDoor(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ stage: 2, exp: 820, ...able, ...record });
  exams().init();
  UserController.getInstance().reqSchoolWorkInfo();
  UIManager.getInstance().open(ScreenId.ExaminationIntroduction);
  game.play(1);
  return game;
}

/** Sits the exam from the first question to the last. */
async function sitExam(knowsAll: boolean) {
  const game = await standAtDoor();
  tap(schoolAt(game, 0).btnStart);
  game.play(1);
  const start = () => tap(game.node('btnStart'));
  start();
  game.play(0.5);
  answerAll(game, knowsAll);
  return game;
}

function answerAll({ play, node }: GameBesideServer, knowsAll: boolean): void {
  for (let round = 1; round <= 10; round++) {
    play(3);
    expect(node<Digits>('fontRound').value).toBe(`${round}/10`);
    const right = Number(exams().getExaminationDirector().getCurQuestion()!.true_answer) - 1;
    const table = node<List>('listQuestion').cellAt(knowsAll ? right : (right + 1) % 4)!;
    const { x, y } = table.localToStage(160, 40);
    tapAt(stage.root, x, y);
    play(round < 10 ? 10.3 : 9);
  }
  play(7);
}

test('who knows everything is first, is admitted once, and gets his letter', async () => {
  const game = await sitExam(true);
  const letters = vi.fn();
  EventCenter.getInstance().on(EventName.NewEvent, letters, letters);
  expect([game.node<Digits>('fontScore').value, game.node<Label>('labRank').text]).toEqual([100, '第1名']);
  expect(game.node('btnRestart').visible).toBe(false);
  // Whoever closes the game at this sight has seen it all the same.
  expect(schoolState.of(game.player)).toEqual([{ school_id: MUSHROOMS, num: 1, pass: 1 }]);
  tapAt(stage.root, 5, 5);
  tapAt(stage.root, 5, 5);
  game.play(1);
  expect(isOpen(ScreenId.ExaminationResult)).toBe(false);
  expect(letters.mock.calls).toEqual([[ProcessingEventType.School, MUSHROOMS]]);
  expect(exams().getModel().getTopSchoolInfo()).toMatchObject({ school_id: MUSHROOMS, num: 1, pass: 1 });
  expect(said()).toEqual([]);
});

test('a letter that nobody has opened outlives a new login', async () => {
  await standAtDoor();
  const news = new EmergencyBox();
  EventCenter.event(EventName.NewEvent, [ProcessingEventType.School, MUSHROOMS]);
  EventCenter.event(EventName.Relogin);
  expect(news.children).toHaveLength(1);
  EventCenter.event(EventName.RemoveEventProcessing, [ProcessingEventType.School, MUSHROOMS]);
  clock.tick(1000);
  expect(news.children).toHaveLength(0);
});

test('who knows nothing may try again at once, or leave as he came', async () => {
  const game = await sitExam(false);
  expect(game.node<Digits>('fontScore').value).toBe(0);
  tap(game.node('btnRestart'));
  game.play(1);
  expect([isOpen(ScreenId.Examination), isOpen(ScreenId.ExaminationResult)]).toEqual([true, false]);
  answerAll(game, false);
  tapAt(stage.root, 5, 5);
  game.play(1);
  expect(isOpen(ScreenId.ExaminationResult)).toBe(false);
  expect(schoolState.of(game.player)).toEqual([{ school_id: MUSHROOMS, num: 2, pass: 0 }]);
});

test.each([
  { name: 'before the server has heard of it', isHeard: false },
  { name: 'before the answer is there', isHeard: true },
  { name: 'and is tapped away before the new login has told of it', isHeard: true, isTold: false },
])('a line that breaks as the paper is handed in, $name, costs nothing', async ({ isHeard, isTold = true }) => {
  const game = await standAtDoor();
  const letters = vi.fn();
  EventCenter.getInstance().on(EventName.NewEvent, letters, letters);
  const packets = PacketManager.getInstance();
  const { connection } = packets;
  exams().getModel().setCurExaminationSchool(MUSHROOMS);
  game.ask('game.schoolHandler.beginTest', { school_id: MUSHROOMS });
  game.passSeconds(100);
  packets.connection = { Request: (route, body) => void (isHeard && game.ask(route, body as never)) };
  exams().getExaminationDirector().endWith(1, 100);
  game.play(5);
  packets.connection = connection;
  packets.forgetAsked();
  if (isTold) UserController.getInstance().reqSchoolWorkInfo();
  tapAt(stage.root, 5, 5);
  game.play(1);
  expect(isOpen(ScreenId.ExaminationResult)).toBe(false);
  expect(letters.mock.calls).toEqual([[ProcessingEventType.School, MUSHROOMS]]);
  expect(said()).toEqual([]);
});

test('while the game sleeps only the question that was asked is lost', async () => {
  const game = await standAtDoor();
  exams()
    .getModel()
    .setExaminationArray([{ head: '', isme: true }]);
  exams().reqBeginTest(MUSHROOMS);
  game.play(4);
  game.passSeconds(3600);
  clock.tick(3_600_000);
  game.play(4);
  expect(game.node<Digits>('fontRound').value).toBe('2/10');
  expect(game.node<Digits>('labTime').value).toBe(8);
});

test.each([
  { name: 'too weak', record: { wisdom: 0 }, school: 0, says: /考试门槛/ },
  { name: 'not yet open', record: {}, school: 1, says: /还未开始招生/ },
])('an exam that is closed to the child says why: $name', async ({ record, school, says }) => {
  const game = await standAtDoor(record);
  tap(schoolAt(game, school).btnStart);
  expect(said()).toEqual([expect.stringMatching(says)]);
  expect(isOpen(ScreenId.ExaminationWelcome)).toBe(false);
});

test('the way from the gate leads back to the schools', async () => {
  const game = await standAtDoor();
  tap(schoolAt(game, 0).btnStart);
  game.play(1);
  expect([isOpen(ScreenId.ExaminationWelcome), isOpen(ScreenId.ExaminationIntroduction)]).toEqual([true, false]);
  tap(game.node('btnClose'));
  game.play(1);
  expect([isOpen(ScreenId.ExaminationWelcome), isOpen(ScreenId.ExaminationIntroduction)]).toEqual([false, true]);
});

test('who doesn’t want to hear of shut gates is spared them from then on', async () => {
  const game = await standAtDoor();
  UIManager.getInstance().open(ScreenId.ExaminationEnd, null, MUSHROOMS);
  game.play(1);
  tap(game.node('btnCancel'));
  expect([isOpen(ScreenId.ExaminationEnd), game.player.record.school_note]).toEqual([false, 1]);
  expect(UserController.getInstance().getUserInfo().getSchoolNote()).toBe(1);
});
