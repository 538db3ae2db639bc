import { type At, Box } from './Box';
import { Timeline, type TimelineOptions } from './Timeline';

/** A control that a layout describes and that is made when its screen opens. */
export interface Blueprint<V extends Box = Box> {
  make(): V;
}

export type Children = Record<string, Blueprint>;
type Made<B> = B extends Blueprint<infer V> ? V : never;
/** The property of a named child: a name that the control itself uses gets a trailing underscore. */
type PropertyName<Name, Parent> = Name extends keyof Parent ? `${Name & string}_` : Name;
export type With<Parent extends Box, C extends Children> = Parent & {
  readonly [Name in keyof C as PropertyName<Name, Parent>]: Made<C[Name]>;
};

type Animations = Record<string, TimelineBlueprint>;
export interface TimelineBlueprint {
  makeFor(root: Box): Timeline;
}

/** A whole screen, or a piece that screens place: `build()` makes one. */
export interface Layout<V extends Box = Box> extends Blueprint<V> {
  readonly name: string;
  build(): V;
  /** For components and list cells: `class FriendCell extends FriendCellUI.Base` has the layout's controls. */
  readonly Base: new () => V;
  /** Gives a box the layout's size, controls and animations. */
  fill(root: Box): void;
}

/** What a layout builds: `View<typeof SettingUI>`. */
export type View<L> = L extends Layout<infer V> ? V : never;

type Built<C extends Children, A extends Animations> = With<Box, C> & { readonly [Name in keyof A]: Timeline };

const SCREEN = { w: 750, h: 1334 };

/** A screen of 750 x 1334: its name, its controls and its animations. */
export function layout<C extends Children, A extends Animations = Record<never, never>>(
  name: string,
  children: C,
  animations?: A,
): Layout<Built<C, A>> {
  return widget(name, SCREEN, children, animations);
}

/** A layout of its own size, for list cells and components. */
export function widget<C extends Children, A extends Animations = Record<never, never>>(
  name: string,
  at: At,
  children: C,
  animations?: A,
): Layout<Built<C, A>> {
  const fill = (root: Box) => {
    root.place({ ...at, name });
    addChildren(root, children);
    for (const key in animations) setProperty(root, key, animations[key].makeFor(root));
  };
  const Base = baseOf<Built<C, A>>(() => made);
  const build = () => new Base();
  const made: Layout<Built<C, A>> = { name, build, make: build, Base, fill };
  return made;
}

/**
 * Stands in for `FriendCellUI.Base` where the layout places components that need the class themselves, by however many
 * steps: it is looked up when the component is made, so that it doesn't matter which file loads first.
 */
export function baseOf<V extends Box>(load: () => Layout<V>): new () => V {
  class Base extends Box {
    constructor() {
      super();
      load().fill(this);
    }
  }
  return Base as unknown as new () => V;
}

/** A plain group with named children. */
export function box<C extends Children = Record<never, never>>(at: At, children?: C): Blueprint<With<Box, C>> {
  return blueprint(() => new Box(at), children);
}

/** One of the 1 x 1 points that a screen hangs its controls on, to be moved to the real edges of the stage. */
export function anchor<C extends Children>(children: C, at?: At): Blueprint<With<Box, C>> {
  return blueprint(() => new Box({ w: 1, h: 1, ...at }), children);
}

/**
 * Places a component class of another file. It is looked up when the layout is built, so that it doesn't matter which
 * file loads first.
 */
export function component<V extends Box>(
  load: () => new () => V,
  options: At & { props?: Partial<V> } = {},
): Blueprint<V> {
  const { props, ...at } = options;
  return {
    make() {
      const Component = load();
      const made = new Component();
      made.place(at);
      return Object.assign(made, props);
    },
  };
}

/** An animation of the layout's controls: keys in frames, at its own rate. */
export function timeline(options: TimelineOptions): TimelineBlueprint {
  return { makeFor: (root) => new Timeline(root, options) };
}

/** The blueprint of a control that has named children itself. */
export function blueprint<V extends Box, C extends Children = Record<never, never>>(
  make: () => V,
  children?: C,
): Blueprint<With<V, C>> {
  return {
    make() {
      const made = make();
      if (children) addChildren(made, children);
      return made as With<V, C>;
    },
  };
}

function addChildren(parent: Box, children: Children): void {
  for (const name in children) {
    const child = children[name].make();
    child.label = name;
    setProperty(parent, name, child);
    parent.inside.addChild(child);
    if (parent.gray) child.gray = true;
  }
}

function setProperty(parent: Box, name: string, value: unknown): void {
  Object.defineProperty(parent, name in parent ? `${name}_` : name, { value, enumerable: true });
}
