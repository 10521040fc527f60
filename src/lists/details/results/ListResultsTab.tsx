/*
 * Shows the practice results from the list slice, narrowed to one exercise type by a dropdown. The
 * chosen code goes through `useKept`, and the rows and the selected option are worked out from it
 * on each render. Nothing is requested here: the results come in with the list.
 */
import { useKept } from '../../../core/addresses/kept.ts';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ResultListHeader } from '../../../practice/shared/resultRows/ResultListHeader.tsx';
import { ResultListItem } from '../../../practice/shared/resultRows/ResultListItem.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import type { ListDetails } from '../reducer.ts';
import './listResultsTab.css';

/**
 * Stands for no filter, so it must differ from the code of every real exercise type.
 */
const allCode = 'all';

/** What the viewer's practice runs on the list came to. */
export default function ListResultsTab({ list }: { list: ListDetails }) {
  const { t } = useTranslation();
  const { results, exerciseTypes } = list.listResults;
  // Partial, because the entry for all types has only a code and a name, and no icon.
  const options: Partial<ExerciseType>[] = [{ code: allCode, name: t('general.all') }, ...exerciseTypes];
  const [code, setCode] = useKept('exerciseType', allCode);
  // With results of the types `learn`, `learn` and `test`, the code `learn` leaves two rows. If no
  // row is left, the header goes as well, but the dropdown depends on the unfiltered results and
  // stays, so another type can still be picked.
  const shown = results.filter((result) => code === allCode || result.exercise_type_code === code);
  return (
    <>
      <HelmetWrapper
        title={list.title ? 'titles.list_details_result' : undefined}
        titleProps={{ listTitle: list.title }}
        noIndex={list.no_index}
      />
      <div className="list-results">
        {results.length > 0 && (
          <Dropdown
            type="simple"
            fitContent
            menuHeight="auto"
            options={options}
            value={options.find((type) => type.code === code)}
            optionValueKey="code"
            optionTitleKey="name"
            optionIconKey="icon_name"
            drawerTitle={t('exercise.details_onboarding_dd_title')}
            onChange={(type) => setCode(type.code ?? allCode)}
          />
        )}
        {shown.length > 0 && (
          <div className="result-list">
            <ResultListHeader />
            {shown.map((result) => (
              <ResultListItem key={result.id} result={result} exerciseTypes={exerciseTypes} />
            ))}
          </div>
        )}
      </div>
    </>
  );
}
