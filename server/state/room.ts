import { tables } from '#content/tables';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { Player } from '../player/Player';
import { playerState } from './playerState';

const allBuilds = playerState('room', (): BuildRecord[] => []);

/** What the player has in the room of a stage, the child's own unless named; each room begins with its free pieces. */
export function roomOf(player: Player, stage = player.record.stage): BuildRecord[] {
  const builds = allBuilds.of(player);
  if (!builds.some((build) => build.stage === stage)) builds.push(...freePieces(stage));
  return builds.filter((build) => build.stage === stage);
}

/** The record of one build, made when the player first gets it. */
export function buildOf(player: Player, id: number): BuildRecord | undefined {
  roomOf(player); // the free pieces of a new stage come first
  const builds = allBuilds.of(player);
  const known = builds.find((build) => build.build_id === id);
  if (known) return known;
  const row = tables.decorate_type.find((candidate) => candidate.build_id === id);
  if (!row) return undefined;
  const build = { build_id: id, stage: row.stage_id, type: row.type, lv: 0, buy: 0, used: 0, num: 0 };
  builds.push(build);
  return build;
}

function freePieces(stage: number): BuildRecord[] {
  const firstLevels = tables.decorate_type.filter((row) => row.stage_id === stage && row.lv === 1);
  return firstLevels
    .filter((row) => row.purchase_type === PurchaseType.ByDefault)
    .map(({ build_id, type }) => ({ build_id, stage, type, lv: 1, buy: 0, used: 0, num: 0 }));
}
