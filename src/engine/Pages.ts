import { type At, Box } from './Box';
import { type Blueprint, blueprint, type Children, type With } from './layout';

/** Shows one of its children at a time; -1 shows none. */
export class Pages extends Box {
  #selected = 0;

  get selected(): number {
    return this.#selected;
  }
  set selected(index: number) {
    this.#selected = index;
    this.children.forEach((page, i) => {
      page.visible = i === index;
    });
  }
}

export const pages = <C extends Children>(at: At & { selected?: number }, children: C): Blueprint<With<Pages, C>> => ({
  make() {
    const made = blueprint(() => new Pages(at), children).make();
    made.selected = at.selected ?? 0;
    return made;
  },
});
