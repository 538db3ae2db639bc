import { GameUtil } from '#app/common/GameUtil';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { GuideWelcomeUI } from '#ui/skin/guide/GuideWelcomeUI';
import { HomeController } from './HomeController';

/** The last picture stays before the home until that can be seen. */
const HOME_FADES_IN_MS = 400;
/** The newborn, his room and his mother, who speaks first. On a slow line they come while the welcome plays. */
const FIRST_SIGHT = [
  'guideWelcome/child.json',
  'common_s/mmz.png',
  'stage1/bigIcon/level1.json',
  'stage1/bigIcon/things.json',
];

/** The first thing that a new player sees. It plays to its end, and then the child's room is behind it. */
export class GuideWelcomeView extends BaseView<typeof GuideWelcomeUI> {
  constructor(layer: UILayer) {
    super(layer, GuideWelcomeUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.dic1.text = GameUtil.getDictionaryByKey(TextId.childIsBorn);
    this.whileOpen(this.ui.ani1.onEnd(() => this.enterHome()));
  }

  override open(): void {
    ResourceLoader.getInstance().fetchAhead(FIRST_SIGHT);
    this.ui.ani1.play();
  }

  private enterHome(): void {
    HomeController.getInstance().enterRoom();
    clock.after(HOME_FADES_IN_MS, () => this.leave(), this);
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.GuideWelcome);
    GuideController.getInstance().runNewGuideByStep(GuideStep.GuideBuyBed);
  }
}
