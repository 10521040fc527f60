/*
 * Heads a section with a coloured title and, if `onSelect` is given, a button that marks or
 * unmarks all its words. It keeps no state: the button's text and the value it reports both follow
 * from the `isChecked` of the words passed in.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import type { WordRow } from '../records.ts';
import { getListSectionTitles } from './getListSectionTitles.ts';
import './listSection.css';

export type SectionColor = 'red' | 'orange' | 'green' | undefined;

interface SectionHeaderProps {
  title: string;
  words: readonly WordRow[];
  /** In the order of `getListSectionTitles`. */
  colors: readonly SectionColor[];
  className?: string;
  /** Marks the whole section; without it there is nothing to mark. */
  onSelect?: (isChecked: boolean) => void;
}

export function SectionHeader({ title, words, colors, className, onSelect }: SectionHeaderProps) {
  const { t } = useTranslation();
  // One unmarked word is enough to offer selecting: with 3 of 4 marked, the button names 4 and a
  // press reports true. For no words `every` gives true, so the button offers to deselect 0.
  const areAllChecked = words.every(({ isChecked }) => isChecked);
  // The colour is found by the translated title: the fourth title has index 3 and gets
  // `colors[3]`. A title that is not among them gives -1, and so no colour.
  return (
    <header className={joinClasses('list-section-header', className)}>
      <h2 className={joinClasses('title', colors[getListSectionTitles(t).indexOf(title)])}>{title}</h2>
      {onSelect && (
        <Button
          type="link"
          color="purple"
          btnType="button"
          className="selection-btn"
          tabIndex={0}
          title={`${t(areAllChecked ? 'general.deselect' : 'general.select')} ${words.length}`}
          onClick={() => onSelect(!areAllChecked)}
        />
      )}
    </header>
  );
}
