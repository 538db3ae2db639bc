import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { GuideItem } from '#app/guide/GuideItem';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyRow } from './EmergencyRow';

/** What a guide has to tell. The guide itself goes on with the tap. */
export class EmergencyGuideItem extends EmergencyRow {
  override readonly kind = ProcessingEventType.Guide;
  override readonly id = 0;

  init({ word }: GuideItem): void {
    this.show({ icon: 'home/zjm_icon_20.png', text: word ? GameUtil.getDictionaryByKey(word) : '' });
  }

  protected override onClick(): void {
    EventCenter.event(EventName.RemoveEventProcessing, [this.kind]);
  }
}
