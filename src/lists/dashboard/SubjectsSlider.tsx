/*
 * Shows links to the user's subjects in a slider that ends with a button to all subjects. The
 * subjects live in the shared slice, not in the lists slice, so they are requested only if that
 * slice does not hold them yet. The tab passes its own loading state, which is combined with that
 * of the subjects.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserSuggestedSubjects } from '../../core/shared/actions.ts';
import { pickSidebarItems } from '../../core/shared/pickSidebarItems.ts';
import { selectShared } from '../../core/shared/selectors.ts';
import { slugify } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { Swiper } from '../../ui/kit/scrolling/Swiper.tsx';
import './subjectsSlider.css';

/** The user's subjects, and the way to all others. */
export function SubjectsSlider({ loading }: { loading: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { suggestedSubjects, loadingSuggestedSubjects } = useSelector(selectShared);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that failed is sent again with the next visit
  useEffect(() => {
    // Subjects that are held or on their way are not asked for again. If the two values were
    // dependencies, a failed request would lower the loading flag, run this effect and send the
    // request again, over and over.
    if (!suggestedSubjects && !loadingSuggestedSubjects) dispatch(getUserSuggestedSubjects());
  }, [dispatch]);
  // Before the reply, and after a failure, `suggestedSubjects` is empty; the defaults then give
  // two empty arrays in place of an error.
  const { primary_subjects = [], default_subjects = [] } = suggestedSubjects ?? {};
  const subjects = pickSidebarItems(primary_subjects, default_subjects);
  // Waiting for both lets the slider change from skeletons to links no earlier than the rest of
  // the tab.
  const isLoading = loading || loadingSuggestedSubjects;
  // Either five placeholders or the real subjects come first. The button to all subjects is
  // outside that choice, so it can be used while loading and also when there are no subjects.
  return (
    <Swiper
      className="subjects-slider"
      items={[
        ...(isLoading
          ? [1, 2, 3, 4, 5].map((place) => <Skeleton key={`place ${place}`} className="subject-link" />)
          : subjects.map(({ id, name, icon_url }) => (
              <CustomLink key={id} to={`/subjects/${id}/${slugify(name)}`} className="subject-link">
                <IconImage url={icon_url} />
                {name}
              </CustomLink>
            ))),
        <Button
          key="all"
          type="link"
          color="purple"
          tabIndex={0}
          iconName="chevron-right"
          link="/subjects"
          title={t('components.subjects_slider.all_subjects_btn')}
        />,
      ]}
    />
  );
}
