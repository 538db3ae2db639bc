import { Singleton } from '#app/base/Singleton';
import { Box } from '#engine';

/** A layer of the stage. Its screens keep their draw order by screen id. */
export class UILayer extends Box {}

/** The layers that screens live on. A scene decides which of them are on the stage. */
export class UILayers extends Singleton {
  /** The loading screen and the home screen. */
  readonly UI_Main = new UILayer();
  /** Nearly every other screen. */
  readonly UI_Popup = new UILayer();
  readonly UI_Message = new UILayer();
  readonly UI_Guide = new UILayer();
  /** Alerts and whatever else must not be covered. */
  readonly UI_Tips = new UILayer();
}
