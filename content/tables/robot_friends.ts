/*
 * Turns the list of families into rows numbered from 1 by position, so a family inserted early
 * renumbers those after it.
 */
import { families } from '../items/families';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    robot_friends: RobotFriendRow;
  }
}

/** Another family of the yard. */
export interface RobotFriendRow {
  id: number;
  name: string;
}

export default table(
  'robot_friends',
  families.map(({ name }, index): RobotFriendRow => ({ id: index + 1, name })),
);
