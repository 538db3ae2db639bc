/** What the daily button is about. */
export type DailyFace = 'activity' | 'cram' | 'today' | 'tomorrow' | 'normal';

export interface DailyMatters {
  /** A holiday activity runs. */
  hasActivity: boolean;
  /** Every day of the sign-in calendar is used. */
  isSignEnd: boolean;
  isSigned: boolean;
  isCramOpen: boolean;
  isInClass: boolean;
}

/** The most pressing matter. Outside the days of the cram school a class that still runs doesn't count. */
export function dailyFace({ hasActivity, isSignEnd, isSigned, isCramOpen, isInClass }: DailyMatters): DailyFace {
  if (hasActivity) return 'activity';
  if (isCramOpen && (isSignEnd || isInClass || isSigned)) return 'cram';
  if (isSignEnd) return 'normal';
  return isSigned ? 'tomorrow' : 'today';
}
