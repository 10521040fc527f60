/*
 * Shows a list's words in sections under the bar for practising, and decides what stands there
 * while the list is missing or closed to the viewer. The chosen order goes through `useKept`,
 * `arrangeList` makes sections of it, and `useMarkedWords` holds these together with the marks.
 * Rows report their marks to that hook, and the bar gets the selection from it.
 */
import { useSelector } from 'react-redux';
import { UpsellBanner } from '../../../accounts/shared/UpsellBanner.tsx';
import { useKept } from '../../../core/addresses/kept.ts';
import { lazyExtra } from '../../../core/lazy.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { StudySongBanner } from '../../../tutoring/shared/StudySongBanner.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SwitchedView } from '../../../ui/longLists/SwitchedView.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { ListSection } from '../../shared/ListSection.tsx';
import { countWords } from '../../shared/wordRows/markedWords.ts';
import { useMarkedWords } from '../../shared/wordRows/useMarkedWords.ts';
import { NotSharedState } from '../page/NotSharedState.tsx';
import type { ListDetails } from '../reducer.ts';
import { ActionBar, ResumeButton } from './ActionBar.tsx';
import { arrangeList, performanceKeys, type WordView } from './wordViews.ts';
import './listWordsTab.css';

interface ListWordsTabProps {
  /**
   * Also passed in before it has loaded, when its `id` is undefined.
   */
  list: ListDetails;
  /** The list is private and not the viewer's own. */
  locked: boolean;
  /**
   * Turns on the visitor's view: actions that need an account ask for a sign-up, the upsell banner
   * shows, and the related topics do not.
   */
  isPublic?: boolean;
  /**
   * Goes together with `isPublic`: without it, an action that needs an account does nothing there.
   */
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The words of a list, and the ways to practise them. */
export function ListWordsTab(props: ListWordsTabProps) {
  const { list, locked, isPublic } = props;
  // The id decides, not `loading`. That flag also rises for the results and for a reload, and
  // would put the placeholder in place of words that are already there.
  const isLoaded = list.id !== undefined;
  return (
    <>
      <WordsHead list={list} />
      {!isLoaded && <Placeholder isPractised={!isPublic} />}
      {isLoaded && locked && <NotSharedState />}
      {/* A list that was loaded anew has other rows, and starts anew. */}
      {isLoaded && !locked && <Words key={list.words_with_performance[0]?.id} {...props} />}
      {isLoaded && !locked && !isPublic && <RelatedTopics list={list} />}
      {isLoaded && isPublic && <UpsellBanner type="list" data={list} />}
    </>
  );
}

/**
 * Drawn whether or not the list is loaded or locked. Without a title the head gets no title key,
 * so no text shows a gap where the name belongs.
 */
function WordsHead({ list: { title, book, is_from_publisher, no_index } }: { list: ListDetails }) {
  return (
    <HelmetWrapper
      title={title ? 'titles.list_details' : undefined}
      titleProps={{ listTitle: title }}
      description={is_from_publisher ? 'meta_descriptions.list_details' : 'meta_descriptions.list_details_public'}
      descProps={{ listTitle: title ?? '', methodTitle: book?.name ?? '' }}
      noIndex={no_index}
    />
  );
}

/** The words of a practised list stand in sections, with a heading each. */
const Placeholder = ({ isPractised }: { isPractised: boolean }) => (
  <>
    <div className="list-bar-placeholder">
      <Skeleton className="button" />
      <Skeleton type="desc" />
    </div>
    {isPractised && (
      <div className="list-section-header">
        <Skeleton type="desc" />
      </div>
    )}
    <ListSection loading />
  </>
);

/** They stand below the words, which do not wait for them. */
const TopicList = lazyExtra(async () => ({
  default: (await import('../../../content/shared/topics/TopicList.tsx')).TopicList,
}));

/** They depend on the user, who may load later than the list. */
function RelatedTopics({ list }: { list: ListDetails }) {
  // Until the user record has an id, the topics are held back instead of being drawn for an
  // unknown role and grade.
  const { id, is_teacher, formatted_grade } = useSelector(selectUser);
  if (!id) return null;
  return (
    <TopicList
      topics={list.related_topics ?? []}
      isLinkedToTopics={list.related_topics_type === 'linked'}
      subject={list.prioritized_language}
      isSubjectHasTopics={list.prioritized_language?.has_topics}
      chapter={list.chapter}
      isTeacher={is_teacher}
      gradeInfo={formatted_grade}
    />
  );
}

/**
 * Owns the order and the marks of one loaded list. It is mounted only once the list has an id, so
 * its first values can be taken from `list`. Each section is told how many words stand above it:
 * sections of 3, 2 and 4 words get 0, 3 and 5. Only the first one shows the languages.
 */
function Words({ list, isPublic, setIsOpenRegisterModal }: ListWordsTabProps) {
  // The fallback for a list practised once is `all_results`; with 0 practices or no count it is
  // `original`.
  const [view, setView] = useKept<WordView>('view', list.times_practiced ? 'all_results' : 'original');
  const words = useMarkedWords(() => arrangeList(list, view));
  // Both steps are needed: one changes the view, the other gives the hook the sections in their
  // new order. `arrangeList` is passed `chosen` because `view` keeps its old value until the next
  // render. The selection does not outlast the change.
  const showView = (chosen: WordView) => {
    setView(chosen);
    words.show(arrangeList(list, chosen));
  };
  // On a public page `act` is dropped, not kept for later: nothing here runs it after a sign-up.
  const forMembers = (act: () => void) => (isPublic ? setIsOpenRegisterModal?.(true) : act());
  return (
    // This element keeps the bar in sight as long as there are words below it.
    <div>
      {list.paused_exercise && (
        <ResumeButton paused={list.paused_exercise} color="white" className="resume-bar hide-s hide-m hide-l" />
      )}
      <ActionBar
        list={list}
        view={view}
        onView={showView}
        onClear={words.clear}
        selectedWords={words.selectedWords}
        forMembers={forMembers}
      />
      {list.can_generate_song && !list.has_songs && <StudySongBanner />}
      <div {...words.rangeProps}>
        <SwitchedView view={view}>
          {words.sections.map(({ id, title, group }, index) => (
            <ListSection
              key={id}
              sectionId={id}
              title={title}
              words={group}
              wordsAbove={countWords(words.sections.slice(0, index))}
              section={performanceKeys[view]}
              showLanguageSection={index === 0}
              locales={list.locales}
              onChange={words.markRow}
              handleSelectSection={words.markSection}
              isPublic={isPublic}
              setIsOpenRegisterModal={setIsOpenRegisterModal}
            />
          ))}
        </SwitchedView>
      </div>
    </div>
  );
}
