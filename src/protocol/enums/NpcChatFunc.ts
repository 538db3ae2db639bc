/** What can be done with a partner at a place: bit numbers of `map_type.open_func`. */
export enum NpcChatFunc {
  /** Get to know. */
  LIAOJIE = 0,
  /** Return a lost item. */
  GUIHUAN = 1,
  /** Give a gift. */
  SONGLIW = 2,
  /** Chat on a topic. */
  LIAOTIAN = 3,
  /** Study together. */
  XUEXI = 4,
  MOVIE = 5,
  DINNER = 6,
}
