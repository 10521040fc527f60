/*
 * Builds the page of one lesson from the id and name in its address. The hooks below load the
 * lesson and its times into the store, correct the address and count the visit, while the sign-up
 * panel reads the times from the store by itself. Everything about the lesson waits for
 * useLoadedLesson, which holds back a lesson that belongs to another id. The sign-up panel is
 * keyed by id, so going to another lesson mounts it afresh and drops the choice made in the former
 * one.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { getSlug } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { ListHeader } from '../../../lists/shared/ListHeader.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { preloadRichText } from '../../../ui/richText/RichText.tsx';
import { getLessonPath } from '../../shared/paths.ts';
import { TutoringFaq } from '../faq/TutoringFaq.tsx';
import type { TutoringLesson } from '../records.ts';
import { clearLessonDetailsData, getLessonDetails, getScheduledLessons } from './actions.ts';
import { getLessonDetailsFaq } from './faq.ts';
import { LessonContentSection } from './LessonContentSection.tsx';
import { LessonTopics } from './LessonTopics.tsx';
import { selectLessonDetails } from './reducer.ts';
import { LessonSignUpPanel } from './signUp/LessonSignUpPanel.tsx';
import './lessonDetails.css';

/** What a lesson is about, and when it is given. Visitors see it too. */
export default function LessonDetails({ parameters, isPublic = false }: PageProps) {
  // The name serves only to compare the address with the title; the id alone decides what is
  // loaded.
  const { id = '', name } = parameters;
  const { t } = useTranslation();
  const lesson = useLoadedLesson(id, isPublic);
  // This is the raw store entry, which may still belong to the former lesson. Its topics and
  // no_index are used only where lesson is set, so they can't be shown under the wrong id.
  const { data: page } = useSelector(selectLessonDetails);
  useCanonicalAddress(name, lesson);
  useVisitEvent(lesson);
  const lessonTitle = lesson?.lesson_title;
  return (
    <PageMain className="lesson-details" isPublic={isPublic}>
      {lesson && (
        <HelmetWrapper
          title="titles.lesson_details"
          titleProps={{ lessonTitle }}
          description="meta_descriptions.lesson_details"
          descProps={{ lessonTitle }}
          noIndex={page.no_index}
        />
      )}
      <ListHeader
        title={`${t('tutoring.lesson_details.lesson_title_prefix')}: ${lessonTitle}`}
        book={{ cover_picture_url: lesson?.book?.image_url }}
        subject={lesson?.subject}
        breadcrumbs={lesson?.breadcrumbs}
        loading={!lesson}
        isPublic={isPublic}
      />
      <div className="lesson-columns">
        <LessonSignUpPanel key={id} lessonId={id} isPublic={isPublic} />
        <div className="lesson-main">
          <LessonContentSection lesson={lesson} />
          {lesson && (
            <>
              <LessonTopics lesson={lesson} topics={page.topics} />
              <section>
                <h2>{t('tutoring.lesson_details.faq.title')}</h2>
                <TutoringFaq faqs={getLessonDetailsFaq(t)} />
              </section>
            </>
          )}
        </div>
      </div>
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/** Of a signed-in user the number must be known first: the times tell whether the user comes. */
function useLoadedLesson(id: string, isPublic: boolean) {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  // Until the user id is known nothing is requested, and the loading flags in the store, which
  // start as true, keep the skeletons up.
  const isReady = isPublic || userId !== undefined;
  // When the id changes, React runs the cleanup before the next effect, so the store is emptied
  // first and the new requests follow. The other order would wipe the new loading state.
  useEffect(() => {
    if (!isReady) return;
    preloadRichText();
    dispatch(getLessonDetails(id));
    dispatch(getScheduledLessons(id));
    return () => void dispatch(clearLessonDetailsData());
  }, [dispatch, id, isReady]);
  const { data: lesson } = useSelector(selectLessonDetails).data;
  // The former lesson stands until the page has said that it has gone.
  return String(lesson?.id) === id ? lesson : undefined;
}

/** Puts the lesson's title into the address. */
function useCanonicalAddress(nameInAddress: string | undefined, lesson: TutoringLesson | undefined) {
  // Without a title there is nothing to compare, so the address counts as settled and stays as it
  // is.
  const isSettled = !lesson?.lesson_title || nameInAddress === getSlug(lesson.lesson_title);
  const path = lesson && getLessonPath(lesson.id, lesson.lesson_title);
  // Replacing keeps the uncorrected address out of the history. The effect depends on the flag and
  // the path alone, so a name that still differs afterwards doesn't start a loop.
  useEffect(() => {
    if (!isSettled && path) navigateReplace(path);
  }, [isSettled, path]);
}

/** Counts the visit, once the whole page can be seen. */
function useVisitEvent(lesson: TutoringLesson | undefined) {
  const dispatch = useDispatch();
  const { loadingScheduledLessons } = useSelector(selectLessonDetails);
  // Signing up or out loads the times again and so runs the effect again; this ref keeps the visit
  // from being counted twice.
  const isSent = useRef(false);
  useEffect(() => {
    if (isSent.current || !lesson?.lesson_title || loadingScheduledLessons) return;
    isSent.current = true;
    const { id, lesson_title, subject } = lesson;
    const meta_data = { lesson_id: String(id), lesson_title, ...(subject?.name && { subject: subject.name }) };
    dispatch(sendEventRequest({ event_name: EVENT_NAMES.LESSON_DETAIL_PAGE_VIEWED, meta_data }));
  }, [dispatch, lesson, loadingScheduledLessons]);
}
