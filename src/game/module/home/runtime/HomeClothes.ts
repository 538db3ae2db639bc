/*
 * Opens the wardrobe over the home screen and shows a swinging pill with the time left for a
 * special offer. `SPECIAL_TIME` brings the text to show and `SPECIAL_END` takes the pill away; the
 * button does no counting itself.
 */
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { Timeline } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton, TimePill } from '#ui/kit';
import { HomeClothesUI } from '#ui/skin/home/homeButtons';
import { openOverHome, unlock } from './homeButton';

/** To the wardrobe. While an outfit is on offer, it wears the time that is left for it. */
export class HomeClothes extends RoundButton {
  readonly spSpecial = new TimePill({ x: 37, y: 0, size: 19, visible: false, name: 'spSpecial' });
  private readonly ani1: Timeline;

  constructor() {
    super(HomeClothesUI);
    this.addChild(this.spSpecial);
    // The track goes by the name of the pill, which is already a child here. Each pair is a frame
    // and an angle: at 24 frames a second it swings for 20 frames, rests until frame 48 and so
    // repeats every two seconds.
    this.ani1 = new Timeline(this, {
      fps: 24,
      loop: true,
      tracks: {
        spSpecial: {
          angle: [
            [0, 0],
            [5, 4],
            [10, 0],
            [15, -4],
            [20, 0],
            [48, 0],
          ],
        },
      },
    });
    unlock(this, {
      feature: GuideStep.FunGuideClothes,
      action: GuideActionId.ShowClothes,
    });
    listenWhileThere(this, (timeLeft: string) => this.showOffer(timeLeft), EventName.SPECIAL_TIME);
    listenWhileThere(this, () => this.hideOffer(), EventName.SPECIAL_END);
    this.onTap(() => openOverHome(ScreenId.Clothes));
  }

  private showOffer(timeLeft: string): void {
    this.spSpecial.value = timeLeft;
    // The time comes again and again. Only the first one starts the swing; later ones just change
    // the text.
    if (this.spSpecial.visible) return;
    this.spSpecial.visible = true;
    this.ani1.play();
  }

  private hideOffer(): void {
    this.ani1.stop(0);
    this.spSpecial.visible = false;
  }
}
