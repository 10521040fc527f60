/*
 * Draws a button that opens a list of the quiz's question types; choosing one dispatches
 * `createQuizQuestion` with the value of the type and the id of the quiz. `onAdded` goes along
 * with that action and is not called here, so what happens after a creation is up to the parent.
 * Apart from this, the component asks for the user's data when the record of viewed explanations
 * is missing from the store.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getUserData } from '../../../core/user/actions.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { createQuizQuestion } from '../actions.ts';
import type { EditedQuiz } from '../records.ts';

export interface AddQuestionProps {
  /**
   * Has to be loaded already, since `all_question_types` is read without a check.
   */
  quiz: EditedQuiz;
  /** Is given the number of the new question. */
  onAdded?: (id: number) => void;
  /** It is the one thing to do, and not the end of a list. */
  isMain?: boolean;
}

/** Offers the types of questions. */
export function AddQuestion({ quiz, onAdded, isMain }: AddQuestionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const title = t('admin_quiz_editor.create_question_drawer_title');
  const { viewed_one_off_explanation_blocks: viewed } = useSelector(selectUser);
  // It tells which types of questions have been explained.
  useEffect(() => {
    // Only a falsy value leads to a request. An empty array or object would count as loaded, so a
    // user who has viewed nothing is not asked for again and again.
    if (!viewed) dispatch(getUserData());
  }, [dispatch, viewed]);
  return (
    <div className="add-question">
      <Dropdown
        drawerTitle={title}
        menuPosition="right"
        menuHeight="calc(100vh - 220px)"
        closeOnSelectItem
        customHeader={
          <Button
            type={isMain ? 'primary' : 'link'}
            btnType="button"
            color={isMain ? 'green' : 'purple'}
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
            <MenuEntry
              key={value}
              iconName={icon_name}
              title={name}
              onClick={() => dispatch(createQuizQuestion({ type: value, user_quiz_id: quiz.id }, onAdded))}
            />
          ))}
        </DropdownSection>
      </Dropdown>
    </div>
  );
}
