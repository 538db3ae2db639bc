import { widget } from '#engine';
import { bubble } from '#ui/kit';

/** What his room says while he is in class. */
export const ClassNoteUI = widget(
  'ClassNote',
  { w: 230, h: 96, anchor: [0.5, 1], tap: true },
  { note: bubble({ w: 230, icon: 'common/sj_icon_05.png', text: '上课去啦', size: 30, tail: 0.5 }) },
);
