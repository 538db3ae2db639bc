import { type SurfaceArt, surfaces } from '#art/kit/surfaces';
import { tones } from '#art/kit/tones';
import { type At, Box, blueprint, type Cancel, engineHooks, Image, Label } from '#engine';
import { RedDot } from './marks';
import { Surface } from './Surface';

export interface TabOptions extends At {
  text?: string;
  icon?: string;
  /** A pill that stands alone, not joined to a page. */
  pill?: boolean;
  chosen?: boolean;
  locked?: boolean;
}

/** One of several pages to choose from. */
export class Tab extends Surface {
  readonly #label: Label;
  readonly #icon: Image;
  readonly #bar = new Image({ skin: 'preLoading/bar-mark.png', anchor: [0.5, 0.5] });
  readonly dot = new RedDot({ visible: false, name: 'dot' });
  readonly #isPill: boolean;
  #chosen: boolean;
  #locked: boolean;

  constructor({ text = '', icon = '', pill = false, chosen = false, locked = false, ...at }: TabOptions) {
    super(faceOf(pill, chosen, locked), { w: 169, h: 64, tap: true, ...at });
    this.#isPill = pill;
    this.#chosen = chosen;
    this.#locked = locked;
    this.#icon = new Image({ skin: icon, anchor: [0.5, 0.5] });
    this.#label = new Label({ text, size: 28, color: tones.milk.outline, bold: true, anchor: [0, 0.5], name: 'text' });
    this.addChild(this.#icon, this.#bar, this.#label, this.dot);
    this.#show();
  }

  get text(): string {
    return this.#label.text;
  }
  set text(text: string) {
    this.#label.text = text;
    this.#show();
  }

  get chosen(): boolean {
    return this.#chosen;
  }
  set chosen(chosen: boolean) {
    this.#chosen = chosen;
    this.#show();
  }

  get locked(): boolean {
    return this.#locked;
  }
  set locked(locked: boolean) {
    this.#locked = locked;
    this.#show();
  }

  protected override arrange(): void {
    super.arrange();
    if (this.#label) this.#show();
  }

  #show(): void {
    const isPill = this.#isPill;
    const isLocked = this.#locked && !this.#chosen;
    this.art = faceOf(isPill, this.#chosen, isLocked);
    this.#label.size = this.#chosen && !isPill ? 32 : isPill ? 27 : 28;
    this.#label.color = this.#chosen ? tones.coral.text : isLocked ? '#8C7A7C' : tones.milk.outline;
    if (isLocked) this.#icon.skin = 'icon-text/locked.png';
    const hasIcon = this.#icon.skin !== '';
    const side = isLocked ? 28 : this.#chosen ? 44 : 38;
    const iconRoom = hasIcon ? side + 8 : 0;
    const left = (this.width - this.#label.textWidth - iconRoom) / 2;
    const middle = (this.height - (this.#chosen && !isPill ? PAGE_EDGE : 0)) / 2 - (this.#chosen ? 4 : 0);
    this.#icon.visible = hasIcon;
    this.#icon.place({ x: left + side / 2, y: middle, w: side, h: side });
    this.#label.place({ x: left + iconRoom, y: middle });
    this.#bar.visible = this.#chosen;
    this.#bar.place({ x: this.width / 2, y: this.height - (isPill ? 11 : PAGE_EDGE + 13), scale: isPill ? 0.85 : 1 });
    this.dot.place({ x: this.width - 12, y: 6 });
  }
}

const faceOf = (isPill: boolean, isChosen: boolean, isLocked: boolean): SurfaceArt =>
  isPill
    ? isChosen
      ? surfaces.pillTabChosen
      : isLocked
        ? surfaces.pillTabLocked
        : surfaces.pillTab
    : isChosen
      ? surfaces.tabChosen
      : surfaces.tab;

export const tab = (options: TabOptions) => blueprint(() => new Tab(options));

export interface TabsOptions extends At {
  texts?: readonly string[];
  icons?: readonly string[];
  /** Pills of 169 x 64 in rows of four, for more than four pages. */
  pills?: boolean;
  selected?: number;
}

const TAB_GAP = 12;
const RISE = 12;
/** White edge of the page that the tabs stand on. */
const PAGE_EDGE = 8;
const PILL = { w: 169, h: 64, stepX: 177, stepY: 74, columns: 4 };

/**
 * A row of tabs, or rows of pills, called item0, item1... A row stands on the upper edge of a `sheet` and is drawn after
 * it.
 */
export class Tabs extends Box {
  readonly #isPills: boolean;
  readonly #listeners = new Set<(index: number) => void>();
  #tabs: Tab[] = [];
  #selected: number;

  constructor({ texts = [], icons = [], pills = false, selected = 0, ...at }: TabsOptions) {
    super({ w: pills ? 700 : 702, h: pills ? 138 : 70, ...at });
    this.#isPills = pills;
    this.#selected = selected;
    this.show(texts, icons);
  }

  /** Replaces the tabs. */
  show(texts: readonly string[], icons: readonly string[] = []): void {
    for (const old of this.#tabs) old.destroy();
    const width = (this.width - TAB_GAP * (texts.length - 1)) / texts.length;
    this.#tabs = texts.map((text, i) => {
      const at = this.#isPills
        ? { x: (i % PILL.columns) * PILL.stepX, y: Math.floor(i / PILL.columns) * PILL.stepY, w: PILL.w, h: PILL.h }
        : { x: i * (width + TAB_GAP), w: width, h: this.height };
      const made = new Tab({ text, icon: icons[i], pill: this.#isPills, name: `item${i}`, ...at });
      made.onTap(() => this.#choose(i));
      return made;
    });
    for (const tab of this.#tabs) this.addChild(tab);
    this.#mark();
  }

  get tabs(): readonly Tab[] {
    return this.#tabs;
  }

  get selected(): number {
    return this.#selected;
  }
  set selected(index: number) {
    this.#selected = index;
    this.#mark();
  }

  /** Hears which tab the player chose. */
  onSelect(fn: (index: number) => void): Cancel {
    this.#listeners.add(fn);
    return () => this.#listeners.delete(fn);
  }

  #choose(index: number): void {
    if (this.#tabs[index].locked || index === this.#selected) return;
    this.selected = index;
    engineHooks.buttonSound(undefined);
    for (const fn of [...this.#listeners]) fn(index);
  }

  #mark(): void {
    for (const [i, one] of this.#tabs.entries()) {
      const isChosen = i === this.#selected;
      one.chosen = isChosen;
      // The chosen one rises over the others and goes on into the page.
      if (!this.#isPills) one.place({ y: isChosen ? -RISE : 0, h: this.height + (isChosen ? RISE + PAGE_EDGE : 0) });
    }
  }
}

export const tabs = (options: TabsOptions) => blueprint(() => new Tabs(options));
