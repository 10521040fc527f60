/*
 * Shows the explanation held in the onboarding state as a dialog, with a spinner until its slides
 * are there. Several slides get buttons for moving between them, whereas a single slide gets the
 * buttons that the server describes. The place in the sequence is local state, while opening,
 * loading and the slides themselves live in the store. New slides reset the place and may also
 * cause the user record to be reloaded.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { getUserData } from '../../core/user/actions.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { clearOnboardingModal, closeOnboardingModal } from './actions.ts';
import type { ExplanationBlock } from './records.ts';
import { selectOnboardingModal } from './reducer.ts';
import './onboardingModal.css';

/** Explains something in one slide or several, which the server holds. Any screen can open it. */
export default function OnboardingModal() {
  const dispatch = useDispatch();
  const { open, loading, data: slides, parentModalOnClose } = useSelector(selectOnboardingModal);
  const [index, setIndex] = useState(0);
  // An index left over from a longer explanation could point past the end of a shorter one: index
  // 2 has no slide in a set of two.
  useOnChange(slides, () => setIndex(0));
  useSeenRecord(slides);

  // `loading` has to be tested because a new request leaves the former slides in the store;
  // without the test they would show again until the answer comes. An empty list gives undefined
  // as well.
  const slide = loading ? undefined : slides[index];
  const close = () => dispatch(closeOnboardingModal());
  // Returns a click handler for a button's address. With an address it navigates, closes the
  // dialog and then runs the callback of the opener; without one it only closes, and the callback
  // is not run.
  const follow = (url: string | undefined) => () => {
    if (url) navigate(url);
    close();
    if (url) parentModalOnClose?.();
  };
  // A single slide without button titles gets no footer, but two or more slides need one even
  // without titles, because they are moved through with it.
  const hasButtons = Boolean(
    slide && (slides.length > 1 || slide.primary_button_title || slide.secondary_button_title),
  );
  // Closing and clearing are separate: `onClose` only marks the dialog as closed and keeps the
  // slides, while `clearState` puts back the initial state, including the callback of the opener.
  return (
    <Modal
      type="image"
      className="onboarding-modal explanation-modal"
      isOpen={open}
      title={slide?.title}
      imgModalUrl={slide?.image_url}
      imgBgColor={slide?.background_color}
      showCancel={false}
      showSubmit={false}
      customFooter={
        hasButtons &&
        slide &&
        (slides.length > 1 ? (
          <SlideButtons count={slides.length} index={index} onChange={setIndex} onDone={close} />
        ) : (
          <LeadingButtons slide={slide} follow={follow} />
        ))
      }
      onClose={close}
      clearState={() => dispatch(clearOnboardingModal())}
    >
      {slide ? (
        // All lie on one another, so that the buttons keep their place.
        <div className="onboarding-bodies">
          {slides.map((one, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a slide is its place
            <div key={place} className={joinClasses(one !== slide && 'other')}>
              <SlideBody {...one} />
            </div>
          ))}
        </div>
      ) : (
        <Spinner />
      )}
    </Modal>
  );
}

/** The server has noted that the user has seen these slides. */
function useSeenRecord(slides: ExplanationBlock[]) {
  const dispatch = useDispatch();
  const isLoggedIn = useIsLoggedIn();
  // An effect event reads the current login state without making it a dependency. Logging in while
  // the same slides are held therefore causes no reload.
  const reload = useEffectEvent(() => {
    const [first] = slides;
    // Matters for a single slide: a primary button with a title but no address can only close the
    // dialog. Such a slide leads to a reload, one whose button has an address does not, and
    // several slides always do if the user is logged in.
    const isOnlyClosed = first?.primary_button_title && !first.primary_button_url;
    if (isLoggedIn && (slides.length > 1 || isOnlyClosed)) dispatch(getUserData());
  });
  // The list is empty at the start and after clearing, and then there is nothing that could have
  // been seen.
  useEffect(() => {
    if (slides.length) reload();
  }, [slides]);
}

/**
 * The text of a bullet is its key, so the texts must differ within a slide. A hint with an icon
 * but no description is left out.
 */
const SlideBody = ({ text, bullets = [], hint }: ExplanationBlock) => (
  <>
    {text && <p className="desc">{text}</p>}
    {bullets.length > 0 && (
      <ul className="onboarding-bullets">
        {bullets.map((bullet) => (
          <li key={bullet.text} className={joinClasses(bullet.grayed_out && 'closed')}>
            <Icon name={bullet.grayed_out ? 'lock-closed' : 'check'} />
            {bullet.text}
          </li>
        ))}
      </ul>
    )}
    {hint?.description && (
      <p className="onboarding-hint">
        <Icon name={hint.icon || 'lightbulb-on'} />
        {hint.description}
      </p>
    )}
  </>
);

interface SlideButtonsProps {
  count: number;
  index: number;
  onChange: (index: number) => void;
  onDone: () => void;
}

function SlideButtons({ count, index, onChange, onDone }: SlideButtonsProps) {
  const { t } = useTranslation();
  // With a count of 3, index 2 is the last: the button then calls `onDone` instead of asking for
  // index 3, which has no slide.
  const isLast = index === count - 1;
  return (
    <div className="onboarding-slides">
      {index > 0 && (
        <Button
          type="link"
          color="purple"
          btnType="button"
          tabIndex={0}
          title={t('modals.onboarding.previousBtnTitle')}
          onClick={() => onChange(index - 1)}
        />
      )}
      <span className="dots" role="img" aria-label={`${index + 1} / ${count}`}>
        {Array.from({ length: count }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          <span key={place} className={joinClasses('dot', place === index && 'active')} />
        ))}
      </span>
      <Button
        btnType="button"
        tabIndex={0}
        title={t(isLast ? 'modals.onboarding.closeBtnTitle' : 'modals.onboarding.nextBtnTitle')}
        onClick={isLast ? onDone : () => onChange(index + 1)}
      />
    </div>
  );
}

interface LeadingButtonsProps {
  slide: ExplanationBlock;
  /**
   * Called while rendering to make the handler, not on the click itself.
   */
  follow: (url: string | undefined) => () => void;
}

/**
 * A button needs a title to appear; an address alone is not enough. A primary button without an
 * address shows the translated closing title in place of the one from the server.
 */
function LeadingButtons({ slide, follow }: LeadingButtonsProps) {
  const { t } = useTranslation();
  const { primary_button_title, primary_button_url, secondary_button_title, secondary_button_url } = slide;
  return (
    <div className="onboarding-links">
      {secondary_button_title && (
        <Button
          color="grey"
          btnType="button"
          tabIndex={0}
          title={secondary_button_title}
          onClick={follow(secondary_button_url)}
        />
      )}
      {primary_button_title && (
        <Button
          btnType="button"
          tabIndex={0}
          title={primary_button_url ? primary_button_title : t('modals.onboarding.closeBtnTitle')}
          onClick={follow(primary_button_url)}
        />
      )}
    </div>
  );
}
