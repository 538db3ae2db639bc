/*
 * Holds a single small picture that starts without a skin.
 */
import { image, widget } from '#engine';

export const ShareAndAdUI = widget('ShareAndAd', { w: 44, h: 40 }, { img: image({ w: 44, h: 40 }) });
