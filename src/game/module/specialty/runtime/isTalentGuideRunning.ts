import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { GuideStep } from '#protocol/enums/GuideStep';

export function isTalentGuideRunning(): boolean {
  const guide = GuideDirector.getInstance();
  return guide.isRunning && guide.guideType === GuideType.FuncGuide && guide.guideStep === GuideStep.FuncGuideSpecialty;
}
