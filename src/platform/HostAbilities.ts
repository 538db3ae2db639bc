import { HostServices } from './HostServices';

/**
 * When the player is asked whether the host may remind him of something: while his finger leaves the button, since the
 * host allows it at no other time, or once the server has agreed. Testers are reminded without being asked.
 */
export type ReminderQuestion = 'atTouchEnd' | 'afterwards' | 'never';

/** How a player leaves a reward screen without a video: by a link that shows later or at once, or by a button. */
export type PlainWay = 'linkLater' | 'linkAtOnce' | 'button';

/**
 * What the game does on one host and not on another. Features ask for these and never which host it is, so that a new
 * host only has to set its own. The defaults are those of most hosts.
 */
export class HostAbilities extends HostServices {
  // ---- the player and his account ----

  /** Accounts may be seen here, and what only opens at weekends is open every day. */
  isForTesters = false;
  /** No host logs the player in: he types his account. */
  asksForAccount = false;
  /** The host sends the player's picture, so he can choose among pictures. Otherwise he is only asked for a name. */
  selectHead = false;
  /** Tourists can bind an account of theirs later. */
  canBindAccount = false;
  /** The game runs in one of the Android apps. */
  isAndroid = false;
  /** Play-time limits for minors hold. */
  antiAddictionOpen = false;
  canSwitchSound = true;
  /** The player sees his own picture above what he posts. */
  showsOwnFace = true;
  /** The players have a group on the host, whose number is `qqGroup`. */
  havePlayerGroup = false;
  /** The game has an account there that players can follow. */
  canFollowAccount = false;

  /** Some hosts let the game show only the pictures that they serve themselves. */
  canShowFace(_address: string): boolean {
    return true;
  }

  // ---- friends ----

  haveShare = true;
  haveInvite = true;
  haveFriendRank = false;
  /** The host draws friends whom the player can call back into the game. */
  canInviteFriend = false;
  /** The host has a button of its own with which players make friends there. */
  canAddFriend = false;
  /** Friends leave gifts for the player on the host. */
  haveFriendGifts = false;

  // ---- advertisements ----

  /** When false, what costs an ad costs coins. */
  isForceAd = true;
  /** A pointing finger may draw attention to buttons that show an ad. */
  fingerAllow = true;
  /** Stands on buttons that show a video. */
  advertIcon = 'common/xx_icon_11.png';
  /** The player is asked before a video that makes an upgrade free. */
  asksBeforeUpgradeVideo = false;
  plainWay: PlainWay = 'linkLater';
  /** The offer of a teacher has a cross, too, and not only the space around it. */
  haveCrossOnOffer = false;
  /** A banner lies below what was earned while the player was away. */
  haveBannerBelowIncome = true;
  /** The host leaves the drawing of some advertisements to the game. */
  haveNativeAds = false;

  // ---- pictures and recordings ----

  /** The host records the screen and shares the recording. */
  canRecord = false;
  canSavePictures = true;
  /** Players are told to take a picture of the screen with their device. */
  suggestsScreenshots = true;
  /** A photo that was just taken is offered to friends at once. */
  sharesPhotosAtOnce = true;
  /** The home has a camera. */
  haveHomeCamera = false;
  /** The picture of the code on saved photos that leads others to the game. */
  photoCode = '';

  // ---- rewards ----

  /** Recharge has a screen of its own; without it there is the mall. */
  haveCz = false;
  haveRedPacket = false;
  /** Players get the red packets that everybody gets once. */
  haveRedPacketForAll = true;
  /** The cash activity is held here. */
  haveRedBag = false;
  /** By which the server's lists know what is offered here. */
  offerChannel = 9;

  // ---- reminders ----

  /** Undefined where the host can't remind players. */
  reminderQuestion?: ReminderQuestion;

  // ---- other games ----

  /** The button to other games waits until the first guide is over. */
  moreGame = false;
  /** The home leads to promoted games. */
  havePromotedGames = false;
  /** The home leads to the small games of an app. */
  haveLeisureGames = false;
  /** How long the button to other games rests after a tap. */
  moreGamesPauseMs = 0;

  /** What the button to other games shows in turn; nothing where there are none. */
  getMoreGamesPictures(): readonly string[] {
    return [];
  }

  /** `_shown` is the place of the picture that the player has tapped. */
  openMoreGames(_shown: number): void {}

  // ---- start, and what some stores want ----

  /** The host fetches and unpacks the tables itself. */
  unpacksTables = false;
  /** The loading screen names who holds the rights. */
  showsRightsHolder = false;
  /** The loading screen advises to play in moderation. */
  showsPlayAdvice = true;
  /** A picture stands for the words that pass the time of an outing. */
  showsOutingPicture = false;
  /** The maker's services count how far players get; elsewhere an app shell does. */
  reportsToMaker = false;
}
