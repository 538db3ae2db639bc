import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { EmergencyRow } from './EmergencyRow';

/** A school that has admitted the child has written. */
export class EmergencySchoolItem extends EmergencyRow {
  constructor(private readonly school: Tables['school_type']) {
    super();
    this.show('home/zjm_add_08.png', GameUtil.getDictionaryByKey(420));
  }

  override isAbout(kind: ProcessingEventType, id?: number): boolean {
    return kind === ProcessingEventType.School && id === this.school.id;
  }

  protected override onClick(): void {
    EventCenter.event(EventName.RemoveEventProcessing, [ProcessingEventType.School, this.school.id]);
    UIManager.getInstance().open(ScreenId.ExaminationLetter, null, this.school);
  }
}
