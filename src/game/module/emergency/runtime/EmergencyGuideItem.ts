import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { GuideItem } from '#app/guide/GuideItem';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyRow } from './EmergencyRow';

/** What a guide has to tell. The guide itself goes on with the tap. */
export class EmergencyGuideItem extends EmergencyRow {
  init({ word = 0 }: GuideItem): void {
    this.show('home/zjm_icon_20.png', GameUtil.getDictionaryByKey(word));
  }

  override isAbout(kind: ProcessingEventType): boolean {
    return kind === ProcessingEventType.Guide;
  }

  protected override onClick(): void {
    EventCenter.event(EventName.RemoveEventProcessing, [ProcessingEventType.Guide]);
  }
}
