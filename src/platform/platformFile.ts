/** What the operators of a host can change without a new build. A key that is missing switches its feature off. */
export interface PlatformFile {
  /** Gate servers, each a host and a port joined by a colon. */
  readonly servers: readonly string[];
  readonly adOpen?: boolean | number;
  readonly shareOpen?: boolean | number;
  /** Seconds between two rewarded videos. */
  readonly adTime?: number;
  /** Seconds that a player must be away for a share to count, where the host doesn't tell by itself. */
  readonly shareTime?: number;
  /** 0 silences the console. */
  readonly consoleEnable?: number;
  // Advertisement units
  readonly adUnitId?: string;
  readonly bannerId?: string;
  readonly interstitialId?: string;
  readonly appBoxId?: string;
  /** Number of the players' group, for the settings screen. */
  readonly qqGroup?: string;
  /** What only one host has. */
  readonly [key: string]: unknown;
}
