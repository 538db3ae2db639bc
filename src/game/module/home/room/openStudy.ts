import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';

/** What a thing in the room teaches. */
export function studyOf(buildId: number): Tables['decorate_train_type'] | null {
  return ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', buildId);
}

/** Offers to study with a thing of the room. */
export function openStudy(buildId: number): void {
  const study = studyOf(buildId);
  if (study) UIManager.getInstance().open(ScreenId.StudyUse, null, study);
}
