import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';
import { TODAY } from '../driver/today';
import { befriended } from '../support/befriended';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const { CoinRain, EnergyAdd, StudyTasteMoney, StudyPhysicalMoney, TeacherTime } = SpecialtyId;
const settled = { guide: 5, guide_func: 2 ** 14 - 1 };

const talents: TalentRecord[] = [
  { sid: TeacherTime, lv: 3, exp: 1180 },
  { sid: EnergyAdd, lv: 1, exp: 400 },
  { sid: StudyPhysicalMoney, lv: 9, exp: 6499 },
  { sid: StudyTasteMoney, lv: 1, exp: 250 },
  { sid: CoinRain, lv: 2, exp: 700 },
];
const course = (pos: number, sid: CourseSlotInfo['sid'], fid = '', f_add = 0) => ({ uid: 1, pos, sid, fid, f_add });

/** Families of the yard who are friends already. */
const neighbours = befriended(101, 302, 102, 203, 601);

/** A schoolboy who can do some things. */
const pupil = (sids: CourseSlotInfo['sid'][], record: Partial<PlayerRecord> = {}) => {
  const player = household(5, { level: 3, record: { ...settled, gift_cd: 3, ...record } });
  const [first = 0, second = 0, third = 0] = sids;
  const courses = [course(1, first, '302_203', 280), course(2, second), course(3, third)];
  return { ...player, sections: { ...player.sections, ...neighbours, talents, course: courses } };
};
/** He has learned all of it that a baby can. */
const infant = () => {
  const player = household(1, { record: settled });
  return { ...player, sections: { ...player.sections, talents: [{ sid: EnergyAdd, lv: 3, exp: 1399 }] } };
};
const now = TODAY / 1000;
const table = () => ({
  player: pupil([CoinRain, StudyTasteMoney], { spe_learn_b: 18, spe_add_time: now - 435 }),
});
const training = (seconds: number) => () => ({
  player: pupil([CoinRain, StudyTasteMoney, EnergyAdd], { spe_learn_time: now - seconds, spe_learn_t: 62 }),
});

export default [
  scene('Specialty', 'Specialty', table),
  scene('Specialty, empty', 'Specialty', () => ({ player: pupil([]) })),
  scene('SpecialtySelectCourse', 'SpecialtySelectCourse', table),
  played('SpecialtySelectCourse, orders', table, async (game) => {
    await goHome(game);
    await game.open('SpecialtySelectCourse');
    await game.tap('SelectCourse > btnSort');
    await game.passTime(1000);
  }),
  ...[
    ['at his limit', 220],
    ['too young', 2000],
  ].map(([state, scroll]) =>
    played(`SpecialtySelectCourse, ${state}`, { player: infant() }, async (game) => {
      await goHome(game);
      await game.open('SpecialtySelectCourse');
      await game.screen('SpecialtySelectCourse');
      await game.page.evaluate(
        (to) => Object.assign(window.game.findNode('SelectCourse > list')!, { scroll: to }),
        scroll,
      );
    }),
  ),
  played('SpecialtySelectFriend', table, async (game) => {
    await goHome(game);
    await game.open('SpecialtySelectCourse');
    await game.tap('SelectCourse > list > item0');
    await game.tap('SelectFriend > list > item0');
    await game.tap('SelectFriend > list > item2');
    await game.passTime(1000);
  }),
  scene('SpecialtySelectFriend, nobody', 'SpecialtySelectFriend', { player: household(1, { record: settled }) }),
  scene('SpecialtyTrain', 'SpecialtyTrain', training(600)),
  scene('SpecialtyAdd', 'SpecialtyAdd', training(600)),
  played('SpecialtyTrainResult', training(7200), async (game) => {
    await goHome(game);
    await game.open('SpecialtyTrainResult');
    await game.passTime(2500, 50);
  }),
] satisfies Scene[];
