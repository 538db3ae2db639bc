import { FriendController } from '#game/module/friend/FriendController';
import type { CircleEntry } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';

/** What somebody says to a post, with the name he had when it was heard. */
export interface NamedEntry extends CircleEntry {
  name: string;
}

type Lists = Map<number, NamedEntry[]>;

/** Likes and comments of the friends' circle, by post, each list in the order in which it was said. */
export class CircleTalk {
  private circleLikeList: Lists = new Map();
  private circleCommentList: Lists = new Map();

  initLikeAndCommentList(circle: Record<string, Record<string, CircleEntry>>): void {
    this.circleLikeList = new Map();
    this.circleCommentList = new Map();
    for (const entry of Object.values(circle).flatMap((entries) => Object.values(entries ?? {}))) {
      if (entry?.like_time) this.updateLikeInfo(entry);
      if (entry?.msg_time) this.updateCommentInfo(entry);
    }
  }

  updateLikeInfo(entry: CircleEntry): void {
    const { like_time } = entry;
    this.update(this.circleLikeList, entry, { like_time });
  }

  updateCommentInfo(entry: CircleEntry): void {
    const { message, msg_time } = entry;
    this.update(this.circleCommentList, entry, { message, msg_time });
  }

  deleteComment(nid: number, uid: number): void {
    const comments = this.circleCommentList.get(nid) ?? [];
    const place = comments.findIndex((entry) => entry.uid === uid);
    if (place >= 0) comments.splice(place, 1);
  }

  getCircleLikeInfoById(nid: number): NamedEntry[] | null {
    return this.circleLikeList.get(nid)?.sort((one, other) => one.like_time - other.like_time) ?? null;
  }

  getCircleCommentInfoById(nid: number): NamedEntry[] | null {
    return this.circleCommentList.get(nid)?.sort((one, other) => one.msg_time - other.msg_time) ?? null;
  }

  /** Whether the player himself likes the post. */
  getCircleLike(nid: number): boolean {
    return (this.circleLikeList.get(nid)?.find(isOwn)?.like_time ?? 0) > 0;
  }

  /** Whether he has said something to it. */
  getCircleComment(nid: number): boolean {
    return Boolean(this.circleCommentList.get(nid)?.find(isOwn)?.message);
  }

  checkIsSelf(uid: number): boolean {
    return isOwn({ uid });
  }

  /** Everybody likes a post once and has one word on it: a later one replaces the first. */
  private update(lists: Lists, entry: CircleEntry, news: Partial<CircleEntry>): void {
    const { nid, uid } = entry;
    if (!nid) return;
    const list = lists.get(nid) ?? [];
    lists.set(nid, list);
    const known = list.find((other) => other.uid === uid);
    if (known) Object.assign(known, news);
    else list.push({ ...entry, name: nameOf(uid) });
  }
}

const isOwn = ({ uid }: Pick<CircleEntry, 'uid'>): boolean => uid === ownPlayer().getCharacterId();

function nameOf(uid: number): string {
  if (isOwn({ uid })) return ownPlayer().getName();
  return FriendController.getInstance().getModel().getFriendInfoByFriendId(uid)?.user?.getName() ?? '';
}
