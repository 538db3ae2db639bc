import type { Tables } from '#content/table';
import { studyGoal } from '#game/module/achievement/achievementRules';
import { attrLevel } from '#game/module/home/homeRules';
import { attributeNames } from '#protocol/attributeNames';
import type { AchievementRecord } from '#protocol/routes/achievmentHandler';
import type { Context } from '../handler';
import { playerState } from './playerState';
import { buildOf } from './room';

type Achievement = Tables['achievement_type'];

/** Ids of the achievements whose reward was taken. */
export const rewardedAchievementState = playerState('achievements', (): number[] => []);

/** Those of the child's stage. */
export function achievementsOf(context: Context): AchievementRecord[] {
  const { player, tables } = context;
  const rows = tables.achievement_type.filter((row) => row.stage_id === player.record.stage);
  return rows.map((row) => recordOf(context, row));
}

/** One of the child's stage, with what it asks for and brings. */
export function achievementOf(
  context: Context,
  id: number,
): { row: Achievement; record: AchievementRecord } | undefined {
  const row = context.tables.achievement_type.get(id);
  return row?.stage_id === context.player.record.stage ? { row, record: recordOf(context, row) } : undefined;
}

export function isReached({ player, tables }: Context, row: Achievement, num: number): boolean {
  const { lv, train } = row;
  if (lv === 0) return num >= studyGoal(row).times;
  const attribute = attributeNames[train];
  const levels = tables.train_type.filter((level) => level.type === train);
  return attribute !== undefined && attrLevel(levels, player.record[attribute]).lv >= lv;
}

/** Tells the achievements that the child has studied once more with a thing. */
export function tellStudied(context: Context, buildId: number): void {
  for (const row of context.tables.achievement_type) {
    const isMeant = row.lv === 0 && studyGoal(row).build === buildId;
    if (isMeant && row.stage_id === context.player.record.stage) context.push('onAchievment', recordOf(context, row));
  }
}

/** Studies are counted with the thing itself, levels by the client. */
function recordOf({ player }: Context, row: Achievement): AchievementRecord {
  return {
    achievment_id: row.id,
    num: row.lv === 0 ? (buildOf(player, studyGoal(row).build)?.num ?? 0) : 0,
    status: rewardedAchievementState.of(player).includes(row.id) ? 1 : 0,
  };
}
