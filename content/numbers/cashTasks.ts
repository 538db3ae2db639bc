import { KeptNumbers } from '../KeptNumbers';

/** Steps towards cash, by the kind of what is counted. */
export default new KeptNumbers('content/numbers/cashTasks.ts', {
  'event 1': [1, 2, 3, 4, 5, 6, 7],
  'event 2': [8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31],
  'event 3': [32, 33, 34],
  'event 4': [35, 36, 37],
  'event 5': [38, 39, 40],
  'event 6': [41, 42, 43, 44, 45],
});
