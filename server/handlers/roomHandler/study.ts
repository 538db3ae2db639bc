/*
 * Begins and ends studies and hires teachers. What a request may do is decided here from the
 * record, the tables and the bought copy, while the running study itself is kept by the study
 * state. The handlers first settle or read what was there before, then refuse, and change things
 * only afterwards; the replies are read from the record at the end, so they show the new values.
 */
import { studyItemState } from '#game/module/decoration/decorationRules';
import { moodState, studyEnergy } from '#game/module/home/homeRules';
import { moodForStudy } from '#game/module/home/studyRules';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { ResultCode } from '#protocol/ResultCode';
import { add, pay } from '../../economy/goods';
import { type Context, type Handler, refuse } from '../../handler';
import { isBusy } from '../../state/busy';
import { progressMainTasks } from '../../state/mainTasks';
import { lastsAtMost } from '../../state/moments';
import { loseMood } from '../../state/mood';
import { buildOf } from '../../state/room';
import { beginStudy, endStudy, hireTeacher, isTaught, lastStudyState, studyItemOf } from '../../state/study';
import { talentOf } from '../../state/talents';
import { workState } from '../../state/work';

/** The client's clock may be this much ahead when it asks for the end of a study. */
const TOLERANCE_SECONDS = 2;

export const reqBeginLearn: Handler<'game.roomHandler.reqBeginLearn'> = ({ build_id }, context) => {
  const { player, tables } = context;
  const { record } = player;
  // A study whose time is over is closed here, so that it doesn't block the next. One that still
  // runs stays in the record, and `isBusy` refuses.
  if (record.learn_id) endStudy(context);
  if (isBusy(record)) return refuse(ResultCode.InStudyOthers);

  const item = studyItemOf(context, build_id);
  // Things of another stage count as not found, even if they stand in a room he has left.
  const build = item?.stage_id === record.stage ? buildOf(player, build_id) : undefined;
  if (!item || !build) return refuse(ResultCode.CfgNotFound);
  // Not bought and used up give the same refusal.
  if (studyItemState(item, build, false) !== StudyBuildState.AlreadyOwned) return refuse(ResultCode.NumNotEnough);

  // The fallback of 50 applies to a missing row as well as to a missing field.
  const { data1: saved = 50, data2: added = 50 } = tables.config.get(126) ?? {};
  // The price follows the mood he comes with, so it must be worked out before `loseMood`.
  const energy = studyEnergy(item.decline_energy, moodState(record.mood_user), saved, added);
  // The last check, because it already takes the energy. A refusal after it would cost him
  // something.
  if (!pay(context, ItemType.ENERGY, energy)) return refuse(ResultCode.CE_LACK_EN);
  record.energy_state = EnergyState.No;
  loseMood(context, moodForStudy(item));
  build.used++;
  beginStudy(context, item);
  progressMainTasks(context, MainTaskType.USE_STUDY, build_id);
  const { learn_exp, learn_time, energy_num, mood_user } = record;
  return { build_id, learn_exp, learn_time, energy_num, mood_user, cur_road_blocks: build };
};

export const reqEndLearn: Handler<'game.roomHandler.reqEndLearn'> = (_body, context) => {
  const { player, isTesting } = context;
  const { record } = player;
  const isStudying = record.learn_id > 0;
  // Who asks again has not got the answer, so it is the same once more.
  const item = isStudying ? record.learn_id : lastStudyState.of(player);
  // Without a running or a last study `item` is empty, and the request is refused below.
  const build = item ? buildOf(player, item) : undefined;
  if (!build) return refuse(ResultCode.StudyHasEnded);
  // The test panel ends a study whenever it likes. Anybody else is refused and asks again.
  if (isStudying && !endStudy(context, isTesting ? Number.POSITIVE_INFINITY : TOLERANCE_SECONDS)) return refuse();
  // Read after `endStudy`, so that the points just settled are in the answer.
  const { learn_exp, learn_time, learn_id, morality, wisdom, physical, taste, labour } = record;
  return {
    result: { learn_exp, learn_time, learn_id, morality, wisdom, physical, taste, labour },
    cur_road_blocks: build,
    work: workState.of(player).slots,
  };
};

/**
 * The talent adds a percentage to the minutes. Fifteen minutes and a talent of 10 make 16.5
 * minutes, which is 990 seconds. Without the row nobody stays.
 */
function teacherSeconds(context: Context): number {
  const minutes = (context.tables.config.get(4)?.data1 ?? 0) * (1 + talentOf(context, SpecialtyId.TeacherTime) / 100);
  return Math.floor(minutes * 60);
}

// The function is handed over, not a number, because the length depends on the player's talent.
lastsAtMost('learn_buff', teacherSeconds);

/** Some teachers bring pieces for an outfit when they come. */
const PRESENT = { chance: 0.3, chips: 5 };

export const reqSetLearnBuff: Handler<'game.roomHandler.reqSetLearnBuff'> = ({ type }, context) => {
  const { player, tables, chance } = context;
  const { record } = player;
  // Must be read before `hireTeacher`, or the new teacher would count as one who was already there
  // and never bring a present.
  const wasTaught = isTaught(context);
  if (type === PaidWith.Flowers) {
    // Nobody shall pay for a teacher who is already there.
    if (wasTaught) return refuse();
    if (!pay(context, ItemType.FLOWER, tables.config.get(108)?.data2 ?? 0)) return refuse(ResultCode.NumNotEnough);
  }
  hireTeacher(context, teacherSeconds(context));
  // Other ways of payment get this far while a teacher is present; they bring no pieces then.
  if (!wasTaught && chance() < PRESENT.chance) add(context, ItemType.ClothingChip, PRESENT.chips);
  const { flower, learn_exp, learn_id, learn_time, learn_buff, chip } = record;
  return { result: { flower, learn_exp, learn_id, learn_time, learn_buff, chip } };
};
