import { memo } from 'react';
import { GradualRows } from '../../ui/longLists/GradualRows.tsx';
import type { ListLocale, WordRow } from '../records.ts';
import { LanguageRow } from './LanguageRow.tsx';
import { ListSectionItem, type ListSectionItemProps } from './ListSectionItem.tsx';
import { type SectionColor, SectionHeader } from './SectionHeader.tsx';
import './listSection.css';

interface ListSectionProps
  extends Pick<ListSectionItemProps, 'sectionId' | 'section' | 'onChange' | 'locked' | 'isPublic'> {
  words?: readonly WordRow[];
  /** Without a title there is no heading, and no button that selects the whole section. */
  title?: string;
  handleSelectSection?: (sectionId: string | undefined, isChecked: boolean) => void;
  /** Names the two languages above the words. */
  showLanguageSection?: boolean;
  locales?: ListLocale[];
  loading?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
  /** The number of words in the sections above. A section that is out of sight can draw its rows later. */
  wordsAbove?: number;
}

const noWords: WordRow[] = [];
const placeholders = Array.from({ length: 11 }, (_, index): WordRow => {
  return { id: `placeholder-${index}`, words: ['', ''], isChecked: false };
});

/** From the weakest words to the best; the special sections have no colour. */
const colors: SectionColor[] = ['red', 'red', 'red', 'orange', 'green', 'green'];

/** Pairs of words that belong together, such as those that mostly go wrong. */
export const ListSection = memo(function ListSection(props: ListSectionProps) {
  const { title, words = noWords, sectionId, locales, loading } = props;
  return (
    <section className="list-section">
      {title && (
        <SectionHeader
          title={title}
          words={words}
          colors={colors}
          onSelect={(isChecked) => props.handleSelectSection?.(sectionId, isChecked)}
        />
      )}
      <div className="list-section-body">
        {(loading || (props.showLanguageSection && locales)) && <LanguageRow locales={loading ? undefined : locales} />}
        <GradualRows rows={loading ? placeholders : words} rowsAbove={props.wordsAbove} rowHeight={57}>
          {(item) => (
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
          )}
        </GradualRows>
      </div>
    </section>
  );
});
