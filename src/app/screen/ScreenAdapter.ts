import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { StageConfig } from '#app/start/StageConfig';
import { deviceStorage } from '#app/storage/deviceStorage';
import { StorageKey } from '#app/storage/StorageKey';
import { type Box, chance, clock, stage } from '#engine';
import { deviceType, hasNotch } from './device';

const NOTCH_OFFSET = 44;

/** Where the nine anchors of a layout stand, as fractions of the screen. */
const ANCHORS = {
  TOP_LEFT: [0, 0],
  TOP_CENTER: [0.5, 0],
  TOP_RIGHT: [1, 0],
  MIDDLE_LEFT: [0, 0.5],
  MIDDLE_CENTER: [0.5, 0.5],
  MIDDLE_RIGHT: [1, 0.5],
  BOTTOM_LEFT: [0, 1],
  BOTTOM_CENTER: [0.5, 1],
  BOTTOM_RIGHT: [1, 1],
} as const;

/** Turns the stage's real size into the numbers by which the screens lay themselves out. */
export class ScreenAdapter {
  private static instance?: ScreenAdapter;

  /** The stage's size in its own pixels. */
  screenWidth = 0;
  screenHeight = 0;
  /** Stage pixels per design pixel. */
  uiScale = 0;
  /** The screen's size in design pixels: one side has the design's length, the other is as long or longer. */
  uiScreenWidth = 0;
  uiScreenHeight = 0;
  /** How far the top row moves down to stay clear of a notch. */
  uiOffsetY = 0;

  static get ins(): ScreenAdapter {
    ScreenAdapter.instance ??= new ScreenAdapter();
    return ScreenAdapter.instance;
  }

  /** Page pixels per stage pixel, for what a host lays over the stage. */
  static get dpr(): number {
    return stage.clientWidth / stage.width;
  }

  /** A text that stays the same for this device. */
  static get fingerPrint(): string {
    const stored = deviceStorage.read(StorageKey.DEVICE_FINGER_PRINTING);
    if (stored?.trim()) return stored;
    const made = ScreenAdapter.generateFingerPrint();
    deviceStorage.write(StorageKey.DEVICE_FINGER_PRINTING, made);
    return made;
  }

  static generateFingerPrint(): string {
    return `DEVICE_FINGER_PRINTING_${Math.floor(clock.now)}${Math.ceil(chance() * 10_000_000)}`;
  }

  init(): void {
    stage.onResize(() => this.onResize());
    stage.onFocus(() => EventCenter.event(EventName.Focus));
    stage.onBlur(() => EventCenter.event(EventName.Blur));
    this.updateScreenSize(stage.width, stage.height);
  }

  getDeviceType(): 'IOS' | 'ANDROID' | 'PC' {
    return deviceType();
  }

  updateScreenSize(width: number, height: number): void {
    this.screenWidth = width;
    this.screenHeight = height;
    const [short, long] = width > height ? [height, width] : [width, height];
    this.uiScale = Math.min(short / StageConfig.width, long / StageConfig.height);
    this.uiScreenWidth = short / this.uiScale;
    this.uiScreenHeight = long / this.uiScale;
    this.uiOffsetY = hasNotch(width, height) ? NOTCH_OFFSET : 0;
  }

  /** Spreads a screen's root over the whole stage and moves its anchors to the real edges. */
  fit(root: Box): void {
    root.width = this.uiScreenWidth;
    root.height = this.uiScreenHeight;
    root.scale.set(this.uiScale);
    root.anchorX = root.anchorY = 0;
    root.position.set(0, 0);
    for (const [name, [x, y]] of Object.entries(ANCHORS)) {
      const top = y === 0 ? this.uiOffsetY : 0;
      root.getChildByLabel(name)?.position.set(along(this.uiScreenWidth, x), top + along(this.uiScreenHeight, y));
    }
  }

  private onResize(): void {
    this.updateScreenSize(stage.width, stage.height);
    EventCenter.event(EventName.Resize);
  }
}

/**
 * The last pixel at that fraction of a length; whole in the middle, so that texts there stay sharp. Scenery of 1000 units,
 * which just fills a tablet, therefore begins at -499.
 */
function along(length: number, fraction: number): number {
  const place = (length - 1) * fraction;
  return fraction === 0.5 ? Math.floor(place) : place;
}
