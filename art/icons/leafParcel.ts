import { soft, softLine } from '#art/kit/light';
import { path, type Svg } from '#art/kit/svg';

/** Sticky rice in leaves, tied with string. It stands on 0, 0 and is 300 high. */
export const leafParcel = (): Svg =>
  [
    path('M-12 -292 Q0 -306 14 -292 L158 -34 Q164 0 126 2 H-126 Q-164 0 -158 -34Z', {
      fill: '#6FAF5A',
      filter: soft(12),
    }),
    path('M0 -296 L40 0 M-10 -280 L-90 0 M18 -270 L112 0', { stroke: '#4F8A42', strokeWidth: 5, opacity: 0.7 }),
    path('M0 -296 L-150 -6 H30Z', { fill: '#8FCB68', opacity: 0.5 }),
    path('M-96 -136 Q0 -96 98 -140 M-130 -70 Q0 -24 134 -74', {
      stroke: '#FFFDF8',
      strokeWidth: 11,
      filter: softLine(2),
    }),
    path('M0 -112 q-46 -36 -50 0 q10 26 50 0 q46 -36 50 0 q-10 26 -50 0 M0 -112 l-20 46 M0 -112 l24 44', {
      stroke: '#FFFDF8',
      strokeWidth: 9,
    }),
  ].join('');
