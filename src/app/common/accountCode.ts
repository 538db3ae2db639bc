/**
 * The account id as the settings screen shows it. The code keeps the id from being read at a glance and can be turned
 * back by anyone: it is no secret and must never be enough to log in.
 */
export function encryptNormal(text: string): string {
  const codes = unitsOf(text);
  return escapeUnits(codes.map((code, i) => code + (i === 0 ? codes.length : (codes[i - 1] as number))));
}

export function decryptNormal(code: string): string {
  const codes = unescapeUnits(code);
  let previous = codes.length;
  return String.fromCharCode(
    ...codes.map((unit) => {
      previous = unit - previous;
      return previous;
    }),
  );
}

function unitsOf(text: string): number[] {
  return Array.from({ length: text.length }, (_, i) => text.charCodeAt(i));
}

/** Letters, digits and @*_+-./ stay, the rest becomes %XX or %uXXXX. */
function escapeUnits(codes: readonly number[]): string {
  return codes
    .map((code) => {
      const unit = code & 0xffff;
      const character = String.fromCharCode(unit);
      if (/[A-Za-z0-9@*_+\-./]/.test(character)) return character;
      const hex = unit.toString(16).toUpperCase();
      return unit < 256 ? `%${hex.padStart(2, '0')}` : `%u${hex.padStart(4, '0')}`;
    })
    .join('');
}

function unescapeUnits(code: string): number[] {
  const plain = code.replace(/%u([0-9a-f]{4})|%([0-9a-f]{2})/gi, (_, wide, narrow) =>
    String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
  );
  return unitsOf(plain);
}
