import type { ListenerOf } from '#app/event/EventArguments';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import type { ResourceList } from '#app/resource/resourceLists';
import { type Box, clock, type Layout, type View } from '#engine';
import { ScreenAdapter } from './ScreenAdapter';
import { UIManager } from './UIManager';

/**
 * Base of every screen. The view object lives as long as its controller; its display objects only while it is open:
 * each opening builds the layout anew and runs `initData`, `initUI` and `open`, each closing ends with `close`.
 */
export class BaseView<L extends Layout<Box> = Layout<Box>> {
  /** Nothing can be seen behind it, so that nothing need be drawn there. Only for screens of the layer `UI_Popup`. */
  readonly fillsScreen: boolean = false;
  private root?: View<L>;
  private resources: ResourceList = [];
  private initialised = false;
  private undoAtClose: (() => void)[] = [];

  constructor(
    readonly myParent: UILayer,
    private readonly layout: L,
  ) {}

  /** The layout's named nodes. Only there while the screen is open. */
  get ui(): View<L> {
    if (!this.root) throw new Error(`${this.constructor.name} has no display objects: it isn't open.`);
    return this.root;
  }

  get view(): View<L> | undefined {
    return this.root;
  }

  get isInit(): boolean {
    return this.initialised;
  }

  get isShow(): boolean {
    return this.root !== undefined && this.root.parent === this.myParent;
  }

  setResources(list: ResourceList): void {
    this.resources = list;
  }

  /** What has to be there before the screen opens with these arguments. */
  getResources(..._args: unknown[]): ResourceList {
    return this.resources;
  }

  /** Runs before `initUI` each time the screen is built. */
  initData(): void {}

  /** Binds the screen's taps and events: override it, call it first, and bind with `whileOpen`. */
  initUI(): void {
    this.initialised = true;
  }

  /** Runs at every request to open, also when the screen is already there. */
  open(..._args: unknown[]): void {}

  /** Runs when the screen has faded out, before its display objects go. */
  close(..._args: unknown[]): void {}

  /** Keeps what a binding returned for undoing it, and undoes it when the screen closes. */
  protected whileOpen(undo: () => void): void {
    this.undoAtClose.push(undo);
  }

  /** Hears one or several events for as long as the screen is there. */
  protected listen<Event extends EventName>(events: Event | readonly Event[], listener: ListenerOf<Event>): void {
    for (const event of ([] as Event[]).concat(events)) this.whileOpen(EventCenter.listen(event, listener));
  }

  /** Loads what the screen finds out only once it is open, and keeps it until it closes. */
  protected loadWhileOpen(resources: ResourceList, onLoaded?: () => void): void {
    const loader = ResourceLoader.getInstance();
    loader.load(resources, onLoaded);
    this.whileOpen(() => loader.clearRes(resources));
  }

  /** Closes the screen at a tap on one of these. */
  protected closeBy(...controls: Box[]): void {
    for (const control of controls) this.whileOpen(control.onTap(() => UIManager.getInstance().closeView(this)));
  }

  addToParent(): void {
    if (this.root) this.myParent.addChild(this.root);
  }

  removeFromParent(): void {
    this.root?.removeFromParent();
  }

  setVisible(visible: boolean): void {
    if (this.root) this.root.visible = visible;
  }

  loadResource(onLoaded: () => void, onReady: () => void, resources = this.getResources()): void {
    const done = () => {
      onLoaded();
      onReady();
    };
    if (resources.length === 0) done();
    else ResourceLoader.getInstance().load(resources, done);
  }

  createView(): void {
    if (this.root) return;
    this.root = this.layout.build() as View<L>;
    EventCenter.getInstance().on(EventName.Resize, this, this.onResize);
    this.onResize();
  }

  destroyView(): void {
    for (const undo of this.undoAtClose.splice(0)) undo();
    clock.cancel(this);
    this.initialised = false;
    if (!this.root) return;
    EventCenter.getInstance().off(EventName.Resize, this, this.onResize);
    this.root.removeFromParent();
    this.root.destroy();
    this.root = undefined;
  }

  onResize(): void {
    if (!this.root) return;
    ScreenAdapter.ins.fit(this.root);
  }
}
