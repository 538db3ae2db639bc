/*
 * Answers a room owner's questions for the player's own room. Each getter and `studyState` asks
 * the session or a model anew at the time of access, so no copy kept here can grow old.
 */
import { DecorationController } from '#game/module/decoration/DecorationController';
import { ownPlayer } from '#session/ownPlayer';
import { HomeController } from '../HomeController';
import { openStudy } from './openStudy';
import type { RoomOwner } from './RoomOwner';

const decoration = () => DecorationController.getInstance().getModel();

/** The player's own room, as it is now. */
export const ownRoom: RoomOwner = {
  get stage() {
    return ownPlayer().getStage();
  },
  get builds() {
    return decoration().getBuildInfo();
  },
  studyState: (buildId) => decoration().getStudyBuildIsHave(buildId),
  // Gives a build id only for a row marked `hide`; without a row, or with an unmarked one, it is
  // 0.
  get inHand() {
    const { cfg } = HomeController.getInstance().getModel().getAddAttrInfo();
    return cfg?.hide ? cfg.build_id : 0;
  },
  openStudy,
};
