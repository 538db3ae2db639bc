import { messageFault, signatureFault } from '#game/module/friend/friendRules';
import { ResultCode } from '#protocol/ResultCode';
import { hearMessage } from '../../families/neighbours';
import { type Handler, isCount, refuse } from '../../handler';
import { friendOf, write } from '../../state/friends';
import { countFriendActivity } from '../../state/lifeTasks';
import { hasForbiddenWord } from '../../text/forbiddenWords';

export const setFriend: Handler<'game.friendHandler.setFriend'> = ({ sign, message }, { player: { record } }) => {
  if (!isCount(sign, 0, 1) || !isCount(message, 0, 1)) return refuse();
  record.accept_friend = sign;
  record.accept_message = message;
  return { accept_friend: sign, accept_message: message };
};

export const setSignature: Handler<'game.friendHandler.setSignature'> = ({ signature }, { player }) => {
  if (typeof signature !== 'string' || signatureFault(signature) || hasForbiddenWord(signature)) return refuse();
  player.record.signature = signature;
  return { signature };
};

export const talkFriend: Handler<'game.friendHandler.talkFriend'> = ({ friend_id, message }, context) => {
  const { player, players } = context;
  const friend = players.byId(friend_id);
  if (!friend || !friendOf(player, friend_id)) return refuse(ResultCode.FRIEND_NULL);
  if (!friend.record.accept_message) return refuse(ResultCode.FRIEND_NO_MESSAGE);
  if (typeof message !== 'string' || messageFault(message) || hasForbiddenWord(message)) return refuse();
  const data = write(context, player, friend, message);
  countFriendActivity(context);
  hearMessage(context, friend);
  return { data };
};

export const readFriend: Handler<'game.friendHandler.readFriend'> = ({ friend_id }, { player }) => {
  const friend = friendOf(player, friend_id);
  if (!friend) return refuse(ResultCode.FRIEND_NULL);
  friend.see_message = 0;
  return {};
};
