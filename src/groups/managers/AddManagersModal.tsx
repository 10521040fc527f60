/*
 * Shows a dialog in which teachers are searched, ticked and sent off as co-managers. The search,
 * its results and the loading flags live in the store; the ticked teachers and the panel that
 * lists them live in the component. `SearchFilterSort` asks for results through `load`, the rows
 * report ticks through `toggle`, and `submit` sends the ids. Both states have to be cleared
 * together, which `clearState` does.
 */
import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { groupIcon } from '../../ui/pictures/illustrations.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import { SearchFilterSort } from '../../ui/search/SearchFilterSort.tsx';
import type { Teacher } from '../records.ts';
import {
  addInstituteTeachers,
  changeAddManagerModalFilters,
  clearAddManagerModalState,
  getInstituteTeachers,
  toggleAddManagerModal,
} from './actions.ts';
import { selectAddManagers } from './reducer.ts';
import './addManagersModal.css';

/** Chooses co-managers among the teachers of the group's institute. */
export function AddManagersModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // `callback` comes from whoever opened the dialog and is only handed on with the request.
  const { open, loading, data, groupId, instituteId, callback, appliedFilters, submitLoading } =
    useSelector(selectAddManagers);
  // The ticked ones stay ticked while the search finds others.
  const [selection, setSelection] = useState<readonly Teacher[]>([]);
  /** What the panel shows: whoever is unticked there stays in sight until it closes. */
  const [panel, setPanel] = useState<readonly Teacher[]>();
  // Back leaves the page with the dialog open.
  useEffect(() => () => void dispatch(clearAddManagerModalState()), [dispatch]);

  // Ids are compared, not objects, because a new search can bring the same teacher as another
  // object.
  const chosen = new Set(selection.map(({ id }) => id));
  // Makes a new array each time and never alters the old one, which the panel may be holding. With
  // A and B ticked and the panel open, unticking A leaves both rows in sight, A without its tick,
  // while the count falls to 1.
  const toggle = (teacher: Teacher, isTicked: boolean) =>
    setSelection(isTicked ? [...selection, teacher] : selection.filter(({ id }) => id !== teacher.id));
  // `institute_id` comes after the filters, so no filter can replace it. Without a `groupId`
  // nothing is asked for. The function stays the same until the group or the institute changes, so
  // a render alone gives `SearchFilterSort` no new `getData`.
  const load = useCallback(
    (filters?: AppliedFilters) =>
      groupId && dispatch(getInstituteTeachers({ groupId, queries: { ...filters, institute_id: instituteId } })),
    [groupId, instituteId, dispatch],
  );
  // Serves both the panel and the results, so a tick in one shows in the other.
  const rows = (teachers: readonly Teacher[]) => (
    <ul className="teacher-rows">
      {teachers.map((teacher) => (
        <TeacherCheckRow key={teacher.id} teacher={teacher} isTicked={chosen.has(teacher.id)} onToggle={toggle} />
      ))}
    </ul>
  );
  // Only asks the store to close the dialog; the selection is not touched here.
  const close = () => dispatch(toggleAddManagerModal({ open: false }));
  // Sends the ids of all ticked teachers, including those the present search does not show. The
  // dialog is not closed here.
  const submit = () =>
    groupId && dispatch(addInstituteTeachers({ groupId, managers: selection.map(({ id }) => id), callback }));
  // The button with the count opens the panel with the selection of that moment, or closes it if
  // it is open. The search below is hidden and not removed, so its text and results are still
  // there afterwards.
  return (
    <Modal
      type="scrollable"
      className="add-lists-modal add-managers-modal"
      isOpen={open}
      title={t('modals.add_managers_modal.title')}
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      onClose={close}
      submitBtnTitle={t('general.add')}
      submitLoading={submitLoading}
      disabled={selection.length === 0}
      onSubmitClick={submit}
      selectedItemsCount={selection.length}
      selectionBtnTitle={t('modals.add_managers_modal.selected_count', { count: selection.length })}
      onShowSelection={() => setPanel(panel ? undefined : selection)}
      clearState={() => {
        // The selection is not in the store, so clearing the store alone would leave these
        // teachers ticked the next time.
        setSelection([]);
        setPanel(undefined);
        dispatch(clearAddManagerModalState());
      }}
    >
      {panel && (
        <section className="selected-teachers">
          <header>
            <h3>{t('modals.add_lists_modal.selection_title')}</h3>
            <Button
              type="icon-link"
              btnType="button"
              tabIndex={0}
              iconName="close"
              aria-label={t('general.close')}
              onClick={() => setPanel(undefined)}
            />
          </header>
          {rows(panel)}
        </section>
      )}
      {/* It stays as it is below the selection, with its search. */}
      <div hidden={Boolean(panel)}>
        <p className="add-managers-text">{t('modals.add_managers_modal.description')}</p>
        <SearchFilterSort
          firstLoad
          preventHistoryChange
          withoutFilters
          appliedFilters={appliedFilters}
          changeFilters={(change) => dispatch(changeAddManagerModalFilters(change))}
          getData={load}
          searchPlaceholder={t('search.search')}
          isResults={data.results.length > 0}
          loadingResults={loading}
          loadingSkeleton={<SkeletonList count={4} className="teacher-skeleton" />}
          emptyImage={groupIcon}
          emptyDescription={t('modals.add_managers_modal.empty_list_description')}
        >
          {rows(data.results)}
        </SearchFilterSort>
      </div>
    </Modal>
  );
}

/**
 * The row keeps no state of its own: whether it is ticked is decided by the selection in the
 * dialog.
 */
interface TeacherCheckRowProps {
  teacher: Teacher;
  isTicked: boolean;
  /**
   * Gets the whole teacher and not just the id, because the panel has to draw people whom the
   * current results may no longer contain.
   */
  onToggle: (teacher: Teacher, isTicked: boolean) => void;
}

/** A press anywhere on the row ticks it. */
const TeacherCheckRow = ({ teacher, isTicked, onToggle }: TeacherCheckRowProps) => (
  <li>
    <Checkbox
      rounded
      checked={isTicked}
      onChange={(checked) => onToggle(teacher, checked)}
      text={
        <>
          <Avatar
            size="middle"
            image={teacher.profile_image?.image_url}
            letter={teacher.profile_image?.profile_letter}
            backgroundColor={teacher.profile_image?.profile_color}
          />
          <span className="texts">
            <span className="title">{truncateText(`${teacher.first_name} ${teacher.last_name}`)}</span>
            <span className="address">{teacher.email}</span>
          </span>
        </>
      }
    />
  </li>
);
