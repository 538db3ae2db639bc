/** How somebody plays: when, how long and how eagerly. */
export interface Habits {
  visits: readonly { hour: number; minutes: number }[];
  /** Seconds from one purchase to the next: looking, choosing, tapping. */
  secondsForPurchase: number;
  /** Seconds of pay for each second online, the time away included. */
  payFactor: number;
  /** Part of the answers that he knows in an exam. */
  knowledge: number;
  /** Advertisements that he watches in a day. */
  adverts: number;
  /** In which he clears a link match; 60 are allowed. */
  linkMatchSeconds: number;
  /** Part of the coins that he catches in the coin rain. */
  caughtCoins: number;
  /** He always has the month card of collectors. */
  hasMonthCard?: boolean;
  /** He has found the dice board. */
  knowsBoard?: boolean;
}

const HOUR = 3600;

/** Three short visits, in the morning, at noon and when the child sleeps. */
const casual: Habits = {
  visits: [
    { hour: 8, minutes: 8 },
    { hour: 12.6, minutes: 8 },
    { hour: 20.5, minutes: 8 },
  ],
  secondsForPurchase: 8,
  payFactor: 7,
  knowledge: 0.7,
  adverts: 2,
  linkMatchSeconds: 52,
  caughtCoins: 0.4,
};

export const habits = {
  casual,
  /** The same with every advertisement that there is. */
  greedy: { ...casual, adverts: 60 },
  /** The same with a month card. */
  supporting: { ...casual, hasMonthCard: true },
  /** The same with the dice board, to which no button leads. */
  curious: { ...casual, knowsBoard: true },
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
    adverts: 8,
    linkMatchSeconds: 38,
    caughtCoins: 0.6,
  },
  /** Ten minutes in the evening. */
  rare: {
    visits: [{ hour: 20.5, minutes: 10 }],
    secondsForPurchase: 8,
    payFactor: 7,
    knowledge: 0.5,
    adverts: 0,
    linkMatchSeconds: 60,
    caughtCoins: 0.3,
  },
} satisfies Record<string, Habits>;

export type Player = keyof typeof habits;

/** Seconds from the end of a visit to the next one. */
export function secondsAfter({ visits }: Habits, visit: number): number {
  const { hour, minutes } = visits[visit]!;
  const next = visits[visit + 1]?.hour ?? visits[0]!.hour + 24;
  return (next - hour) * HOUR - minutes * 60;
}
