/*
 * Draws one entry of the things to go on with. The type of the item decides on a link, a
 * percentage and a text together, and the markup then uses these three or, for other types, leaves
 * them all out.
 */
import { slugify } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import type { PendingItem } from '../../records.ts';
import { OfficialMark } from '../OfficialMark.tsx';
import './pendingItemCard.css';

/** A learning path or a chapter's test that was begun, and how far the user has come. */
export function PendingItemCard({ item }: { item: PendingItem }) {
  const { t } = useTranslation();
  const { type, title, subject, book, topic_id, id } = item;
  // Missing counts become 0, which toPercent turns into an empty bar.
  const { total_topics_count = 0, finished_topics_count = 0 } = item;
  const { time_estimate_in_minutes = 0, remaining_time_estimate_in_minutes = 0 } = item;
  // A learning path is measured in time, a chapter in finished topics. With an estimate of 40
  // minutes and 10 remaining, the path stands at (40 - 10) / 40, which is 75 percent. Any other
  // type has no state, so its card shows the title without link or progress.
  const state =
    type === 'learning_path'
      ? {
          link: `/topics/${topic_id}`,
          progress: toPercent(time_estimate_in_minutes - remaining_time_estimate_in_minutes, time_estimate_in_minutes),
          text: t('pending_subject_card.progress_title', { context: type, remaining_time_estimate_in_minutes }),
        }
      : type === 'chapter'
        ? {
            link: `/chapters/${id}/${slugify(title)}/test`,
            progress: toPercent(finished_topics_count, total_topics_count),
            text: t('pending_subject_card.progress_title', {
              context: type,
              finished_topics_count,
              total_topics_count,
            }),
          }
        : undefined;
  // The progress text is in the markup twice, under the title and above the bar, with hiding
  // classes for different sizes.
  return (
    <li className="pending-item">
      {state && <CardLink to={state.link} title={title} />}
      <IconImage url={subject?.icon_url} />
      <div className="texts">
        {state && <span className="progress-text hide-s hide-m hide-l">{state.text}</span>}
        <span className="title">
          {title}
          <OfficialMark listType="chapter" />
        </span>
        {book && <BookLink {...book} />}
      </div>
      {state && (
        <div className="progress">
          <span className="progress-text hide-xs">{state.text}</span>
          <ProgressBar value={state.progress} lineSize="small" aria-label={state.text} />
        </div>
      )}
    </li>
  );
}

/**
 * Without an id there is no page to lead to, so the name stays plain text.
 */
function BookLink({ id, name, book_grade_display, edition_number }: NonNullable<PendingItem['book']>) {
  const { t } = useTranslation();
  if (!id) return <span className="pending-book">{name}</span>;
  const edition = t('general.nth_edition', { number: edition_number });
  return (
    <CustomLink to={`/books/${id}/${slugify(name)}-${slugify(book_grade_display)}-${edition}`} className="pending-book">
      {name}
    </CustomLink>
  );
}

/**
 * A whole of 0 gives 0 instead of dividing by it; 3 of 4 gives 75.
 */
const toPercent = (part: number, whole: number) => (whole ? (part / whole) * 100 : 0);
