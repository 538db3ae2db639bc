/*
 * Holds plain option objects for buttons and tiles; no button is built here. Round faces pass
 * through one of three helpers, which put in the size of their group, while tiles are written out
 * directly and carry no size. The objects are made once when the module loads and shared by
 * whoever imports them, so a user that needs a variant should spread one into a new object and not
 * change it in place.
 */
import type { HomeTileOptions, RoundButtonOptions } from '#ui/kit';

// Faces of the buttons around the home screen. Those of a row or column are of one size.

const inTopRow = (options: RoundButtonOptions): RoundButtonOptions => ({ size: 74, ...options });
/**
 * HomeUI gives its wrench button, which stands at the x of the left column, the same 82 by hand.
 * Change both if they are to stay alike.
 */
const inColumn = (options: RoundButtonOptions): RoundButtonOptions => ({ size: 82, ...options });
/**
 * The options are spread last, so a face with a size of its own keeps it: size 60 gives 60, no
 * size gives 70. A size key that is present but undefined would also replace the 70.
 */
const inFold = (options: RoundButtonOptions): RoundButtonOptions => ({ size: 70, ...options });

export const HomeClothesUI = inTopRow({ icon: 'home/fqj_icon_00.png', text: '衣橱', tint: 'rose' });
export const HomeSpeedUpUI = inTopRow({ icon: 'icon/graduation-cap.png', text: '请老师', tint: 'mint' });
export const HomeMallUI = inTopRow({ icon: 'icon/shopping-bags.png', text: '商店', tint: 'sky' });
export const HomeTaskUI = inTopRow({ icon: 'icon/clipboard.png', text: '任务', tint: 'honey' });
export const HomeBattleUI = inTopRow({ icon: 'home/zjm_icon_05.png', text: '对战', tint: 'violet' });
export const HomeCameraUI = inTopRow({ icon: 'home/zjm_icon_09.png', text: '拍照', tint: 'sky' });

/**
 * Has no icon, so a picture has to come from whoever builds the button.
 */
export const HomeDailyButton = inColumn({ text: '每日', tint: 'coral' });
export const HomeTurntableUI = inColumn({ icon: 'home/zp_icon_01.png', text: '转盘', tint: 'honey' });
export const HomeTreasureUI = inColumn({ icon: 'home/zmhd_icon_09.png', text: '夺宝', tint: 'violet' });
export const HomeCreditCardUI = inColumn({ icon: 'icon/credit-card.png', text: '记账上', tint: 'mint' });
export const HallIconUI = inColumn({ icon: 'home/yxt_icon_02.png', text: '游戏厅', tint: 'violet' });
export const HomeWeekendUI = inColumn({ icon: 'icon/basket.png', text: '野餐', tint: 'rose' });
export const MapIconUI = inColumn({ icon: 'icon/world-map.png', text: '小镇', tint: 'leaf' });
export const HomeHolidayActivityUI = inColumn({
  icon: 'icon/red-paper-lantern.png',
  text: '节日',
  tint: 'coral',
});
/**
 * Shares its joystick with HomeAppGameUI; only the word and the tint tell the two apart.
 */
export const HomeGameUI = inColumn({ icon: 'icon/joystick.png', text: '更多游戏', tint: 'violet' });
export const HomeAppGameUI = inColumn({ icon: 'icon/joystick.png', text: '休闲游戏', tint: 'mint' });
export const HomeFollowUI = inColumn({ text: '关注', tint: 'honey' });
export const OppoIconUI = inColumn({ text: '推荐', tint: 'sky' });

export const HomeRankUI = inFold({ icon: 'home/zjm_icon_10.png', text: '排行', tint: 'sky' });
export const HomeIllustrationUI = inFold({ icon: 'home/zjm_icon_23.png', text: '图鉴', tint: 'violet' });
export const HomeNoticeUI = inFold({ icon: 'home/gg_icon_00.png', text: '公告', tint: 'honey' });
export const HomeSettingUI = inFold({ icon: 'home/zjm_icon_11.png', text: '设置', tint: 'mint' });

/**
 * With no helper around the tiles, the annotation does the checking: it refuses unknown keys and
 * keeps the tone from widening to a plain string.
 */
export const HomeMainTaskUI: HomeTileOptions = { tone: 'mint', icon: 'common_s/zjm_icon_09.png', text: '主线' };
export const BtnFriendUI: HomeTileOptions = { tone: 'rose', icon: 'home/friends.png', text: '好友' };
export const HomeCircleUI: HomeTileOptions = { tone: 'sky', icon: 'home/circle.png', text: '朋友圈' };
export const HomeDecorationUI: HomeTileOptions = {
  tone: 'violet',
  icon: 'icon-tile/couch-and-lamp.png',
  text: '装修',
};
