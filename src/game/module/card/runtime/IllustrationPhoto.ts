import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tones } from '#art/kit/tones';
import type { Tables } from '#content/table';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { HomeController } from '#game/module/home/HomeController';
import { ownPlayer } from '#session/ownPlayer';
import { IllustrationPhotoUI } from '#ui/skin/illustration/IllustrationPhotoUI';

type Photo = Tables['illustration_type'];

const ALL = 0;
const HOLIDAYS = 101;
/** Chapters of the album: everything, his stages, and the special albums. */
const kinds = [ALL, 1, 2, 3, 4, 5, 6, 7, 8, 100, HOLIDAYS, 201];
const specialNames: Readonly<Record<number, string>> = {
  [ALL]: '全部',
  100: '全家福',
  [HOLIDAYS]: '节日',
  201: '周末',
};

/** Where he has been: all photos that there are, taken or not. */
export class IllustrationPhoto extends IllustrationPhotoUI.Base {
  private chosen = ALL;

  constructor() {
    super();
    this.listTab.render = ({ btnState, imgState, labState }, kind) => {
      const isChosen = kind === this.chosen;
      btnState.chosen = isChosen;
      imgState.skin = `illustration/state_${kind}.png`;
      labState.text = nameOf(kind);
      labState.color = isChosen ? tones.coral.text : tones.milk.outline;
    };
    this.listTab.onItemTap((kind) => {
      if (kind !== this.chosen) this.choose(kind);
    });
    this.listPhoto.render = (print, photo) => print.init(photo);
    this.listPhoto.onItemTap((photo) => this.look(photo));
    listenWhileThere(this, () => this.showPhotos(), EventName.RefreshPhoto, EventName.UpdateToday);
  }

  /** Opens at the child's age. */
  init(): void {
    this.choose(ownPlayer().getStage());
  }

  private get events() {
    return EmergencyController.getInstance().getModel();
  }

  private choose(kind: number): void {
    this.chosen = kind;
    this.listTab.items = kinds;
    this.showPhotos();
    this.listPhoto.scroll = 0;
  }

  private showPhotos(): void {
    const photos = this.photos;
    const taken = photos.filter((photo) => this.events.getEmergencyCompleteInfosById(photo.event_friends_id));
    this.labKind.text = nameOf(this.chosen);
    this.barKind.value = taken.length / Math.max(1, photos.length);
    this.barKind.text = `${taken.length}/${photos.length}`;
    this.listPhoto.items = photos;
  }

  private get photos(): readonly Photo[] {
    if (this.chosen !== ALL) return this.events.getOutStoryByStage(this.chosen) ?? [];
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ILLUSTRATION_TYPE) ?? [];
  }

  /** Tells the story of a photo, or how to get it. */
  private look(photo: Photo): void {
    const { event_friends_id, illustration_type } = photo;
    const screens = UIManager.getInstance();
    const taken = this.events.getEmergencyCompleteInfosById(event_friends_id);
    if (taken) {
      this.events.updateEmergencyCompleteInfos({ ...taken, completed: 1 });
      this.listPhoto.refresh();
      screens.open(ScreenId.OutStory, null, photo);
      return;
    }
    const hasPieces = illustration_type === HOLIDAYS && this.events.getHolidayInfos(event_friends_id) !== undefined;
    screens.open(hasPieces ? ScreenId.JIUGONGGE : ScreenId.LockPhoto, null, photo);
  }
}

function nameOf(kind: number): string {
  const special = specialNames[kind];
  return special ? tr(special) : (HomeController.getInstance().getModel().getRoomInfoByStage(kind)?.stage_name ?? '');
}
