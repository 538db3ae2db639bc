import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcStudyIngView } from './NpcStudyIngView';

/** The two of them at the cinema. */
export class NpcMovieWatchView extends NpcStudyIngView {
  protected override readonly lastWord = NpcChatState.MOVIEEND;

  protected override showStudyImg({ movie_img }: Tables['partner_npc_type']): void {
    this.showPicture(movie_img, tr('正在看电影'));
  }
}
