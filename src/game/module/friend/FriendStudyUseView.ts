import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ChildFigure } from '#game/uicustom/ChildFigure';
import { inTwoLines } from '#game/uicustom/inTwoLines';
import { showBanner } from '#platform/showBanner';
import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { FriendStudyUseUI } from '#ui/skin/friend/FriendStudyUseUI';
import { FriendController } from './FriendController';

/** Both children look over the ribbon. */
const LOOKING = { figureScale: 0.9, seen: 180 };

/** Offers to study with a friend's child, with one of his things. */
export class FriendStudyUseView extends BaseView<typeof FriendStudyUseUI> {
  private study?: Tables['decorate_train_type'];

  constructor(layer: UILayer) {
    super(layer, FriendStudyUseUI);
  }

  override initUI(): void {
    super.initUI();
    const { pair, panel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(this.ui.bgMask, btnClose);
    const friend = FriendController.getInstance().getModel().getCurControlFriend()?.user;
    pair.addChild(new ChildFigure({ ...LOOKING, x: -76 }), new ChildFigure({ ...LOOKING, x: 76 }, friend));
    this.whileOpen(panel.btnStudy.onTap(() => this.begin()));
    this.whileOpen(showBanner());
  }

  override open(study?: Tables['decorate_train_type']): void {
    this.study = study;
    if (!study) return;
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TYPE, 'build_id', study.build_id);
    const { txtName, txtDesc, imgIcon } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    txtName.text = study.name;
    txtDesc.text = inTwoLines(study.desc);
    imgIcon.skin = row ? `smallIcon/smallIcon_${row.stage_id}/${row.icon}` : '';
  }

  private begin(): void {
    const controller = FriendController.getInstance();
    const wait = controller.getModel().getAcCanDoByType(FriendCooldownType.Study);
    if (wait > 0) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.helpStudyAgainInSeconds, wait));
      return;
    }
    controller.getModel().setActTimeByType(FriendCooldownType.Study);
    controller.playMotion(this.study?.motion_id);
    UIManager.getInstance().close(ScreenId.FriendStudyUse);
  }
}
