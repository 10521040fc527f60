/*
 * Renders one subject as a link to its page, with its icon, its name and, where known, a line
 * about the book.
 */
import type { SuggestedSubject } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { getSubjectPath } from '../paths.ts';

/** A subject with the user's book. */
export function SubjectCard({ subject }: { subject: SuggestedSubject }) {
  const { t } = useTranslation();
  // Takes the first selected book only; a missing or empty list leaves `book` undefined.
  const { id, name, icon_url, multiple_methods, selected_books: [book] = [] } = subject;
  // Several methods take precedence over a book's name. With neither, the second line is left out.
  const info = multiple_methods ? t('subjects.multiple_books') : book?.name;
  return (
    <CustomLink to={getSubjectPath(id, name)} className="subject-card">
      <IconImage url={icon_url} />
      <span className="subject-card-texts">
        <strong>{name}</strong>
        {info && <span>{info}</span>}
      </span>
    </CustomLink>
  );
}
