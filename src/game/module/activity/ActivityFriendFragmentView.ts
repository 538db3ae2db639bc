import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { ActivityGetFriendFragmentUI } from '#ui/skin/activity/ActivityGetFriendFragmentUI';
import { ActivityController, photoNumber } from './ActivityController';
import { piecePictures } from './runtime/FragmentNine';
import { festiveResources } from './runtime/festive';

/** What a followed link wants: a friend gives a piece, or asks for one. */
enum LinkMode {
  Gift = 1,
  Question = 2,
}

/** A friend's letter with a piece in it, or with a request for one. */
export class ActivityFriendFragmentView extends BaseView<typeof ActivityGetFriendFragmentUI> {
  private letter = { mode: 0, other: 0, pid: 0, position: 0 };

  constructor(layer: UILayer) {
    super(layer, ActivityGetFriendFragmentUI);
  }

  override getResources(): ResourceList {
    return festiveResources();
  }

  private get own(): number {
    const { pid, position } = this.letter;
    return ActivityController.getInstance().getModel().getFragmentNumByIdAndPos(pid, position);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    this.whileOpen(panel.btnConfirm.onTap(() => this.confirm()));
    this.listen(EventName.ActivityRefresh, () => this.read());
  }

  override open(mode: LinkMode, other: number, pid: number, position: number): void {
    this.letter = { mode, other, pid, position };
    this.read();
  }

  private read(): void {
    const { mode, other, pid, position } = this.letter;
    if (!mode || !other || !pid || !position) return;
    const { imgFragment, labTips, labHave, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    const texts = StringUtil.getInstance();
    const photo = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PUZZLE_ACTIVITY, pid);
    imgFragment.skin = (photo && piecePictures(photo)[position - 1]) ?? '';
    labTips.text = texts.getStringFormatByKey(
      mode === LinkMode.Gift ? TextId.friendSentPiece : TextId.givePieceToFriend,
      photoNumber(pid),
      position,
    );
    labHave.visible = mode === LinkMode.Question;
    labHave.text = texts.getStringFormatByKey(TextId.nowOwned, this.own);
    btnConfirm.text = mode === LinkMode.Gift ? tr('收下') : tr('送给Ta');
    btnConfirm.tone = mode === LinkMode.Gift || this.own > 0 ? 'honey' : 'grey';
  }

  private confirm(): void {
    const { mode, other, pid, position } = this.letter;
    const activity = ActivityController.getInstance();
    if (mode === LinkMode.Gift) activity.getGive(pid, position, other);
    else if (this.own > 0) activity.otherAsk(pid, position, other);
    else if (mode) GameUtil.flyTipsByKey(TextId.noPieceToGive);
    UIManager.getInstance().closeView(this);
  }
}
