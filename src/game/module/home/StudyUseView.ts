import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { BannerEventName, EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import type { Tables } from '#content/table';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { explain, partsOf, pointAtButton, showConditions, showThing } from '#game/module/decoration/runtime/goodsParts';
import type { ConditionLine } from '#game/uicustom/conditionList';
import { PlatformManager } from '#platform/PlatformManager';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { StudyUseUI } from '#ui/skin/study/StudyUseUI';
import { HomeController } from './HomeController';
import { MoodManager } from './MoodManager';

const BANNER = 4;

/** Shows what studying with a thing brings and takes, and begins it. */
export class StudyUseView extends BaseView<typeof StudyUseUI> {
  private info?: Tables['decorate_train_type'];

  constructor(layer: UILayer) {
    super(layer, StudyUseUI);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  /** The energy that the study takes in the child's present mood. */
  private get energy(): number {
    return MoodManager.getInstance().getStudyEnergy(this.info?.decline_energy ?? 0);
  }

  override initUI(): void {
    super.initUI();
    // The beginners' guide knows the button by this name.
    partsOf(this.ui).btnBuy.label = 'btnStudy';
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(partsOf(this.ui).btnBuy.onTap(() => this.beginStudy()));
    this.listen(EventName.Relogin, () => this.info && this.open(this.info));
    const sdk = PlatformManager.getInstance().getSdk();
    const showBanner = () => {
      if (!GuideDirector.getInstance().isRunning) sdk.showBanner(true, BANNER);
    };
    EventCenter.event(BannerEventName.UPDATE_HANDLER, [showBanner, () => sdk.hideBanner(), ScreenId.StudyUse]);
  }

  override open(info: Tables['decorate_train_type'], withPointer = false): void {
    this.info = info;
    const { btnBuy } = partsOf(this.ui);
    showThing(this.ui, info.name, info.desc, this.model.getDecorateRow(info.build_id)?.icon ?? '', info.train_type);
    btnBuy.text = tr('学习');
    btnBuy.visible = this.model.getStudyBuildIsHave(info.build_id) !== StudyBuildState.MaxLimit;
    showConditions(
      this.ui,
      btnBuy.visible
        ? this.conditions(info)
        : [[ConditionKind.Warn, GameUtil.getDictionaryByKey(TextId.itemIsOverused)]],
    );
    if (withPointer && btnBuy.visible) pointAtButton(this.ui);
  }

  private conditions(info: Tables['decorate_train_type']): ConditionLine[] {
    const texts = StringUtil.getInstance();
    const lines: ConditionLine[] = explain(info.use_explain, info.add_exp, info.train_type).map((text) => [
      ConditionKind.Star,
      text,
    ]);
    lines.push([
      ConditionKind.Star,
      texts.getStringFormatByKey(TextId.costsEnergy, texts.getRedHtml(`<b>${this.energy}</b>`)),
    ]);
    const build = this.model.getBuildInfoByBuildId(info.build_id);
    if (build?.buy) lines.push([ConditionKind.Used, `<b>${info.durable - build.used}/${info.durable}</b>`]);
    return lines;
  }

  private beginStudy(): void {
    const { info, energy } = this;
    const build = info && this.model.getBuildInfoByBuildId(info.build_id);
    if (!build) return;
    if (build.used >= info.durable) {
      GameUtil.flyTipsByKey(TextId.itemIsUsedUp);
    } else {
      HomeController.getInstance().reqBeginLearn(info.build_id, info.add_exp, energy);
    }
  }
}
