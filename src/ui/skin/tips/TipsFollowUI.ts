import { widget } from '#engine';
import { bubble } from '#ui/kit';

/** Stands beside the host's menu button, its tail towards it. */
export const TipsFollowUI = widget(
  'TipsFollow',
  { w: 237, h: 87 },
  { bubble: bubble({ w: 237, h: 74, text: '关注有礼物哦', size: 25, tail: 0.85 }) },
);
