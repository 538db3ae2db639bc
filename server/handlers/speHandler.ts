import {
  isArranged,
  isHelping,
  mostExperience,
  readHelpers,
  SPEED_POINTS_MAX,
} from '#game/module/specialty/talentRules';
import { ItemType } from '#protocol/enums/ItemType';
import { TalentRefusal } from '#protocol/ResultCode';
import { pay } from '../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../handler';
import {
  courseState,
  endTraining,
  helpFrom,
  isTraining,
  isTrainingOver,
  pointRules,
  recoverCoursePoints,
  recoverSpeedPoints,
  talentState,
} from '../state/talents';

export const reqSpeData: Handler<'game.speHandler.reqSpeData'> = (_body, { player }) => {
  const { energy_num, energy_time, mood_user, mood_user_time } = player.record;
  return {
    data: talentState.of(player),
    data2: courseState.of(player),
    user: { energy_num, energy_time, mood_user, mood_user_time },
  };
};

// ---- points ----

export const addSpeLearnB: Handler<'game.speHandler.addSpeLearnB'> = (_body, context) => {
  const { record } = context.player;
  const before = record.spe_learn_b;
  recoverCoursePoints(context);
  // The game would wait for ever for a change that an unchanged number doesn't bring.
  if (record.spe_learn_b === before) return refuse();
  return { spe_add_time: record.spe_add_time, spe_learn_b: record.spe_learn_b };
};

export const sysSpeLearnT: Handler<'game.speHandler.sysSpeLearnT'> = (_body, context) => {
  recoverSpeedPoints(context);
  const { spe_last_time, spe_learn_t } = context.player.record;
  return { spe_last_time, spe_learn_t };
};

export const addSpeLearnT: Handler<'game.speHandler.addSpeLearnT'> = ({ type }, context) => {
  const { player } = context;
  const { record } = player;
  if (!isCount(type, 0, 1)) return refuse();
  if (type === 1 && !pay(context, ItemType.TALENT_CARD, 1)) return refuse(TalentRefusal.NoCard);
  Object.assign(record, { spe_learn_t: SPEED_POINTS_MAX, spe_last_time: context.seconds });
  return { gift_cd: record.gift_cd, spe_learn_t: record.spe_learn_t };
};

// ---- the course table ----

export const addSpeLearn: Handler<'game.speHandler.addSpeLearn'> = ({ pos, sid, fid }, context) => {
  const { player, tables } = context;
  const courses = courseState.of(player);
  const course = courses.find((place) => place.pos === pos);
  const talent = tables.specialty_type.get(sid);
  if (!course || !talent || typeof fid !== 'string') return refuse();
  if (isTraining(context)) return refuse(TalentRefusal.InTraining);
  if (player.record.stage < talent.stage_id || isTooYoung(context, sid)) return refuse(TalentRefusal.NotHisAge);
  const others = courses.filter((place) => place !== course);
  const saved = helpFrom(context, fid);
  if (saved === undefined || readHelpers(fid).some((id) => isHelping(others, id)))
    return refuse(TalentRefusal.NoHelper);
  return { data: Object.assign(course, { sid, fid, f_add: saved }) };
};

/** He has learned all that a child of his stage can learn of it. */
function isTooYoung({ player, tables }: Context, sid: number): boolean {
  const exp = talentState.of(player).find((talent) => talent.sid === sid)?.exp ?? 0;
  return exp >= mostExperience(tables.specialty_train, sid, player.record.stage);
}

export const delSpeLearn: Handler<'game.speHandler.delSpeLearn'> = ({ pos }, context) => {
  const course = courseState.of(context.player).find((place) => place.pos === pos);
  if (!course) return refuse();
  if (isTraining(context)) return refuse(TalentRefusal.InTraining);
  return { data: Object.assign(course, { sid: 0, fid: '', f_add: 0 }) };
};

// ---- training ----

export const beginSpeLearn: Handler<'game.speHandler.beginSpeLearn'> = (_body, context) => {
  const { player, seconds } = context;
  const { record } = player;
  // Whoever missed the answer may ask again: the training has begun already.
  if (!isTraining(context)) {
    const price = courseState.of(player).filter(isArranged).length * pointRules(context).forCourse;
    if (!price) return refuse(TalentRefusal.NoCourse);
    recoverCoursePoints(context);
    if (record.spe_learn_b < price) return refuse(TalentRefusal.TooFewPoints);
    Object.assign(record, { spe_learn_b: record.spe_learn_b - price, spe_learn_time: seconds, spe_learn_sub: 0 });
  }
  const { spe_learn_b, spe_add_time, spe_learn_time } = record;
  return { spe_learn_b, spe_add_time, spe_learn_time };
};

/**
 * What holding the button for some seconds has saved, as far as the points go: a game that has just heard of older points
 * counts too many seconds. The last of them may have fewer points to spend than it takes, and nobody pays for a training
 * that is over.
 */
export const subSpeLearn: Handler<'game.speHandler.subSpeLearn'> = ({ add }, context) => {
  const { record } = context.player;
  const { secondsSaved, speedSpent } = pointRules(context);
  recoverSpeedPoints(context);
  const held = add / secondsSaved;
  if (!isTraining(context) || !isCount(add) || !isCount(held)) return refuse();
  if (!isTrainingOver(context)) {
    const paid = Math.min(held, Math.ceil(record.spe_learn_t / speedSpent));
    record.spe_learn_sub += paid * secondsSaved;
    record.spe_learn_t = Math.max(0, record.spe_learn_t - paid * speedSpent);
  }
  return { spe_learn_sub: record.spe_learn_sub, spe_learn_t: record.spe_learn_t };
};

/** Whoever missed the answer may ask again and gets nothing a second time. */
export const endSpeLearn: Handler<'game.speHandler.endSpeLearn'> = (_body, context) => {
  if (isTraining(context)) {
    if (!isTrainingOver(context)) return refuse(TalentRefusal.InTraining);
    endTraining(context);
  }
  return { data: courseState.of(context.player) };
};
