import { GameUtil } from '#app/common/GameUtil';
import { PoolSign } from '#app/common/PoolSign';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { ownPlayer } from '#session/ownPlayer';
import { EmergencyController } from '../EmergencyController';
import { EmergencyRow, type News } from './EmergencyRow';

const SECOND_MS = 1000;

const looks: Readonly<Record<number, Omit<News, 'text'>>> = {
  [EmergencyType.Pk]: { icon: 'home/zjm_icon_05.png', disc: 'violet', hasCountdown: true },
  [EmergencyType.Coin]: { icon: 'home/zjm_icon_19.png', disc: 'honey', hasCountdown: true },
  [EmergencyType.Friends]: { icon: 'home/zjm_icon_20.png' },
};

/** A match, coins or a post. Matches and coins only wait for some time. */
export class EmergencyItem extends EmergencyRow {
  override readonly kind = ProcessingEventType.Emergency;
  protected override readonly sign = PoolSign.EmergencyItem;
  private info!: EmergencyInfo;

  get id(): number {
    return this.info.event_id;
  }

  get type(): EmergencyType {
    return this.info.type;
  }

  init(info: EmergencyInfo, index = 0): void {
    this.info = info;
    this.label = 'emergencyItem';
    const look = looks[info.type] ?? { icon: '' };
    this.show({ ...look, text: this.row?.event_text ?? '' }, index);
    if (look.hasCountdown) this.updateTime();
  }

  private get row() {
    return EmergencyController.getInstance().getModel().getEmergencyCfgById(this.id);
  }

  private get secondsLeft(): number {
    return this.info.completed_time - ownPlayer().getServerTime();
  }

  private readonly updateTime = (): void => {
    const { secondsLeft } = this;
    if (secondsLeft >= 0) {
      this.labTime.text = TimeFormatter.getInstance().getFormatBySecond(secondsLeft, 1);
      clock.after(SECOND_MS, this.updateTime, this);
    } else {
      this.labTime.text = GameUtil.getDictionaryByKey(TextId.expired);
      EmergencyController.getInstance().getModel().removeEmergencyProcessingInfosById(this.id);
    }
  };

  protected override onClick(): void {
    const screens = UIManager.getInstance();
    if (this.type === EmergencyType.Friends) GameUtil.checkAuth(() => screens.open(ScreenId.Circle));
    else screens.open(ScreenId.Story, null, this.kind, this.row ?? undefined);
  }

  protected override onMissed(): void {
    if (looks[this.type]?.hasCountdown && this.secondsLeft < 0) GameUtil.flyTipsByKey(TextId.eventHasExpired);
  }
}
