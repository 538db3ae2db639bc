import type { ResourceList } from '#app/resource/resourceLists';
import { type At, blueprint, Image } from '#engine';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';
import { ActivityController } from '../ActivityController';
import { holidayLooks } from '../holidayLooks';

/** Each holiday has these pictures in a folder of its own. Between them, those of the Spring Festival serve. */
function folder(): string {
  const model = ActivityController.getInstance().getModel();
  const holiday = model.getCurActivity();
  return holidayLooks[model.getActivityBtnNeedShow(holiday) ? holiday : HolidayActivityId.Spring].folder;
}

export const festivePicture = (name: string): string => `${folder()}/${name}`;

/** What a screen loads that shows some of them. */
export const festiveResources = (): ResourceList => [`${folder()}.json`];

/** `cat: festive('cat.png', { x: 150, y: -629 })` */
export const festive = (name: string, at: At) => blueprint(() => new Image({ ...at, skin: festivePicture(name) }));
