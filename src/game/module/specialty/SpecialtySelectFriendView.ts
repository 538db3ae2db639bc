import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { FriendController } from '#game/module/friend/FriendController';
import type { FriendEntry } from '#game/module/friend/FriendModel';
import { SpecialtySelectFriendUI } from '#ui/skin/specialty/SpecialtySelectFriendUI';
import { isTalentGuideRunning } from './runtime/isTalentGuideRunning';
import { SpecialtyController } from './SpecialtyController';
import { MOST_HELPERS } from './talentRules';

/** Who comes along to the course that the player has chosen. */
export class SpecialtySelectFriendView extends BaseView<typeof SpecialtySelectFriendUI> {
  private talent?: Tables['specialty_type'];
  private chosen: number[] = [];

  constructor(layer: UILayer) {
    super(layer, SpecialtySelectFriendUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { list, btnConfirm, btnClose, labTips, labTips1 } = this.parts;
    labTips.text = GameUtil.getDictionaryByKey(TextId.chooseUpToThreeFriends);
    labTips1.text = GameUtil.getDictionaryByKey(TextId.addFriendsToShortenTraining);
    list.render = (cell, friend) => cell.init(friend, this.chosen.includes(friend.friend_id));
    this.whileOpen(list.onItemTap((friend) => this.choose(friend)));
    this.whileOpen(btnConfirm.onTap(() => this.confirm()));
    // The guide waits for the course.
    this.whileOpen(btnClose.onTap(() => isTalentGuideRunning() || UIManager.getInstance().closeView(this)));
  }

  override open(talent: Tables['specialty_type']): void {
    this.talent = talent;
    this.chosen = [];
    const { list, labTips, labTips1, nobody } = this.parts;
    list.items = FriendController.getInstance().getModel().getFriendData();
    const isAlone = list.items.length === 0;
    list.visible = labTips.visible = !isAlone;
    labTips1.visible = nobody.visible = isAlone;
  }

  private choose({ friend_id: id }: FriendEntry): void {
    if (this.talents.checkFriendIdIsSelected(id)) return;
    if (this.chosen.includes(id)) this.chosen = this.chosen.filter((other) => other !== id);
    else if (this.chosen.length < MOST_HELPERS) this.chosen.push(id);
    else GameUtil.flyTipsByKey(TextId.threeFriendsAtMost);
    this.parts.list.refresh();
  }

  private confirm(): void {
    if (this.chosen.length > 0 || this.parts.list.items.length === 0) this.assign();
    else GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.goOnWithoutFriends, () => this.assign());
  }

  private assign(): void {
    const { talent, talents, chosen } = this;
    if (talent) SpecialtyController.getInstance().addSpeLearn(talents.getCurPos(), talent.id, chosen.join('_'));
  }
}
