/*
 * Lets the learner change the answer language in the middle of a run, or ask for both directions.
 * A choice becomes a full configuration built on the saved one, which changeAnswerLanguage turns
 * into the next run. That run is requested at once if it can simply be saved, and after a
 * confirmation otherwise. Nothing is kept locally: the menu shows what the engine's configuration
 * and the current item say.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { removeSong } from '../../ui/media/speech/actions.ts';
import { changeAnswerLanguage } from '../engine/configurationChanges.ts';
import type { PracticeEngine } from '../engine/practiceEngine.ts';
import type { AllConfiguration, LanguageEntry, WordQueueItem } from '../records.ts';
import type { WithExercise } from '../run/reducer.ts';
import { selectExercise } from '../run/reducer.ts';
import { MixedItem } from './MixedItem.tsx';
import { requestNextRun } from './requestNextRun.ts';
import './answerLanguage.css';

interface AnswerLanguageDropdownProps {
  /**
   * Source of the saved configuration, and the base on which the next run is worked out.
   */
  questionQueue: PracticeEngine;
  currentItem: WordQueueItem;
  /** Of the item's list. */
  languages: LanguageEntry[];
  /** Focuses the answer field, if there is one. */
  focusAnswer: () => void;
}

/** Shows above the answer field in which language the answer is expected. */
export function AnswerLanguageDropdown(props: AnswerLanguageDropdownProps) {
  const { questionQueue, currentItem, languages, focusAnswer } = props;
  const { t } = useTranslation();
  const { combined, showFlag } = useSelector(selectExercise);
  const change = useLanguageChange(questionQueue);
  const dispatch = useDispatch();

  // Term and meaning: the same flag twice tells nothing.
  const isOneLanguage = new Set(languages.map(({ flag_code }) => flag_code)).size === 1;
  const saved = questionQueue.config.getAllConfiguration();
  // Taken from the item and not from the configuration, because in mixed mode the answer language
  // can differ from word to word. Undefined if the list has no such locale.
  const current = languages.find(({ locale }) => locale === currentItem.answer_locale);
  const chooseLanguage = ({ locale }: LanguageEntry) => {
    // The question moves to the first language that is not the chosen one: with en and de,
    // choosing de asks in en. If there is no other language, the saved question language stays.
    const other = languages.find((language) => language.locale !== locale);
    dispatch(removeSong());
    change({
      ...saved,
      answer_locale: locale,
      question_locale: other?.locale ?? saved.question_locale,
      mixed: false,
    });
  };
  // In mixed mode no language is passed as chosen, but the button still names the one expected
  // now, as in "Mixed (German)". The focus goes to the answer field when the menu closes, not when
  // it opens.
  return (
    <Dropdown
      className="answer-language"
      options={languages}
      optionValueKey="locale"
      optionTitleKey="name"
      optionFlagKey={showFlag && !isOneLanguage ? 'flag_code' : undefined}
      optionFlagProperty="country"
      value={saved.mixed ? null : current}
      onChange={chooseLanguage}
      closeOnSelectItem
      onActive={(isOpen) => isOpen || focusAnswer()}
      menuPosition="right"
      sectionTitle={combined ? t('exercise.answer_with_dd_title') : t('exercise.answer_in_dd_title')}
      foldoutCustomElements={
        <MixedItem isChosen={Boolean(saved.mixed)} onChoose={() => change({ ...saved, mixed: true })} />
      }
      customHeader={
        <Button
          type="link"
          btnType="button"
          className="inline-grey lang-btn"
          dataName="language"
          tabIndex={0}
          title={saved.mixed ? `${t('general.mixed')} (${current?.name})` : current?.name}
        >
          <i className="icon icon-expand-more" aria-hidden="true" />
        </Button>
      }
    />
  );
}

/** Saves the change. It asks first if the learner would lose the answers given so far. */
function useLanguageChange(questionQueue: PracticeEngine) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const id = useSelector((state: WithExercise) => selectExercise(state).id);
  // Takes a whole configuration, not just the changed keys, so callers spread the saved one first.
  return (configuration: AllConfiguration) => {
    const next = changeAnswerLanguage(questionQueue, configuration);
    // Shared by both ways below, so a confirmed change sends exactly the run that was worked out
    // when the learner chose.
    const request = () => dispatch(requestNextRun(next, id));
    if (next.request === 'save') return request();
    // Until onConfirm is called nothing has been requested, so declining leaves the run and its
    // answers as they are.
    confirm({
      title: t('general.are_you_sure'),
      description: t('modals.exercise_setting_confirm_modal.description'),
      submitBtnTitle: t('modals.exercise_setting_confirm_modal.submit_btn'),
      submitBtnIcon: 'icon-replay',
      submitBtnColor: 'green',
      onConfirm: request,
    });
  };
}
