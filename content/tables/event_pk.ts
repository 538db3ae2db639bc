import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    event_pk: EventPkRow;
  }
}

/** A match with another parent. */
export interface EventPkRow {
  id: number;
  story_id: number;
  /** 1 if the father plays, else the mother. */
  atk_personnel: number;
  npc_id: number;
  /** Hit points of both sides. */
  npc_hp: number;
  /** The other side's cards, separated by ",". */
  cards: string;
  /** Attributes the match may be about, separated by ",". */
  theme: string;
  pre_war_talk: string;
  pre_war_talk_mine: string;
  /** Said by the other parent after winning. */
  win_talk: string;
  win_talk_mine: string;
  lose_talk: string;
  lose_talk_mine: string;
  /** Points for a win; the next four likewise. */
  morality_exp: number;
  wisdom_exp: number;
  physical_exp: number;
  taste_exp: number;
  labour_exp: number;
}

export default table('event_pk', []);
