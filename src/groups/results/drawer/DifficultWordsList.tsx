/*
 * Asks for an item's difficult words when it is mounted or the item changes, and draws them from
 * the store. The reply is read from the groupListMembers entry under itemKey, the same entry that
 * ExerciseResultsPanel reads for its members. A long list is cut until the user asks for the rest.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListSection } from '../../../lists/shared/ListSection.tsx';
import { ListSectionItem } from '../../../lists/shared/ListSectionItem.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { selectGroupPage } from '../../details/reducer.ts';
import { getDifficultWords } from '../actions.ts';
import { itemKey } from '../reducer.ts';
import type { PanelItem } from './ExerciseResultsPanel.tsx';

/**
 * With 25 words, 10 rows are drawn and the button offers the other 15.
 */
const shownAtFirst = 10;

/** The words that go wrong most, with their pronunciation. */
export function DifficultWordsList({ item }: { item: PanelItem }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { groupId, listId, type } = item;
  // The effect depends on the three fields because the panel builds a new item object at each
  // render. void keeps the result of dispatch from being returned as a cleanup.
  useEffect(() => void dispatch(getDifficultWords({ groupId, listId, type })), [groupId, listId, type, dispatch]);
  const held = useSelector(selectGroupPage).groupListMembers[itemKey(item)];
  // An entry that is missing, or has no loading flag yet, counts as loading, so the skeleton shows
  // from the first render.
  const { difficult_words_loading: isLoading = true, difficultWords: words = [], subject: languages = [] } = held ?? {};
  const [isWhole, setIsWhole] = useState(false);
  if (isLoading) return <ListSection loading locked />;
  const rows = isWhole ? words : words.slice(0, shownAtFirst);
  // Once isWhole is set, rows is the whole list, this becomes 0 and the button disappears.
  const hiddenResultsCount = words.length - rows.length;
  return (
    <>
      <div className="list-section-body">
        <div className="list-section-languages hide-xs">
          {languages.map(({ locale, name }) => (
            <span key={locale}>
              <IconImage name={locale} />
              {name}
            </span>
          ))}
        </div>
        <ul>
          {rows.map(({ words: pair, ...performance }, index) => (
            <ListSectionItem
              // biome-ignore lint/suspicious/noArrayIndexKey: a list can hold a pair twice
              key={index}
              item={Object.assign({ id: `${listId}-${index}-`, words: pair, isChecked: false }, { performance })}
              section="performance"
              locales={languages.map(({ locale }) => ({ code: locale }))}
              locked
            />
          ))}
        </ul>
      </div>
      {hiddenResultsCount > 0 && (
        <Button
          type="link"
          color="purple"
          btnType="button"
          iconName="expand-more"
          title={t('group_details.load_more', { hiddenResultsCount })}
          tabIndex={0}
          onClick={() => setIsWhole(true)}
        />
      )}
    </>
  );
}
