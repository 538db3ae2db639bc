import type { Handler } from '#app/common/GameUtil';
import { tr } from '#app/language/tr';
import { clock, stage } from '#engine';
import { type Answers, ask, type HostApi } from './HostApi';

/** On hosts of mini games a canvas can write itself into a file. */
interface HostCanvas {
  toTempFilePath?(request: object & Answers<{ tempFilePath: string }>): void;
}

const HANDLER_MS = 100;
const TOAST_MS = 1500;

/** Puts what the stage shows into the player's album. The handler runs whether that works or not. */
export async function saveStage(api: HostApi, preview: boolean, handler: Handler): Promise<void> {
  const { width, height } = stage;
  const size = { x: 0, y: 0, width, height, destWidth: width, destHeight: height };
  try {
    const request = { ...size, fileType: 'jpg', quality: 1 };
    const { tempFilePath } = await ask(stage.canvas() as HostCanvas, 'toTempFilePath', request);
    // Without leave the host refuses by itself, with a word of its own.
    await ask(api, 'authorize', { scope: 'scope.writePhotosAlbum' }).catch(() => {});
    await saveToAlbum(api, tempFilePath);
    if (preview) api.previewImage?.({ current: tempFilePath, urls: [tempFilePath] });
  } catch (error) {
    console.warn('The picture was not saved.', error);
  } finally {
    if (handler) clock.after(HANDLER_MS, handler);
  }
}

async function saveToAlbum(api: HostApi, filePath: string): Promise<void> {
  await ask(api, 'saveImageToPhotosAlbum', { filePath });
  const title = tr('截图已保存至相册,快快分享到朋友圈吧');
  api.showToast?.({ title, icon: 'none', image: '', duration: TOAST_MS });
}
