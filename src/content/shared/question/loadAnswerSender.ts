/** For a page on which the first answer must not wait for what sends it. */
export const loadAnswerSender = () => import('../../questions/workers.ts');
