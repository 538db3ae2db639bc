/** Saved progress of the guides: the new player's steps count up, every function guide has a bit of its own. */
export const GuideStep = {
  /** Nothing saved yet. */
  GuideBuyNewPlayer: 0,
  GuideBuyBed: 1,
  GuideWork: 2,
  GuideFreeStudyItem: 3,
  GuideUsePhone: 4,
  GuideAttr: 5,
  /** The last step, which marks the whole guide as done. */
  GuideEnd: 5,

  FuncGuidePk: 1,
  FunGuideHolidayActivity: 2,
  FunGuideClothes: 4,
  FuncGuideOut: 8,
  FuncGuideTeacher: 16,
  FuncGuideTranscript: 32,
  FuncGuideStrategyNpc: 64,
  FuncGuideIllustration: 128,
  FuncGuideSocialIcon: 256,
  FuncGuideFriend: 512,
  FuncGuideGame: 1024,
  FuncGuideSpecialty: 2048,
  FuncGuideSign: 4096,
  FuncGuideTurntable: 8192,
} as const;
