/*
 * What the game uses of what browsers have learned since Chromium 90 and Safari 15. Phones stay with these when their
 * system gets no more updates. Of the language itself the compiler knows nothing newer: see `lib` in tsconfig.json.
 */
import 'core-js/stable/array/at';
import 'core-js/stable/array/find-last';
import 'core-js/stable/array/find-last-index';
import 'core-js/stable/array/to-reversed';
import 'core-js/stable/array/to-sorted';
import 'core-js/stable/array/to-spliced';
import 'core-js/stable/array/with';
import 'core-js/stable/object/has-own';
import 'core-js/stable/string/at';
import 'core-js/stable/typed-array/at';

AbortSignal.timeout ??= (ms) => {
  const call = new AbortController();
  setTimeout(() => call.abort(), ms);
  return call.signal;
};
