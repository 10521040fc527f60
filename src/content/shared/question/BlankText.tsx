import { QUESTION_TYPES } from '../../../core/constants.ts';
import { StoredContent } from '../../../ui/richText/pageContent/StoredContent.tsx';
import type { ContentQuestion } from '../../questions/records.ts';
import { getFieldStatus } from './AnswerField.tsx';
import { getBlanks, hasOnlyField } from './answerKind.ts';
import { BlankInput } from './BlankInput.tsx';
import type { QuestionContentProps } from './QuestionContent.tsx';

/** A text with fields in it. Only the fields are drawn again while somebody types. */
export function BlankText(props: QuestionContentProps) {
  const { currentItem, answer, isHost } = props;
  const blanks = getBlanks(currentItem);
  const isOpen = currentItem.type === QUESTION_TYPES.OPEN_MULTIPLE;
  // On the host's screen a single field below the question would say nothing.
  const shown = isHost && isOpen && blanks.length === 1 ? [] : blanks;
  const fields = shown.map(({ index, blank }) => [
    placeId(index),
    <BlankInput
      key={index}
      {...getFieldStatus(props, index)}
      place={index}
      blank={blank}
      answers={currentItem.answers}
      value={answer.preparedMultipleAnswers[index] ?? ''}
      isOpen={isOpen}
      isOnly={hasOnlyField(currentItem)}
      isHost={isHost}
      setAnswer={props.setAnswer}
      handleUserAnswer={props.handleUserAnswer}
    />,
  ]);
  return (
    <StoredContent
      className={isOpen ? 'open-text' : undefined}
      html={joinParts(currentItem)}
      elements={Object.fromEntries(fields)}
    />
  );
}

const placeId = (index: number) => `fibField${index}`;

/**
 * The question's text in one piece, since a tag may open in one part and close in another. An empty element keeps two
 * texts apart: a "$" in one never makes a formula with one in the next.
 */
export function joinParts({ question_display: parts }: ContentQuestion): string {
  if (typeof parts === 'string') return parts;
  return parts
    .map((part, index) => {
      if (typeof part !== 'string')
        return `<span id="${placeId(index)}" class="fibField inline" data-index="${index}"></span>`;
      return typeof parts[index - 1] === 'string' ? `<span></span>${part}` : part;
    })
    .join('');
}
