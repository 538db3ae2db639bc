import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import type { ClothesModel } from './ClothesModel';
import { isOfferDue } from './clothesRules';

const SECOND_MS = 1000;

/**
 * The clock of the special outfits: counts down the time of the one on offer, rests, and asks for the next one. It may
 * be started again at any time and goes on from where things stand.
 */
export class SpecialOffer {
  /** A new offer has come, and the player hasn't seen it yet. */
  private isUnseen = false;

  constructor(
    private readonly model: ClothesModel,
    private readonly ask: (outfit: number) => void,
  ) {}

  run(): void {
    if (this.isOver()) this.rest();
    else this.beginCountdown();
  }

  isOver(): boolean {
    return this.secondsLeft <= 0;
  }

  setUnseen(isUnseen: boolean): void {
    this.isUnseen = isUnseen;
  }

  /** The outfit on offer has become the player's. */
  checkOwned(id: number): void {
    if (this.model.getSpecialClothes()?.id !== id || !this.model.getClothesIsOwn(id)) return;
    clock.cancel(this, this.countDown);
    this.model.initSpecialClothes();
    EventCenter.event(EventName.SPECIAL_END);
  }

  private get user() {
    return ownPlayer();
  }

  private get secondsLeft(): number {
    return this.user.getClothesOverTime() - this.user.getServerTime();
  }

  private beginCountdown(): void {
    const id = this.user.getSpecialId();
    if (!id) return;
    this.model.setSpecialClothes(id);
    if (!this.model.getSpecialClothes()) return;
    this.present();
    clock.every(SECOND_MS, this.countDown, this);
  }

  private readonly countDown = (): void => {
    const left = this.secondsLeft;
    if (left > 0) {
      EventCenter.event(EventName.SPECIAL_TIME, TimeFormatter.getInstance().getFormatBySecond(left, 1));
      return;
    }
    clock.cancel(this, this.countDown);
    EventCenter.event(EventName.SPECIAL_END);
    EventCenter.event(EventName.RefreshClothes);
    this.run();
  };

  /** Shows a new offer by itself, but never over another screen or into a guide. */
  private present(): void {
    if (!this.isUnseen || !GameUtil.onlyHomeView() || !this.isIntroduced()) return;
    const outfit = this.model.getSpecialClothes();
    if (outfit) UIManager.getInstance().open(ScreenId.ClothesDesc, null, outfit);
  }

  private isIntroduced(): boolean {
    const guide = GuideController.getInstance().getModel();
    return guide.getGuideIsCompleteById(GuideStep.FunGuideClothes) && !GuideDirector.getInstance().isRunning;
  }

  private rest(): void {
    const wait = this.user.getClothesLastTime() + this.model.getCdTime() - this.user.getServerTime();
    if (wait > 0) clock.after(wait * SECOND_MS, this.request, this);
    else this.request();
  }

  private readonly request = (): void => {
    const { user, model } = this;
    const times = {
      exp: user.getExp(),
      clothes_over: user.getClothesOverTime(),
      clothes_last: user.getClothesLastTime(),
      clothes_rand_num: user.getClothesRandNum(),
    };
    if (!this.isIntroduced() || !isOfferDue(times, model.getOfferRules(), user.getServerTime())) return;
    model.initSpecialClothes();
    model.randSpecialClothes(user.getStage());
    const outfit = model.getSpecialClothes();
    if (outfit) this.ask(outfit.id);
  };
}
