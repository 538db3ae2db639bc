import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcController } from '../NpcController';
import { canPay } from './canPay';

const treats = {
  [NpcActType.MOVIE]: { choice: ScreenId.NpcMovie, word: NpcChatState.MOVIE, watch: ScreenId.NpcMovieIng },
  [NpcActType.DINNER]: { choice: ScreenId.NpcDinner, word: NpcChatState.DINNER, watch: ScreenId.NpcDinnerWatch },
} as const;

/** Invites a partner to a film or a dinner. She says something first, and then they go. */
export function invite(
  partner: Tables['partner_npc_type'],
  kind: keyof typeof treats,
  { id, cost, icon }: { id: number; cost: string; icon?: string },
): void {
  const screens = UIManager.getInstance();
  const { choice, word, watch } = treats[kind];
  // A screen on its way out still takes taps.
  if (!screens.isShow(choice) || !canPay(cost)) return;
  screens.close(choice);
  EventCenter.event(EventName.NPC_CHAT_STATE, word);
  EventCenter.event(EventName.CHAT_END_HANDLER, () => {
    NpcController.getInstance().getMsg().npcAct(kind, id, partner.id);
    screens.open(watch, null, partner, false, icon);
  });
}
