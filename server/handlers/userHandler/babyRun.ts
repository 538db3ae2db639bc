/*
 * Moves a player round the board of his stage. His cell, throws, free moves and the next side of
 * the die are all kept in his record. `dfwGame` spends a throw, `dfwGameStep` follows a cell or
 * spends a free move, and both end in `move`, which applies what the new cell brings.
 */
import { BabyCellType, cellAfter, holdsGoods } from '#game/module/gameHall/babyRunRules';
import { ResultCode } from '#protocol/ResultCode';
import { give, withIncome } from '../../economy/goods';
import { type Context, type Handler, isCount, refuse } from '../../handler';
import { eachDay } from '../../state/moments';

const SIDES = 6;

eachDay((context) => {
  // Sets the number and does not add to it, so throws left over from yesterday are lost.
  context.player.record.dfw_num = throwsOf(context);
});

const throwsOf = ({ tables }: Context): number => tables.config.get(54)?.data1 ?? 0;

/**
 * A stage without cells yields an empty list, which the callers take as having no board.
 */
const boardOf = ({ player, tables }: Context) =>
  tables.climb_map.filter((cell) => cell.stage_id === player.record.stage);

/** The next throw is known before it is made: the client lets the die show it, walks there and reports. */
export const dfwGame: Handler<'game.userHandler.dfwGame'> = ({ num }, context) => {
  const { record } = context.player;
  if (boardOf(context).length === 0) return refuse();
  if (record.dfw_num <= 0) return refuse(ResultCode.NumNotEnough);
  if (num !== record.dfw_dice) return refuse();
  record.dfw_num--;
  // With a chance from 0 up to but not including 1 this gives 1 to 6; 0.5, for instance, gives 1 +
  // 3 = 4.
  record.dfw_dice = 1 + Math.floor(context.chance() * SIDES);
  move(context, num);
  const { dfw_step, dfw_num, dfw_free, dfw_dice } = record;
  return { dfw_step, dfw_num, dfw_free, dfw_dice };
};

export const dfwGameStep: Handler<'game.userHandler.dfwGameStep'> = ({ num }, context) => {
  const { record } = context.player;
  const cell = boardOf(context).find((at) => at.cell === record.dfw_step);
  // Zero is reserved for the cell's own move, which costs no free move.
  if (num === 0 && cell?.type === BabyCellType.GoForward) {
    move(context, cell.num);
  } else if (isCount(num, 1, SIDES) && cell && record.dfw_free > 0) {
    record.dfw_free--;
    move(context, num);
  } else {
    return refuse();
  }
  const { dfw_step, dfw_free } = record;
  return { dfw_step, dfw_free };
};

export const dfwGameAdv: Handler<'game.userHandler.dfwGameAdv'> = (_body, context) => {
  const { record } = context.player;
  if (record.dfw_adv >= (context.tables.config.get(54)?.data2 ?? 0) || boardOf(context).length === 0) return refuse();
  record.dfw_adv++;
  record.dfw_num += throwsOf(context);
  const { dfw_adv, dfw_num } = record;
  return { dfw_adv, dfw_num };
};

function move(context: Context, steps: number): void {
  const { record } = context.player;
  const board = boardOf(context);
  // Past the last cell the count starts over: one step from 20 on a board of 20 leads to 1.
  record.dfw_step = cellAfter(record.dfw_step, steps, board.length);
  // Cells count from 1 and the list from 0, so the rows of a stage must stand in the order of
  // their cells, without gaps.
  const { type, data: id, num } = board[record.dfw_step - 1];
  if (type === BabyCellType.FreeMoves) record.dfw_free += num;
  if (holdsGoods(type)) give(context, withIncome(context, [{ type, id, num }]));
}
