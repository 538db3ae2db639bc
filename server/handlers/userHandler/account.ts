import { ItemType } from '#protocol/enums/ItemType';
import { nameFault } from '#protocol/nameRules';
import { pay } from '../../economy/goods';
import { type Handler, isCount, refuse } from '../../handler';
import { isAccount } from '../../player/isAccount';
import { formerAccount, ownerBefore } from '../../state/formerAccount';
import { hasForbiddenWord } from '../../text/forbiddenWords';

const LONGEST_FACE = 500;

/** The player's own name and picture. With them the features open that show the player to others. */
export const reqSetAuthorization: Handler<'game.userHandler.reqSetAuthorization'> = ({ name, face, sex }, context) => {
  if (!isGoodName(name) || typeof face !== 'string' || face.length > LONGEST_FACE) return refuse();
  const chosen = { name, face, sex: sex === 1 ? 1 : 0 };
  Object.assign(context.player.record, chosen, { authorization: 1 });
  return chosen;
};

/** The child's name. The one he has costs nothing: whoever missed the answer may ask again. */
export const changeName: Handler<'game.userHandler.changeName'> = ({ name }, context) => {
  const { record } = context.player;
  if (!isGoodName(name)) return refuse();
  const price = name === record.son_name ? 0 : (context.tables.config.get(131)?.data1 ?? 0);
  if (!pay(context, ItemType.FLOWER, price)) return refuse();
  record.son_name = name;
  return { son_name: name, flower: record.flower };
};

/** Moves the player to another account. One that belongs to somebody already is never taken over. */
export const changeAccount: Handler<'game.userHandler.changeAccount'> = ({ account }, { player, players }) => {
  if (!isAccount(account)) return refuse();
  const owner = players.byAccount(account) ?? ownerBefore(players.all(), account);
  if (owner && owner !== player) return refuse();
  if (account !== player.record.account) formerAccount.set(player, player.record.account);
  player.record.account = account;
  return {};
};

export const userFlower: Handler<'game.userHandler.userFlower'> = ({ num }, context) => {
  if (!isCount(num) || !pay(context, ItemType.FLOWER, num)) return refuse();
  return { flower: context.player.record.flower };
};

/** Spends a card in place of an advertisement; what that earns is asked for separately. */
export const userAdvJump: Handler<'game.userHandler.userAdvJump'> = (_body, context) => {
  if (!pay(context, ItemType.ADV_JUMP, 1)) return refuse();
  return { adv_jump: context.player.record.adv_jump };
};

const isGoodName = (name: unknown) => typeof name === 'string' && !nameFault(name) && !hasForbiddenWord(name);
