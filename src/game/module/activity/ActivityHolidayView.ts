import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ActivityHolidayUI } from '#ui/skin/activity/ActivityHolidayUI';
import { festiveResources } from './runtime/festive';
import { showHoliday } from './runtime/showHoliday';

/** The photos of the holiday without the other matters of the day. */
export class ActivityHolidayView extends BaseView<typeof ActivityHolidayUI> {
  constructor(layer: UILayer) {
    super(layer, ActivityHolidayUI);
  }

  override getResources(): ResourceList {
    return ['fragment.json', ...festiveResources()];
  }

  override initUI(): void {
    super.initUI();
    const { board, btnClose } = this.ui.MIDDLE_CENTER;
    this.closeBy(this.ui.bgMask, btnClose);
    showHoliday(board);
  }
}
