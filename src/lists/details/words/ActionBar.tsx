import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { IS_NATIVE } from '../../../core/platform.ts';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import {
  DropdownSection,
  DropdownSectionItem,
  DropdownSectionTitle,
} from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { StickyBar } from '../../../ui/wordRows/StickyBar.tsx';
import type { PausedExercise } from '../../records.ts';
import { ClassroomMenu, PractiseMenu, type PractiseMenuProps } from './PractiseMenu.tsx';
import { getWordViews, type WordView } from './wordViews.ts';

interface ActionBarProps extends PractiseMenuProps {
  view: WordView;
  onView: (view: WordView) => void;
  onClear: () => void;
}

/** Practising, what is selected, and the order of the words. It stays in sight while they scroll. */
export function ActionBar({ view, onView, onClear, ...practice }: ActionBarProps) {
  const { list, selectedWords } = practice;
  const isInClassroom = useSelector(selectIsTeacher) && !IS_NATIVE;
  const paused = !selectedWords.length && list.paused_exercise;
  return (
    <StickyBar className="list-bar">
      {isInClassroom ? <ClassroomMenu {...practice} /> : <PractiseMenu {...practice} />}
      {paused && <ResumeButton {...paused} />}
      {isInClassroom && <PractiseMenu {...practice} isLink />}
      {selectedWords.length > 0 && <SelectionMenu count={selectedWords.length} onClear={onClear} />}
      <ViewMenu view={view} timesPracticed={list.times_practiced ?? 0} onChange={onView} />
    </StickyBar>
  );
}

function ResumeButton({ id, exercise_type, word_queue }: PausedExercise) {
  const { t } = useTranslation();
  const values = { type: exercise_type.name, percentage: word_queue?.progress_percentage ?? 0 };
  return (
    <Button
      type="link"
      className="hide-xs"
      iconName={exercise_type.icon_name}
      link={`/exercise/${id}`}
      tabIndex={0}
      title={t('list_details.resume_exercise_btn', values)}
    />
  );
}

function SelectionMenu({ count, onClear }: { count: number; onClear: () => void }) {
  const { t } = useTranslation();
  return (
    <Dropdown
      closeOnSelectItem
      menuHeight="auto"
      drawerTitle={t('list_details.selected_items', { count })}
      customHeader={
        <Button type="link" btnType="button" className="selection-menu-btn" tabIndex={0} iconName="more-vert">
          <span className="text">
            {count} <span className="hide-xs">{t('general.selected')}</span>
          </span>
        </Button>
      }
    >
      <DropdownSection>
        <DropdownSectionTitle>{t('general.selection_c')}</DropdownSectionTitle>
        <DropdownSectionItem>
          <Button type="link" btnType="button" tabIndex={0} title={t('general.deselect_all')} onClick={onClear} />
        </DropdownSectionItem>
      </DropdownSection>
    </Dropdown>
  );
}

interface ViewMenuProps {
  view: WordView;
  timesPracticed: number;
  onChange: (view: WordView) => void;
}

function ViewMenu({ view, timesPracticed, onChange }: ViewMenuProps) {
  const { t } = useTranslation();
  const views = getWordViews(timesPracticed, t);
  return (
    <Dropdown
      type="simple"
      className="view-menu"
      menuPosition="left"
      menuHeight="auto"
      options={views}
      value={views.find(({ value }) => value === view)}
      drawerTitle={t('general.sort_on')}
      onChange={(chosen) => onChange(chosen.value)}
    />
  );
}
