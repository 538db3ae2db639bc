import { effectPrint } from '#game/uicustom/EffectPrint';
import { colours } from '#ui/kit';
import { storyBox, storyText } from './storyBox';

export const StoryTalkUI = storyBox('StoryTalk', effectPrint({ ...storyText, color: colours.ink }));
