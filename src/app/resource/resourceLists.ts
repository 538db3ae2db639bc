/** Files that a screen needs while it is open: atlases and single pictures, by their logical paths. */
export type ResourceList = readonly string[];

// What each screen needs beside the common pictures. It names its list with `setResources`.

export const RES_PRELOAD: ResourceList = ['preLoading.json'];
export const RES_CONFIG: ResourceList = ['config/config.zip'];
export const RES_LOADING: ResourceList = ['loading.json', 'loading/loading_bg_00.png'];
/** What many screens use. The first part is there before the home opens, the second comes when it stands. */
export const RES_COMMON: ResourceList = [
  'icon.json',
  'icon-tile.json',
  'common.json',
  'common_s.json',
  'home.json',
  'working.json',
  'circle.json',
  'common/zjm_num_00.png',
  'emoji.json',
  'effect/ds.json',
  'effect/garbage.json',
  'effect/clean.json',
  'effect/sj.json',
  'effect/bgLight.json',
];
export const RES_COMMON_LATER: ResourceList = [
  'icon-large.json',
  'decoration.json',
  'effect/finger.json',
  'month.json',
  'mainTask.json',
  'petIcon.json',
  'mall.json',
  'mall/sc_frame_00.png',
  'outStory.json',
  'card_common.json',
  'card_reward.json',
  'examinationCommon.json',
  'geniusIcon.json',
];
export const RES_SWF_HEAD: ResourceList = ['swfhead.json'];
export const RES_GUIDE_WELCOME: ResourceList = ['guideWelcome.json'];
export const RES_OFFLINE: ResourceList = ['offline.json'];
export const RES_OFFLINE_ATTR: ResourceList = ['offlineAttr.json'];
export const RES_SETTING: ResourceList = ['setting.json'];
export const RES_SHOT_SAVE: ResourceList = ['saveShot.json'];
export const RES_CREDIT_CARD: ResourceList = ['creditCard.json'];
export const RES_PACK: ResourceList = ['pack.json', 'pack/czgm_frame_05.png'];
export const RES_CZ: ResourceList = [
  'cz.json',
  'cz/cz_frame_00.png',
  'cz/czgm_frame_00.png',
  'cz/czgm_frame_05.png',
  'cz/czgm_frame_07.png',
];
export const RES_LIFE: ResourceList = [
  'life.json',
  'life/rslx_bg_00.png',
  'life/rslx_img_24.png',
  'effect/life_right.json',
];
export const RES_ENDING: ResourceList = ['ending.json'];
export const RES_TRANSCRIPT: ResourceList = ['transcript.json'];
export const RES_UPGRADE: ResourceList = [
  'upgrade.json',
  'effect/upgrade_1.json',
  'effect/upgrade_2.json',
  'effect/upgrade_3.json',
];
export const RES_SUMMARY: ResourceList = ['summary.json', 'summary/znzj_frame_00.png'];
export const RES_EXAM_OPEN: ResourceList = ['examinationOpen/ks_frame_01.png', 'examinationOpen/ks_img_10.png'];
export const RES_EXAM_INTRO: ResourceList = ['examinationIntro/ks_frame_04.png', 'examinationIntro.json'];
export const RES_EXAM_WELCOME: ResourceList = ['examinationWelcome/zskh_12.png', 'examinationWelcome.json'];
export const RES_EXAM: ResourceList = ['examination.json'];
export const RES_EXAM_RESULT: ResourceList = ['examinationResult/zskh_frame_07.png', 'examinationResult.json'];
export const RES_EXAM_LETTER: ResourceList = ['examinationCommon/ks_frame_00.png'];
export const RES_CLOTHES: ResourceList = ['clothes/yg_frame_03.png', 'clothes.json'];
export const RES_PET: ResourceList = ['pet.json'];
export const RES_SPECIALTY: ResourceList = ['mainTask/zxrw_frame_00.png', 'specialty.json'];
export const RES_SPECIALTY_TRAIN: ResourceList = ['specialtyTrain.json', 'effect/spe.json', 'effect/trainBar.json'];
export const RES_CRAM: ResourceList = ['cram.json', 'cram/room1.png', 'cram/room2.png'];
export const RES_CRAM_SCHOOL: ResourceList = ['cram_school.json', 'school_action/room1.png', 'school_action/room2.png'];
export const RES_COIN_LIGHT: ResourceList = ['effect/coinLight.json'];
export const RES_OUT: ResourceList = ['out.json', 'out/park.png'];
export const RES_RENAME: ResourceList = ['rename/qm_frame_00.png'];
export const RES_BATTLE: ResourceList = [
  'battle.json',
  'dice.json',
  'battleExplode.json',
  'effect/battle_explode.json',
  'battle/pk_frame_10.png',
];
export const RES_BATTLE_RESULT: ResourceList = [
  'battleResult.json',
  'setting.json',
  'activitySpring.json',
  'battleResult/jq_frame_05.png',
];
export const RES_PK: ResourceList = ['pk.json'];
export const RES_RANK: ResourceList = ['rank.json'];
export const RES_ILLUSTRATION: ResourceList = ['illustration.json'];
export const RES_NPC: ResourceList = ['NpcAssets.json', 'NpcTool.json'];
export const RES_NPC_DINNER: ResourceList = ['npcDinner.json'];
export const RES_FRIEND: ResourceList = ['friend_new.json', 'friend.json', 'friend_new/sj_frame_11.png'];
export const RES_FRIEND_HOME: ResourceList = ['friendHome.json'];
export const RES_INVITE: ResourceList = ['invite.json'];
export const RES_MAIN_TASK: ResourceList = ['mainTask/zxrw_frame_00.png', 'mainTask/zxrw_frame_02.png'];
export const RES_ACTIVITY: ResourceList = [
  'fragment.json',
  'activitySpring.json',
  'activitySpring/cjhd_frame_03.png',
  'activitySpring/cjhd_frame_06.png',
];
export const RES_NOTICE: ResourceList = ['noticeRes.json'];
export const RES_URGE: ResourceList = ['urge.json'];
export const RES_HALL: ResourceList = ['hall.json'];
export const RES_HELP: ResourceList = ['help.json'];
export const RES_LINK_MATCH: ResourceList = ['lianliankan.json', 'effect/hide.json', 'effect/mirror.json'];
export const RES_COIN_RAIN: ResourceList = [
  'coinRain/qg_frame_00.png',
  'coinRain/qg_frame_01.png',
  'coinRain/qg_img_00.png',
  'effect/god_explode.json',
  'coinRain.json',
];
export const RES_BABY_RUN: ResourceList = ['babyRun/pxr_frame_01.png', 'babyRun/pxr_frame_00.png', 'babyRun.json'];
export const RES_FRAGMENT: ResourceList = ['fragment.json'];
export const RES_TURNTABLE: ResourceList = ['turntable/zp_frame_02.png', 'turntable.json', 'effect/turntable.json'];
export const RES_TURNTABLE_NEW: ResourceList = [
  'turntableNew/zmhd_frame_01.png',
  'turntableNew.json',
  'effect/turntable.json',
];
export const RES_RED_PACKET: ResourceList = ['redpacket.json', 'redpacket/wxhb_frame_04.png'];
export const RES_RED_PACKET_TIP: ResourceList = ['redpacketTip.json'];
export const RES_RED_PACKET_GROUP: ResourceList = ['redpacketGroup.json'];
export const RES_RED_PACKET_OPEN: ResourceList = [
  'redpacketOpen.json',
  'redpacketOpen/wxhb_frame_03.png',
  'redpacketOpen/wxhb_frame_02.png',
  'effect/redpacket.json',
];
export const RES_RED_PACKET_EXCHANGE: ResourceList = ['redpacketExchange.json'];
