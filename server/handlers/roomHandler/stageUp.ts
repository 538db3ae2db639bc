import { MAX_BUILD_LEVEL } from '#game/module/decoration/decorationRules';
import { needsSchool } from '#game/module/examination/enrolmentRules';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { MAX_STAGE } from '#protocol/constants';
import { defaultClothes } from '#protocol/defaultClothes';
import { BuildType } from '#protocol/enums/BuildType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { type Context, type Handler, refuse } from '../../handler';
import { newStage } from '../../player/newRecord';
import { isBusy } from '../../state/busy';
import { renewDailyTasks } from '../../state/dailyTasks';
import { addPost } from '../../state/events';
import { takePortraits } from '../../state/greatDays';
import { keepWorkLevels } from '../../state/lifeTasks';
import { beginMainTasks } from '../../state/mainTasks';
import { takePetItemsAlong, welcomeCat } from '../../state/petItems';
import { buildOf } from '../../state/room';
import { admittingSchool } from '../../state/schools';
import { keepStageAttributes } from '../../state/stageAttributes';
import { endStudy } from '../../state/study';
import { trashFindState } from '../../state/trashFinds';
import { payWork } from '../../state/work';

/** The post that tells how the cat was found. */
const CAT_FOUND = 342;

/**
 * The child steps into the next stage of life. He keeps his coins, levels, outfits and the room he leaves; the new room,
 * its jobs and its tasks begin with what everybody has.
 */
export const reqStageUp: Handler<'game.roomHandler.reqStageUp'> = (_body, context) => {
  const { player, seconds, tables, isTesting } = context;
  const { record } = player;
  // With the test panel an unfinished room may be left.
  if (!isDue(context) || isBusy(record) || !(isTesting || isRoomComplete(context))) return refuse();
  if (needsSchool(record.stage) && !admittingSchool(context)) return refuse();

  if (record.learn_id) endStudy(context);
  payWork(context);
  keepStageAttributes(context);
  keepWorkLevels(context);
  const stage = record.stage + 1;
  Object.assign(record, {
    ...newStage,
    school: admittingSchool(context),
    stage,
    clothes_id: defaultClothes(tables.clothes_type, stage),
    if_change: GrowthChange.None,
    add_time: seconds,
  });
  payWork(context);
  beginMainTasks(context);
  renewDailyTasks(context);
  // In the old can lies what only a younger child can use.
  trashFindState.set(player, []);
  takePetItemsAlong(context);
  const news = welcomeCat(context) && addPost(context, CAT_FOUND);
  if (news) context.push('onEvent', news);
  takePortraits(context);

  const { add_time, if_change, money, school, close, mood, age_buff_time } = record;
  return { ...newStage, add_time, if_change, money, stage, school, close, mood, age_buff_time };
};

function isDue({ player, tables }: Context): boolean {
  const { stage, exp, if_change } = player.record;
  const isOldEnough = exp >= lastDayOfStage(tables.age_type, stage);
  return stage < MAX_STAGE && if_change === GrowthChange.NextStage && isOldEnough;
}

function isRoomComplete({ player, tables }: Context): boolean {
  const { stage } = player.record;
  const furniture = tables.decorate_type.filter((row) => row.stage_id === stage && row.type === BuildType.Bedroom);
  return furniture.every((row) => (buildOf(player, row.build_id)?.lv ?? 0) >= MAX_BUILD_LEVEL);
}
