/** What a host hands over encrypted: Base64 texts. */
export interface EncryptedData {
  readonly encryptedData: string;
  readonly iv: string;
}

/** Opens the host's data with the key of this login (AES-CBC with PKCS#7 padding, JSON inside). */
export async function decryptHostData(data: EncryptedData, sessionKey: string): Promise<unknown> {
  const key = await crypto.subtle.importKey('raw', bytesOf(sessionKey), 'AES-CBC', false, ['decrypt']);
  const plain = await crypto.subtle.decrypt(
    { name: 'AES-CBC', iv: bytesOf(data.iv) },
    key,
    bytesOf(data.encryptedData),
  );
  return JSON.parse(new TextDecoder().decode(plain));
}

function bytesOf(base64: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
}
