import type { Handler } from '../handler';

/** A server of one's own has no host that could remind anybody; the game only wants to know that it was heard. */
export const pushMessage: Handler<'game.sdkHandler.pushMessage'> = ({ type }) => ({ type });
