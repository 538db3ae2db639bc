import { atlas, drawing } from '#art/atlas';
import { starShape } from '#art/kit/controls';
import { iconPicture } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { down, path } from '#art/kit/svg';
import { tones } from '#art/kit/tones';

const STARS = 3;

/** A mark: so many of three stars. */
const mark = (earned: number) => () =>
  drawing(
    112,
    40,
    Array.from({ length: STARS }, (_, i) => {
      const isEarned = i < earned;
      const fill = isEarned ? down('#FFE98A', tones.honey.main) : '#E6CDB4';
      const stroke = isEarned ? tones.honey.main : '#E6CDB4';
      return path(starShape(20 + i * 36, 21, 13), {
        fill,
        stroke,
        strokeWidth: 4,
        ...(isEarned && { filter: soft(3) }),
      });
    }),
  );

export default atlas('transcript', {
  'sj_icon_00.png': mark(0),
  'sj_icon_01.png': mark(1),
  'sj_icon_02.png': mark(2),
  'sj_icon_03.png': mark(3),
  'qm_img_01.png': iconPicture('pencil', 44),
  // Laurels for a title that may still change.
  'sj_frame_07.png': iconPicture('herb', 44),
});
