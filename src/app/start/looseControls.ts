/** Controls that no screen places so far, so that they can be looked at and played with. */
export { HomeFunc } from '#game/module/home/runtime/HomeFunc';
export { HomeInvite } from '#game/module/home/runtime/HomeInvite';
export { HomeLv } from '#game/module/home/runtime/HomeLv';
export { HomeRole } from '#game/module/home/runtime/HomeRole';
export { CameraBtn } from '#game/uicustom/CameraBtn';
export { CameraPhoto } from '#game/uicustom/CameraPhoto';
export { CoinEffect } from '#game/uicustom/effect/CoinEffect';
export { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
export { StoryItem } from '#game/uicustom/StoryItem';
export { StoryTalk } from '#script/StoryTalk';
