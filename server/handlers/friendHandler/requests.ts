import { MainTaskType } from '#protocol/enums/MainTaskType';
import { FriendRefusal, ResultCode } from '#protocol/ResultCode';
import { hearRequest } from '../../families/neighbours';
import { type Handler, refuse } from '../../handler';
import { faceOf } from '../../player/faceOf';
import { befriend } from '../../state/befriend';
import { forget, friendOf, friendState, hasPlace, isOneSided } from '../../state/friends';
import { progressMainTasks } from '../../state/mainTasks';

export const findUser: Handler<'game.friendHandler.findUser'> = ({ friend_id }, { players }) => {
  const found = players.byId(friend_id);
  if (!found) return refuse(ResultCode.FRIEND_NULL);
  const { name, accept_friend } = found.record;
  return { data: { friend_id, name, face: faceOf(found.record), accept_friend } };
};

/** So many wait to be let in; whoever has waited longest goes home and may ask again. */
const MOST_WAITING = 50;

export const addFriend: Handler<'game.friendHandler.addFriend'> = ({ friend_id }, context) => {
  const { player, players, pushTo, seconds } = context;
  const asked = players.byId(friend_id);
  if (!asked || asked === player) return refuse(ResultCode.FRIEND_NULL);
  if (isOneSided(player, asked)) {
    befriend(context, player, asked);
    return {};
  }
  const { requests } = friendState.of(asked);
  const isAsked = requests.some((request) => request.friend_id === player.id);
  if (isAsked || friendOf(player, friend_id)) return refuse(ResultCode.FRIEND_ADD_SAME);
  if (!hasPlace(context, player)) return refuse(ResultCode.FRIEND_MAX);
  if (!hasPlace(context, asked)) return refuse(ResultCode.FRIEND_MAX_OTHER);
  if (!asked.record.accept_friend) return refuse(FriendRefusal.TakesNoRequests);
  const request = { friend_id: player.id, time: seconds, face: faceOf(player.record), name: player.record.name };
  requests.push(request);
  requests.splice(0, requests.length - MOST_WAITING);
  pushTo(asked, 'onFriendAsk', request);
  progressMainTasks(context, MainTaskType.SEND_ADD_FRIEND);
  hearRequest(context, asked);
  return {};
};

export const agreeFriend: Handler<'game.friendHandler.agreeFriend'> = ({ friend_id }, context) => {
  const { player, players } = context;
  const friend = players.byId(friend_id);
  if (friend && isOneSided(player, friend)) befriend(context, player, friend);
  // Whoever missed the answer may ask again.
  if (friendOf(player, friend_id)) return {};
  const isAsked = friendState.of(player).requests.some((request) => request.friend_id === friend_id);
  if (!friend || !isAsked) return refuse(ResultCode.FRIEND_NULL);
  if (!hasPlace(context, player)) return refuse(ResultCode.FRIEND_MAX);
  if (!hasPlace(context, friend)) return refuse(ResultCode.FRIEND_MAX_OTHER);
  befriend(context, player, friend);
  return {};
};

export const refFriend: Handler<'game.friendHandler.refFriend'> = ({ friend_id }, { player }) => {
  const state = friendState.of(player);
  state.requests = state.requests.filter((request) => request.friend_id !== friend_id);
  return {};
};

export const delFriend: Handler<'game.friendHandler.delFriend'> = ({ friend_id }, { player, players, pushTo }) => {
  // Whom he has left already may still stand on the player's list.
  const friend = friendOf(player, friend_id) && players.byId(friend_id);
  forget(player, friend_id);
  if (friend) {
    forget(friend, player.id);
    pushTo(friend, 'onFriendDel', player.id);
  }
  return {};
};
