import { AudioManager } from '#app/audio/AudioManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { UserController } from '#session/UserController';
import { DAWN, RestartUI } from '#ui/skin/setting/RestartUI';

/** The sentence, and what stands in its gaps. */
const ORDINARY = [
  TextId.restartWarning,
  TextId.resetWord,
  TextId.lossesFirstLine,
  TextId.lossesSecondLine,
  TextId.keptFestivePhotos,
] as const;
const END_OF_LIFE = [
  TextId.graduateRestartWarning,
  TextId.resetWord,
  TextId.lossesFirstLine,
  TextId.graduateLossesSecondLine,
  TextId.keptPhotosAndOutfits,
] as const;

/** How often the dots run through before the new life begins. */
const WAITING_ROUNDS = 2;

/** Asks whether a new life shall begin, takes its price and begins it. */
export class RestartView extends BaseView<typeof RestartUI> {
  private ani2PlayTimes = 0;

  constructor(layer: UILayer) {
    super(layer, RestartUI);
    this.setResources(['setting.json', DAWN]);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.spJe.panel;
  }

  override initUI(): void {
    super.initUI();
    const { btnConfirm, btnCancel } = this.panel;
    // A host may take a while to fetch its video, and the player may have thought better of it.
    const begin = () => this.isShow && this.fadeOut();
    const mark = () => payByAdvert(btnConfirm, true);
    mark();
    this.listen(EventName.UPDATE_ADV_JUMP, mark);
    this.closeBy(btnCancel);
    this.whileOpen(
      btnConfirm.onTap(() => PlatformManager.getInstance().getSdk().splittingProcess(AdReason.Restart, begin)),
    );
    this.whileOpen(this.ui.ani1.onEnd(() => this.wait()));
    this.whileOpen(this.ui.ani2.onEnd(() => this.countRound()));
  }

  /** At the end of the last stage of life more is kept. */
  override open(isEnd = false): void {
    const texts = StringUtil.getInstance();
    const [sentence, ...gaps] = isEnd ? END_OF_LIFE : ORDINARY;
    const words = gaps.map((id) => texts.getRedHtml(GameUtil.getDictionaryByKey(id)));
    this.panel.htmlContent.html = texts.getStringFormatByKey(sentence, ...words);
    this.ani2PlayTimes = 0;
  }

  private fadeOut(): void {
    this.panel.interactiveChildren = false;
    AudioManager.getInstance().stopMusic();
    this.ui.ani1.play();
  }

  private wait(): void {
    UserController.getInstance().stopSomeReq();
    this.ui.ani2.play(true);
  }

  private countRound(): void {
    this.ani2PlayTimes++;
    if (this.ani2PlayTimes < WAITING_ROUNDS) return;
    this.ui.ani2.stop();
    UserController.getInstance().reqRestart();
  }
}
