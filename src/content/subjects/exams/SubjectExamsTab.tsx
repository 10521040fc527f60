/*
 * Shows the filters of the exams with either the exams or a choice of variants below them. The
 * choice and its requests live in `useExamChoice`; this component hands `choose` down to the
 * dropdowns and the cards. The first load replaces the filters too, by a placeholder, whereas a
 * load after a choice leaves them in place and affects the lists alone.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { scrollPage } from '../../../ui/page/place.ts';
import { ExamCard } from '../../exams/ExamCard.tsx';
import type { Subject } from '../../records.ts';
import { FiltersSkeleton } from '../../shared/FiltersSkeleton.tsx';
import { selectSubjectDetails } from '../reducer.ts';
import { ExamLists } from './ExamLists.tsx';
import type { ExamChoice, ExamVariant } from './examChoice.ts';
import { useExamChoice } from './useExamChoice.ts';
import './subjectExams.css';

/** The exams of a subject for one level, or for one variant where a level has several. */
export function SubjectExamsTab({ subject }: { subject: Subject }) {
  const { loadingExams } = useSelector(selectSubjectDetails);
  const { track, variant, choose, isLoading } = useExamChoice(subject);
  // A level with variants but none chosen shows the variants as cards instead of exams. This
  // matches `choose`, which sends no request in that state. A level with an empty list of variants
  // goes straight to its exams.
  const variants = track?.subject_variants ?? [];
  // The level is passed along because `choose` replaces the whole choice: a variant without its
  // level would count as all levels.
  const chooseVariant = (chosen: ExamVariant) => {
    choose({ track, variant: chosen });
    scrollPage(0);
  };
  return (
    <>
      <HelmetWrapper title="titles.subject_exams" titleProps={{ subjectName: subject.name }} />
      {loadingExams ? (
        <FiltersSkeleton count={1} />
      ) : (
        <ExamFilters track={track} variant={variant} choose={choose} chooseVariant={chooseVariant} />
      )}
      {variants.length > 0 && !variant && !loadingExams ? (
        <VariantChooser image={subject.illustration_url} variants={variants} onChoose={chooseVariant} />
      ) : (
        <ExamLists isLoading={loadingExams || isLoading} />
      )}
    </>
  );
}

interface ExamFiltersProps extends ExamChoice {
  choose: (choice: ExamChoice) => void;
  chooseVariant: (variant: ExamVariant) => void;
}

/**
 * Picking a level passes no variant, so one of the former level cannot remain. Resetting passes an
 * empty choice, which stands for all levels. The second dropdown exists only for a level that has
 * variants.
 */
function ExamFilters({ track, variant, choose, chooseVariant }: ExamFiltersProps) {
  const { t } = useTranslation();
  // After a failed first load there is no reply to read, and the dropdown then gets an empty list.
  const { school_tracks: tracks = [] } = useSelector(selectSubjectDetails).subjectExams;
  const allTitle = t('general.all');
  const variantTitle = t('subject_details.exams.select_variant');
  return (
    <div className="exam-filters">
      <Dropdown
        type="simple"
        label={allTitle}
        drawerTitle={allTitle}
        options={tracks}
        optionTitleKey="name"
        optionValueKey="id"
        selected={Boolean(track)}
        value={track ?? null}
        onChange={(chosen) => choose({ track: chosen })}
        resetSelectedValue={() => choose({})}
        resetSelectedValueBtnTitle={allTitle}
      />
      {track?.subject_variants && track.subject_variants.length > 0 && (
        <Dropdown
          type="simple"
          label={variantTitle}
          drawerTitle={variantTitle}
          options={track.subject_variants}
          optionTitleKey="name"
          optionValueKey="id"
          selected={Boolean(variant)}
          value={variant ?? null}
          onChange={chooseVariant}
        />
      )}
    </div>
  );
}

interface VariantChooserProps {
  image?: string;
  variants: ExamVariant[];
  onChoose: (variant: ExamVariant) => void;
}

/**
 * The cards get a click handler and no path, since a variant is a choice within this tab. The icon
 * comes from the variant's own subject.
 */
function VariantChooser({ image, variants, onChoose }: VariantChooserProps) {
  const { t } = useTranslation();
  return (
    <>
      <EmptyState image={image} title={t('subject_details.exams.select_variant')} />
      <ul className="exam-rows">
        {variants.map((variant) => (
          <li key={variant.id}>
            <ExamCard
              type="variant"
              data={{ id: variant.id, name: variant.name }}
              iconUrl={variant.subject.icon_url}
              onClick={() => onChoose(variant)}
            />
          </li>
        ))}
      </ul>
    </>
  );
}
