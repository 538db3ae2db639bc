import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from './PlatformManager';

/** Buttons that share or save a picture, by screen. */
const PICTURE_BUTTONS: Partial<Record<ScreenId, string>> = {
  [ScreenId.BattleResult]: 'btnFriend',
  [ScreenId.ExaminationLetter]: 'btnSave',
  [ScreenId.Transcript]: 'btnSave',
  [ScreenId.CircleImgDetail]: 'btnSave',
  [ScreenId.Summary]: 'btnPhoto',
};

/** Hides the buttons that share or save a picture, where the host does neither. */
export class HostButtonFilter extends Singleton {
  init(): void {
    if (PlatformManager.getInstance().getSdk().canSavePictures) return;
    EventCenter.getInstance().on(EventName.OPENEND, this, this.onOpenEnd);
  }

  private onOpenEnd(id: ScreenId): void {
    const name = PICTURE_BUTTONS[id];
    const view = UIManager.getInstance().getView(id)?.view;
    if (!name || !view) return;
    view.findByName(name)?.place({ visible: false });
    if (id === ScreenId.Transcript) view.findByName('btnRestart')?.place({ x: 0 });
  }
}
