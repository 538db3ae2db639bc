import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { GameHelpType } from '#protocol/enums/GameHelpType';
import { GameHelpUI, gameHelpResources } from '#ui/skin/hall/GameHelpUI';

/** How a game goes. */
export class GameHelpView extends BaseView<typeof GameHelpUI> {
  constructor(layer: UILayer) {
    super(layer, GameHelpUI);
    this.setResources(gameHelpResources);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.boxPanel.btnSure);
  }

  override open(type: GameHelpType): void {
    const { stackInfo, stackTitle, lblDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    stackInfo.selected = type;
    stackTitle.selected = type;
    lblDesc.text = type === GameHelpType.LIANLIANKAN ? GameUtil.getDictionaryByKey(TextId.linkRules) : '';
  }
}
