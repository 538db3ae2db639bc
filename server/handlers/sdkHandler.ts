import { SubscribeType } from '#protocol/enums/SubscribeType';
import { type Handler, refuse } from '../handler';
import { reminderState } from '../state/classes';

/** A server of one's own has no host that could remind anybody; the game only wants to know that it was heard. */
export const pushMessage: Handler<'game.sdkHandler.pushMessage'> = ({ type, second }, { player, tables }) => {
  if (type === SubscribeType.Cram) {
    const reminders = reminderState.of(player);
    if (!tables.cram_school_course.get(second)) return refuse();
    if (!reminders.includes(second)) reminders.push(second);
  }
  return { type };
};

export const getPushMessage: Handler<'game.sdkHandler.getPushMessage'> = ({ type }, { player }) => ({
  data: type === SubscribeType.Cram ? reminderState.of(player).map((second) => ({ second })) : [],
});

/** There is no host here whose friends could have left gifts, and the player's word for them isn't enough. */
export const getFriendReward: Handler<'game.sdkHandler.getFriendReward'> = () => refuse();
