/*
 * Builds a fixed page out of translated texts; nothing is fetched or stored. One button leads to
 * the root of the site, and a link below goes to the support address that is looked up by its key.
 * The head of the page gets the same message as the heading, in the place where the question's
 * title would stand, along with 410, the HTTP status for something gone.
 */
import { getSupportLink } from '../../../core/addresses/links.ts';
import { navigate } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { qnaSingleIcon } from '../../../ui/pictures/illustrations.ts';

/** In place of a question that a tutor has removed. Search engines hear that it is gone for good. */
export function RemovedQuestion({ isPublic }: { isPublic?: boolean }) {
  // The page title is handed on as a key, but the text put into it has to be translated here.
  const { t } = useTranslation();
  return (
    <PageMain className="removed-question" isPublic={isPublic}>
      <HelmetWrapper
        title="titles.question_details"
        titleProps={{ questionTitle: t('question_details.has_been_removed') }}
        prerenderStatusCode="410"
      />
      <EmptyState
        isWholePage
        image={qnaSingleIcon}
        title={t('question_details.has_been_removed')}
        description={t('question_details.removed_description')}
        btnTitle={t('question_details.back_to_home')}
        hideIcon
        handleOnClick={() => navigate('/')}
      />
      <CustomLink linkOutside to={getSupportLink('zendesk_removed_question_or_answer_url')}>
        {t('question_details.what_rules')}
      </CustomLink>
    </PageMain>
  );
}
