import { GameUtil } from '#app/common/GameUtil';
import { PoolSign } from '#app/common/PoolSign';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyRow } from './EmergencyRow';

/** A school has written whether it takes the child. */
export class EmergencySchoolItem extends EmergencyRow {
  override readonly kind = ProcessingEventType.School;
  protected override readonly sign = PoolSign.EmergencySchoolItem;
  private school!: Tables['school_type'];

  get id(): number {
    return this.school.id;
  }

  init(school: Tables['school_type']): void {
    this.school = school;
    this.show({ icon: 'home/zjm_add_08.png', text: GameUtil.getDictionaryByKey(TextId.admissionResultIsHere) });
  }

  protected override onClick(): void {
    EventCenter.event(EventName.RemoveEventProcessing, [this.kind, this.id]);
    UIManager.getInstance().open(ScreenId.ExaminationLetter, null, this.school);
  }
}
