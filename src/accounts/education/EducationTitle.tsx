import { useTranslation } from '../../core/translation/useTranslation.tsx';

/** New users are welcomed; the others are asked again for a new school year. */
export function EducationTitle({ isTeacher, isNewUser = false }: { isTeacher: boolean; isNewUser?: boolean }) {
  const { t } = useTranslation();
  const question = isTeacher ? 'at_what_level' : 'in_which_class';
  const reason = isTeacher ? 'title_for_teacher' : isNewUser ? 'title' : 'title_old';
  return (
    <>
      <h1>
        {t(isNewUser ? 'sign_up_education.welcome' : 'sign_up_education.welcome_back')}!{' '}
        {t(isNewUser ? `sign_up_education.${question}` : `sign_up_education.${question}_old`)}
      </h1>
      <p>{t(`sign_up_education.${reason}`)}</p>
    </>
  );
}
