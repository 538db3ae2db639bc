/** Addresses that a deployment sets at build time; empty ones stand for the page's own folder. */
export const settings = {
  resourceFolder: import.meta.env?.VITE_RESOURCE_FOLDER ?? '',
  versionFolder: import.meta.env?.VITE_VERSION_FOLDER ?? '',
  version: import.meta.env?.VITE_VERSION ?? '',
  /** Who holds the rights, with the number of the registration: some stores want it on the loading screen. */
  rightsHolder: import.meta.env?.VITE_RIGHTS_HOLDER ?? '',
  /** Where drawings for the contest are sent. */
  contestMail: import.meta.env?.VITE_CONTEST_MAIL ?? '',
  /** Where reports about players and adverts go, ending in "/", and what they are signed with. */
  reportAddress: import.meta.env?.VITE_REPORT_ADDRESS ?? '',
  reportKey: import.meta.env?.VITE_REPORT_KEY ?? '',
  /** The service that says what is left of the cash activity's prize pool, ending in "/", and our number there. */
  cashService: import.meta.env?.VITE_CASH_SERVICE ?? '',
  cashGame: import.meta.env?.VITE_CASH_GAME ?? '',
  /** App ids of our other games, separated by commas: the hall shows one of them first. */
  preferredGames: (import.meta.env?.VITE_PREFERRED_GAMES ?? '').split(',').filter(Boolean) as readonly string[],
  /** The gate server where neither the platform file nor the player names one. */
  gateHost: import.meta.env?.VITE_GATE_HOST ?? 'localhost',
  gatePort: Number(import.meta.env?.VITE_GATE_PORT ?? 9006),
};
