/*
 * Draws one answer with its author, body, pictures and a footer, and hands its whole props on to
 * the like button and the menu, which pick out what they need. Without a body the card still
 * stands, but the pictures and the tutor's mark are left out with it. For a visitor the menu is
 * missing, and both the like button and the invitation in the body ask to register instead. The
 * like has its state in `LikeButton`, while changing and reporting are left to the caller and to a
 * dialog opened through the store.
 */
import { memo } from 'react';
import { useDispatch } from 'react-redux';
import { BRAND_NAME } from '../../../core/settings.ts';
import { stripHtmlTags } from '../../../core/text/html.ts';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { toggleReportModal } from '../../community/reporting/actions.ts';
import type { QnaAnswer, QnaUser } from '../../records.ts';
import { Attachments } from '../Attachments.tsx';
import { Author } from '../Author.tsx';
import { getQuestionPath } from '../questions/questionPath.ts';
import { Standing } from '../Standing.tsx';
import { AnswerBody } from './AnswerBody.tsx';
import { useLike } from './useLike.ts';
import './answerCard.css';

interface AnswerCardProps {
  answer: QnaAnswer;
  /** Away from its question the card shows it, and leads to it. */
  withQuestion?: boolean;
  /** Only below its question can an answer be changed. */
  onChange?: (answer: QnaAnswer) => void;
  /** It stands on its author's public page. */
  isPublicProfile?: boolean;
  /** That is the page of a tutor, whose answers nobody likes. */
  tutor?: boolean;
  /** The viewer is a visitor. */
  isPublic?: boolean;
  /**
   * Called with true when a visitor presses the like button or the invitation in the body. It is
   * optional, and without it those presses do nothing.
   */
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/**
 * `memo` compares the props by identity, so a caller that passes a new `onChange` with every
 * render has the card drawn each time. A like redraws only its button, since its state lives
 * there.
 */
export const AnswerCard = memo(function AnswerCard(props: AnswerCardProps) {
  const { answer, withQuestion, isPublicProfile, isPublic, tutor } = props;
  const { body, user, correct, qna_question: question, from_tutor } = answer;
  const { t } = useTranslation();
  // The link over the card and the question beside it need the question's record as well as
  // `withQuestion`. In the line below the name, the tutor comes before the employee: an employee
  // whose answer has `from_tutor` is shown as a tutor, and only somebody who is neither gets a
  // standing and points.
  return (
    <article className={joinClasses('community-answer', withQuestion && 'with-question')}>
      {withQuestion && question && (
        <CardLink
          to={getQuestionPath(question.id, truncateText(question.contents))}
          title={truncateText(question.contents)}
          className="hidden-link"
        />
      )}
      <div className="answer-card-content">
        {user && (
          <Author user={user} isVerified={user.employee} isPublic={isPublic} isAvatarPlain={isPublicProfile}>
            {from_tutor || tutor ? (
              t('q_a.answer_card.tutor', { brandName: BRAND_NAME })
            ) : user.employee ? (
              t('q_a.answer_card.employee', { brandName: BRAND_NAME })
            ) : (
              <>
                <Standing user={user} />
                <Points user={user} />
              </>
            )}
          </Author>
        )}
        <AnswerBody
          body={body}
          isRichText={isRichText(answer)}
          signUp={isPublic ? () => props.setIsOpenRegisterModal?.(true) : undefined}
        />
        {body && <Attachments attachments={answer.qna_attachments} />}
        <footer>
          {!tutor && <LikeButton {...props} />}
          {body && correct && (
            <span className="highlighted-mark">
              <Icon name="verified" />
              {t('q_a.answer_card.highlighted_by_tutor')}
            </span>
          )}
          {!isPublic && <AnswerMenu {...props} />}
        </footer>
      </div>
      {withQuestion && question && (
        <aside>
          <strong>{t('q_a.answer_card.answer_to')}</strong>
          <p>{question.contents}</p>
        </aside>
      )}
    </article>
  );
});

/** Those who work for the service write with an editor of their own. */
const isRichText = ({ user, from_tutor }: QnaAnswer) => Boolean(user?.employee || from_tutor);

/** Their meaning stands on a page of its own. The rank gives way to what the author is proud of. */
const Points = ({ user }: { user: QnaUser }) => (
  <CustomLink to="/questions/how-it-works">
    {user.highlighted_achievement ? user.qna_points : user.qna_rank_and_points_display}
  </CustomLink>
);

/**
 * A visitor's press never reaches `press`, so the count stays and nothing is sent.
 */
function LikeButton({ answer, isPublic, setIsOpenRegisterModal }: AnswerCardProps) {
  const { t } = useTranslation();
  // The hook takes the count from the answer only when the button mounts; after that it follows
  // the presses. With 4 likes and none from the viewer, a press shows 5, and a second press, or a
  // failed save, shows 4 again. On the viewer's own answer a press only brings a notification.
  const { isOn, count, press } = useLike(answer);
  return (
    <button
      type="button"
      className={joinClasses('like-btn', isOn && 'active')}
      aria-pressed={isOn}
      aria-label={`${t('general.likes')}: ${count}`}
      onClick={() => (isPublic ? setIsOpenRegisterModal?.(true) : press())}
    >
      <Icon name="thumb-up" />
      {count}
    </button>
  );
}

/**
 * Offers to change or report the answer, and is drawn only if at least one of the two is possible.
 * An answer with `can_edit` but no `onChange`, and with `can_flag` but marked `correct`, has no
 * menu at all.
 */
function AnswerMenu({ answer, onChange }: AnswerCardProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A withheld answer has no body but may still be reported, so the default gives the menu's title
  // a string to work on.
  const { id, body = '', can_edit, can_flag, correct } = answer;
  // The permission alone is not enough: where the caller passes no `onChange`, nobody would handle
  // the change.
  const mayChange = can_edit && onChange;
  // An answer highlighted by a tutor cannot be reported, even if `can_flag` is set.
  const mayReport = can_flag && !correct;
  // Without this the button would open a menu with no entries.
  if (!mayChange && !mayReport) return null;
  const report = () => dispatch(toggleReportModal({ open: true, reportType: 'answer', reportItemId: id }));
  return (
    <div className="answer-card-menu">
      <IconMenu
        icon="more-vert"
        tooltip={t('general.more_options')}
        title={truncateText(isRichText(answer) ? stripHtmlTags(body) : body)}
      >
        <DropdownSection>
          {mayChange && <MenuEntry iconName="writing" title={t('general.change')} onClick={() => onChange(answer)} />}
          {mayReport && <MenuEntry iconName="flag" title={t('general.report')} onClick={report} />}
        </DropdownSection>
      </IconMenu>
    </div>
  );
}
