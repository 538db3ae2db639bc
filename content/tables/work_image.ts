import { workPlaces } from '../items/workPlaces';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    work_image: WorkImageRow;
  }
}

export interface WorkImageRow {
  id: number;
  stage_id: number;
  name: string;
  /** Pictures shown in turn, separated by ","; they lie in the folder "stage" + stage + "/work". */
  image: string;
  /** Frames of the screen for each picture. */
  image_speed: number;
}

export default table(
  'work_image',
  workPlaces.map(({ id, stage, name }) => ({
    id,
    stage_id: stage,
    name,
    image: `work_${id}_1.png,work_${id}_2.png`,
    image_speed: 24,
  })),
  { image: (row) => `stage${row.stage_id}/work/` },
);
