export enum SceneId {
  Loading = 1,
  Home,
  FriendHome,
}
