import type { PlayerRecord } from '#protocol/PlayerRecord';

declare module '#protocol/routes' {
  interface Routes {
    'connector.entryHandler.login': {
      body: {
        account: string;
        /** The player whose link was followed, 0 for none. */
        inviting_uid: number;
        channel: string;
        game_identify: string;
        /** By how many minutes the phone's clock is ahead of Greenwich's. Older games don't say it. */
        utc_offset?: number;
      };
      /** The player's whole record and the server's clock in milliseconds. */
      reply: PlayerRecord & { server_time: number };
    };
  }
}
