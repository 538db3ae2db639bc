import type { Handler } from '#app/common/GameUtil';
import { tr } from '#app/language/tr';
import { clock, stage } from '#engine';
import { type Answers, ask, type HostApi, isDone } from './HostApi';

/** On hosts of mini games a canvas can write itself into a file. */
interface HostCanvas {
  toTempFilePath?(request: object & Answers<{ tempFilePath: string }>): void;
}

const HANDLER_MS = 100;
const TOAST_MS = 1500;

/**
 * Puts what the stage shows into the player's album. `preview` shows him the picture, too, also when he doesn't let the
 * game save it. The handler runs in any case.
 */
export async function saveStage(api: HostApi, preview: boolean, handler: Handler): Promise<void> {
  const { width, height } = stage;
  const size = { x: 0, y: 0, width, height, destWidth: width, destHeight: height };
  try {
    const request = { ...size, fileType: 'jpg', quality: 1 };
    const { tempFilePath: filePath } = await ask(stage.canvas() as HostCanvas, 'toTempFilePath', request);
    // Without leave the host refuses the next question by itself, with a word of its own.
    await isDone(ask(api, 'authorize', { scope: 'scope.writePhotosAlbum' }));
    if (await isDone(ask(api, 'saveImageToPhotosAlbum', { filePath }))) {
      const title = tr('截图已保存至相册,快快分享到朋友圈吧');
      api.showToast?.({ title, icon: 'none', image: '', duration: TOAST_MS });
    }
    if (preview) api.previewImage?.({ current: filePath, urls: [filePath] });
  } catch (error) {
    console.warn('There is no picture to save.', error);
  } finally {
    if (handler) clock.after(HANDLER_MS, handler);
  }
}
