/** What a year of the child's life is judged by: `type` in the table `age_index`. */
export enum SummaryIndexType {
  /** The five levels in one number. */
  Attr = 1,
  Study = 2,
  Work = 3,
  Flower = 4,
  Out = 5,
  Decorate = 6,
  Clothes = 7,
  /** Photos in the album. */
  Ill = 8,
  /** The best talent. */
  Te = 9,
  School = 10,
  /** Not judged: a new stage of life has words of its own. */
  NewStage = 11,
  Pk = 12,
  SendGift = 13,
  GetGift = 14,
  /** Gifts from the cat. */
  GetCat = 15,
}
