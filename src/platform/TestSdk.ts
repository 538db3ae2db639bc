import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { TextId } from '#app/language/TextId';
import type { AdReason } from '#protocol/enums/AdReason';
import type { ReminderQuestion } from './HostAbilities';
import { PlatformSdk } from './PlatformSdk';
import { TestStore, testProducts } from './TestStore';

/** The tester's host: the test panel is open, and its store takes no money. */
export class TestSdk extends PlatformSdk {
  override isForTesters = true;
  override asksForAccount = true;
  override haveCz = true;
  override haveRedBag = true;
  override haveHomeCamera = true;
  override reminderQuestion: ReminderQuestion = 'never';
  override selectHead = true;
  override cdn = '';
  override mallInfo = testProducts;
  /** Lets tests see what a player sees when no ad is to be had. */
  refusesRewards = false;
  readonly store = new TestStore();

  constructor() {
    super();
    GmConfig.gmopen = true;
  }

  override get versionUrl(): string {
    return '';
  }

  /** The gate server is the one that was picked on the account screen. */
  override init(callback: () => void): void {
    callback();
  }

  override splittingProcess(reason: AdReason, success: (() => void) | null = null): void {
    if (this.refusesRewards) GameUtil.flyTipsByKey(TextId.noVideoAvailable);
    else super.splittingProcess(reason, success);
  }

  override transferPay(productId: string): void {
    this.store.buy(productId);
  }

  override consumeAsync(): void {
    this.store.close();
  }

  override shoInitSuccess(): void {
    this.store.tellWaiting();
  }
}
