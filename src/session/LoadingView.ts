import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { RES_COMMON, RES_LOADING } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { clock, stage } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { LoadingUI } from '#ui/skin/session/LoadingUI';
import { LoadingStep } from './LoadingStep';

/** The first half of the bar shows the loading of resources, the second half the steps of the login. */
const HALF_WIDTH = 307;
const STEP_MS = 500;

/** Loads what all later screens share, and shows how far that and the login have come. */
export class LoadingView extends BaseView<typeof LoadingUI> {
  private sourceComplete = false;

  constructor(layer: UILayer) {
    super(layer, LoadingUI);
    this.setResources(RES_LOADING);
  }

  override initUI(): void {
    super.initUI();
    const { lbhw, imgt } = this.ui.BOTTOM_CENTER;
    const host = PlatformManager.getInstance().getSdk();
    lbhw.visible = host.showsRightsHolder;
    imgt.visible = host.showsPlayAdvice;
    host.showGridAd();
    // It needs some time to get ready, and then has to be asked for again.
    this.listen(EventName.GRID_AD_SUCCESS, () => host.showGridAd());
    this.listen(EventName.UPDATE_LOADING_STEP, (step: LoadingStep) => this.showStep(step));
  }

  override open(): void {
    this.sourceComplete = false;
    this.showWidth(0);
    ResourceLoader.getInstance().load(
      RES_COMMON,
      () => this.onSourcesLoaded(),
      (share) => this.showWidth(HALF_WIDTH * share),
    );
    PlatformManager.getInstance().getSdk().initGameReady();
  }

  override close(): void {
    PlatformManager.getInstance().getSdk().hideGridAd();
  }

  private onSourcesLoaded(): void {
    stage.background = '#FFFFFF';
    this.sourceComplete = true;
    EventCenter.event(EventName.LoadCommonRes);
  }

  private showStep(step: LoadingStep): void {
    if (!this.sourceComplete) return;
    if (step === LoadingStep.END) AudioManager.getInstance().playSound(SoundName.LOAD_SUCCESS);
    const { middle } = this.ui.BOTTOM_CENTER.boxLoading;
    const bar = { width: middle.width };
    const goal = { width: HALF_WIDTH + (HALF_WIDTH * step) / LoadingStep.END };
    clock.cancel(this);
    clock.tween(bar, goal, { ms: STEP_MS, owner: this, onUpdate: () => this.showWidth(bar.width) });
  }

  private showWidth(width: number): void {
    // The resources may still arrive after the screen has gone.
    if (!this.view) return;
    const { middle, imgCircle } = this.ui.BOTTOM_CENTER.boxLoading;
    middle.width = width;
    imgCircle.x = Math.max(imgCircle.width, middle.x + width);
  }
}
