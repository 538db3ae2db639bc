import { commentFault } from '#game/module/emergency/circleRules';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { hearComment } from '../../families/readers';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { entryOf, isFirst } from '../../state/circle';
import { hasPost } from '../../state/events';
import { friendsOf } from '../../state/friends';
import { countFriendActivity } from '../../state/lifeTasks';
import { progressMainTasks } from '../../state/mainTasks';
import { hasForbiddenWord } from '../../text/forbiddenWords';

export const addEventLike: Handler<'game.friendHandler.addEventLike'> = ({ nid, like }, context) => {
  const { player, seconds, pushTo } = context;
  if (!hasPost(player, nid) || !isCount(like, 0, 1)) return refuse();
  const entry = entryOf(player, nid);
  if (like && isFirst(player, 'like', nid)) countWithFriends(context);
  entry.like_time = like ? seconds : 0;
  if (like) progressMainTasks(context, MainTaskType.CIRCLE_LIKE);
  for (const friend of friendsOf(context)) pushTo(friend, 'onFriendAddLike', entry);
  return { data: entry };
};

/** Friends see what is liked and said. Without any it is said to nobody. */
function countWithFriends(context: Context): void {
  if (friendsOf(context).length > 0) countFriendActivity(context);
}

const WRITE = 0;
const DELETE = 1;

/** Everybody has one word on each post. */
export const addEventMsg: Handler<'game.friendHandler.addEventMsg'> = ({ nid, type, message }, context) => {
  const { player, seconds, pushTo } = context;
  if (!hasPost(player, nid) || !isCount(type, WRITE, DELETE)) return refuse();
  if (type === DELETE) {
    for (const friend of friendsOf(context)) pushTo(friend, 'onFriendDelMessage', { nid, uid: player.id });
    return { data: Object.assign(entryOf(player, nid), { message: '', msg_time: 0 }) };
  }
  const text = String(message);
  if (commentFault(text) || hasForbiddenWord(text)) return refuse();
  const entry = entryOf(player, nid);
  if (isFirst(player, 'word', nid)) countWithFriends(context);
  Object.assign(entry, { message: text, msg_time: seconds });
  progressMainTasks(context, MainTaskType.CIRCLE_COMMENT);
  hearComment(context, nid);
  for (const friend of friendsOf(context)) pushTo(friend, 'onFriendAddMessage', entry);
  return { data: entry };
};
