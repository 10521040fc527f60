/*
 * Draws a found publisher's method as a tile with its cover and number of books, linking to the
 * method's page.
 */
import { getMethodPath } from '../../../content/shared/paths.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Card } from '../../../ui/cards/Card.tsx';
import { Cover } from '../../../ui/cards/Cover.tsx';
import type { FoundMethod } from '../records.ts';
import '../../../content/shared/books/bookCard.css';

export function MethodResultCard({ method, onClick }: { method: FoundMethod; onClick: () => void }) {
  const { t } = useTranslation();
  // `||` rather than `??`, so an empty name also gives way to the publisher's. The result serves
  // both as title and in the path, and is undefined when neither is there.
  const name = method.name || method.publisher_method_name;
  return (
    <Card
      classname="book-card"
      link={getMethodPath(method.id, name)}
      title={name}
      iconUrl={method.subject?.icon_url}
      infoContent={t('search.book', { count: method.book_count })}
      cardContent={<Cover classname="medium" coverPicture={method.cover_picture_url} />}
      onClick={onClick}
    />
  );
}
