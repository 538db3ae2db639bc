import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ClothesTipsUI } from '#ui/skin/clothes/ClothesTipsUI';
import { ClothesTipType } from './ClothesTipType';

const FOOT = 46;

const SOURCES = [
  { type: ClothesTipType.Turntable, text: TextId.luckyWheelHasPieces, screen: ScreenId.TurnTable },
  { type: ClothesTipType.Teacher, text: TextId.teacherMayBringPieces, screen: ScreenId.StudySpeedUp },
  { type: ClothesTipType.DailyInvite, text: TextId.dailyInvitationTask, screen: ScreenId.Daily },
] as const;

/** Says where clothes chips come from and leads there. */
export class ClothesTipsView extends BaseView<typeof ClothesTipsUI> {
  constructor(layer: UILayer) {
    super(layer, ClothesTipsUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
  }

  override open(): void {
    const { panel } = this.ui.MIDDLE_CENTER.boxPanel;
    const { haveInvite } = PlatformManager.getInstance().getSdk();
    // A source whose screen isn't in the game would lead nowhere.
    const hints = SOURCES.filter(
      ({ type, screen }) =>
        UIManager.getInstance().getView(screen) && (type !== ClothesTipType.DailyInvite || haveInvite),
    );
    panel.list.items = hints.map(({ type, text }) => ({ type, text: GameUtil.getDictionaryByKey(text) }));
    panel.resize(panel.width, panel.list.y + panel.list.height + FOOT);
  }
}
