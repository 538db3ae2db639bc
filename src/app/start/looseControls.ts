/** Controls that no screen places so far, so that they can be looked at and played with. */
export { HomeAutoAttribute } from '#game/module/home/runtime/HomeAutoAttribute';
export { HomeConsoleInfo } from '#game/module/home/runtime/HomeConsoleInfo';
export { HomeFunc } from '#game/module/home/runtime/HomeFunc';
export { HomeInvite } from '#game/module/home/runtime/HomeInvite';
export { HomeLv } from '#game/module/home/runtime/HomeLv';
export { HomeRole } from '#game/module/home/runtime/HomeRole';
export { HomeSpeedDown } from '#game/module/home/runtime/HomeSpeedDown';
export { CameraBtn } from '#game/uicustom/CameraBtn';
export { CameraPhoto } from '#game/uicustom/CameraPhoto';
export { CoinEffect } from '#game/uicustom/effect/CoinEffect';
export { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
export { StoryItem } from '#game/uicustom/StoryItem';
export { StoryTalk } from '#script/StoryTalk';
