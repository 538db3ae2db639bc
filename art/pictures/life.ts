import { atlas } from '#art/atlas';
import { iconPicture } from '#art/kit/icon';

export default atlas('life', {
  'gou.png': iconPicture('check-mark-button', 44),
  'cha.png': iconPicture('cross-mark', 44),
});
