import { ResourcePath } from '#app/resource/ResourcePath';
import { FACES } from '#art/people/rivals';
import { chance } from '#engine';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { ownPlayer } from '#session/ownPlayer';
import { rivalFace } from '#ui/skin/examination/rivalFace';
import type { Contestant } from '../ExaminationModel';

const RIVALS = 5;

/** The child among five others, who stand around him in the picture. */
export function drawContestants(): Contestant[] {
  const stage = ownPlayer().getStage();
  const first = Math.round((FACES - 1) * chance());
  const rivals = Array.from({ length: RIVALS }, (_, index): Contestant => {
    const face = (first + index) % FACES;
    return { head: rivalFace(face, stage, 'calm'), isme: false, face };
  });
  return rivals.toSpliced(1, 0, { head: ownFace(), isme: true });
}

/** The picture that the player has chosen, else the child's own head. */
export function ownFace(): string {
  const user = ownPlayer();
  return user.face || ownHead();
}

/** The child with what he is best at. */
export function ownHead(): string {
  const title = UpgradeController.getInstance().getModel().getCurEvaluationInfo();
  return (title && ResourcePath.getImgUrl(title.icon, 'head/')) ?? '';
}
