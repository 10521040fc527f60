/*
 * Shows a choice of subjects as shortcuts in the practice menu. The suggestions are requested on
 * mount if the store lacks them, and `pickSidebarItems` chooses from the primary and the default
 * subjects. There is no empty state, so without subjects just the link to all of them remains.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserSuggestedSubjects } from '../../../core/shared/actions.ts';
import { pickSidebarItems } from '../../../core/shared/pickSidebarItems.ts';
import { selectShared } from '../../../core/shared/selectors.ts';
import { slugify } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { isPage, usePath } from '../place.ts';
import { MenuSection, MenuShortcut } from './MenuSection.tsx';

/**
 * Endings of a subject's address under which its shortcut counts as active. With the target
 * '/subjects/3/maths', the path '/subjects/3/maths/exams' matches; an ending that is not listed
 * does not.
 */
const tabs = ['', '/topics', '/created', '/exams'];

export function SubjectsMenuSection() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const path = usePath();
  const { suggestedSubjects, loadingSuggestedSubjects } = useSelector(selectShared);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that failed is sent again with the next opening
  useLayoutEffect(() => {
    // Suggestions already in the store are used again, and a request under way is not doubled.
    if (!suggestedSubjects && !loadingSuggestedSubjects) dispatch(getUserSuggestedSubjects());
  }, [dispatch]);
  const subjects = pickSidebarItems(
    suggestedSubjects?.primary_subjects ?? [],
    suggestedSubjects?.default_subjects ?? [],
  );
  return (
    <MenuSection
      loading={loadingSuggestedSubjects}
      collectionTitle={t('sidebar.all_subjects_btn')}
      collectionLink="/subjects"
    >
      {subjects.map(({ id, name, icon_url }) => {
        const target = `/subjects/${id}/${slugify(name)}`;
        const isActive = tabs.some((tab) => isPage(path, target + tab));
        return (
          <MenuShortcut key={id} to={target} picture={<IconImage url={icon_url} />} title={name} active={isActive} />
        );
      })}
    </MenuSection>
  );
}
