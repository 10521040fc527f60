import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';

interface ListCardsHeaderProps {
  /** Flag, title, info, date and count; the flag's may be empty. */
  columnsTitle?: string[];
  isBookLists?: boolean;
}

/** The names of the columns, on screens that are wide enough for columns. */
export function ListCardsHeader({ columnsTitle, isBookLists }: ListCardsHeaderProps) {
  const { t } = useTranslation();
  const [flag, title, ...others] = columnsTitle ?? [
    '',
    t('components.list_cards_columns_titles.title'),
    t('components.list_cards_columns_titles.paragraph'),
    t('components.list_cards_columns_titles.practiced'),
    t('components.list_cards_columns_titles.amount'),
  ];
  return (
    <div className={joinClasses('list-cards-header', 'hide-xs', isBookLists && 'without-date')}>
      <span>
        {flag && <span className="flag-label">{flag}</span>}
        {title}
      </span>
      {others.slice(0, isBookLists ? 2 : 3).map((text) => (
        <span key={text}>{text}</span>
      ))}
    </div>
  );
}
