import { families } from '#content/items/families';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { HeadlessClient } from './HeadlessClient';

const WRITE = 0;

/** As much company as the main tasks ask for: a family greeted, a post liked, a word said. */
export class Neighbours {
  constructor(private readonly client: HeadlessClient) {}

  /** Does what the main task asks for, if it is about others. */
  doTask(): boolean {
    const { client } = this;
    const { mainTask } = client;
    if (mainTask?.received !== TaskState.Process) return false;
    if (mainTask.type === MainTaskType.SEND_ADD_FRIEND) {
      return client.ask('game.friendHandler.addFriend', { friend_id: families[mainTask.num]!.home }) !== undefined;
    }
    const isAboutPosts = mainTask.type === MainTaskType.CIRCLE_LIKE || mainTask.type === MainTaskType.CIRCLE_COMMENT;
    const nid = isAboutPosts && this.newestPost;
    if (!nid) return false;
    const reply =
      mainTask.type === MainTaskType.CIRCLE_LIKE
        ? client.ask('game.friendHandler.addEventLike', { nid, like: 1 })
        : client.ask('game.friendHandler.addEventMsg', { nid, type: WRITE, message: '真可爱！' });
    return reply !== undefined;
  }

  private get newestPost(): number | undefined {
    const events = Object.values(this.client.ask('game.eventHandler.reqEventData', {})?.data ?? {});
    return events.findLast(({ type, completed }) => type === EmergencyType.Friends && completed)?.event_id;
  }
}
