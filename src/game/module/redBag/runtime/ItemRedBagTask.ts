import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { CashTask } from '#protocol/enums/CashTask';
import { GuideStep } from '#protocol/enums/GuideStep';
import { TaskState } from '#protocol/enums/TaskState';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import { ownPlayer } from '#session/ownPlayer';
import { ItemRedBagTaskUI } from '#ui/skin/redBag/ItemRedBagTaskUI';
import { RedBagController } from '../RedBagController';
import { shownSignStep, shownStep } from '../redBagRules';

/** Where a task is done. Some places open with a guide, which a task of the main line begins. */
interface Place {
  guide?: { feature: number; config: number; task: number };
  go(): void;
}

const screens = () => UIManager.getInstance();

const places: Partial<Record<CashTask, Place>> = {
  [CashTask.Wheel]: {
    guide: { feature: GuideStep.FuncGuideTurntable, config: 136, task: 23 },
    go: () => screens().open(ScreenId.TurnTable),
  },
  [CashTask.Gift]: {
    guide: { feature: GuideStep.FuncGuideSocialIcon, config: 138, task: 15 },
    go: () => screens().open(ScreenId.FriendIndexLayer),
  },
  [CashTask.Out]: {
    guide: { feature: GuideStep.FuncGuideOut, config: 40, task: 11 },
    go: () => EventCenter.event(EventName.HomeOpenView, [ScreenId.Out]),
  },
  [CashTask.Invite]: { go: () => PlatformManager.getInstance().getSdk().share() },
};

/** What the button says while a step is still to be done. */
function invitationTo(kind: CashTask): string {
  if (kind === CashTask.Sign) return tr('签到');
  if (kind === CashTask.Online) return tr('进行中');
  return kind === CashTask.Invite ? tr('邀请') : tr('前往');
}

/** One kind of task, at the step where the player is. */
export class ItemRedBagTask extends ItemRedBagTaskUI.Base {
  private entry?: CashTaskEntry;

  constructor() {
    super();
    this.btnGet.onTap(() => this.act());
  }

  onUpdateTask(entries: readonly CashTaskEntry[], index: number): void {
    const kind: CashTask = index + 1;
    const hasSigned = ownPlayer().cash_sign.getData() === 1;
    const step = kind === CashTask.Sign ? shownSignStep(entries, hasSigned) : shownStep(entries);
    const row = step && RedBagController.getInstance().getModel().getCfgById(step.id);
    this.visible = Boolean(row);
    if (!row) return;
    const num = kind === CashTask.Invite ? ownPlayer().cash_invite.getData() : step.num;
    this.entry = { ...step, num };
    this.lbTitle.text = `${row.title}(${num}/${step.tagv})`;
    this.imgIcon.skin = `redbag/${row.pic}`;
    this.lblDesc.text = row.content;
    const isClaimed = step.received === TaskState.Received;
    this.imgComp.visible = isClaimed;
    this.btnGet.visible = !isClaimed;
    // Time passes by itself.
    const due = kind === CashTask.Online ? 'grey' : 'mint';
    this.btnGet.tone = this.isReached ? 'honey' : due;
    this.btnGet.text = this.isReached ? tr('领取') : invitationTo(kind);
  }

  private get isReached(): boolean {
    return this.entry !== undefined && this.entry.num >= this.entry.tagv;
  }

  private act(): void {
    if (!this.entry) return;
    const { id, event } = this.entry;
    const msg = RedBagController.getInstance().getMsg();
    if (this.isReached) msg.reqCashReward(id);
    else if (event === CashTask.Sign) msg.reqCashSign();
    else this.goWhereItIsDone(places[event]);
  }

  private goWhereItIsDone(place: Place | undefined): void {
    if (!place) return;
    const { guide, go } = place;
    if (guide && !GuideController.getInstance().getModel().getGuideIsCompleteById(guide.feature)) {
      const texts = StringUtil.getInstance();
      const task = texts.getRedHtml(configValue(guide.config, 'data1', guide.task));
      GameUtil.flyTips(texts.getStringFormatByKey(TextId.opensAfterMainTask, task));
      return;
    }
    go();
    screens().close(ScreenId.redTask);
  }
}
