import { GlTextureSystem } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { decodePictures, PictureSource } from './PictureSource';

test('a picture is held decoded only while the graphics card is without it', async () => {
  const decoded: { width: number; height: number; close(): void }[] = [];
  const decode = async () => {
    const bitmap = { width: 90, height: 60, close: () => void decoded.splice(decoded.indexOf(bitmap), 1) };
    decoded.push(bitmap);
    return bitmap as unknown as ImageBitmap;
  };
  vi.stubGlobal('createImageBitmap', decode);
  const sent: unknown[] = [];
  const card = { texImage2D: (...given: unknown[]) => sent.push(given.at(-1)) };
  const send = () => GlTextureSystem.uploadExtensions.picture.upload(source, {} as never, card as never, 2);

  const source = new PictureSource(new Blob(), await decode(), 1.5);
  expect([source.width, source.height]).toEqual([60, 40]);
  send();
  expect([sent.length, decoded.length]).toEqual([1, 0]);

  // The card has lost it, and asks for it too early.
  send();
  expect(sent.at(-1)).toBeNull();
  await decodePictures();
  send();
  expect([sent.at(-1) != null, decoded.length]).toEqual([true, 0]);

  // It has gone while it was decoded.
  const decoding = source.decode();
  source.destroy();
  await decoding;
  expect(decoded).toEqual([]);
});
