import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    school_question_type: SchoolQuestionTypeRow;
  }
}

/** An exam question with four answers. */
export interface SchoolQuestionTypeRow {
  id: number;
  school_id: number;
  question: string;
  answer1: string;
  answer2: string;
  answer3: string;
  answer4: string;
  /** Number of the right answer, "1" to "4". */
  true_answer: string;
}

export default table('school_question_type', []);
