import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { BattleController } from '#game/module/battle/BattleController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { ownPlayer } from '#session/ownPlayer';
import { StoryUI } from '#ui/skin/emergency/StoryUI';
import { EmergencyController } from './EmergencyController';
import { ADVERT_COINS, isMissed, PLAIN_COINS } from './emergencyRules';

type Line = Tables['story_type'];

/** Column `type` of a story's lines. */
enum Chapter {
  Opening = 0,
  /** After the choice that accepts: a won match brings its own words, coins bring these. */
  Accepted = 1,
  Other = 2,
}

/** Plays an event up to its choice, and what follows from it. There is no way out before the choice. */
export class StoryView extends BaseView<typeof StoryUI> {
  /** The match that the event leads to. Without one it ends in coins. */
  private match: Tables['event_pk'] | null = null;
  private lines: readonly Line[] = [];
  private info?: EmergencyInfo;

  constructor(layer: UILayer) {
    super(layer, StoryUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnOp1, btnOp2 } = this.ui.MIDDLE_CENTER.spOption;
    this.whileOpen(btnOp1.onTap(() => this.accept()));
    this.whileOpen(btnOp2.onTap(() => this.decline()));
  }

  override open(kind: ProcessingEventType, event: Tables['event_condition'] | undefined): void {
    if (kind !== ProcessingEventType.Emergency || !event) return;
    const tables = ConfigManager.getInstance();
    const isMatch = event.type === EmergencyType.Pk;
    this.match = isMatch ? tables.getDataByIdFromObject(ConfigTable.EVENT_PK, event.event_type_id) : null;
    const coins = isMatch ? null : tables.getDataByIdFromObject(ConfigTable.EVENT_COIN, event.event_type_id);
    const story = (this.match ?? coins)?.story_id ?? 0;
    this.lines = tables.getDataByType(ConfigTable.STORY_TYPE, 'story_id', story, false) ?? [];
    const events = EmergencyController.getInstance();
    this.info = events.getModel().getgetEmergencyProcessingInfoById(event.id);
    events.setCurEmergencyId(event.id);
    this.play(Chapter.Opening);
  }

  /** A chapter ends with its last line, or with a question. */
  private play(chapter: Chapter): void {
    const lines = this.lines.filter(({ type }) => type === chapter);
    const question = lines.findIndex(({ option1, option2 }) => option1 && option2);
    const asking = lines[question];
    const heard = asking ? lines.slice(0, question + 1) : lines;
    this.ui.BOTTOM_CENTER.spContent.init(heard, this.ui, () => (asking ? this.choose(asking) : this.leave()));
  }

  private choose({ option1, option2 }: Line): void {
    if (!this.match) {
      const takeThem = () => this.take(PLAIN_COINS, Chapter.Other);
      UIManager.getInstance().open(ScreenId.StoryCoin, null, () => this.takeAfterAdvert(), takeThem);
      return;
    }
    const { spOption } = this.ui.MIDDLE_CENTER;
    spOption.btnOp1.text = option1;
    spOption.btnOp2.text = option2;
    this.ui.opMask.visible = true;
    GameUtil.showScaleBig(spOption);
  }

  private leave(): void {
    UIManager.getInstance().closeView(this);
  }

  // ---- a match ----

  /** The match itself tells how it has ended. */
  private accept(): void {
    if (this.match) BattleController.getInstance().readyBattleWithNpc(this.match);
    this.leave();
  }

  private decline(): void {
    const { spOption } = this.ui.MIDDLE_CENTER;
    spOption.visible = this.ui.opMask.visible = false;
    EventCenter.event(EventName.TRACK, ['pk_choice', spOption.btnOp2.text]);
    EmergencyController.getInstance().reqCompletedEvent(EmergencyType.Pk);
    this.play(Chapter.Other);
  }

  // ---- coins ----

  private takeAfterAdvert(): void {
    if (this.info && isMissed(this.info, ownPlayer().getServerTime())) {
      // Whoever has slept over it would watch in vain.
      this.take(PLAIN_COINS, Chapter.Other);
      return;
    }
    const host = PlatformManager.getInstance().getSdk();
    host.splittingProcess(AdReason.EventCoin, () => this.take(ADVERT_COINS, Chapter.Accepted));
  }

  private take(seconds: number, chapter: Chapter): void {
    if (!this.isShow) return;
    if (chapter === Chapter.Accepted) GameUtil.showMoneyEffect(this.ui.MIDDLE_CENTER.spOption, 30, 300);
    EmergencyController.getInstance().reqCompletedEvent(EmergencyType.Coin, seconds);
    this.play(chapter);
    UIManager.getInstance().close(ScreenId.StoryCoin);
  }
}
