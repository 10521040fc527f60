/*
 * Fills the recent tab when there is nothing to go on with. Users who can have onboarding get a
 * short line; for others `FirstSteps` looks up the texts and action names for their kind and turns
 * those names into navigation or dispatched actions. The lookup itself holds no behaviour, so what
 * a button does is decided here.
 */
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { toggleCreateGroupModal } from '../../groups/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { jetpackIcon, teacherIcon } from '../../ui/pictures/illustrations.ts';
import type { DashboardOverview, DashboardUserKind } from '../records.ts';
import '../shared/recent/recentLists.css';
import { CreateMenu } from '../shared/CreateMenu.tsx';
import { type EmptyStateAction, getRecentEmptyState } from './recentEmptyState.ts';

/**
 * The keys are the values that `illustration` can have, so a new illustration needs an entry here
 * too.
 */
const illustrations = { jetpack: jetpackIcon, teacher: teacherIcon };

/** For users who have not opened anything yet: an invitation, or a line when onboarding tasks already guide them. */
export function NothingRecent({
  can_have_onboarding,
  empty_state,
  hasTasks,
}: DashboardOverview & { hasTasks: boolean }) {
  const { t } = useTranslation();
  // Onboarding goes before `empty_state`, whatever kind that names. The heading appears only while
  // the tasks are on show; without them the line stands alone.
  if (can_have_onboarding)
    return (
      <section className="recent-lists">
        {hasTasks && <h2>{t('recent_lists.recent_section_title')}</h2>}
        <p className="no-recent-items">{t('onboarding_tasks.no_recent_exercises')}</p>
      </section>
    );
  return <FirstSteps kind={empty_state} />;
}

/** Each kind of user has an invitation of its own; an unknown kind has none. */
function FirstSteps({ kind }: { kind: DashboardUserKind | undefined }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const state = getRecentEmptyState(t, kind);
  if (!state) return null;
  const { btnAction, extraBtnAction } = state;
  // The record must cover each `EmptyStateAction`, so an action added to the type does not compile
  // until it has a handler.
  const run: Record<EmptyStateAction, () => void> = {
    selectSubject: () => navigate('/subjects'),
    createList: () => navigate('/create-list'),
    createGroup: () => dispatch(toggleCreateGroupModal(true)),
    searchBook: () => navigate('/search/books'),
  };
  // Both kinds of student get the create menu as an additional action; for teachers `customAction`
  // is false.
  const isStudent = kind === 'school-student' || kind === 'non-school-student';
  // `btnAction` can be missing, and then the main button gets no handler: a non-school student has
  // only the extra button, which searches books, and the create menu. `extraBtnAction` is
  // required, so it is looked up without a check. The create button is a purple link for a school
  // student, next to a main button that has an action, and keeps the default look for a non-school
  // student.
  return (
    <EmptyState
      image={illustrations[state.illustration]}
      title={state.title}
      description={state.description}
      btnTitle={state.btnTitle}
      hideIcon={state.hideIcon}
      handleOnClick={btnAction && run[btnAction]}
      showExtraBtn={state.showExtraBtn}
      extraBtnIcon={state.extraBtnIcon}
      extraBtnTitle={state.extraBtnTitle}
      extraBtnOnClick={run[extraBtnAction]}
      customAction={
        isStudent && (
          <CreateMenu
            button={
              <Button
                {...(kind === 'school-student' ? { type: 'link', color: 'purple' } : {})}
                btnType="button"
                tabIndex={0}
                iconName="add"
                title={t('recent_lists.empty_state.create_quiz')}
              />
            }
          />
        )
      }
    />
  );
}
