/*
 * Stands in for the choice of a chapter when the user's book is not listed: a subject and a free
 * description go into the form through change. The subjects are requested on mount and read from
 * the store. The description must not be empty before the request can be sent, as no times are
 * asked in this case.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { Textarea } from '../../../ui/kit/inputs/Textarea.tsx';
import { getLessonRequestSubjects } from './actions.ts';
import type { FormPartProps } from './ChapterChoice.tsx';
import { selectLessonRequest } from './reducer.ts';

/** A subject, and in words what the lesson should be about. */
export function BookNotListed({ form, change }: FormPartProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // void drops what dispatch returns, since an effect may return only a cleanup function or
  // nothing.
  useEffect(() => void dispatch(getLessonRequestSubjects()), [dispatch]);
  // The store has one loading flag for books, subjects and a chapter's lesson, so the skeleton
  // also shows while one of the others is on its way. Until the user picks a subject, form.subject
  // is the first of this list, filled in by the modal.
  const { subjects, loading } = useSelector(selectLessonRequest);
  const label = t('general.subject');
  return (
    <>
      <WarningBanner
        icon=""
        textContent={
          <>
            <h3>{t('modals.lesson_request_modal.sections.no_lessons_found.title')}</h3>
            <p>{t('modals.lesson_request_modal.sections.no_lessons_found.desc')}</p>
          </>
        }
      />
      <Dropdown
        type="form"
        color="grey"
        floatingLabel
        menuPosition="left"
        menuHeight={300}
        label={label}
        drawerTitle={label}
        options={subjects}
        optionTitleKey="name"
        optionImageKey="icon_url"
        withSearch
        searchFocusOnMount
        loading={loading}
        value={form.subject}
        onChange={(subject) => change({ subject })}
      />
      {loading ? (
        <Skeleton type="dropdown-form" className="description-skeleton" />
      ) : (
        <Textarea
          label={t('modals.lesson_request_modal.sections.no_lessons_found.textarea_placeholder')}
          floatingLabel
          color="grey"
          rows={4}
          disabledError
          value={form.description}
          onChange={(description) => change({ description })}
        />
      )}
    </>
  );
}
