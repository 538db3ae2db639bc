/** How often the child sat a school's entrance exam, and whether it passed. */
export interface SchoolRecord {
  school_id: number;
  num: number;
  pass: number;
}

declare module '#protocol/routes' {
  interface Routes {
    'game.schoolHandler.reqSchoolData': { body: Nothing; reply: { data: Collection<SchoolRecord> } };
  }
}
