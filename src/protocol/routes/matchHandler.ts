import type { PushFlag } from '#protocol/enums/PushFlag';

declare module '#protocol/routes' {
  interface Routes {
    /** May this player still redeem the gift code? Grants nothing. */
    'match.matchHandler.checkExchange': { body: { ex_key: string }; reply: Nothing };
    /** Redeems the gift code; the goods arrive as a push. */
    'match.matchHandler.exchange': { body: { ex_key: string }; reply: Nothing };
    /** Does the server know where to send notices to this player's device? */
    'match.matchHandler.checkPush': { body: Nothing; reply: { flag: PushFlag } };
    'match.matchHandler.addPush': { body: { token: string; type: number; flag: PushFlag }; reply: { flag: PushFlag } };
  }
}
