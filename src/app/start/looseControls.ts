/** Controls of screens that are still to come, so that they can be looked at and played with. */
export { CameraBtn } from '#game/uicustom/CameraBtn';
export { CameraPhoto } from '#game/uicustom/CameraPhoto';
export { StoryItem } from '#game/uicustom/StoryItem';
export { StoryTalk } from '#script/StoryTalk';
