import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import type { ResourceList } from '#app/resource/resourceLists';
import { endTyping } from '#engine';
import type { BaseView } from './BaseView';
import { LoadingIndicator } from './LoadingIndicator';
import { ScreenId } from './ScreenId';
import type { CloseArguments, OpenArguments, StandIn, ViewOf } from './ScreenViews';
import { playClose, playOpen, stopTransition } from './transitions';

type OnOpened = (() => void) | null | undefined;

interface Request {
  args: unknown[];
  onOpened: OnOpened;
}

/** Opens and closes the screens by their id. */
export class UIManager extends Singleton {
  private readonly views = new Map<ScreenId, BaseView>();
  /** What brings the screens whose code isn't there yet. Until then an empty view stands in for them. */
  private readonly coming = new Map<ScreenId, () => Promise<void>>();
  /** Oldest first. An id is in here from the call to open until the call to close. */
  private readonly opens: ScreenId[] = [];
  /** What was last asked of each screen whose resources are still loading. */
  private readonly loading = new Map<ScreenId, Request>();
  /** The screens that are on their way out, each with what removes it. */
  private readonly closing = new Map<ScreenId, () => void>();
  /** What each built screen has loaded and gives back when it closes. */
  private readonly held = new Map<ScreenId, ResourceList>();
  /** The screens that stand before everything else, without a gap through which it could be seen. */
  private readonly filling = new Set<ScreenId>();

  /** The first view registered for an id stays. */
  register<Id extends ScreenId>(id: Id, view: StandIn<Id>): void {
    if (this.coming.delete(id) || !this.views.has(id)) this.views.set(id, view);
  }

  /** Says that the code of some screens comes later. Who opens one before brings it about, and waits for it. */
  announce(ids: readonly ScreenId[], standIn: BaseView, arrival: () => Promise<void>): void {
    for (const id of ids.filter((id) => !this.views.has(id))) {
      this.views.set(id, standIn);
      this.coming.set(id, arrival);
    }
  }

  /** Opens a screen, or hands an open one the new arguments. `onOpened` runs when it has fully appeared. */
  open<Id extends ScreenId>(id: Id, onOpened?: OnOpened, ...args: OpenArguments<Id>): BaseView | undefined {
    const view = this.views.get(id);
    if (!view) {
      console.error(`UI_${id}不存在`, ScreenId[id]);
      return undefined;
    }
    if (this.opens.includes(id)) {
      const request = this.loading.get(id);
      if (request) {
        Object.assign(request, { args, onOpened: onOpened ?? request.onOpened });
        // On a slow line the busy sign has gone by then, and the tap would seem to do nothing.
        LoadingIndicator.getInstance().hold(request);
      } else {
        view.open(...args);
      }
      return view;
    }
    const remove = this.closing.get(id);
    if (remove && !view.ui.parent) {
      // It left the stage together with its scene and shows what was true then.
      stopTransition(view.ui);
      remove();
      return this.open(id, onOpened, ...args);
    }
    this.opens.push(id);
    if (this.closing.delete(id)) this.bringBack(id, view, { args, onOpened });
    else this.build(id, view, { args, onOpened });
    EventCenter.event(EventName.OpenUI, [id]);
    return view;
  }

  close<Id extends ScreenId>(id: Id, ...args: CloseArguments<Id>): void {
    const view = this.views.get(id);
    const at = this.opens.indexOf(id);
    if (!view || at < 0) return;
    this.opens.splice(at, 1);
    this.loading.delete(id);
    if (this.filling.delete(id)) this.drawWhatShows();
    if (view.view) {
      const remove = () => this.remove(id, view, args);
      this.closing.set(id, remove);
      playClose(id, view.view, remove);
    }
    EventCenter.event(EventName.CloseUI, [id]);
  }

  closeView(view: BaseView): void {
    const found = [...this.views].find(([, registered]) => registered === view);
    if (found) this.close(found[0]);
  }

  closeAll(): void {
    while (this.opens.length > 0) this.close(this.opens[0]);
  }

  /** True from the call to open, also while the screen still loads, until the call to close. */
  isShow(id: ScreenId): boolean {
    return this.opens.includes(id);
  }

  getView<Id extends ScreenId>(id: Id): ViewOf<Id> | undefined {
    return this.views.get(id) as ViewOf<Id> | undefined;
  }

  /** Is a screen on its way that somebody has asked for? */
  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  currOpenNum(): number {
    return this.opens.length;
  }

  /** The open screens, oldest first. */
  openScreens(): readonly ScreenId[] {
    return this.opens;
  }

  private build(id: ScreenId, view: BaseView, request: Request): void {
    this.loading.set(id, request);
    // Its own `close` has asked for it again: `remove` builds it once the old display objects are gone.
    if (view.view) return;
    const letGo = LoadingIndicator.getInstance().hold(request);
    const arrival = this.coming.get(id);
    if (arrival) void arrival().then(() => this.load(id, this.views.get(id) ?? view, request, letGo));
    else this.load(id, view, request, letGo);
  }

  private load(id: ScreenId, view: BaseView, request: Request, letGo: () => void): void {
    const resources = view.getResources(...request.args);
    const isWanted = () => this.loading.get(id) === request;
    view.loadResource(
      () => {
        if (isWanted()) this.place(id, view, resources);
        else ResourceLoader.getInstance().clearRes(resources);
      },
      () => {
        try {
          if (isWanted()) this.setUp(id, view, request);
        } finally {
          letGo();
        }
      },
      resources,
    );
  }

  private place(id: ScreenId, view: BaseView, resources: ResourceList): void {
    this.held.set(id, resources);
    view.createView();
    view.setVisible(false);
    view.addToParent();
    view.ui.order = id;
    EventCenter.event(EventName.OPENEND, [id]);
  }

  private setUp(id: ScreenId, view: BaseView, request: Request): void {
    this.loading.delete(id);
    try {
      view.initData();
      view.initUI();
      view.setVisible(true);
      this.show(id, view, request);
    } catch (error) {
      // Half a screen would block the others and could never be opened again.
      this.close(id);
      throw error;
    }
  }

  /** A screen that was on its way out keeps its display objects and turns back. */
  private bringBack(id: ScreenId, view: BaseView, request: Request): void {
    stopTransition(view.ui);
    view.ui.alpha = 1;
    view.onResize();
    view.addToParent();
    this.show(id, view, request);
    EventCenter.event(EventName.OPENEND, [id]);
  }

  private show(id: ScreenId, view: BaseView, { args, onOpened }: Request): void {
    endTyping();
    view.open(...args);
    // A screen may find in `open` that there is nothing to show, and close itself.
    if (!view.view || !this.isShow(id)) return;
    this.drawWhatShows();
    playOpen(id, view.view, () => {
      if (view.fillsScreen) this.filling.add(id);
      this.drawWhatShows();
      onOpened?.();
    });
  }

  /** Spares the device the screens that are covered completely. */
  private drawWhatShows(): void {
    const { UI_Main } = UILayers.getInstance();
    for (const id of this.opens) {
      const { view: root, myParent } = this.views.get(id) as BaseView;
      const isUnder = (cover: ScreenId) => myParent === UI_Main || id < cover;
      if (root) root.renderable = ![...this.filling].some((cover) => cover !== id && isUnder(cover));
    }
  }

  private remove(id: ScreenId, view: BaseView, args: unknown[]): void {
    this.closing.delete(id);
    try {
      view.close(...args);
    } finally {
      view.destroyView();
      ResourceLoader.getInstance().clearRes(this.held.get(id) ?? []);
      this.held.delete(id);
      const again = this.loading.get(id);
      EventCenter.event(EventName.CloseUIEND, [id]);
      if (again && again === this.loading.get(id)) this.build(id, view, again);
    }
  }
}
