import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { ListLocale } from '../../../lists/records.ts';
import { LanguageRow } from '../../../lists/shared/LanguageRow.tsx';
import { ListSectionItem } from '../../../lists/shared/ListSectionItem.tsx';
import { type SectionColor, SectionHeader } from '../../../lists/shared/SectionHeader.tsx';
import { GradualRows } from '../../../ui/longLists/GradualRows.tsx';
import type { ResultRow } from '../records.ts';
import { ResultWordRow } from './ResultWordRow.tsx';

export interface ResultWordSectionProps {
  sectionId: string;
  title?: string;
  words: readonly ResultRow[];
  /** The field that holds the results to show. */
  section: 'count_per_word_in_result';
  locales?: ListLocale[];
  orderedSections: readonly string[];
  showLanguageSection?: boolean;
  /** The run had answers to show; not so when the words were practised in mind. */
  showAnswerSection: boolean;
  isPublic?: boolean;
  onChange: (sectionId: string | undefined, id: string, isChecked: boolean) => void;
  handleSelectSection: (sectionId: string, isChecked: boolean) => void;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
  /** The number of words in the sections above. A section that is out of sight can draw its rows later. */
  wordsAbove?: number;
}

/** The colours of lists, and two for the special sections of the learn mode. */
const colors: SectionColor[] = ['red', 'red', 'red', 'orange', 'green', 'green', undefined, 'red', 'green'];

/** The words of a run that went equally well. */
export const ResultWordSection = memo(function ResultWordSection(props: ResultWordSectionProps) {
  const { sectionId, title, words, section, locales, showLanguageSection = false, showAnswerSection, isPublic } = props;
  const { t } = useTranslation();
  const shared = { sectionId, locked: isPublic, isPublic, onChange: props.onChange };
  return (
    <section className="list-section">
      {title && (
        <SectionHeader
          title={title}
          words={words}
          colors={colors}
          className="pair-list-header"
          onSelect={isPublic ? undefined : (isChecked) => props.handleSelectSection(sectionId, isChecked)}
        />
      )}
      <div className="list-section-body">
        {showLanguageSection && locales && (
          <LanguageRow locales={locales}>
            {showAnswerSection && t('result_details_core.your_answers_label')}
          </LanguageRow>
        )}
        <GradualRows rows={words} rowsAbove={props.wordsAbove} rowHeight={57}>
          {(item) =>
            showAnswerSection ? (
              <ResultWordRow
                key={item.id}
                item={item}
                performance={item[section]}
                title={title}
                orderedSections={props.orderedSections}
                locales={item.locales ?? locales}
                setIsOpenRegisterModal={props.setIsOpenRegisterModal}
                {...shared}
              />
            ) : (
              <ListSectionItem
                key={item.id}
                item={item}
                section={section}
                locales={item.locales ?? locales}
                setIsOpenRegisterModal={props.setIsOpenRegisterModal}
                {...shared}
              />
            )
          }
        </GradualRows>
      </div>
    </section>
  );
});
