import type { Handler } from '../handler';
import { detailOf } from '../state/befriend';
import { circleOf } from '../state/circle';
import { friendState, friendsOf } from '../state/friends';

export const reqFriendData: Handler<'game.friendHandler.reqFriendData'> = (_body, { player }) => {
  const { friends, requests } = friendState.of(player);
  return { friend: friends, ask: requests };
};

export const reqFriendRoom: Handler<'game.friendHandler.reqFriendRoom'> = (_body, context) => ({
  data: friendsOf(context).map((friend) => detailOf(context, friend)),
  circle: circleOf(context),
});
