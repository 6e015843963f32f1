import { refMgr } from './RefMgr';

/** What neighbours would like to know, in the order in which they come. */
export const QuestionRefMgr = refMgr('QuestionRef', ({ by, rows }) => ({
  getQuestionRefById: by('refId'),
  getRefs: () => rows,
}));

/** What can be said to it, and what the town makes of that. */
export const QuestionAnswerRefMgr = refMgr('QuestionAnswerRef', ({ by, rows }) => ({
  getAnswerRef: by('questionRefId', 'answer'),
  getAnswers: (questionRefId: number) => rows.filter(row => row.questionRefId === questionRefId),
}));
