import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getOnboardingModalRequest } from '../../../accounts/onboarding/actions.ts';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { ONBOARDING_MODAL_TYPES } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getUserData } from '../../../core/user/actions.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { createQuizQuestion } from '../actions.ts';
import type { EditedQuiz } from '../records.ts';

/** Types that are explained to those who use them for the first time. */
const explanations: Record<string, string | undefined> = {
  [QUESTION_TYPES.IN_YOUR_MIND]: ONBOARDING_MODAL_TYPES.IN_YOUR_MIND_QUESTION,
  [QUESTION_TYPES.THE_BLANKS]: ONBOARDING_MODAL_TYPES.FILL_IN_THE_BLANKS_QUESTION,
};

interface AddQuestionProps {
  quiz: EditedQuiz;
  /** Is given the number of the new question. */
  onAdded: (id: number) => void;
}

/** Offers the types of questions. */
export function AddQuestion({ quiz, onAdded }: AddQuestionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const title = t('admin_quiz_editor.create_question_drawer_title');
  const { viewed_one_off_explanation_blocks: viewed } = useSelector(selectUser);
  useEffect(() => {
    if (!viewed) dispatch(getUserData());
  }, [dispatch, viewed]);
  const create = (type: EditedQuiz['all_question_types'][number]['value']) => {
    dispatch(createQuizQuestion({ type, user_quiz_id: quiz.id }, onAdded));
    const identifier = explanations[type];
    if (!identifier || !viewed || viewed.includes(identifier)) return;
    dispatch(getOnboardingModalRequest({ identifier }));
    dispatch(getUserData());
  };
  return (
    <div className="add-question">
      <Dropdown
        drawerTitle={title}
        menuPosition="right"
        menuHeight="calc(100vh - 220px)"
        closeOnSelectItem
        customHeader={
          <Button
            type="link"
            btnType="button"
            color="purple"
            iconName="add"
            tabIndex={0}
            title={t('admin_quiz_editor.create_question_btn')}
          />
        }
      >
        <DropdownSection>
          <span className="hide-xs">
            <DropdownSectionTitle>{title}</DropdownSectionTitle>
          </span>
          {quiz.all_question_types.map(({ name, value, icon_name }) => (
            <MenuEntry key={value} iconName={icon_name} title={name} onClick={() => create(value)} />
          ))}
        </DropdownSection>
      </Dropdown>
    </div>
  );
}
