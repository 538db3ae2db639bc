export interface InvitedPlayer {
  id: number;
  grid_pos: number;
  name: string;
  /** 1 once the reward was taken. */
  flag: number;
  face: string;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.inviteHandler.reqInviteData': {
      body: Nothing;
      reply: {
        data: Collection<InvitedPlayer>;
        /** Players invited for the weekend. */
        data2: Collection<{ vid: number }>;
        /** Today's exchanges of the weekend shop. */
        data3: Collection<{ id: number; num: number }>;
      };
    };
    /** Stars, coins or a seen advertisement for something of the weekend: `id` is a row of weekend_exchange. */
    'game.inviteHandler.reqExchange': { body: { id: number }; reply: { money: number; star: number } };
  }
  interface Pushes {
    onInviteData: InvitedPlayer;
    onInviteWeekData: { vid: number };
  }
}
