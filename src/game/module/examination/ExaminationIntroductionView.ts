import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlatformManager } from '#platform/PlatformManager';
import { fitToScreen } from '#script/fitToScreen';
import {
  ExaminationIntroductionUI,
  examinationIntroductionResources,
} from '#ui/skin/examination/ExaminationIntroductionUI';
import { ExaminationController } from './ExaminationController';
import { ownFace } from './runtime/contestants';

const TIPS: readonly TextId[] = [
  TextId.schoolsOpenInTurn,
  TextId.schoolsTeachWhileYouAreAway,
  TextId.someSchoolsNeedAttributes,
  TextId.scoreAndRankBothCount,
  TextId.bestSchoolIsChosen,
];

/** The schools of the child's age, and what he can do already. */
export class ExaminationIntroductionView extends BaseView<typeof ExaminationIntroductionUI> {
  constructor(layer: UILayer) {
    super(layer, ExaminationIntroductionUI);
    this.setResources(examinationIntroductionResources);
  }

  override initUI(): void {
    super.initUI();
    const { listSchool, btnClose } = this.ui.MIDDLE_CENTER;
    listSchool.render = (cell, school) => cell.init(school);
    fitToScreen(listSchool, (_width, height) => listSchool.resize(listSchool.width, height / 2 - listSchool.y));
    this.closeBy(btnClose);
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  override open(): void {
    const { attributes, tip, imgHead, listSchool } = this.ui.MIDDLE_CENTER;
    attributes.viewAttr.init();
    tip.htmlContent.setContent(GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(TIPS)));
    imgHead.skin = ownFace();
    listSchool.items = ExaminationController.getInstance().getModel().getCurStageExaminationSchoolCfg();
  }

  /** `showsHome` is false on the way to an exam. */
  override close(showsHome = true): void {
    if (showsHome) EventCenter.event(EventName.HomeUIShow);
  }
}
