/** Bits of `out_item.cost_type`: the ways to get an outing item. */
export enum OutItemCostType {
  Ad = 1,
  Money = 2,
  Turntable = 4,
  Garbage = 8,
  Invite = 16,
  FriendSend = 32,
  Flower = 64,
}
