/** Column `type` of `partner_talk_condition`: when a partner says the lines. */
export enum NpcChatState {
  /** Greeting. */
  WENHOU = 0,
  /** Getting to know. */
  LIAOJIE = 1,
  /** Bond item. */
  JIBANDAOJU = 2,
  /** A gift that pleases. */
  LIWUADD = 3,
  /** A common gift. */
  LIWUCOM = 4,
  /** A disliked gift. */
  LIWUCUT = 5,
  TOPIC = 6,
  /** Lost item, brought to its owner. */
  LOSTTRUE = 7,
  /** Lost item, brought to someone else. */
  LOSTFALSE = 8,
  STUDY = 9,
  STUDYEND = 10,
  SPECIAL = 11,
  MOVIE = 12,
  MOVIEEND = 13,
  DINNER = 14,
  DINNEREND = 15,
}
