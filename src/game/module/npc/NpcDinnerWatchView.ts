/*
 * Makes a dinner of the study view by replacing two things: the chat state in lastWord, and the
 * picture, which comes from the partner's eat_img with a caption of its own.
 */
import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcStudyIngView } from './NpcStudyIngView';

/** The two of them at dinner. */
export class NpcDinnerWatchView extends NpcStudyIngView {
  protected override readonly lastWord = NpcChatState.DINNEREND;

  protected override showStudyImg({ eat_img }: Tables['partner_npc_type']): void {
    this.showPicture(eat_img, tr('慢慢吃'));
  }
}
