import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { chance, clock, ease } from '#engine';
import { NewTurntableUI, newTurntableResources } from '#ui/skin/turntable/NewTurntableUI';
import { PrizeDrawView } from './PrizeDrawView';
import type { TurntableItemInfo } from './TurntableModel';

const CELLS = 8;
const RUN_MS = 2550;
/** Of the chest, when the light has found its cell. */
const LEAP = { height: 14, ms: 100, times: 4 };

/** The treasure of the weekend: a light runs around eight cells. */
export class NewTurntableView extends PrizeDrawView<typeof NewTurntableUI> {
  protected override readonly limitTip = TextId.noTreasureDrawsLeftToday;
  /** Where the light has stopped. */
  private cur_pos = 0;

  constructor(layer: UILayer) {
    super(layer, NewTurntableUI);
    this.setResources(newTurntableResources);
  }

  private get cells() {
    const { item0, item1, item2, item3, item4, item5, item6, item7 } = this.ui.MIDDLE_CENTER.sp.imgTurntable;
    return [item0, item1, item2, item3, item4, item5, item6, item7];
  }

  override initUI(): void {
    super.initUI();
    for (const cell of this.cells) {
      this.whileOpen(
        cell.ani1.onEnd(() => {
          this.endTurn();
          this.ui.ani1.play();
        }),
      );
    }
  }

  override open(withIntro = false, withFinger = false): void {
    this.cur_pos = 0;
    super.open(withIntro, withFinger);
  }

  protected override showPrizes(prizes: readonly TurntableItemInfo[]): void {
    for (const [i, cell] of this.cells.entries()) if (prizes[i]) cell.init(prizes[i]);
  }

  protected override spin(id: number): void {
    this.ui.ani1.stop();
    const place = Math.max(
      0,
      this.wheel.getTurnData().findIndex((prize) => prize.id === id),
    );
    const run = { at: this.cur_pos };
    const at = place + CELLS * (6 + Math.ceil(4 * chance()));
    const light = () => this.showItemLight(Math.floor(run.at) % CELLS);
    const { chest } = this.ui.MIDDLE_CENTER.sp;
    const arrive = () => {
      this.cells[place].ani1.play();
      void clock.tween(chest, { y: chest.y - LEAP.height }, { ...LEAP, ease: ease.quadOut, yoyo: true });
    };
    void clock.tween(run, { at }, { ms: RUN_MS, ease: ease.circInOut, owner: this, onUpdate: light, onEnd: arrive });
    this.cur_pos = place;
  }

  private showItemLight(place: number): void {
    for (const [i, cell] of this.cells.entries()) {
      if (i === place) cell.showLight();
      else cell.showNormal();
    }
  }
}
