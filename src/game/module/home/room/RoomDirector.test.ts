import { beforeEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#app/audio/AudioManager';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { tables } from '#content/tables';
import { Box, clock, type Image, type Scroller, seedChance, stage } from '#engine';
import { passTime, resetEngine, tapAt } from '#engine/testing';
import { LivingFigure } from '#game/figure/LivingFigure';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { BuildType } from '#protocol/enums/BuildType';
import { EnergyState } from '#protocol/enums/EnergyState';
import { COT } from '#protocol/guideGoods';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { HomeController } from '../HomeController';
import { RoomBuildItem } from './RoomBuildItem';

const STAGE = 4;
const BED = 10022;
const DESK = 10023;
const study = tables.decorate_train_type.find((row) => row.stage_id === STAGE)!;

let screen: Box;

/** The build takes the places of things from the drawings; here all stand at the same one. */
const places = { img: 'thing.png', img_size: '100:100', coordinate: '0,0' };

beforeEach(() => {
  resetEngine();
  startSession();
  const rows = tables.decorate_type.map((row) => ({ ...row, ...places, img_displayed: row.lv < 5 ? row.lv + 1 : 0 }));
  ConfigManager.getInstance().addTable('decorate_type', rows);
  screen = new Box({ w: 750, h: 1334 });
});

async function enterRoom(record: Partial<PlayerRecord> = {}, more: BuildRecord[] = []): Promise<void> {
  const user = UserController.getInstance().getUserInfo();
  user.writeData({ stage: STAGE, guide: 5, exp: 2600, energy_state: 0, clothes_id: 40001, ...record });
  const furniture = { stage: STAGE, type: BuildType.Bedroom, buy: 0, used: 0, num: 0 };
  DecorationController.getInstance()
    .getModel()
    .setBuildInfo([{ ...furniture, build_id: BED, lv: 2 }, ...more]);
  room().enterRoom(screen);
  await settle();
}

/** Lets pictures arrive and movements end. */
async function settle(): Promise<void> {
  for (let round = 0; round < 3; round++) {
    for (let i = 0; i < 20; i++) await Promise.resolve();
    passTime(700);
  }
}

const room = () => HomeController.getInstance().getRoomDirector();
const figures = () => screen.findByName('items')!.children.filter((child) => child instanceof LivingFigure);
/** Role, motion and outfit of the child in the room. */
const child = () => figures().find(({ appearance }) => appearance?.role.startsWith('role'))?.appearance;
const things = () => screen.findByName('items')!.children.filter((child) => child instanceof RoomBuildItem);
const levelsOf = (build: number) => things().flatMap(({ row }) => (row?.build_id === build ? [row.lv] : []));

test('the child studies, and goes back to what he likes when the study is over', async () => {
  await enterRoom({ learn_id: study.build_id, learn_exp: 5 });
  const motion = tables.motion_type.get(study.motion_id)!;
  expect(child()).toMatchObject({ role: 'role4.ani', motion: motion.motion, outfit: 40001 });
  room().getAttrDirector().clear();
  await settle();
  expect(room().getRoleDirector()?.getData()?.type).not.toBe(motion.type);
  expect(figures().filter(({ appearance }) => appearance?.role === 'role4.ani')).toHaveLength(1);
});

test('what he learns with keeps no home waiting: it comes later, and is in his hands then', async () => {
  const { build_id, motion_id } = study;
  const thing = { picture: `stage${STAGE}/learning/${build_id}.png` };
  const builds = [{ build_id, stage: STAGE, type: BuildType.Study, lv: 1, buy: 1, used: 0, num: 0 }];
  const later = ConfigManager.getInstance();
  later.awaitMore();
  await enterRoom({ learn_id: build_id, learn_exp: 5 }, builds);
  expect(child()).toMatchObject({ motion: 'idle', thing: undefined });
  later.complete();
  await settle();
  expect(child()).toMatchObject({ motion: tables.motion_type.get(motion_id)!.motion, thing });
  const isLyingThere = () => things().find(({ row }) => row?.build_id === build_id)?.visible;
  expect(isLyingThere()).toBe(false);
  room().getAttrDirector().clear();
  expect(isLyingThere()).toBe(true);
});

test('litter lies beside what he learns with', async () => {
  const { build_id } = study;
  await enterRoom({}, [{ build_id, stage: STAGE, type: BuildType.Study, lv: 1, buy: 1, used: 0, num: 0 }]);
  const [thing] = things().filter(({ row }) => row?.build_id === build_id);
  expect(
    [0, 300].map((x) =>
      room()
        .getRoom()
        ?.isFree({ x: thing!.x + x, y: thing!.y }),
    ),
  ).toEqual([false, true]);
});

test('a newborn without a cot has his cradle, until the cot has come', async () => {
  const cradles = () => (screen.findByName('cradle') as Image | undefined)?.skin;
  await enterRoom({ stage: 1, exp: 0, clothes_id: 10_001 });
  expect(cradles()).toContain('bed0');
  const cot = { build_id: COT, stage: 1, type: BuildType.Bedroom, lv: 1, buy: 0, used: 0, num: 0 };
  EventCenter.event(EventName.UpdateRoomBuild, cot);
  await settle();
  expect(cradles()).toBe('');
});

test('a study that is seen from near covers the room until it is over', async () => {
  const seenFromNear = tables.motion_type.map((row) => (row.id === study.motion_id ? { ...row, motion_type: 0 } : row));
  ConfigManager.getInstance().addTable('motion_type', seenFromNear);
  await enterRoom({ learn_id: study.build_id, learn_exp: 5 });
  const mask = screen.findByName('roleMask')!;
  expect([mask.visible, child()]).toEqual([true, undefined]);
  room().getAttrDirector().clear();
  await settle();
  expect([mask.visible, child()?.role]).toEqual([false, 'role4.ani']);
});

test('he sleeps while he rests, and other clothes change nothing but the clothes', async () => {
  await enterRoom();
  const user = UserController.getInstance().getUserInfo();
  user.setEnergyState(EnergyState.NormalRecover);
  EventCenter.event(EventName.CHANGE_ENERGY_STATE);
  await settle();
  expect(child()?.motion).toBe('sleep');
  user.setClothesId(40002);
  await settle();
  expect(child()).toMatchObject({ motion: 'sleep', outfit: 40002 });
});

test('while he sits in class a note takes his place in the room', async () => {
  const isSeen = () => figures().some(({ appearance, visible }) => visible && appearance?.role === 'role4.ani');
  const note = () => screen.findByName('ClassNote')!.visible;
  await enterRoom({ bk_id: 1 });
  expect([isSeen(), note()]).toEqual([false, true]);
  UserController.getInstance().getUserInfo().setCramId(0);
  EventCenter.event(EventName.CRAM_STATE_END);
  await settle();
  expect([isSeen(), note()]).toEqual([true, false]);
});

test('the same pastime drawn again is left alone', async () => {
  await enterRoom();
  let changes = 0;
  EventCenter.listen(EventName.ChangeAction, () => changes++);
  const before = room().getRoleDirector()!.getData();
  for (let seed = 0; seed < 20 && changes === 0; seed++) {
    seedChance(seed);
    room().getRoleDirector()!.changeAction();
    await settle();
    expect(room().getRoleDirector()!.getData() === before).toBe(changes === 0);
  }
  expect(changes).toBe(1);
});

test('left to himself he goes from one thing to the next, and soap bubbles are heard only while he blows them', async () => {
  const bubbles = tables.motion_type.find((row) => row.stage_id === STAGE && row.motion === 'bubbles')!;
  const heard: number[] = [];
  const play = vi.spyOn(AudioManager.getInstance(), 'playSound').mockImplementation((sound) => {
    if (sound === bubbles.sound) heard.push(clock.now);
    return null;
  });
  seedChance(1);
  await enterRoom();
  for (let minute = 0; minute < 5; minute++) passTime(60_000);
  play.mockRestore();
  const pauses = heard.slice(1).map((time, i) => (time - heard[i]!) / 1000);
  expect(heard.length).toBeGreaterThan(1);
  expect(Math.max(...pauses)).toBeGreaterThan(bubbles.sound_space + 1);
});

test('a newborn lies in the cradle until he gets his bed, and a broken line takes it from nobody', async () => {
  await enterRoom({ guide: 0, stage: 1 });
  expect(screen.findByName('guildChid')).toBeDefined();
  expect(figures()).toEqual([]);
  room().createRole();
  await settle();
  for (const refresh of [() => {}, () => room().refreshRoom()]) {
    refresh();
    await settle();
    expect(screen.findByName('guildChid')).toBeUndefined();
    expect(child()?.role).toBe('role1.ani');
  }
});

test('furniture that is improved takes the place of what was there', async () => {
  await enterRoom();
  expect([levelsOf(BED), levelsOf(DESK)]).toEqual([[2], []]);
  const model = DecorationController.getInstance().getModel();
  const improve = (build_id: number, lv: number) =>
    model.updateRoomBuildInfo({ build_id, lv, stage: STAGE, type: BuildType.Bedroom, buy: 0, used: 0, num: 0 });
  improve(BED, 3);
  improve(DESK, 1);
  await settle();
  expect([levelsOf(BED), levelsOf(DESK)]).toEqual([[3], [1]]);
});

test('the view goes to what is new and then back to the child, unless the player looks around himself', async () => {
  ScreenAdapter.ins.init();
  await enterRoom();
  const view = screen.findByName('pnl') as Scroller;
  const atChild = view.scrollX;
  const buy = (lv: number) =>
    DecorationController.getInstance()
      .getModel()
      .updateRoomBuildInfo({ build_id: DESK, lv, stage: STAGE, type: BuildType.Bedroom, buy: 0, used: 0, num: 0 });
  buy(1);
  await settle();
  const atDesk = view.scrollX;
  expect(atDesk).not.toBe(atChild);
  passTime(3000);
  expect(view.scrollX).toBe(atChild);

  buy(2);
  await settle();
  tapAt(screen, 400, 400);
  passTime(3000);
  expect(view.scrollX).toBe(atDesk);
});

test('a room that is left and entered again is furnished once', async () => {
  await enterRoom();
  const { length } = things();
  expect(length).toBeGreaterThan(1);
  room().clear();
  expect(screen.children).toEqual([]);
  await enterRoom();
  await enterRoom();
  expect(things()).toHaveLength(length);
});

test('what is in the middle of the window stays there when the window becomes lower', async () => {
  ScreenAdapter.ins.init();
  stage.resize(750, 1624);
  await enterRoom();
  const panel = screen.findByName('pnl') as Scroller;
  panel.scrollTo(300, 0);
  stage.resize(750, 1334);
  expect([panel.scrollX, panel.scrollY]).toEqual([300, 145]);
});
