import { RandomUtil } from '#app/common/RandomUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import type { NpcChatState } from '#protocol/enums/NpcChatState';

export type TalkLine = Tables['partner_talk'];

/** What a partner says when there is nothing for the moment. */
const FALLBACK = 110001;

/** Who says something, and when. */
interface Moment {
  stage: number;
  partner: number;
  state: NpcChatState;
  favour: number;
}

/** Everything that belongs to the moment. Its rows stand in the order of the favour that they ask for. */
function conditionsOf({ stage, partner, state }: Moment): Tables['partner_talk_condition'][] {
  const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.PARTNER_TALK_CONDITION) ?? [];
  return rows.filter((row) => row.stage_id === stage && row.partner_id === partner && row.type === state);
}

/** The lines of a talk, one after another. */
export const getPartnerTalksById = (talk: number): TalkLine[] =>
  ConfigManager.getInstance().getDataByType(ConfigTable.PARTNER_TALK, 'talk_id', talk, false) ?? [];

/** The talk for the moment: the last one before her favour is too small. */
export function getPartnerTalk(moment: Moment): TalkLine[] {
  const rows = conditionsOf(moment);
  const tooMuch = rows.findIndex(({ likability }) => likability > moment.favour);
  const chosen = rows.at(tooMuch < 0 ? -1 : tooMuch - 1);
  return getPartnerTalksById(tooMuch === 0 || !chosen ? FALLBACK : chosen.talk_id);
}

/** One of the things that she tells whoever wants to know her better, but not `last` again. */
export function drawStory(moment: Moment, last = 0): TalkLine[] {
  const rows = conditionsOf(moment).filter(({ likability }) => likability <= moment.favour);
  const others = rows.filter(({ talk_id }) => talk_id !== last);
  const drawn = RandomUtil.randomArray(others.length > 0 ? others : rows);
  return drawn ? getPartnerTalksById(drawn.talk_id) : [];
}
