import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Button } from '../../ui/buttons/Button.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { useGradualRows } from '../../ui/wordRows/useGradualRows.ts';
import type { ListLocale, WordRow } from '../records.ts';
import { getListSectionTitles } from './getListSectionTitles.ts';
import { ListSectionItem, type ListSectionItemProps } from './ListSectionItem.tsx';
import './listSection.css';

export interface ListSectionProps
  extends Pick<ListSectionItemProps, 'sectionId' | 'section' | 'onChange' | 'locked' | 'isPublic'> {
  words?: readonly WordRow[];
  /** With one, the section has a heading and can be selected as a whole. */
  title?: string;
  handleSelectSection?: (sectionId: string | undefined, isChecked: boolean) => void;
  /** Names the two languages above the words. */
  showLanguageSection?: boolean;
  locales?: ListLocale[];
  loading?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

const noWords: WordRow[] = [];
const placeholders = Array.from({ length: 11 }, (_, index): WordRow => {
  return { id: `placeholder-${index}`, words: ['', ''], isChecked: false };
});

/** Pairs of words that belong together, such as those that mostly go wrong. */
export const ListSection = memo(function ListSection(props: ListSectionProps) {
  const { title, words = noWords, sectionId, locales, loading } = props;
  const rows = useGradualRows(words);
  return (
    <section className="list-section">
      {title && (
        <SectionHeader
          title={title}
          words={words}
          onSelect={(isChecked) => props.handleSelectSection?.(sectionId, isChecked)}
        />
      )}
      <div className="list-section-body">
        {(loading || (props.showLanguageSection && locales)) && <LanguageRow locales={loading ? undefined : locales} />}
        <ul>
          {(loading ? placeholders : rows).map((item) => (
            <ListSectionItem
              key={item.id}
              item={item}
              sectionId={sectionId}
              section={props.section}
              locales={item.locales ?? locales}
              onChange={props.onChange}
              loading={loading}
              locked={props.locked}
              isPublic={props.isPublic}
              setIsOpenRegisterModal={props.setIsOpenRegisterModal}
            />
          ))}
        </ul>
      </div>
    </section>
  );
});

/** From the weakest section to the best; the others stand apart. */
const colors = ['red', 'red', 'red', 'orange', 'green', 'green'];

interface SectionHeaderProps {
  title: string;
  words: readonly WordRow[];
  onSelect: (isChecked: boolean) => void;
}

function SectionHeader({ title, words, onSelect }: SectionHeaderProps) {
  const { t } = useTranslation();
  const areAllChecked = words.every(({ isChecked }) => isChecked);
  return (
    <header className="list-section-header">
      <h2 className={joinClasses('title', colors[getListSectionTitles(t).indexOf(title)])}>{title}</h2>
      <Button
        type="link"
        color="purple"
        btnType="button"
        className="selection-btn"
        tabIndex={0}
        title={`${t(areAllChecked ? 'general.deselect' : 'general.select')} ${words.length}`}
        onClick={() => onSelect(!areAllChecked)}
      />
    </header>
  );
}

/** Above the columns of the rows; phones show both words in one. */
const LanguageRow = ({ locales = [undefined, undefined] }: { locales?: readonly (ListLocale | undefined)[] }) => (
  <div className="list-section-languages hide-xs">
    {locales.map((locale, index) => {
      const flag = locale?.flag_code ?? locale?.flag;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: both words may be in one language
        <span key={index}>
          {locale ? (
            <>
              {flag && <IconImage type="country" name={flag} />}
              {locale.name}
            </>
          ) : (
            <>
              <Skeleton type="circle" className="medium" />
              <Skeleton type="desc" />
            </>
          )}
        </span>
      );
    })}
  </div>
);
