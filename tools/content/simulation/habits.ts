/** How somebody plays: when, how long and how eagerly. */
export interface Habits {
  visits: readonly { hour: number; minutes: number }[];
  /** Seconds from one purchase to the next: looking, choosing, tapping. */
  secondsForPurchase: number;
  /** Seconds of pay for each second online, the time away included. */
  payFactor: number;
  /** Part of the answers that he knows in an exam. */
  knowledge: number;
  /** Part of the days on which a link match is won. */
  linkMatches: number;
}

const HOUR = 3600;

export const habits = {
  /** Three short visits, in the morning, at noon and when the child sleeps. */
  casual: {
    visits: [
      { hour: 8, minutes: 8 },
      { hour: 12.6, minutes: 8 },
      { hour: 20.5, minutes: 8 },
    ],
    secondsForPurchase: 8,
    payFactor: 7,
    knowledge: 0.7,
    linkMatches: 0.5,
  },
  /** Two hours a day. */
  keen: {
    visits: [
      { hour: 7.5, minutes: 20 },
      { hour: 12.3, minutes: 25 },
      { hour: 18.2, minutes: 30 },
      { hour: 21, minutes: 45 },
    ],
    secondsForPurchase: 6,
    payFactor: 2.5,
    knowledge: 0.85,
    linkMatches: 1,
  },
  /** Ten minutes in the evening. */
  rare: {
    visits: [{ hour: 20.5, minutes: 10 }],
    secondsForPurchase: 8,
    payFactor: 7,
    knowledge: 0.5,
    linkMatches: 0,
  },
} satisfies Record<string, Habits>;

export type Player = keyof typeof habits;

/** Seconds from the end of a visit to the next one. */
export function secondsAfter({ visits }: Habits, visit: number): number {
  const { hour, minutes } = visits[visit]!;
  const next = visits[visit + 1]?.hour ?? visits[0]!.hour + 24;
  return (next - hour) * HOUR - minutes * 60;
}
