import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    circle_of_friends: CircleOfFriendsRow;
  }
}

/** A post in the friends' circle. */
export interface CircleOfFriendsRow {
  id: number;
  text: string;
  /** Picture in the folder "circleImg". */
  image: string;
  /** Width and height joined by "|". */
  image_size: string;
  /** Title of a shared article. */
  article: string;
  /** Names of those who like it. */
  like: string;
  /** Comments separated by "|", each a name, a full-width colon and what is said. */
  reply: string;
}

export default table('circle_of_friends', []);
