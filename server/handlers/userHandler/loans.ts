import { loanSum } from '#game/module/creditcard/loanRules';
import { ItemType } from '#protocol/enums/ItemType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { add } from '../../economy/goods';
import { type Handler, refuse } from '../../handler';
import { talentOf } from '../../state/talents';
import { workIncome } from '../../state/work';

/** Lends coins a few times a day. The shopkeeper writes it down and never asks for it. */
export const borrowMoney: Handler<'game.userHandler.borrowMoney'> = (_body, context) => {
  const { player, tables } = context;
  const { record } = player;
  const { data1: perDay = 0, data2: seconds = 0 } = tables.config.get(129) ?? {};
  if (record.borrow_num >= perDay) return refuse();
  const factor = 1 + talentOf(context, SpecialtyId.CreditCardMoney) / 100;
  add(context, ItemType.MONEY, Math.floor(loanSum(workIncome(context), seconds, factor)));
  record.borrow_num++;
  record.borrow_first = 1;
  const { borrow_num, borrow_first, money } = record;
  return { borrow_num, borrow_first, money };
};
