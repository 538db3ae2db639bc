import type { Tables } from '#content/table';
import { canHappen, FIRST_STAGE, firstOf, isDue, keepsakeRate } from '#game/module/npc/npcRules';
import type { AttrType } from '#protocol/enums/AttrType';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { LostState, NpcData, NpcEventRecord } from '#protocol/routes/npcHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { eachDay } from './moments';
import { playerState } from './playerState';

/*
 * Action points in the record: `mod_num` is what is left for today, `mod_ex` what films have added to it.
 */

export const partnerState = playerState('partners', () => ({
  partners: [] as NpcData[],
  events: [] as NpcEventRecord[],
  lostItems: {} as Record<string, LostState>,
  /** Action points spent on things that the two are still to do. */
  plans: [] as number[],
}));

eachDay(({ player: { record }, tables }) => {
  record.mod_num = tables.config.get(55)?.data1 ?? 0;
});

/** All partners. From middle school on some of them are in town. */
export function partnersOf(context: Context): NpcData[] {
  const { player, tables } = context;
  const { partners } = partnerState.of(player);
  for (const { id } of tables.partner_npc_type) {
    if (!partners.some(({ npc_id }) => npc_id === id)) partners.push({ npc_id: id, num: 0, pos: 0 });
  }
  const places = placesOf(context);
  if (places.length > 0 && !partners.some(({ pos }) => places.some(({ id }) => id === pos))) walkAbout(context);
  return partners;
}

const placesOf = ({ player, tables }: Context): Tables['map_type'][] =>
  tables.map_type.filter(({ stage_id }) => stage_id === player.record.stage);

/** At each place of the town somebody else turns up. Whoever has something to tell waits where it will happen. */
export function walkAbout(context: Context): void {
  const { player, chance } = context;
  const { partners } = partnerState.of(player);
  const draw = <Item>(list: Item[]) => list.splice(Math.floor(chance() * list.length), 1)[0]!;
  const free = placesOf(context).map(({ id }) => id);
  for (const partner of partners) partner.pos = 0;
  const left = [...partners];
  while (left.length > 0 && free.length > 0) {
    const partner = draw(left);
    const wanted = openEvent(context, partner)?.map_id;
    if (!wanted) partner.pos = draw(free);
    else if (free.includes(wanted)) partner.pos = draw(free.splice(free.indexOf(wanted), 1));
  }
}

/** What comes next between him and a partner, if the time for it has come. */
function openEvent({ player, tables }: Context, partner: NpcData) {
  const { events } = partnerState.of(player);
  const open = tables.partner_event.filter(
    (event) => isDue(event, partner, player.record.stage) && !events.some(({ id }) => id === event.id),
  );
  return firstOf(open);
}

export function isOpen(context: Context, event: Tables['partner_event'], partner: NpcData): boolean {
  const { player } = context;
  const isLived = partnerState.of(player).events.some(({ id }) => id === event.id);
  return !isLived && canHappen(event, partner, player.record.stage);
}

/** Percent that the keepsakes add to the speed of studying. */
export function keepsakeRateOf({ player, tables }: Context, attribute: AttrType): number {
  const keepsakes = partnerState
    .of(player)
    .events.filter(({ type }) => type === NpcEventType.Fetter)
    .flatMap(({ npc_id }) => tables.partner_fetter.get(npc_id) ?? []);
  return keepsakeRate(keepsakes, attribute);
}

/** What a new life leaves to the player: photos and keepsakes. Everything else can be lived through again. */
export const collectedWith = (player: Player): NpcEventRecord[] =>
  partnerState
    .of(player)
    .events.filter(({ type, line_id }) => type === NpcEventType.Fetter || line_id === NpcEventLine.LINE_1);

export const hasTown = ({ player }: Context): boolean => player.record.stage >= FIRST_STAGE;
