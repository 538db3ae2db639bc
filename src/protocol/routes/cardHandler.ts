import type { Reward } from '#protocol/rewards';

export interface CardInfo {
  card_id: number;
  num: number;
  /** CardKind. */
  type: number;
  /** The attribute the card trains. */
  train: number;
}

/** A challenge another player has fought against this one. */
export interface ChallengeRecord {
  bid: number;
  bname: string;
  bface: string;
  /** 0 the challenger lost, 1 the challenger won. */
  flag: number;
  time: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.cardHandler.reqCardData': {
      body: Nothing;
      reply: { data: Collection<CardInfo>; battle: Record<string, Record<string, ChallengeRecord>> };
    };
    /** Takes one of a kind of trick; the reply holds what is left. */
    'game.cardHandler.reqUseCard': { body: { card_id: number }; reply: { cur_road_blocks: CardInfo } };
    /**
     * Challenges a player. The reply holds the child's cards and age and who speaks for it, since of a challenger only the
     * name is known; further how many challenges it were today, and the flowers left. With `again` the line broke before an
     * answer came: what has begun then isn't paid twice.
     */
    'game.cardHandler.reqBeginPK': {
      body: { id: number; again?: number };
      reply: { fight_num: number; flower: number; cur_road_blocks: Collection<CardInfo>; exp?: number; sex?: number };
    };
    /**
     * Tells how it ended: `type` is 1 for a victory, `double` 2 if it was shared as well. The reward is given by push, but
     * for clothes chips and a card, which are here as they are now; `result` only shows it, coins as seconds of work. `add`
     * is what the cat has added.
     */
    'game.cardHandler.reqWinPK': {
      body: { type: number; double: number; bid: number };
      reply: { result: Reward[]; add: number; chip?: number; card?: CardInfo };
    };
    /** Answers a challenge of another player: takes the flowers for a defence, or puts the record away. */
    'game.cardHandler.delBattle': {
      body: { bid: number; time: number };
      reply: { battle_reward: number; flower: number };
    };
  }
  interface Pushes {
    onCard: CardInfo;
    onBattle: ChallengeRecord;
  }
}
