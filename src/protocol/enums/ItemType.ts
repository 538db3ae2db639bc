/** What a reward or an item is, in tables ("8888:300") and in the server's reward lists. */
export enum ItemType {
  None = 0,
  /** Coins. */
  MONEY = 8888,
  /** Flowers: the currency that money buys. */
  FLOWER = 8891,
  DE = 8892,
  ZHI = 8893,
  TI = 8894,
  MEI = 8895,
  LAO = 8896,
  /** Study speed-up. */
  BUFF = 8897,
  /** Study slow-down. */
  DEBUFF = 8898,
  FEATURE_CARD = 8899,
  OUT_ITEM = 8900,
  ClothingChip = 8901,
  PetInterAction = 8902,
  ENERGY = 8903,
  STAR = 8904,
  /** Talent points. */
  SPE_NUM = 8905,
  /** Its id names a row of `box`. */
  BOX = 8906,
  /** Its id names a row of `clothes_type`. */
  CLOTHES = 8907,
  OUT_SPEED_CARD = 8908,
  TALENT_CARD = 8909,
  FRIEND_COIN = 8910,
  /** Red-packet coins. */
  LSF = 8911,
  /** Partner action points. */
  MOD = 8912,
  /** A card that skips one video. */
  ADV_JUMP = 8913,
}
