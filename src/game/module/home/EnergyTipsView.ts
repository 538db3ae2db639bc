import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { configValue } from '#app/config/configValue';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { StorageKey } from '#app/storage/StorageKey';
import { CramController } from '#game/module/cram/CramController';
import { OutController } from '#game/module/out/OutController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { HelpOffer } from '#game/uicustom/HelpOffer';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ownPlayer } from '#session/ownPlayer';
import { EnergyTipsUI } from '#ui/skin/study/EnergyTipsUI';
import { HomeController } from './HomeController';

/** Puts the child to bed, or has it recover quickly. */
export class EnergyTipsView extends BaseView<typeof EnergyTipsUI> {
  private readonly offer = new HelpOffer({
    advert: AdReason.EnergyQuick,
    chance: 104,
    drawn: StorageKey.ENERGY_SIGN,
    question: TextId.regainEnergyQuickly,
    price: () => this.price,
    isPossible: canRest,
    take: (paidWith) => this.request(EnergyState.QukickRecover, paidWith),
  });

  constructor(layer: UILayer) {
    super(layer, EnergyTipsUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  private get price(): number {
    return configValue(104, 'data2');
  }

  override initUI(): void {
    super.initUI();
    const { btnRest, btnQuick, btnFlower } = this.parts;
    btnQuick.text = GameUtil.getDictionaryByKey(TextId.quickRest);
    btnRest.text = GameUtil.getDictionaryByKey(TextId.ordinaryRest);
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(btnRest.onTap(() => this.rest()));
    this.whileOpen(this.offer.bind(btnQuick, btnFlower));
    this.whileOpen(showBanner());
  }

  /** Somebody who is too tired for a study reads so in the title. */
  override open(isTooTired = false): void {
    const { ribbon, btnQuick, btnFlower } = this.parts;
    if (ribbon) ribbon.text = isTooTired ? GameUtil.getDictionaryByKey(TextId.heIsTooTired) : tr('休息一下');
    btnFlower.text = `${this.price}${GameUtil.getDictionaryByKey(TextId.quickRestAfterPrice)}`;
    this.offer.show(btnQuick, btnFlower);
    this.explain();
  }

  private explain(): void {
    if (ownPlayer().isFullOfEnergy()) {
      this.parts.htmlTips.html = GameUtil.getDictionaryByKey(TextId.heIsFullOfEnergy);
      return;
    }
    const home = HomeController.getInstance().getModel();
    const texts = StringUtil.getInstance();
    const secondsAt = (rate: number) => texts.getRedHtml(`<b>${Math.ceil(missingEnergy() / rate)}</b>`);
    const atRest = secondsAt(home.getEnergyRecoverNormal());
    const quickly = secondsAt(home.getEnergyRecoverQuickly());
    this.parts.htmlTips.html = texts.getStringFormatByKey(TextId.restTakesSeconds, atRest, quickly);
  }

  private rest(): void {
    if (canRest()) this.request(EnergyState.NormalRecover);
  }

  private request(state: EnergyState, type = 0): void {
    HomeController.getInstance().sysEnergyState(state, null, type);
    UIManager.getInstance().close(ScreenId.EnergyTips);
  }
}

function missingEnergy(): number {
  const most = SpecialtyController.getInstance().getModel().getEnergyMaxValue();
  return most - ownPlayer().getEnergyNum();
}

/** Nobody rests, pays for it or watches a video while the child is busy or wide awake; says so. */
function canRest(): boolean {
  const obstacle = obstacleToRest();
  if (obstacle) GameUtil.flyTipsByKey(obstacle);
  return !obstacle;
}

function obstacleToRest(): TextId | undefined {
  if (HomeController.getInstance().getModel().getIsInStudy()) return TextId.noRestWhileStudying;
  if (OutController.getInstance().getModel().getIsInOut()) return TextId.noRestWhileOut;
  if (CramController.getInstance().getModel().getIsInCram()) return TextId.noRestDuringClass;
  return ownPlayer().isFullOfEnergy() ? TextId.heIsFullOfEnergy : undefined;
}
