import { memo } from 'react';
import type { PracticeableItem } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { describeItem, type ItemColumns } from './describeItem.ts';
import { ListCard } from './ListCard.tsx';
import type { ItemMenuHandlers } from './ListCardMenu.tsx';
import { ListCardsHeader } from './ListCardsHeader.tsx';
import './listCards.css';

interface ListCardsProps extends ItemColumns, ItemMenuHandlers {
  lists: PracticeableItem[];
  showHeader?: boolean;
  /** The texts of the five columns. */
  columnsTitle?: string[];
  /** On the page of a book there are no dates. */
  isBookLists?: boolean;
  /** A visitor has no menus. */
  isPublic?: boolean;
  hideDateColumn?: boolean;
  /** Whether `removeHandler` is offered for the item: for all of them unless given. */
  canRemove?: (item: PracticeableItem) => boolean;
  onClick?: () => void;
}

const typesWithoutActions = ['topic', 'chapter', 'full_exam', 'exam_practice_set'];

/** Lists, quizzes, topics and exams, one row each. */
export const ListCards = memo(function ListCards(props: ListCardsProps) {
  const { lists, showHeader, columnsTitle, isBookLists, isPublic, hideDateColumn } = props;
  const { removeHandler, canRemove = () => true } = props;
  const { t } = useTranslation();
  return (
    <>
      {showHeader && <ListCardsHeader columnsTitle={columnsTitle} isBookLists={isBookLists} />}
      <ul className="list-cards">
        {lists.map((item) => {
          const described = describeItem(item, props, t);
          return (
            <ListCard
              key={`${described.listType}/${described.id}`}
              {...described}
              noActions={isPublic || typesWithoutActions.includes(described.listType)}
              canRemove={Boolean(removeHandler) && canRemove(item)}
              isBookLists={isBookLists}
              hideDateColumn={hideDateColumn}
              removeHandler={removeHandler}
              trashTitle={props.trashTitle}
              hideItem={props.hideItem}
              onClick={props.onClick}
            />
          );
        })}
      </ul>
    </>
  );
});
