/*
 * Turns the address into one live battle page. The code from the address goes to the channel hook,
 * which gives back the contact, the current screen, the incoming data and the room; from these the
 * page works out a single screen name and hands it to LiveScreen. The same values decide whether
 * the bubbles, the notice about a lost line, the leave prompt and the modals appear. Leaving the
 * page clears the battle from the store.
 */
import { useEffect, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getOnboardingModalRequest } from '../../accounts/onboarding/actions.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { ONBOARDING_MODAL_TYPES } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { BubbleBG } from '../../ui/celebration/BubbleBG.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { clearLiveBattleState } from '../actions.ts';
import { isMember } from '../channel/channelState.ts';
import { useBattleChannel } from '../channel/useBattleChannel.ts';
import { LiveScreen } from './LiveScreen.tsx';
import { CloseRoomModal, ContinuePracticingModal, RoomSettingsModal } from './pieces.tsx';
import { useLeavePrompt } from './useLeavePrompt.ts';
import { usePreloading } from './usePreloading.ts';
import './livePage.css';

const roomCode = /^\d{6}$/;
/**
 * Steps that count as playing although no question is open for an answer.
 */
const stepsBetween = ['battle_start_countdown', 'question_results', 'question_skipped', 'interim_scores'];

/** A live battle, from typing the code to the podium, for its host and for the players. */
export default function LiveBattlePage({ parameters, pattern }: PageProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A malformed code becomes an empty one, so nothing below works with half a code: "123456"
  // stays, while "12345" and a missing parameter both give "".
  const code = roomCode.test(parameters.code ?? '') ? String(parameters.code) : '';
  const isOverview = code !== '' && pattern.endsWith('/answers-overview');
  const { contact, currentScreen, incoming, room, join, setIncomingData } = useBattleChannel(code, isOverview);
  const isLost = contact === 'lost' && !isOverview;
  useFocusAfterwards(isLost);
  useExplanation();
  usePreloading(room);

  // Only a code that is present but malformed is sent away; a missing one is the normal way to the
  // entry screen.
  const isWrongCode = parameters.code !== undefined && code === '';
  useEffect(() => {
    if (isWrongCode) navigateReplace('/live');
  }, [isWrongCode]);
  // The effect does nothing on arrival; its cleanup empties the battle state when the page
  // unmounts, so the next visit does not begin with the old room.
  useEffect(() => () => void dispatch(clearLiveBattleState()), [dispatch]);

  // Undefined while a valid code has no current screen yet; then only the spinner is drawn.
  const screen = isOverview ? 'answers_overview' : code ? currentScreen : 'enter_code';
  // Without the results on their own device, players keep the question, and see what has become of their answer.
  const isQuestionView =
    screen === 'question_in_progress' || (screen === 'question_results' && !room?.host && !incoming.with_results);
  // The waiting room counts only for members, so somebody who has not joined yet can go freely.
  // Final scores and the end screens are left out, as nothing is lost there.
  const isPlaying =
    isQuestionView ||
    (screen !== undefined && stepsBetween.includes(screen)) ||
    (screen === 'waiting_room' && isMember(room));
  const leave = useLeavePrompt(isPlaying && !isLost, Boolean(room?.host));
  const Notice = screen ? 'div' : 'main';

  return (
    <>
      <HelmetWrapper title="titles.live" description="titles.live" />
      {!isQuestionView && <BubbleBG />}
      {screen && (
        // On a lost line it stays below the notice, with all that has been typed.
        <div className="live-screen" inert={isLost}>
          <LiveScreen
            screen={screen}
            isHost={Boolean(room?.host)}
            isQuestionView={isQuestionView}
            incomingData={incoming}
            setIncomingData={setIncomingData}
            initialMessage={join}
          />
        </div>
      )}
      {(!screen || isLost) && (
        <Notice className={joinClasses('live-page live-page-spinner', screen && 'over')}>
          <Spinner classname="white large" />
          {isLost && <p role="status">{t('live_battle.connection_error_message')}</p>}
        </Notice>
      )}
      {isMember(room) && (
        <>
          {room?.host ? <RoomSettingsModal /> : <ContinuePracticingModal />}
          <CloseRoomModal leave={leave} />
        </>
      )}
    </>
  );
}

/** Whoever was typing when the notice came goes on there. */
function useFocusAfterwards(isCovered: boolean) {
  // A layout effect runs in the commit that makes the screen inert, before the browser paints, so
  // the field in use can still be noted. The cleanup gives the focus back.
  useLayoutEffect(() => {
    if (!isCovered) return;
    const focused = document.activeElement;
    return () => (focused as HTMLElement | null)?.focus();
  }, [isCovered]);
}

/** Slides tell users what a live battle is when they come here for the first time. */
function useExplanation() {
  const dispatch = useDispatch();
  const { viewed_one_off_explanation_blocks: viewed } = useSelector(selectUser);
  useEffect(() => {
    const identifier = ONBOARDING_MODAL_TYPES.ONBOARDING_LIVE;
    // An unknown list asks for nothing, whereas an empty list does bring up the slides.
    if (viewed && !viewed.includes(identifier)) dispatch(getOnboardingModalRequest({ identifier }));
  }, [viewed, dispatch]);
}
