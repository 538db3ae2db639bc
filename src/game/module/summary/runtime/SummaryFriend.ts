import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { baseOf } from '#engine';
import { SummaryFriendUI } from '#ui/skin/summary/SummaryFriendUI';

const DEFAULT_FACE = 'npc/mom_smile.jpg';
/** Parents whom the game itself sends along, by the text that names them. */
const PARENTS: readonly [name: TextId, face: string][] = [
  [TextId.newParentDelegate, 'common/jz.jpg'],
  [TextId.modelParentDelegate, 'common/cy.jpg'],
  [TextId.excellentParentDelegate, 'common/fnl.jpg'],
];

export class SummaryFriend extends baseOf(() => SummaryFriendUI) {
  show({ name, face }: { name: string; face: string }): void {
    this.imgHead.visible = this.imgFrame.visible = Boolean(name);
    this.labNone.visible = !name;
    this.labNone.text = GameUtil.getDictionaryByKey(TextId.nobodyYet);
    const parent = PARENTS.find(([id]) => GameUtil.getDictionaryByKey(id) === name);
    if (name) this.imgHead.skin = parent?.[1] ?? (face || DEFAULT_FACE);
  }
}
