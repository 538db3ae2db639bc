import { GameUtil, type Handler } from '#app/common/GameUtil';
import { ask, isDone, type Question } from './HostApi';

export interface ReminderApi {
  subscribeAppMsg?: Question<{ subscribe: boolean }>;
}

/** For hosts with one reminder for everything: asks the player to be reminded, once the host may. */
export async function remindOfAll(api: ReminderApi, mayAsk: () => Promise<boolean>, handler: Handler): Promise<void> {
  if (!api.subscribeAppMsg || !(await mayAsk())) return;
  const isWanted = await isDone(ask(api, 'subscribeAppMsg', { subscribe: true }));
  GameUtil.flyTipsByKey(isWanted ? 214 : 668);
  if (isWanted) handler?.();
}
