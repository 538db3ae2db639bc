import { atlas } from '#art/atlas';
import { iconPicture } from '#art/kit/icon';

export default atlas('home', {
  'zjm_icon_06.png': iconPicture('coin', 64),
  'zjm_icon_07.png': iconPicture('cherry-blossom', 64),
  'zjm_icon_13.png': iconPicture('heart-suit', 48),
  'zjm_icon_14.png': iconPicture('light-bulb', 48),
  'zjm_icon_15.png': iconPicture('flexed-biceps', 48),
  'zjm_icon_16.png': iconPicture('artist-palette', 48),
  'zjm_icon_17.png': iconPicture('seedling', 48),
});
