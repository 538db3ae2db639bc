import type { Context } from '../handler';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** What was exchanged today, by row. */
export const exchangeState = playerState('weekendExchanges', (): Record<string, number> => ({}));

eachDay(({ player }) => exchangeState.set(player, {}));

export const isWeekend = ({ now }: Context): boolean => [0, 6].includes(new Date(now).getDay());
