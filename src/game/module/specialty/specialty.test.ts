import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { tables } from '#content/tables';
import { type List, nodeAt, stage } from '#engine';
import { pointer } from '#engine/testing';
import { FriendController } from '#game/module/friend/FriendController';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { TalentRecord } from '#protocol/routes/speHandler';
import { befriend } from '#server/state/befriend';
import { courseState, talentState } from '#server/state/talents';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { SpecialtyController } from './SpecialtyController';
import { mostExperience } from './talentRules';

const { EnergyMax, EnergyAdd, TeacherTime } = SpecialtyId;

async function begin(record: Partial<PlayerRecord> = {}, talents: TalentRecord[] = []) {
  const game = await startBesideServer(record);
  vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, _id, confirm) => confirm?.());
  const controller = SpecialtyController.getInstance();
  controller.init();
  talentState.set(game.player, talents);
  const { reply } = game.ask('game.speHandler.reqSpeData', {});
  controller.getModel().initData(reply.data!);
  controller.getModel().initCourseData(reply.data2!);
  return {
    ...game,
    controller,
    talents: controller.getModel(),
    user: UserController.getInstance().getUserInfo(),
    arrange(...sids: SpecialtyId[]) {
      for (const [index, sid] of sids.entries()) controller.addSpeLearn(index + 1, sid, '');
    },
  };
}

const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
const asked = () => vi.mocked(GameUtil.showAlertByKey).mock.calls.map(([, id]) => id);

test('whoever has learned all that his age allows is not called to the course table', async () => {
  const known = tables.specialty_type.map(({ id }) => ({
    sid: id,
    lv: 3,
    exp: mostExperience(tables.specialty_train, id, 1),
  }));
  const { talents } = await begin({ stage: 1 }, known);
  expect(talents.canGetBetter()).toBe(false);
  talents.updateSpe({ sid: EnergyMax, lv: 3, exp: 1000 });
  expect(talents.canGetBetter()).toBe(true);
});

test.each([
  { stage: 1, told: TextId.talentIsAtStageLimit },
  { stage: 8, told: TextId.talentIsAtMaximum },
])('who has learned all that stage $stage allows reads whether a later one will help', async ({ stage, told }) => {
  const exp = mostExperience(tables.specialty_train, TeacherTime, stage);
  const { open, press } = await begin({ stage }, [{ sid: TeacherTime, lv: 3, exp }]);
  open(ScreenId.Specialty);
  press('Specialty > list > item0 / btnAdd');
  expect(nodeAt('SelectCourse > list > item0 > imgLimit > dic1')).toMatchObject({ visible: true, text: text(told) });
});

describe('the course table', () => {
  test('begins only what is arranged and paid, and asks before places stay empty', async () => {
    const { open, press, arrange, user, player, isOpen } = await begin({ spe_learn_b: 15 });
    open(ScreenId.Specialty);
    press('Specialty > btnStart');
    expect(said()).toContain(text(TextId.addCoursesFirst));
    arrange(EnergyMax, EnergyAdd);
    press('Specialty > btnStart');
    expect(said()).toContain(text(TextId.notEnoughCoursePoints));
    expect(asked()).toEqual([]);
    Object.assign(player.record, { spe_learn_b: 16 });
    user.setSpeLearnB(16);
    const shown = vi.fn();
    EventCenter.listen(EventName.HomeUIShow, shown);
    press('Specialty > btnStart');
    expect(asked()).toEqual([863]);
    expect(player.record).toMatchObject({ spe_learn_b: 0 });
    expect([isOpen(ScreenId.SpecialtyTrain), isOpen(ScreenId.Specialty)]).toEqual([true, false]);
    // One screen hands over to the other, so the home's buttons stay away.
    expect(shown).not.toHaveBeenCalled();
  });

  test('counts down to the next point and fetches it', async () => {
    const { open, play, player, user } = await begin({ spe_learn_b: 3 });
    user.setSpeAddTime(user.getServerTime() - 1198);
    player.record.spe_add_time = user.getSpeAddTime();
    open(ScreenId.Specialty);
    expect(user.getSpeLearnB()).toBe(3);
    play(2);
    expect(user.getSpeLearnB()).toBe(4);
  });

  test('is filled with a talent in the order that the device remembers, and with three friends', async () => {
    const game = await begin({}, [{ sid: EnergyMax, lv: 1, exp: 400 }]);
    const { open, press, world, player, play } = game;
    const friends = FriendController.getInstance();
    friends.init();
    for (let i = 0; i < 4; i++)
      world.run(player, 'befriend', (context) => {
        befriend(context, player, world.players.create(`friend ${i}`, 0, { name: `${i}`, stage: 2 }));
        return {};
      });
    friends.startData();
    play(1);

    open(ScreenId.Specialty);
    press('Specialty > list > item1 / btnAdd');
    const first = () => (nodeAt('SelectCourse > list') as List<{ id: number }>).items[0]!.id;
    expect(first()).toBe(TeacherTime);
    press('SelectCourse > btnSort');
    press('SelectCourse > listRange > item2');
    expect(first()).toBe(EnergyMax);
    press('SelectCourse > btnClose');
    press('Specialty > list > item1 / btnAdd');
    expect(first()).toBe(EnergyMax);

    press('SelectCourse > list > item0');
    for (const place of [2, 0, 1, 3]) press(`SelectFriend > list > item${place}`);
    expect(said()).toContain(text(TextId.threeFriendsAtMost));
    press('SelectFriend > btnConfirm');
    const ids = friends.getModel().getFriendData();
    expect(courseState.of(player)[1]).toMatchObject({
      sid: EnergyMax,
      fid: [2, 0, 1].map((place) => ids[place]!.friend_id).join('_'),
      f_add: 240,
    });
  });
});

test('an arranged course can be taken out again', async () => {
  const { open, press, arrange, player } = await begin({ spe_learn_b: 20 });
  arrange(EnergyMax, EnergyAdd);
  open(ScreenId.Specialty);
  press('Specialty > list > item0 > btnDelete');
  expect(asked()).toEqual([868]);
  expect(courseState.of(player).map(({ sid }) => sid)).toEqual([0, EnergyAdd, 0]);
  expect([0, 1].map((place) => nodeAt(`Specialty > list > item${place} > btnAdd`).visible)).toEqual([true, false]);
});

test('who is out of breath goes on for a card, and without one for a film', async () => {
  const { open, press, player, isOpen } = await begin({ spe_learn_t: 0, gift_cd: 1 });
  const film = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
  film.mockImplementation((_reason, watched) => watched?.());
  open(ScreenId.SpecialtyAdd);
  press('SpecialtyAdd > btnConfirm');
  expect(player.record).toMatchObject({ spe_learn_t: 100, gift_cd: 0 });
  expect(isOpen(ScreenId.SpecialtyAdd)).toBe(false);

  player.record.spe_learn_t = 0;
  open(ScreenId.SpecialtyAdd);
  press('SpecialtyAdd > btnConfirm');
  expect([said().at(-1), player.record.spe_learn_t]).toEqual([text(TextId.notEnoughTalentCards), 0]);
  press('SpecialtyAdd > btnAd');
  expect([player.record.spe_learn_t, isOpen(ScreenId.SpecialtyAdd)]).toEqual([100, false]);
});

test('who got his breath back when the line broke isn’t asked for another card', async () => {
  const { open, press, breakLineAt, logIn, player, isOpen } = await begin({ spe_learn_t: 0, gift_cd: 2 });
  open(ScreenId.SpecialtyAdd);
  breakLineAt('game.speHandler.addSpeLearnT', true);
  press('SpecialtyAdd > btnConfirm');
  expect([player.record.spe_learn_t, isOpen(ScreenId.SpecialtyAdd)]).toEqual([100, true]);
  logIn();
  expect(isOpen(ScreenId.SpecialtyAdd)).toBe(false);
});

test('breath comes back with time, and the game hears of it', async () => {
  const { controller, user, player } = await begin({ spe_learn_t: 0 });
  player.record.spe_last_time = user.getServerTime() - 1000;
  controller.sysSpeLearnT();
  expect([user.getSpeLearnT(), player.record.spe_learn_t]).toEqual([28, 28]);
});

describe('the training', () => {
  const finger = (type: 'pointerdown' | 'pointermove' | 'pointerup', right = 0) => {
    const button = nodeAt('Train > btnSpeed');
    const { x, y } = button.localToStage(button.width / 2, button.height / 2);
    pointer(stage.root, type, [x + right, y]);
  };

  /** Before the screen of a training that goes on for so many seconds. */
  async function train(record: Partial<PlayerRecord> = {}, left = 2400) {
    const game = await begin(record);
    game.arrange(EnergyMax);
    game.controller.beginSpeLearn();
    game.player.record.spe_learn_time -= 2400 - left;
    game.user.setSpelearnTime(game.player.record.spe_learn_time);
    game.open(ScreenId.SpecialtyTrain);
    nodeAt('Train > btnSpeed').resize(160, 166);
    return game;
  }

  test('goes faster while the button is held, until the points are used up', async () => {
    const { play, player, user, isOpen } = await train();
    finger('pointerdown');
    play(0.5);
    finger('pointerup');
    expect(player.record).toMatchObject({ spe_learn_sub: 0, spe_learn_t: 100 });

    finger('pointerdown');
    finger('pointermove', -40);
    play(2.5);
    finger('pointermove', 300);
    play(3);
    expect(player.record).toMatchObject({ spe_learn_sub: 120, spe_learn_t: 68 });
    finger('pointerup');

    finger('pointerdown');
    play(5.5);
    expect(player.record).toMatchObject({ spe_learn_sub: 420, spe_learn_t: 0 });
    expect(user.getSpelearnSub()).toBe(420);
    expect(isOpen(ScreenId.SpecialtyAdd)).toBe(true);
  });

  test('keeps what the button has brought when an older count of the points comes in meanwhile', async () => {
    const { play, controller, player, user } = await train();
    finger('pointerdown');
    play(1.5);
    controller.PacketHandler('game.speHandler.sysSpeLearnT', { code: 200, spe_last_time: 0, spe_learn_t: 100 });
    play(8);
    expect(player.record).toMatchObject({ spe_learn_sub: 420, spe_learn_t: 0 });
    expect(user.getSpelearnSub()).toBe(420);
  });

  test('goes on after the next login when the line broke before its last seconds were saved', async () => {
    const { play, breakLineAt, logIn, controller, isOpen } = await train({}, 150);
    breakLineAt('game.speHandler.subSpeLearn', false);
    finger('pointerdown');
    play(5);
    expect(isOpen(ScreenId.SpecialtyTrainResult)).toBe(true);
    logIn();
    controller.checkEndTime();
    play(1);
    expect([isOpen(ScreenId.SpecialtyTrainResult), isOpen(ScreenId.SpecialtyTrain)]).toEqual([false, true]);
  });

  test('shows itself after the next login when it has begun without an answer', async () => {
    const { open, play, arrange, breakLineAt, logIn, controller, isOpen } = await begin();
    arrange(EnergyMax);
    open(ScreenId.Specialty);
    breakLineAt('game.speHandler.beginSpeLearn', true);
    controller.beginSpeLearn();
    logIn();
    play(1);
    expect([isOpen(ScreenId.SpecialtyTrain), isOpen(ScreenId.Specialty)]).toEqual([true, false]);
  });

  test('hands over to its result, which only ends by taking it', async () => {
    const { open, play, press, arrange, controller, player, talents, isOpen } = await begin();
    arrange(EnergyMax, EnergyMax);
    controller.beginSpeLearn();
    open(ScreenId.SpecialtyTrain);
    const gone = 2 * 2400 - 3;
    player.record.spe_learn_time -= gone;
    UserController.getInstance().getUserInfo().setSpelearnTime(player.record.spe_learn_time);
    play(5);
    expect([isOpen(ScreenId.SpecialtyTrainResult), isOpen(ScreenId.SpecialtyTrain)]).toEqual([true, false]);
    play(2);
    press('SpecialtyTrainResult > btnConfirm');
    expect([isOpen(ScreenId.SpecialtyTrainResult), isOpen(ScreenId.Specialty)]).toEqual([false, true]);
    expect(talents.getSpeDataById(EnergyMax)).toEqual({ sid: EnergyMax, lv: 2, exp: 800 });
    expect(talents.getSpeTrainType()).toBe(SpecialtyTrainState.TrainWait);
    expect(talents.getEnergyMaxValue()).toBe(106);
  });

  test('that ends while the button is held asks for no more points', async () => {
    const { play, isOpen } = await train({ spe_learn_t: 32 }, 50);
    play(0.6);
    finger('pointerdown');
    play(5);
    expect([isOpen(ScreenId.SpecialtyTrainResult), isOpen(ScreenId.SpecialtyAdd)]).toEqual([true, false]);
  });

  test('tells the home when it is over', async () => {
    const { arrange, controller, play, talents } = await begin();
    arrange(EnergyMax);
    controller.beginSpeLearn();
    const heard = vi.fn(() => talents.getSpeTrainType());
    EventCenter.listen(EventName.SPE_TRAIN_END, heard);
    play(2399);
    expect(heard).not.toHaveBeenCalled();
    play(1);
    expect(heard).toHaveReturnedWith(SpecialtyTrainState.TrainEnd);
  });

  test('goes through its courses one after another, each with the help of its friends', async () => {
    const { talents, user } = await begin();
    const start = user.getServerTime();
    user.setSpelearnTime(start);
    const course = (pos: number, sid: SpecialtyId | 0, f_add: number) => ({ uid: 1, pos, sid, fid: '', f_add });
    talents.initCourseData([course(1, EnergyAdd, 120), course(2, 0, 0), course(3, EnergyMax, 60)]);
    const at = (seconds: number) => {
      user.setSpelearnTime(start - seconds);
      return talents.getCurTrainingInfo();
    };
    expect(at(0)).toMatchObject({ pos: 1, needTime: 2400, trainingTime: 120 });
    expect(at(2279)).toMatchObject({ pos: 1 });
    expect(at(2280)).toMatchObject({ pos: 3, trainingTime: 60 });
    expect(at(4619)).toMatchObject({ pos: 3 });
    expect([at(4620), talents.getSpeTrainType()]).toEqual([null, SpecialtyTrainState.TrainEnd]);
  });
});

test('talents change what other features ask about, with the factor worked out first, until a new life begins', async () => {
  const talent = (sid: SpecialtyId) => ({ sid, lv: 10, exp: 6500 });
  const { talents } = await begin({}, [
    ...[SpecialtyId.StudyLabourTime, SpecialtyId.StudyWisdomMoney, SpecialtyId.LLK, SpecialtyId.PkTimes].map(talent),
    ...[SpecialtyId.CramTime, SpecialtyId.CreditCardMoney, SpecialtyId.FriendValue].map(talent),
  ]);
  expect(talents.getStudyTime(AttrType.Labour, 95)).toBe(85);
  expect(talents.getStudyMoney(AttrType.Wisdom, 1000)).toBe(800);
  expect(talents.getStudyMoney(AttrType.None, 9.5)).toBe(9.5);
  expect(talents.getCoinRainRewardNum(9.5)).toBe(9);
  expect(talents.getLLKRewardNum(25)).toBe(32);
  expect(talents.getBattleTime(10)).toBe(20);
  expect(talents.getCramAddValue(40)).toBe(60);
  expect(talents.getCreditMoneyAdd()).toBe(1.1);
  expect(talents.getFriendMax(20)).toBe(30);

  talents.initData([]);
  expect(talents.getFriendMax(20)).toBe(20);
});
