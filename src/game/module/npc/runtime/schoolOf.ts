import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { FIRST_STAGE } from '../npcRules';

/** Middle school, high school, university. */
const NAMES: readonly TextId[] = [TextId.middleSchool, TextId.highSchool, TextId.university];

/** The name of the school that the two go to at that stage; before they know each other there is none. */
export function schoolOf(stage: number): string {
  const name = NAMES[Math.min(stage - FIRST_STAGE, NAMES.length - 1)];
  return name ? GameUtil.getDictionaryByKey(name) : '';
}
