import * as hashes from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** The MD5 hash of a text in 32 lower-case digits. Good enough to sign a report, not to guard a secret. */
export const md5 = (text: string): string => bytesToHex(hashes.md5(new TextEncoder().encode(text)));

/** The SHA-1 hash of a text in 40 lower-case digits. */
export const sha1 = (text: string): string => bytesToHex(hashes.sha1(new TextEncoder().encode(text)));
