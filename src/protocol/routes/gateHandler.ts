declare module '#protocol/routes' {
  interface Routes {
    /** Which game server shall this account play on? The one request the gate answers. */
    'gate.gateHandler.queryEntryConnector': { body: { account: string }; reply: { host: string; port: number } };
  }
}

export {};
