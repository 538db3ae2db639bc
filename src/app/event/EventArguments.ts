import type { Handler } from '#app/common/GameUtil';
import type { GuideItem } from '#app/guide/GuideItem';
import type { ScreenId } from '#app/screen/ScreenId';
import type { Tables } from '#content/table';
import type { AttrType } from '#protocol/enums/AttrType';
import type { CashTask } from '#protocol/enums/CashTask';
import type { ItemType } from '#protocol/enums/ItemType';
import type { MoodState } from '#protocol/enums/MoodState';
import type { NpcChatState } from '#protocol/enums/NpcChatState';
import type { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { ShopType } from '#protocol/enums/ShopType';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import type { Candidate } from '#protocol/routes/friendHandler';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { BannerEventName, EventName } from './EventName';

export type EventType = EventName | BannerEventName;

/**
 * What events tell their listeners, in this order; nothing, where an event isn't named. An event that tells something
 * which only its feature knows is added there, by declaration merging.
 */
export interface EventArguments {
  /** Something worth counting has happened: its name and what belongs to it. */
  [EventName.TRACK]: [event: string, ...details: unknown[]];

  // Screens
  [EventName.OpenUI]: [screen: ScreenId];
  [EventName.CloseUI]: [screen: ScreenId];
  [EventName.OPENEND]: [screen: ScreenId];
  [EventName.CloseUIEND]: [screen: ScreenId];
  [BannerEventName.SHOW_BANNER]: [screen: ScreenId, fadeMs?: number];
  [BannerEventName.HIDE_BANNER]: [screen: ScreenId, fadeMs?: number];
  [BannerEventName.UPDATE_HANDLER]: [show: Handler, hide: Handler, screen: ScreenId];
  [EventName.HomeOpenView]: [screen: ScreenId];
  [EventName.SHOT_SCENE]: [width: number, height: number, x?: number, y?: number];
  [EventName.DirtyWordRet]: [isForbidden: boolean];
  [EventName.GetClipBoardData]: [text?: string];

  // The player
  [EventName.UpdateAttr]: [type: AttrType];
  [EventName.UpdateMoney]: [isSynced?: boolean];
  [EventName.UPDATE_SPE_NUM]: [gain?: number];
  [EventName.UpdateStar]: [gain?: number];
  [EventName.GET_LIFE_REWARD]: [task: Tables['grow_task']];
  [EventName.UPDATE_REPLACE_AVATAR]: [before: number, chosen: number];

  // At home
  [EventName.LoadEntityComplete]: [x: number, y: number];
  [EventName.UpdateRoomBuild]: [build: BuildRecord];
  [EventName.UpdateStudyBuild]: [build: BuildRecord];
  [EventName.UpdateGiftBuild]: [build: BuildRecord];
  [EventName.UpdateWorkInfo]: [slot: WorkSlot];
  [EventName.GetWorkMoney]: [slot: WorkSlot];
  [EventName.SHOW_WORK_DIR]: [work: number];
  [EventName.WearClothes]: [outfit: number];
  [EventName.TryWearClothes]: [outfit: number];
  /** What is left of the offer's time. */
  [EventName.SPECIAL_TIME]: [left: string];
  [EventName.MOOD_ENERGY_TIPS]: [mood: MoodState];
  [EventName.CRAM_ADD_ATTR_NUM]: [type: AttrType, points: number];

  // News at the edge of the home
  [EventName.NewGuideEvent]: [item: GuideItem];
  [EventName.NewEvent]: [kind: ProcessingEventType, id: number];
  [EventName.RedPacketEvent]: [kind: ProcessingEventType, packet: RedPacket];
  [EventName.RemoveEventProcessing]: [kind: ProcessingEventType, id?: number];
  [EventName.OPENED_RED_PACKET]: [packet: RedPacket, type: ItemType, num: number];

  // The cat
  [EventName.PET_BUY_ACTION]: [type: number, play: number, price: number];
  [EventName.PET_USE_ACTION]: [play: number];
  [EventName.PET_UPDATE_ACTION]: [play: number];
  [EventName.PET_UPDATE_GOODS]: [play: number];
  [EventName.PET_END_ACTION]: [closeness: number, mood?: number];
  [EventName.PET_UPDATE_CLOSE]: [closeness: number];
  [EventName.PET_UPDATE_MOOD]: [mood: number];
  [EventName.PET_ERROR_TIPS]: [text: string];
  [EventName.PET_SEND_FIND]: [pays: boolean];
  [EventName.PET_UPDATE_FIND]: [isHome: boolean];
  [EventName.PET_UPDATE_GIFTSTATE]: [hasGift: boolean];

  // Other people
  [EventName.FRIEND_FIND_USER]: [found?: Candidate];
  [EventName.FRIEND_ADD_USER]: [id: number];
  [EventName.FRIEND_AGREE_USER]: [id: number];
  [EventName.FRIEND_REF_USER]: [id: number];
  [EventName.FRIEND_DELETE_INFO]: [id: number];
  [EventName.FRIEND_MESSAGE_SUCCESS]: [isOwn?: boolean];
  [EventName.FRIEND_MOTION_CHANGE]: [motion: Tables['motion_type'], isWithGuest?: boolean];
  [EventName.CIRCLE_ADD_LIKE]: [post: number, isOwn: boolean];
  [EventName.CIRCLE_CANCEL_LIKE]: [post: number];
  [EventName.CIRCLE_ADD_COMMENT]: [post: number];
  [EventName.CIRCLE_DELETE_COMMENT]: [post: number];
  [EventName.NPC_CHAT_STATE]: [state: NpcChatState];
  [EventName.NPC_CHAT_TALK]: [talk: number];
  [EventName.CHAT_END_HANDLER]: [then: () => void];
  [EventName.E_TALK_END]: [wasLong: boolean];
  [EventName.NPC_ADD_LOST]: [partner: number];
  [EventName.NPC_BACK_LOST]: [isHers: boolean];

  // Cards and games
  [EventName.GetCardEffect]: [card: Tables['card_type']];
  [EventName.BattleOver]: [hasWon: boolean];
  [EventName.LLK_ITEM_SELECTED]: [index: number, isSelected: boolean];
  [EventName.LLK_CHECK_SUCCESS]: [isMatch: boolean, first: number, second: number];
  [EventName.StartTurn]: [prize: number];

  // Activities and shops
  [EventName.ActivityComposeSuccess]: [photo: number, position: number];
  [EventName.RefreshHolidayItem]: [photo: number];
  [EventName.UPDATE_CASH_INVITE]: [task: CashTask];
  [EventName.UPDATE_REDTASK_EVENT]: [entry: CashTaskEntry];
  [EventName.UPDATE_SHOP_STATE]: [shop: ShopType];
  [EventName.UPDATE_CZ_CZ]: [offer: number];
  [EventName.UPDATE_CZ_GASBAG]: [offer: number];
}

/** What an event tells comes after the arguments that its listener was registered with. */
export type ListenerOf<Event extends EventType, Own extends readonly unknown[] = []> = (
  ...args: [...Own, ...ArgumentsOf<Event>]
) => void;

export type ArgumentsOf<Event extends EventType> = Event extends keyof EventArguments ? EventArguments[Event] : [];

/** As events are fired: a list of arguments, or the only one as it is, unless that is a list itself. */
export type EventData<Event extends EventType> =
  ArgumentsOf<Event> | (ArgumentsOf<Event> extends [(infer Only)?] ? Exclude<Only, readonly unknown[]> : never);
