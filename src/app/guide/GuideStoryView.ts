import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock } from '#engine';
import { GuideStoryUI } from '#ui/skin/guide/GuideStoryUI';
import { GuideDirector } from './GuideDirector';
import type { GuideItem } from './GuideItem';

/** Plays the story of an item over the dark screen. */
export class GuideStoryView extends BaseView<typeof GuideStoryUI> {
  constructor(layer: UILayer) {
    super(layer, GuideStoryUI);
  }

  override open(item: GuideItem): void {
    this.ui.BOTTOM_CENTER.viewStory.visible = false;
    clock.cancel(this);
    if (item.delay) clock.after(item.delay, () => this.init(item), this);
    else this.init(item);
  }

  private init(item: GuideItem): void {
    const lines = ConfigManager.getInstance().getDataByType(
      ConfigTable.STORY_TYPE,
      'story_id',
      item.storyId ?? 0,
      false,
    );
    const { viewStory } = this.ui.BOTTOM_CENTER;
    viewStory.visible = true;
    viewStory.init(lines ?? [], this.ui, () => GuideDirector.getInstance().sendActionEvent(item));
  }
}
