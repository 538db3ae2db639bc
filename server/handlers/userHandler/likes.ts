import type { Handler } from '../../handler';

const LIKES_FOR_AN_ADVERT = 3;

export const addLikeNum: Handler<'game.userHandler.addLikeNum'> = (_body, { player: { record } }) => {
  record.like_num += LIKES_FOR_AN_ADVERT;
  record.adlike_num++;
  return { like_num: record.like_num, adlike_num: record.adlike_num };
};
