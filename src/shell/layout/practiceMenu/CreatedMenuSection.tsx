/*
 * Lists what the user has made as shortcuts in the practice menu, with an offer to create
 * something when there is nothing yet. Mounting the section requests the list once the user's id
 * is known; the result comes back through the sidebar state and is turned into rows by
 * `describeItem`. Creating goes through a second menu nested in the first, which closes the outer
 * one by calling `onDone`.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LIST_STATUSES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getMadeList } from '../../../core/user/actions.ts';
import type { WithUser } from '../../../core/user/reducer.ts';
import { selectSidebar, selectUser } from '../../../core/user/selectors.ts';
import { describeItem } from '../../../lists/shared/describeItem.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { typingIcon } from '../../../ui/pictures/illustrations.ts';
import { CreateOptions } from '../CreateOptions.tsx';
import { isWithin, usePath } from '../place.ts';
import { MenuSection, MenuShortcut } from './MenuSection.tsx';
import type { SectionProps } from './sections.ts';

export function CreatedMenuSection({ onDone }: SectionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const path = usePath();
  // Without an id no request is sent, so the section also counts as loading while the id is
  // missing. Otherwise the empty state could flash before the list was ever asked for.
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  const { madeList, loadingMadeList } = useSelector(selectSidebar);
  // A layout effect runs before the browser paints, so store changes that the dispatch makes at
  // once are part of the first picture. The list is requested anew each time the section is
  // mounted.
  useLayoutEffect(() => {
    if (userId) dispatch(getMadeList());
  }, [userId, dispatch]);
  return (
    <MenuSection
      loading={loadingMadeList || !userId}
      collectionTitle={t('sidebar.all_created_btn')}
      collectionLink="/created"
      emptyState={
        <EmptyState
          className="mobile"
          image={typingIcon}
          description={t('sidebar.empty_created_list')}
          customAction={<CreateFirst onDone={onDone} />}
        />
      }
    >
      {madeList.map((item) => {
        // `navigateTo` may carry a query, which the current path does not have, so it is cut off
        // before comparing: '/a/7?b=1' is compared as '/a/7'. The key joins type and id, because
        // items of two types could both have the id 7. The values of `link` come first where they
        // exist.
        const { navigateTo, subjectIcon, locale } = describeItem(item, {}, t);
        return (
          <MenuShortcut
            key={`${item.link?.type ?? item.type} ${item.link?.id ?? item.id}`}
            to={navigateTo}
            picture={<IconImage url={subjectIcon} name={locale} />}
            title={item.title}
            label={
              item.status === LIST_STATUSES.DRAFT && (
                <Label title={t('general.draft')} color="grey" className="item-label" />
              )
            }
            active={isWithin(path, navigateTo.split('?')[0] ?? '')}
          />
        );
      })}
    </MenuSection>
  );
}

/** A menu inside the practice menu. Its clicks do not close the outer one. */
function CreateFirst({ onDone }: SectionProps) {
  // Since clicks stop at the wrapper, the outer menu does not notice a choice made in here.
  // `onDone` has to be handed to the options for it to close.
  const { t } = useTranslation();
  return (
    // biome-ignore lint/a11y: it only stops the clicks of the inner menu
    <div onClick={(event) => event.stopPropagation()}>
      <Dropdown
        drawerTitle={t('general.new')}
        closeOnSelectItem
        customHeader={
          <Button
            type="link"
            color="purple"
            iconName="add"
            title={t('modals.add_lists_modal.create_quiz')}
            tabIndex={0}
          />
        }
      >
        <CreateOptions only={['list', 'quiz']} onDone={onDone} />
      </Dropdown>
    </div>
  );
}
