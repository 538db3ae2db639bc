import { surfaces } from '#art/kit/surfaces';
import { type At, Box, blueprint, type Cancel, Image, Label, List, stage } from '#engine';
import { colours, Surface } from '#ui/kit';

export interface DropDownOptions extends At {
  labels?: readonly string[];
  size?: number;
  /** Rows that are seen at a time; more can be scrolled to. */
  rows?: number;
}

const ROW_HEIGHT = 60;
const INSET = 22;

/** One of several texts to choose: a tap opens the list, the next tap chooses or closes it. */
export class DropDown extends Surface {
  private readonly text: Label;
  private readonly size: number;
  private readonly rows: number;
  private readonly hearers = new Set<(index: number) => void>();
  private texts: readonly string[] = [];
  private chosen = -1;
  private opened: Box | undefined;

  constructor({ labels = [], size = 28, rows = 8, ...at }: DropDownOptions = {}) {
    super(surfaces.well, { w: 360, h: 72, tap: true, ...at });
    this.size = size;
    this.rows = rows;
    this.text = new Label({ size, color: colours.ink, bold: true, x: INSET, h: this.height, valign: 'middle' });
    const arrow = { skin: 'preLoading/arrow-down.png', x: this.width - 40, y: this.height / 2 };
    this.addChild(this.text, new Image({ ...arrow, anchor: [0.5, 0.5] }));
    this.onTap(() => this.open());
    this.labels = labels;
  }

  set labels(labels: readonly string[]) {
    this.texts = labels;
    this.selectedIndex = this.chosen;
  }

  /** -1 for none. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    this.chosen = index;
    this.text.text = this.texts[index] ?? '';
  }

  /** Hears which text the player chose. */
  onSelect(fn: (index: number) => void): Cancel {
    this.hearers.add(fn);
    return () => this.hearers.delete(fn);
  }

  override destroy(): void {
    this.close();
    super.destroy();
  }

  /** The list lies on the stage, over everything else, and a tap beside it closes it. */
  private open(): void {
    if (this.texts.length === 0) return;
    const veil = new Box({ name: 'dropDownList', w: stage.width, h: stage.height, tap: true });
    veil.onTap(() => this.close());
    const rowsOnStage = Math.floor(stage.height / ROW_HEIGHT) - 2;
    const height = Math.min(this.rows, this.texts.length, rowsOnStage) * ROW_HEIGHT;
    const below = this.localToStage(0, this.height + 8);
    const y = Math.min(below.y, stage.height - height - 40);
    const paper = new Surface(surfaces.cell, { x: below.x, y, w: this.width, h: height + 24, tap: true });
    const list = new List<string, Label>({
      cell: () => ({ make: () => this.makeRow() }),
      y: 12,
      w: this.width,
      h: height,
    });
    list.render = (row, text, index) => {
      row.text = text;
      row.color = index === this.chosen ? '#B4530F' : colours.ink;
    };
    list.items = this.texts;
    list.onItemTap((_, index) => this.choose(index));
    paper.addChild(list);
    veil.addChild(paper);
    stage.root.addChild(veil);
    this.opened = veil;
  }

  private makeRow(): Label {
    return new Label({ size: this.size, bold: true, w: this.width, h: ROW_HEIGHT, align: 'center', valign: 'middle' });
  }

  private choose(index: number): void {
    this.close();
    this.selectedIndex = index;
    for (const fn of [...this.hearers]) fn(index);
  }

  private close(): void {
    this.opened?.destroy();
    this.opened = undefined;
  }
}

/** `cbServer: dropDown({ x: 0, y: 0, w: 550, labels: ['一', '二'] })`, then `cbServer.onSelect((index) => ...)` */
export const dropDown = (options: DropDownOptions) => blueprint(() => new DropDown(options));
