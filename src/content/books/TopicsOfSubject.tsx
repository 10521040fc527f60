/*
 * Offers the way to a subject's topics in one of two forms: a bare link button beside a book of
 * type `next`, or a banner with a description beside any other.
 */
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Banner } from '../../ui/kit/display/Banner.tsx';
import { practicePerTopicIcon } from '../../ui/pictures/illustrations.ts';
import type { Subject } from '../records.ts';
import { getSubjectTopicsPath } from '../shared/paths.ts';

interface TopicsOfSubjectProps {
  /**
   * The caller has to check `has_topics` first. It is not looked at here, so a subject without
   * topics would be offered the link all the same.
   */
  subject: Subject;
  /** Its chapters have topics too, so that the others need no explanation. */
  isOfNextBook: boolean;
}

/** Leads from a book to all topics of its subject. */
export function TopicsOfSubject({ subject: { id, name }, isOfNextBook }: TopicsOfSubjectProps) {
  const { t } = useTranslation();
  // Both forms lead to this one path, the button through its `link` and the banner through a
  // handler that navigates.
  const path = getSubjectTopicsPath(id, name);
  if (isOfNextBook)
    return (
      <Button
        type="link"
        color="purple"
        className="find-topic-btn"
        iconName="search"
        tabIndex={0}
        title={t('book_details.search_topics_btn')}
        link={path}
      />
    );
  return (
    <Banner
      color="white"
      className="topics-banner"
      image={practicePerTopicIcon}
      imageDimensions={{ height: 120 }}
      title={t('book_details.action_banner.title', { subjectName: name })}
      label={t('general.new')}
      labelColor="blue"
      description={t('book_details.action_banner.description')}
      primaryBtnTitle={t('book_details.action_banner.btn')}
      primaryBtnColor="purple"
      handleOnClick={() => navigate(path)}
    />
  );
}
