import type { Handler } from '../handler';
import { hasForbiddenWord } from '../text/forbiddenWords';

export const checkString: Handler<'chat.chatHandler.checkString'> = ({ data }) => ({
  is_dir: hasForbiddenWord(String(data)),
});
