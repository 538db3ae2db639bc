import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { chance, clock, ease } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { TurntableUI, turntableResources } from '#ui/skin/turntable/TurntableUI';
import { PrizeDrawView } from './PrizeDrawView';
import type { TurntableItemInfo } from './TurntableModel';
import { angleOf, placeOf } from './turntableRules';

const TURN_MS = 2600;
/** The prize is paid after so long, whatever the pointer does. */
const LATEST_MS = 3000;
/** He can't keep still while it turns. */
const JUMP = { height: 26, ms: 260, times: 10 };
const FLASH = { alpha: 0.25, ms: 110, times: 4 };

/** A wheel of eight slices. */
export class TurntableView extends PrizeDrawView<typeof TurntableUI> {
  protected override readonly limitTip = TextId.noSpinsLeftToday;

  constructor(layer: UILayer) {
    super(layer, TurntableUI);
    this.setResources(turntableResources);
  }

  override initUI(): void {
    super.initUI();
    const { btnStart, boy } = this.ui.MIDDLE_CENTER.sp;
    btnStart.dic2.text = GameUtil.getDictionaryByKey(TextId.timesSuffix);
    boy.skin = `turntable/boy_${ownPlayer().getStage()}.png`;
    this.whileOpen(this.ui.ani1.onEnd(() => this.arrive()));
  }

  private get slices() {
    const { item0, item1, item2, item3, item4, item5, item6, item7 } = this.ui.MIDDLE_CENTER.sp.imgTurntable;
    return [item0, item1, item2, item3, item4, item5, item6, item7];
  }

  protected override showPrizes(prizes: readonly TurntableItemInfo[]): void {
    for (const [i, slice] of this.slices.entries()) if (prizes[i]) slice.init(prizes[i]);
  }

  protected override spin(id: number): void {
    const { imgTurntable, boy } = this.ui.MIDDLE_CENTER.sp;
    const angle = angleOf(id) + 360 * (2 + Math.floor(3 * chance()));
    const settle = () => (imgTurntable.angle = angle % 360);
    void clock.tween(imgTurntable, { angle }, { ms: TURN_MS, ease: ease.quadOut, onEnd: settle });
    void clock.tween(boy, { y: boy.y - JUMP.height }, { ...JUMP, ease: ease.quadOut, yoyo: true });
    this.ui.ani1.play();
    clock.after(LATEST_MS, this.arrive, this);
  }

  private readonly arrive = (): void => {
    clock.cancel(this, this.arrive);
    const slice = this.isInTurnRun && this.slices[placeOf(this.cur_id)];
    if (slice) void clock.tween(slice, { alpha: FLASH.alpha }, { ...FLASH, yoyo: true });
    this.endTurn();
  };
}
