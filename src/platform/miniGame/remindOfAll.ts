/*
 * Goes from the host's leave to the player's own answer, each awaited before the next, and ends at
 * the first no.
 */
import { GameUtil, type Handler } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ask, type Dialog, isDone, type Question } from './HostApi';
import type { Grant } from './MiniGameSdk';

export interface ReminderApi {
  subscribeAppMsg?: Question<{ subscribe: boolean }>;
}

type AskLeave = (scope: string, reason: Dialog, isGranted: Grant) => Promise<boolean>;

const SCOPE = 'scope.appMsgSubscribed';

/** For hosts with one reminder for everything: asks the player to be reminded, once the host may. */
export async function remindOfAll(
  api: ReminderApi,
  title: string,
  askLeave: AskLeave,
  handler: Handler,
): Promise<void> {
  const reason = { title, content: tr('外出订阅消息需要您的授权才能给您发消息哦') };
  // Ends without a tip or the handler. Number() lets both 1 and "1" count as granted, while a
  // missing right becomes NaN and doesn't.
  if (!api.subscribeAppMsg || !(await askLeave(SCOPE, reason, (rights) => Number(rights[SCOPE]) === 1))) return;
  const isWanted = await isDone(ask(api, 'subscribeAppMsg', { subscribe: true }));
  // A refusal gets its tip too, but the handler runs only after a yes.
  GameUtil.flyTipsByKey(isWanted ? TextId.reminderSet : TextId.reminderNotSet);
  if (isWanted) handler?.();
}
