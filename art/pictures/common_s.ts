import { atlas, drawing } from '#art/atlas';
import { foldTab, icons, moodGauge } from '#art/home/marks';
import { iconPicture, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, radial, rect } from '#art/kit/svg';
import { colours } from '#art/kit/tones';

export default atlas(
  'common_s',
  {
    'czgm_icon_01.png': standingIcon('wrapped-gift', 84),
    'czgm_icon_02.png': standingIcon('card-file-box', 84),
    'frame_00.png': () =>
      drawing(86, 84, rect(13, 9, 60, 58, 26, { fill: colours.white, filter: shadow(4, 5, 0.26) }), {
        borders: { left: 41, right: 41, top: 37, bottom: 45 },
      }),
    'icon_bad.png': iconPicture('pensive-face', 57),
    'icon_normal.png': iconPicture('slightly-smiling-face', 57),
    'icon_good.png': iconPicture('smiling-face-with-hearts', 57),
    'img_bad.png': () => moodGauge('grey'),
    'img_normal.png': () => moodGauge('rose'),
    'img_good.png': () => moodGauge('rose'),
    'tf_icon_05.png': () =>
      drawing(82, 105, [
        circle(
          41,
          52,
          41,
          radial(
            [
              ['#FFF7B8', 0, 0.95],
              ['#FFE27A', 0.45, 0.6],
              ['#FFE27A', 1, 0],
            ],
            0.5,
            0.5,
            0.5,
          ),
        ),
        icons(82, ['sparkles', 41, 52, 56]).svg,
      ]),
    'yqhy_frame_00.png': () =>
      drawing(
        96,
        96,
        rect(3, 3, 90, 90, 26, { fill: '#FFF8EA', stroke: colours.thread, strokeWidth: 4, dash: '11 9' }) +
          rect(44, 32, 8, 32, 4, colours.thread) +
          rect(32, 44, 32, 8, 4, colours.thread),
      ),
    'zjm_btn_00.png': () => foldTab(false),
    'zjm_btn_01.png': () => foldTab(true),
    'zjm_icon_06.png': standingIcon('star', 40),
    'zjm_icon_09.png': standingIcon('bullseye', 88),
    'zjm_icon_10.png': () => icons(88, ['bullseye', 42, 44, 80], ['wrapped-gift', 66, 64, 40]),
  },
  { scale: 1.5 },
);
