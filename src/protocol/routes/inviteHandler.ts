import type { Reward } from '#protocol/rewards';

/** A player who came through an invitation. */
export interface InviteInfo {
  id: number;
  /** His place among today's guests, from 1: the row of `invite_task` whose reward he brings. */
  grid_pos: number;
  name: string;
  /** Not 0 once the reward was taken. */
  flag: number;
  /** Address of his picture; may be empty. */
  face: string;
}

/** A new player who came on a weekend. */
export interface WeekendGuest {
  vid: number;
  /** Address of his picture; may be empty. */
  face: string;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.inviteHandler.reqInviteData': {
      body: Nothing;
      reply: {
        data: Collection<InviteInfo>;
        /** Players invited for the weekend. */
        data2: Collection<WeekendGuest>;
        /** Today's exchanges of the weekend shop. */
        data3: Collection<{ id: number; num: number }>;
      };
    };
    /** Stars, coins or a seen advertisement for something of the weekend: `id` is a row of weekend_exchange. */
    'game.inviteHandler.reqExchange': { body: { id: number }; reply: { money: number; star: number } };
    /** The outfit of a row of weekend_clothes. It comes by push; `event` is the post of its photo. */
    'game.inviteHandler.reqWeekReward': { body: { id: number }; reply: { week_invite: number; event?: number } };
    /** The photo of a row of weekend_puzzle_activity, once its nine pieces are there. */
    'game.inviteHandler.reqWeekChip': { body: { id: number }; reply: { week_chip: number } };
    /** Goods come by push. */
    'game.inviteHandler.reqInviteReward': {
      body: { grid_pos: number };
      reply: { invite: InviteInfo; result: Reward[] };
    };
  }
  interface Pushes {
    onInviteData: InviteInfo;
    onInviteWeekData: WeekendGuest;
  }
}
