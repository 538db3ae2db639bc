import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { configValue } from '#app/config/configValue';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { StorageKey } from '#app/storage/StorageKey';
import { HomeController } from '#game/module/home/HomeController';
import { HelpOffer } from '#game/uicustom/HelpOffer';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { GuideStep } from '#protocol/enums/GuideStep';
import { StudySpeedUpUI } from '#ui/skin/decoration/StudySpeedUpUI';

const BANNER = 3;

/** Hires a teacher, with whom the child learns faster for a while. The first one comes for nothing. */
export class StudySpeedUpView extends BaseView<typeof StudySpeedUpUI> {
  private isGuide = false;
  private readonly offer = new HelpOffer({
    advert: AdReason.BuyTeacher,
    chance: 108,
    drawn: StorageKey.TEACHER_SIGN,
    question: TextId.raiseStudySpeed,
    price: () => this.price,
    isFree: () => this.isGuide,
    isPossible: () => this.isGuide || isTeacherMissing(),
    take: (paidWith) => HomeController.getInstance().reqSetLearnBuff(paidWith, this.isGuide),
  });

  constructor(layer: UILayer) {
    super(layer, StudySpeedUpUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  private get price(): number {
    return configValue(108, 'data2');
  }

  override initUI(): void {
    super.initUI();
    const { speech, speed, btnUp, btnFlower, btnClose } = this.parts;
    speed.dic1.text = GameUtil.getDictionaryByKey(TextId.studySpeedRisesTo).trimEnd();
    speech.dic2.text = GameUtil.getDictionaryByKey(TextId.teacherIntroducesHerself);
    btnClose.visible = PlatformManager.getInstance().getSdk().haveCrossOnOffer;
    this.closeBy(this.ui.bgMask, btnClose);
    this.whileOpen(this.offer.bind(btnUp, btnFlower));
    this.whileOpen(showBanner(true, BANNER));
  }

  override open(isGuide = false): void {
    this.isGuide = isGuide;
    const { btnUp, btnFlower } = this.parts;
    btnUp.text = GameUtil.getDictionaryByKey(isGuide ? TextId.hireTeacherFree : TextId.hireTeacher);
    btnFlower.text = StringUtil.getInstance().getStringFormatByKey(TextId.hireTeacherForFlowers, this.price);
    this.offer.show(btnUp, btnFlower);
    if (isGuide) introduce();
  }
}

function isTeacherMissing(): boolean {
  const isHired = HomeController.getInstance().getModel().getIsInSpeedUpTime();
  if (isHired) GameUtil.flyTipsByKey(TextId.teacherAlreadyHired);
  return !isHired;
}

function introduce(): void {
  const guide = GuideController.getInstance();
  if (guide.getModel().getGuideIsCompleteById(GuideStep.FuncGuideTeacher)) return;
  guide.runFuncGuideByStep(GuideStep.FuncGuideTeacher);
}
