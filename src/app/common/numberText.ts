const LETTERS = 'abcdefghijklmnopqrstuvwxyz';

/**
 * A number as players read it: up to 9999 as it is, above with one letter for each power of 1000 ("a" thousands,
 * "b" millions...) and two decimals, cut and not rounded, so that nobody seems to own more than he has.
 */
export function convertNum(value: number | string): string {
  const whole = Math.floor(Number(value));
  if (!Number.isFinite(whole) || whole === 0) return '0';
  const text = String(whole);
  if (text.length <= 4) return text;
  return text.includes('e') ? shortenExponent(text) : shorten(whole);
}

function shorten(whole: number): string {
  let size = 0;
  let quotient = whole;
  for (let digits = String(Math.abs(whole)).length; digits > 3; digits -= 3) {
    quotient /= 1000;
    size++;
  }
  return cutFraction(String(quotient)) + letterOf(size);
}

/** From 10^21 on a number's text has an exponent, as in "2.567e+22". */
function shortenExponent(text: string): string {
  const [mantissa = '', exponent = ''] = text.split('e');
  const size = Math.floor(Number(exponent) / 3);
  const places = Number(exponent) % 3;
  if (places === 0) return cutFraction(mantissa) + letterOf(size);
  const [whole = '', fraction = ''] = mantissa.split('.');
  return whole + fraction.slice(0, places).padEnd(places, '0') + letterOf(size);
}

function cutFraction(text: string): string {
  const point = text.indexOf('.');
  return point < 0 ? text : text.slice(0, point + 3);
}

function letterOf(size: number): string {
  return LETTERS[Math.min(size, LETTERS.length) - 1] as string;
}
