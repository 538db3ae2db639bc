/** A pack on offer for a limited time. */
export enum TouchPackId {
  Pack_Clothes_1 = 10001,
  Pack_Cards_1 = 20001,
  Pack_Adv_Jump_1 = 30001,
  Pack_Month_Card_Pass = 40001,
  Pack_Month_Card_First = 40002,
  Pack_Month_Card_Card = 40003,
  Pack_First = 50001,
}
