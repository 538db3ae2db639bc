import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { CircleTopUI } from '#ui/skin/emergency/CircleTopUI';

/** The player's own picture, or his mother's where the host doesn't want players' own. */
export function ownFace(mother: string): string {
  return PlatformManager.getInstance().getSdk().showsOwnFace ? ownPlayer().getFace() : mother;
}

export const ownName = () => StringUtil.getInstance().getNewName(ownPlayer().getName());

/** Above all posts: from whom they are. */
export class CircleTop extends CircleTopUI.Base {
  constructor() {
    super();
    this.labSign.text = GameUtil.getDictionaryByKey(TextId.carefulParentToday);
    listenWhileThere(this, () => this.init(), EventName.AuthSuccess);
  }

  init(): void {
    this.imgHead.skin = ownFace('npc/mom_smile.jpg');
    this.labName.text = ownName();
  }
}
