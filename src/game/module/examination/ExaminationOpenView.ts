import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ExaminationOpenUI, examinationOpenResources } from '#ui/skin/examination/ExaminationOpenUI';
import { ExaminationController } from './ExaminationController';

const FLIGHT_MS = 500;
const SMALLEST = 0.1;

/** A poster: a school takes pupils. It flies to the button that leads there. */
export class ExaminationOpenView extends BaseView<typeof ExaminationOpenUI> {
  constructor(layer: UILayer) {
    super(layer, ExaminationOpenUI);
    this.setResources(examinationOpenResources);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.bgMask.onTap(() => this.flyAway()));
    PlatformManager.getInstance().getSdk().showBanner();
  }

  override open(id = 0): void {
    const school = ExaminationController.getInstance().getModel().getSchoolCfgById(id);
    if (!school) {
      this.flyAway();
      return;
    }
    const { labName, labObj } = this.ui.MIDDLE_CENTER.spJe;
    labName.text = school.stage_school_name;
    labObj.text = StringUtil.getInstance().getStringFormatByKey(TextId.admitsPupilsOf, school.target);
  }

  private flyAway(): void {
    const { MIDDLE_CENTER, BOTTOM_LEFT } = this.ui;
    const { x, y } = MIDDLE_CENTER.toLocal(BOTTOM_LEFT.sp1.getGlobalPosition());
    const goal = { x, y, scaleX: SMALLEST, scaleY: SMALLEST, alpha: SMALLEST };
    const onEnd = () => UIManager.getInstance().close(ScreenId.ExaminationOpen);
    MIDDLE_CENTER.imgClose.visible = false;
    this.ui.bgMask.tappable = false;
    void clock.tween<Box>(MIDDLE_CENTER.spJe, goal, { ms: FLIGHT_MS, onEnd });
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideBanner();
  }
}
