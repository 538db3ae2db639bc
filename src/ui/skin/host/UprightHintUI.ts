import { label, shape, widget } from '#engine';

/** Darkens everything. Its word can be read by who holds the phone on its side. */
export const UprightHintUI = widget(
  'UprightHint',
  {},
  {
    dark: shape({ fill: '#000000', alpha: 0.9 }),
    word: label({ size: 30, color: '#ffffff', text: '竖屏体验更佳', rotation: 90, anchor: [0.5, 0.5] }),
  },
);
