/*
 * Loads the suggested learning paths when the dialog opens, preselects one and sends the user's
 * choice to be created. Opening, loading and options come from the store, while the chosen id is
 * local state. An opened dialog dispatches the request, its reply arrives as `options`, and the
 * change of `options` sets the first choice. Submitting sends the id together with the `callback`
 * that whoever opened the dialog left in the store.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { learningPathIcon } from '../../../ui/pictures/illustrations.ts';
import type { LearningPathOption } from '../../records.ts';
import {
  clearModalState,
  createLearningPath,
  getLearningPathOptions,
  toggleLearningPathCreateModal,
} from './actions.ts';
import { selectLearningPath } from './reducer.ts';
import './learningPathCreateModal.css';

/** The dialog in which the user chooses a way to a topic. */
export function LearningPathCreateModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { modalOpen, requestParams, callback, loadingOptions, loadingCreate, options } =
    useSelector(selectLearningPath);
  // Undefined means that nothing is chosen: no radio button is checked, and submitting does
  // nothing.
  const [chosenId, setChosenId] = useState<number>();
  // A new list replaces the earlier choice, so an id from a former list is not sent. When the
  // options are cleared to null, the empty list yields undefined.
  useOnChange(options, () => setChosenId(findFirstChoice(options ?? [])?.id));
  useEffect(() => {
    // The parameters are optional in the store, and without them there is nothing to ask for.
    if (modalOpen && requestParams) dispatch(getLearningPathOptions(requestParams));
  }, [dispatch, modalOpen, requestParams]);
  // The store outlives this component. Without clearing on unmount, a dialog left open would show
  // up again, with its old options, at the next mount.
  useEffect(() => () => void dispatch(clearModalState()), [dispatch]);

  const create = () => {
    // Compared with undefined and not tested for truth, so that an id of 0 would count as a
    // choice.
    if (chosenId !== undefined) dispatch(createLearningPath({ learning_path_recommendation_id: chosenId }, callback));
  };
  return (
    <Modal
      isOpen={modalOpen}
      type="scrollable"
      className="learning-path-modal"
      title={t('learning_path.create_modal.title')}
      showCancel={false}
      submitBtnTitle={t('learning_path.create_modal.submit_btn')}
      submitBtnIcon="ai"
      submitLoading={loadingCreate}
      onSubmitClick={create}
      onClose={() => dispatch(toggleLearningPathCreateModal({ modalOpen: false }))}
      clearState={() => dispatch(clearModalState())}
    >
      <p>{t('learning_path.create_modal.description')}</p>
      {loadingOptions
        ? [1, 2, 3].map((row) => <Skeleton key={row} className="learning-path-option-skeleton" />)
        : options?.map((option) => (
            <PathOption
              key={option.id}
              option={option}
              isChosen={option.id === chosenId}
              onChoose={() => setChosenId(option.id)}
            />
          ))}
    </Modal>
  );
}

/**
 * A single option is taken even if it is not recommended. Among several the first recommended one
 * wins; if none is, or the list is empty, the result is undefined and the choice is left to the
 * user.
 */
const findFirstChoice = (options: LearningPathOption[]) =>
  options.length === 1 ? options[0] : options.find(({ recommended }) => recommended);

interface PathOptionProps {
  option: LearningPathOption;
  isChosen: boolean;
  onChoose: () => void;
}

/**
 * A click on the radio button can bubble up to the card and call `onChoose` twice. That does no
 * harm, as it sets the same id again, so `onChoose` must stay repeatable and not become a toggle.
 */
function PathOption({ option, isChosen, onChoose }: PathOptionProps) {
  const { t } = useTranslation();
  return (
    // biome-ignore lint/a11y: the radio button in it does the same; the card is there for larger targets
    <div className={joinClasses('learning-path-option', isChosen && 'active')} onClick={onChoose}>
      <img src={option.icon_url ?? learningPathIcon} width="64" height="64" alt="" />
      <div>
        <h3>
          {option.title}
          {option.recommended && <Label title={t('general.recommended')} color="yellow" />}
        </h3>
        <p>{option.description}</p>
        <Label title={` ± ${option.time_estimate_in_minutes} ${t('general.minutes')}`} color="grey" />
      </div>
      <Checkbox type="radio" name="learning-path" checked={isChosen} onChange={onChoose} aria-label={option.title} />
    </div>
  );
}
