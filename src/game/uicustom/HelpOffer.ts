import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import type { TextId } from '#app/language/TextId';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import type { StorageKey } from '#app/storage/StorageKey';
import { chance } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import type { AdReason } from '#protocol/enums/AdReason';
import { PaidWith } from '#protocol/enums/PaidWith';
import type { ShareType } from '#protocol/enums/ShareType';
import type { ToneButton } from '#ui/kit';
import { payByAdvert } from './payByAdvert';

interface Help {
  /** What an advertisement is watched for. */
  advert: AdReason;
  /** The `config` row with the chance that flowers are taken as well, in percent, and where the draw is kept. */
  chance: number;
  drawn: (typeof StorageKey)[keyof typeof StorageKey];
  /** Asked before flowers are spent. */
  question: TextId;
  price: () => number;
  /** On hosts that would rather have the game shared. */
  shareType?: ShareType;
  isFree?: () => boolean;
  /** Tells the player why he can't have it now. */
  isPossible: () => boolean;
  take: (paidWith: PaidWith) => void;
}

/** Places in a dialog's panel: of the button for a video alone, and beside the one for flowers. */
const ALONE = 197;
const BESIDE = 62;

/** Two buttons for a help that is had for a video and, by chance, for flowers: a teacher, a robot, a quick rest. */
export class HelpOffer {
  constructor(private readonly help: Help) {}

  show(btnVideo: ToneButton, btnFlower: ToneButton): void {
    const isFree = this.help.isFree?.() ?? false;
    payByAdvert(btnVideo);
    if (isFree) Object.assign(btnVideo, { tone: 'honey', pays: undefined, icon: undefined });
    btnFlower.visible = !isFree && this.takesFlowers();
    btnVideo.x = btnFlower.visible ? BESIDE : ALONE;
  }

  /** Returns what unbinds the buttons. */
  bind(btnVideo: ToneButton, btnFlower: ToneButton): () => void {
    const undo = [btnVideo.onTap(() => this.watch()), btnFlower.onTap(() => this.pay())];
    return () => {
      for (const unbind of undo) unbind();
    };
  }

  private watch(): void {
    const { advert, shareType, isFree, isPossible, take } = this.help;
    if (!isPossible()) return;
    const help = () => take(PaidWith.Nothing);
    if (isFree?.()) help();
    else PlatformManager.getInstance().getSdk().splittingProcess(advert, help, false, shareType);
  }

  private pay(): void {
    const { question, price, isPossible, take } = this.help;
    if (isPossible()) GameUtil.showFlowerAlertByKey(price(), question, () => take(PaidWith.Flowers));
  }

  /** What was drawn stays until the player has taken the help, when its key is removed. */
  private takesFlowers(): boolean {
    const storage = LocalStorageManager.getInstance();
    const drawn = storage.getData(this.help.drawn);
    if (drawn === 'flower' || drawn === 'ad') return drawn === 'flower';
    const isTaken = 100 * chance() <= configValue(this.help.chance);
    storage.setData(this.help.drawn, isTaken ? 'flower' : 'ad');
    return isTaken;
  }
}
