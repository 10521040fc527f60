/*
 * Asks the learner whether a near miss was only a typo. The typed text and the correct one are
 * shown together, each with its differences from the other marked, and both buttons report to the
 * parent through one callback. Nothing is decided or stored here.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { TypoCheckResult } from '../checking/records.ts';
import { underlineDifferences } from '../checking/underlineDifferences.ts';
import { BarButton } from './BarButtons.tsx';

interface TypoBottomBarProps {
  typoWords?: Pick<TypoCheckResult, 'input_string' | 'correct_string'>;
  /** True: the learner has made a typo, and the answer counts. */
  handleTypoAnswer: (isAccepted: boolean) => void;
}

export function TypoBottomBar({ typoWords, handleTypoAnswer }: TypoBottomBarProps) {
  const { t } = useTranslation();
  // Both are undefined when `typoWords` is missing, so underlineDifferences has to accept that.
  const { input_string, correct_string } = typoWords ?? {};
  // The two calls take the same strings in opposite order: the first shows what was typed, the
  // second, beside the check mark, what was expected. Swapping the arguments would swap the texts.
  return (
    <div className="resp resp-typo space-between notranslate fadeInUp">
      <Icon name="typo" className="typo" />
      <div className="resp-typo-info">
        <span className="label">{t('exercise.typo_label')}</span>
        <RichText as="span" className="text" html={underlineDifferences(input_string, correct_string)} />
        <span className="text">
          <i className="icon icon-check" aria-hidden="true" />{' '}
          <RichText as="span" html={underlineDifferences(correct_string, input_string)} />
        </span>
      </div>
      <div className="btn-group right">
        <BarButton
          color="grey"
          title={t('exercise.incorrect_answer_btn')}
          dataName="mark_as_incorrect"
          onClick={() => handleTypoAnswer(false)}
        />
        <BarButton
          title={t('exercise.right_answer_btn')}
          dataName="mark_as_correct"
          onClick={() => handleTypoAnswer(true)}
        />
      </div>
    </div>
  );
}
