/*
 * Draws the head of a result page from one set of props, which is handed on whole to the title and
 * to the line below it. While `loading` is set, skeletons stand in for both, so neither is drawn
 * from a result that is still on its way. Phones and wider screens are served by separate elements
 * in the same markup, told apart by their classes: the breadcrumbs are there twice, and sharing is
 * a button on one and a menu entry on the other.
 */
import { memo } from 'react';
import { formatDay, formatTime } from '../../../core/dates/dates.ts';
import type { Crumb } from '../../../core/records.ts';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Cover } from '../../../ui/cards/Cover.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { BackButton } from '../../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import type { ResultStudent } from '../../results/records.ts';
import './resultHeader.css';

interface ResultHeaderProps {
  /** What was practised: for word lists the way to practise, else the quiz, topic or chapter. */
  title?: string;
  type: 'list' | 'quiz' | 'topic' | 'chapter';
  date?: string;
  student?: ResultStudent;
  subjectIcon?: string;
  /** Of a word list. */
  prioritizedLanguage?: string;
  book?: { cover_picture_url?: string };
  breadcrumbs?: Crumb[];
  loading?: boolean;
  /** Without it there is nothing to share. */
  toggleShareResultsModal?: () => void;
}

/**
 * The counterpart of `hide-xs`. Breadcrumbs and sharing are drawn once with each, so a change to
 * one of the pair usually belongs in its twin as well.
 */
const phoneOnly = 'hide-s hide-m hide-l';

/** Whose result this is, what was practised, and when. */
export const ResultHeader = memo(function ResultHeader(props: ResultHeaderProps) {
  const { breadcrumbs, loading, book, toggleShareResultsModal: share } = props;
  const { t } = useTranslation();
  return (
    <>
      <Breadcrumbs breadcrumbs={breadcrumbs} loading={loading} className="hide-xs" />
      <header className="result-header">
        <BackButton />
        <IconImage name={props.prioritizedLanguage} url={props.subjectIcon} loading={loading} className={phoneOnly} />
        {book?.cover_picture_url && <Cover classname="small hide-xs" coverPicture={book.cover_picture_url} />}
        <div className="result-header-texts">
          {loading ? <Skeleton type="title" /> : <Title {...props} />}
          <div className="result-header-info">
            <Breadcrumbs breadcrumbs={breadcrumbs} loading={loading} className={phoneOnly} />
            {loading ? <Skeleton type="desc" /> : <Practised {...props} />}
          </div>
        </div>
        {share && <PhoneMenu share={share} />}
        {share && (
          <Button
            type="icon-link"
            color="green"
            iconName="share"
            className="hide-xs"
            tabIndex={0}
            aria-label={t('test_results.share_results')}
            onClick={share}
          />
        )}
      </header>
    </>
  );
});

function Title({ type, title, student }: ResultHeaderProps) {
  const { t } = useTranslation();
  const firstName = truncateText(student?.first_name);
  // Results other than those of word lists share one heading, which names the learner and leaves
  // `title` unused.
  if (type !== 'list') return <h1>{t('result_details_core.quiz_result_title', { firstName })}</h1>;
  // Only an explicit false makes this somebody else's result. Without a student, or without the
  // flag, the heading is the one for the learner's own result.
  const isOther = student?.is_own_profile === false;
  const key = isOther ? 'result_details_core.other_user_result_title' : 'result_details_core.own_result_title';
  return <h1>{t(key, { firstName, listOrQuizTitle: title ?? '' })}</h1>;
}

function Practised({ type, date }: ResultHeaderProps) {
  const { t } = useTranslation();
  // The inner key is put together from `type`, so 'quiz' reads `general.quiz`. A kind added to the
  // union needs a text under `general` too.
  const kind = t('result_details_core.practiced_list_title', { type: t(`general.${type}`) });
  // Day and time come from the same `date`, so they appear together or not at all. Without a date
  // the kind stands alone, with no separator left hanging.
  return <span>{date ? `${kind} · ${formatDay(date, 'year')} · ${formatTime(date)}` : kind}</span>;
}

/**
 * Takes `share` as a required function, because the header draws this menu only when there is one.
 */
function PhoneMenu({ share }: { share: () => void }) {
  const { t } = useTranslation();
  return (
    <Dropdown
      className={phoneOnly}
      menuPosition="left"
      drawerTitle={t('general.more_options')}
      closeOnSelectItem
      customHeader={
        <Button type="icon-link" btnType="button" iconName="more-vert" tabIndex={0} title={t('general.more_options')} />
      }
    >
      <DropdownSection>
        <MenuEntry iconName="share" title={t('test_results.share_results')} onClick={share} />
      </DropdownSection>
    </Dropdown>
  );
}
