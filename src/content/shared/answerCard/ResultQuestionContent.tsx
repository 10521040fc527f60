/*
 * Draws the question part of a result according to its type: a text with its blanks filled in, a
 * play button for dictations, or the stored content as it is. It keeps no state; the flags for the
 * blanks go straight on to buildBlanksHtml.
 */
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { stripHtmlTags } from '../../../core/text/html.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import { StoredContent } from '../../../ui/richText/pageContent/StoredContent.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { buildBlanksHtml } from './buildBlanksHtml.ts';

interface Props {
  data: AnsweredQuestion;
  /**
   * Matters to texts with blanks alone. If false, a blank without a right answer shows a
   * placeholder or nothing in place of the solution.
   */
  withResult?: boolean;
  /**
   * Set where the same text already stands above. A text with a single piece of wording, such as
   * "Name two:" before two blanks, is then reduced to its answers.
   */
  skipped?: boolean;
  isPublic?: boolean;
}

/** What was asked. A text with blanks holds its answers, too. */
export function ResultQuestionContent({ data, withResult = true, skipped, isPublic }: Props) {
  const { t } = useTranslation();
  const { id, type, question, speech_locale } = data;
  switch (type) {
    case QUESTION_TYPES.THE_BLANKS:
    case QUESTION_TYPES.OPEN_MULTIPLE:
      return (
        <StoredContent
          className={joinClasses('test-result-answers', type === QUESTION_TYPES.OPEN_MULTIPLE && 'multiple-answers')}
          html={buildBlanksHtml(data, { withResult, skipped }, t)}
        />
      );
    case QUESTION_TYPES.DICTATE:
    case QUESTION_TYPES.DICTATE_MULTIPLE:
      // The text goes to the button without its tags, as the word to play, and isn't written out.
      // Without a locale nothing is drawn.
      return speech_locale ? (
        <PlayButton
          id={id}
          word={stripHtmlTags(question ?? '')}
          lang={speech_locale}
          disabled={isPublic}
          tabIndex={0}
        />
      ) : null;
    default:
      return <PageContent content={question} />;
  }
}
