import { FILMS_A_DAY } from '#game/module/activity/activityRules';
import { FragmentGetType } from '#protocol/enums/FragmentGetType';
import { PuzzleCompleteState } from '#protocol/enums/PuzzleCompleteState';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { ResultCode } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import { give } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { givePhoto } from '../state/events';
import { changePiece, isPhotoOpen, offerOf, photoOf, pieceOf, prepareHoliday, puzzleState } from '../state/puzzles';
import { openPacket } from '../state/redPackets';

export const reqActivityData: Handler<'game.activityHandler.reqActivityData'> = (_body, context) => {
  prepareHoliday(context);
  const { photos, pieces } = puzzleState.of(context.player);
  return { data: { ...photos, newYear: pieces } };
};

export const reqSub: Handler<'game.activityHandler.reqSub'> = ({ pid }, context) => {
  const photo = photoOf(context, pid);
  if (!photo) return refuse();
  if (photo.sub) return refuse(ResultCode.HasSubscribe);
  photo.sub = 1;
  context.push('onActivity', { ...photo });
  return {};
};

export const reqCompose: Handler<'game.activityHandler.reqCompose'> = ({ pid, fragment }, context) => {
  const piece = pieceOf(context, pid, fragment);
  if (!piece || piece.num < 1 || piece.compose || !isPhotoOpen(context, pid)) return refuse();
  piece.compose = 1;
  changePiece(context, pid, piece, -1, FragmentGetType.None);
  const { photos, pieces } = puzzleState.of(context.player);
  if (Object.values(pieces[pid]).every(({ compose }) => compose)) {
    photos[pid].complete = PuzzleCompleteState.Yes;
    givePhoto(context, context.tables.puzzle_activity.get(pid)?.illustration_id ?? 0);
    context.push('onActivity', { ...photos[pid] });
  }
  return {};
};

export const reqReward: Handler<'game.activityHandler.reqReward'> = ({ pid }, context) => {
  const photo = photoOf(context, pid);
  if (!photo?.complete || photo.reward) return refuse();
  photo.reward = 1;
  const { tables } = context;
  const gift = tables.gift_package_type.get(tables.puzzle_activity.get(pid)?.gift_package_id ?? 0);
  give(context, readRewards(gift?.gift_package ?? ''));
  context.push('onActivity', { ...photo });
  return openPacket(context, RedPacketType.Puzzle);
};

export const readyGive: Handler<'game.activityHandler.readyGive'> = ({ pid, fragment }, context) => {
  if (!pieceOf(context, pid, fragment)?.num) return refuse();
  const { offers } = puzzleState.of(context.player);
  const offer = offerOf(pid, fragment);
  if (!offers.includes(offer)) offers.push(offer);
  return {};
};

export const getGive: Handler<'game.activityHandler.getGive'> = ({ pid, fragment, other }, context) => {
  const giver = context.players.byId(other);
  const own = pieceOf(context, pid, fragment);
  if (!giver || giver === context.player || !own) return refuse();
  const { offers } = puzzleState.of(giver);
  const offer = offers.indexOf(offerOf(pid, fragment));
  const piece = pieceOf(context.as(giver), pid, fragment);
  if (offer < 0 || !piece?.num) return refuse();
  offers.splice(offer, 1);
  changePiece(context.as(giver), pid, piece, -1, FragmentGetType.None);
  changePiece(context, pid, own, 1, FragmentGetType.Get);
  return {};
};

export const otherAsk: Handler<'game.activityHandler.otherAsk'> = ({ pid, fragment, other }, context) => {
  const asker = context.players.byId(other);
  const own = pieceOf(context, pid, fragment);
  const wanted = asker && pieceOf(context.as(asker), pid, fragment);
  if (!wanted || asker === context.player || !own?.num) return refuse();
  changePiece(context, pid, own, -1, FragmentGetType.None);
  changePiece(context.as(asker), pid, wanted, 1, FragmentGetType.Get);
  return {};
};

export const getFragment: Handler<'game.activityHandler.getFragment'> = ({ pid, fragment }, context) => {
  const { record } = context.player;
  const piece = pieceOf(context, pid, fragment);
  if (!piece || !isPhotoOpen(context, pid) || record.piece_adv >= FILMS_A_DAY) return refuse();
  record.piece_adv++;
  changePiece(context, pid, piece, 1, FragmentGetType.Ad);
  return { piece_adv: record.piece_adv };
};
