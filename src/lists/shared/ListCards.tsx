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
  /** On the page of a book: no dates, and nothing can be removed. */
  isBookLists?: boolean;
  /** A visitor has no menus. */
  isPublic?: boolean;
  hideDateColumn?: boolean;
  /** Nothing can be removed, except drafts. */
  notShow?: boolean;
  /** In groups and on profiles only their owners can remove items. */
  isOwnGroup?: boolean;
  isOwnProfile?: boolean;
  onClick?: () => void;
}

const typesWithoutActions = ['topic', 'chapter', 'full_exam', 'exam_practice_set'];

/** Lists, quizzes, topics and exams, one row each. */
export const ListCards = memo(function ListCards(props: ListCardsProps) {
  const { lists, showHeader, columnsTitle, isBookLists, isPublic, hideDateColumn } = props;
  const { notShow = false, isOwnGroup = true, isOwnProfile = true } = props;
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
              isRemovable={!notShow && isOwnGroup && isOwnProfile && !isBookLists}
              isBookLists={isBookLists}
              hideDateColumn={hideDateColumn}
              removeHandler={props.removeHandler}
              trashTitle={props.trashTitle}
              hideItem={props.hideItem}
              isInGroup={props.isInGroup}
              onClick={props.onClick}
            />
          );
        })}
      </ul>
    </>
  );
});
