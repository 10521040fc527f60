/*
 * Shows one question with its answers and related questions, all of it from the community slice.
 * `useLoadedQuestion` requests the question that the address names and returns it only once the
 * slice holds that id; until then the parts that need it are left out. With the question there,
 * `useCanonicalAddress` corrects the address, and the page head, the answers and the related
 * questions follow. A deleted question replaces the whole page.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { UpsellBanner } from '../../../accounts/shared/UpsellBanner.tsx';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { getSlug } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { qnaSingleIcon } from '../../../ui/pictures/illustrations.ts';
import type { QnaQuestion } from '../../records.ts';
import { getQuestionPath } from '../../shared/questions/questionPath.ts';
import { RelatedQuestions } from '../../shared/questions/RelatedQuestions.tsx';
import { clearQuestionDetails, getQuestionDetails, getRelatedQuestions, setIsDeletedQuestion } from '../actions.ts';
import { selectCommunity } from '../reducer.ts';
import { findBestAnswer } from './bestAnswer.ts';
import { OtherAnswers, TutorAnswers } from './QuestionAnswers.tsx';
import { QuestionSection } from './QuestionSection.tsx';
import { RemovedQuestion } from './RemovedQuestion.tsx';
import './questionDetails.css';

/** A question of the community with its answers, and others like it. Visitors see it too. */
export default function QuestionDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { questionId = '', questionTitle } = parameters;
  const { t } = useTranslation();
  const { isQuestionDeleted } = useSelector(selectCommunity);
  const question = useLoadedQuestion(questionId);
  useCanonicalAddress(questionTitle, question);
  const view = { isPublic, setIsOpenRegisterModal };
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (isQuestionDeleted) return <RemovedQuestion isPublic={isPublic} />;

  // Both lists are undefined while the question loads. The empty state therefore tests for a
  // length of exactly 0, or it would appear during loading.
  const { tutor_qna_answers: fromTutors, other_qna_answers: others } = question ?? {};
  return (
    <PageMain className="question-details" isPublic={isPublic}>
      {question && <QuestionHead question={question} />}
      {question?.requires_forced_moderation && (
        <WarningBanner icon="icon-lightbulb-on" text={t('question_details.moderation_warning')} />
      )}
      <QuestionSection question={question} {...view} />
      {question && fromTutors?.length ? <TutorAnswers answers={fromTutors} {...view} /> : null}
      {question && others?.length ? <OtherAnswers question={question} answers={others} {...view} /> : null}
      {fromTutors?.length === 0 && others?.length === 0 && (
        <EmptyState image={qnaSingleIcon} description={t('question_details.answers_empty_state_desc')} />
      )}
      {isPublic && question && <UpsellBanner type="question" data={question} />}
      {question && <Related questionId={questionId} isPublic={isPublic} />}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/** Loads the question of the address. */
function useLoadedQuestion(questionId: string) {
  const dispatch = useDispatch();
  // When the id changes from 12 to 15, the cleanup for 12 runs before the request for 15, so the
  // clearing cannot remove what the new request brings.
  useEffect(() => {
    dispatch(getQuestionDetails({ questionId }));
    return () => void dispatch(clearQuestionDetails());
  }, [dispatch, questionId]);
  // Separate from the effect above because it does not depend on the id: this cleanup runs when
  // the page is left, not at each change of question.
  useEffect(() => () => void dispatch(setIsDeletedQuestion()), [dispatch]);
  // The id in the address is text, hence the comparison as strings. With question 12 in the slice
  // and '15' in the address, the result is undefined, which also keeps the title of 12 out of the
  // address of 15.
  const { questionDetails } = useSelector(selectCommunity);
  // The former question stands until the page has said that it has gone.
  return String(questionDetails.id) === questionId ? questionDetails : undefined;
}

/** Puts the title of the question into the address. */
function useCanonicalAddress(titleInAddress: string | undefined, question: QnaQuestion | undefined) {
  const { id, title } = question ?? {};
  // Set only when the loaded title gives another slug than the address has, also when the address
  // has none. After the replacement the two agree and `path` is undefined, which ends the process.
  // `getQuestionPath` must therefore build its title part just as `getSlug` does, or the address
  // would be replaced without settling.
  const path = id && title && titleInAddress !== getSlug(title) ? getQuestionPath(id, title) : undefined;
  useEffect(() => {
    // Replaces the entry in the history, so that going back does not lead to the uncorrected
    // address.
    if (path) navigateReplace(path);
  }, [path]);
}

/**
 * The description for search engines is picked from the other answers only; those of tutors are
 * not passed to `findBestAnswer`.
 */
function QuestionHead({ question: { title, other_qna_answers, no_index } }: { question: QnaQuestion }) {
  return (
    <HelmetWrapper
      title="titles.question_details"
      titleProps={{ questionTitle: title }}
      description="meta_descriptions.question_details"
      descContent={findBestAnswer(other_qna_answers)}
      noIndex={no_index}
    />
  );
}

/**
 * Sends a request only when `RelatedQuestions` asks for one, and that is mounted only when there
 * are results. The first results must therefore reach the slice by another way than this
 * component.
 */
function Related({ questionId, isPublic }: { questionId: string; isPublic?: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { relatedQuestions, loadingRelatedQuestions, loadingMore } = useSelector(selectCommunity);
  // Only this flag replaces the section with a skeleton. `loadingMore` goes to the list instead,
  // so the questions already shown stay in place.
  if (loadingRelatedQuestions) return <Skeleton className="related-questions-skeleton" />;
  // Without results the heading is left out too.
  if (!relatedQuestions.results.length) return null;
  // Renamed because the shorthand below passes it under this name, which must match the
  // placeholder in the translated title.
  const { label: relatedQuestionsLabel } = relatedQuestions;
  return (
    <section>
      <h2>{t('question_details.related_questions_title', { relatedQuestionsLabel })}</h2>
      <RelatedQuestions
        data={relatedQuestions}
        loading={loadingMore}
        getQuestions={(queries) => dispatch(getRelatedQuestions({ questionId, queries }))}
        isPublic={isPublic}
      />
    </section>
  );
}
