/** How the server judged a request. Screens react to the codes they know and ignore the others. */
export enum ResultCode {
  Success = 200,
  SeverErr = 500,
  MoneyNotEnough = 3005,
  StudyHasEnded = 5654,
  InStudyOthers = 5655,
  WorkTimeNotEnough = 5656,
  DataNotFind = 5106,
  GarbageNotFound = 3012,
  HasSubscribe = 5700,
  TimeLimit = 5006,
  CfgNotFound = 5152,
  NumNotEnough = 5003,
  FRIEND_NAME = 5703,
  FRIEND_NULL = 5704,
  FRIEND_MAX = 5705,
  FRIEND_SHIP_MAX = 5706,
  FRIEND_GIVE_MAX = 5707,
  FRIEND_GIVE_SHIP = 5708,
  FRIEND_GET_MAX = 5709,
  FRIEND_SAME = 5710,
  FRIEND_NO_MESSAGE = 5711,
  FRIEND_ADD_SAME = 5712,
  FRIEND_MAX_OTHER = 5713,
  /** Too little energy for a study. */
  CE_LACK_EN = 3020,
  /** Too low a mood for a study. */
  CE_LACK_MOOD = 3021,
  OPEN_PACKET_FAIL = 5202,
  /** Too few red-packet envelopes. */
  LSF_NOT_ENOUGH = 5203,
  CRASH_FAIL = 5508,
  REQ_TASK_CASH_MAX = 5509,
  REQ_TASK_CASH_TIME = 5510,
  REQ_TASK_CASH_LIMIT = 5511,
  HAS_ORDER = 3023,
}

/** A gift code that this player has redeemed before. */
export const GIFT_CODE_USED = 5714;

/** Answers the first login of a player whose save can't be read any more. The next one begins anew. */
export const SAVE_DAMAGED = 5715;

/** Why a school doesn't let a child sit its exam, or doesn't count the one he has sat. */
export enum ExamRefusal {
  NotHisAge = 5716,
  HasPassed = 5717,
  GateIsShut = 5718,
  KnowsTooLittle = 5719,
  NotSat = 5720,
  TooEarly = 5721,
  TooLate = 5722,
}

/** Why a talent isn't trained, or not yet. */
export enum TalentRefusal {
  InTraining = 5730,
  NotHisAge = 5731,
  NoHelper = 5732,
  NoCourse = 5733,
  TooFewPoints = 5734,
  NoCard = 5735,
}

/** Why a child isn't taught at the cram school, or not yet. */
export enum CramRefusal {
  Closed = 5740,
  TooYoung = 5741,
  KnowsEnough = 5742,
  IsBusy = 5743,
  ClassGoesOn = 5744,
  NoClass = 5745,
  HasJuice = 5746,
  IsAsleep = 5747,
  NoFlowers = 5748,
}

/** Why there is no thanks for an invitation. */
export enum InviteRefusal {
  NobodyCame = 5770,
  IsTaken = 5771,
}

/** Why something isn't exchanged at the picnic. */
export enum ExchangeRefusal {
  IsFullOfEnergy = 5790,
}

/** Why a child isn't compared with another, or brings nothing home from it. */
export enum PkRefusal {
  NoOpponent = 5760,
  NoneLeftToday = 5761,
  TooFewFlowers = 5762,
  RewardsAreOver = 5763,
}

/** Why there is no request, no gift or nothing for friend coins. */
export enum FriendRefusal {
  TakesNoRequests = 5780,
  NothingWaits = 5781,
  TooFewCoins = 5782,
}
