/** Tab of the illustration book. */
export enum IllustrationTab {
  Card = 0,
  OutStory = 1,
}
