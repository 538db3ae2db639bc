/**
 * Turns text into UTF-8 bytes and back; a leading byte order mark survives decoding.
 */
const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

export const strencode = (text: string): Uint8Array => encoder.encode(text);
export const strdecode = (bytes: Uint8Array): string => decoder.decode(bytes);
