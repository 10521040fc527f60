/*
 * Draws the questions it is given as cards and leaves the loading to its caller. The button asks
 * for the page that begins after the questions in sight, so `results` must hold all pages loaded
 * so far and not just the latest. With 10 of 25 questions here it asks for offset 10, and once 25
 * are here it is gone.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import type { PageQuery, QnaQuestion } from '../../records.ts';
import { QuestionCard } from './QuestionCard.tsx';
import '../communityList.css';

interface RelatedQuestionsProps {
  /**
   * A total of null counts as 0, so the button stays away until the total is known.
   */
  data: { results: QnaQuestion[]; total_count: number | null };
  /**
   * It shows on the button alone; the cards stay in sight meanwhile.
   */
  loading: boolean;
  /** Loads the next page. */
  getQuestions: (query: PageQuery) => void;
  isPublic?: boolean;
}

/** Questions below something that they are about. More of them come at the press of a button. */
export function RelatedQuestions({ data, loading, getQuestions, isPublic }: RelatedQuestionsProps) {
  const { t } = useTranslation();
  const { results, total_count } = data;
  return (
    <div className="community-list">
      {results.map((question) => (
        <QuestionCard key={question.id} question={question} isAuthorPlain={isPublic} className="related" />
      ))}
      {(total_count ?? 0) > results.length && (
        <Button
          type="link"
          btnType="button"
          color="purple"
          className="load-more-btn"
          iconName="expand-more"
          tabIndex={0}
          title={t('q_a.load_more_questions_btn')}
          loading={loading}
          onClick={() => getQuestions({ offset: results.length })}
        />
      )}
    </div>
  );
}
