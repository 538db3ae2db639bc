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
  }
  interface Pushes {
    onCard: CardInfo;
    onBattle: ChallengeRecord;
  }
}
