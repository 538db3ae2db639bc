/** Column `effect` of `card_type`: what a feature card does to an attack. */
export enum CardEffect {
  None = 0,
  Attack = 1,
  IgnoreAttack = 2,
  NtxtDoubleAttack = 3,
  ReboundAttack = 4,
  ChangeAttr = 5,
}
