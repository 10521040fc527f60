/*
 * Shows the call to action that goes with a finished diagnostic test, in one of two forms chosen
 * by whether a paused test exists. Resuming navigates straight to the exercise, while restarting
 * and testing again go up through testAgain to the parent, which owns the start dialog. The stop
 * button is the one control that talks to the server from here, by dispatching stopTest with the
 * finished exercise's id.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { pointerTestStandingIcon } from '../../../ui/pictures/illustrations.ts';
import { stopTest } from '../../questions/actions.ts';
import type { PausedTest } from '../../records.ts';
import { getTestProgress, resumeTest } from './pausedTest.ts';

interface ChapterTestBannerProps {
  /** The finished test. */
  exerciseId: number;
  /**
   * Null selects the form with the buttons for a new test and for stopping; a value selects resume
   * and restart, with a progress bar.
   */
  paused: PausedTest | null;
  /**
   * restartTestId is passed only for a restart and holds the paused exercise's id. Without it the
   * parent resumes a paused test if there is one.
   */
  testAgain: (options: { retest: boolean; restartTestId?: number }) => void;
}

/** Offers another test once everything has been practised, or goes on with the one that was begun. */
export function ChapterTestBanner({ exerciseId, paused, testAgain }: ChapterTestBannerProps) {
  const { t } = useTranslation();
  const title = t('test_banner.details_title');
  return (
    <section className="action-banner">
      <img src={pointerTestStandingIcon} alt="" />
      <div className="action-banner-texts">
        <h2>{title}</h2>
        <p>{paused ? t('test_banner.paused_description') : t('test_banner.details_description')}</p>
        {paused && <ProgressBar lineSize="medium" value={getTestProgress(paused)} aria-label={title} />}
      </div>
      <div className="action-banner-controls">
        {paused ? (
          <>
            <Button
              btnType="button"
              iconName="play-circle-filled"
              title={t('test_banner.resume_test_btn')}
              tabIndex={0}
              onClick={() => resumeTest(paused)}
            />
            <IconMenu icon="more-vert" tooltip={t('test_banner.dd_label')} title={t('test_banner.dd_label')}>
              <DropdownSection>
                <MenuEntry
                  iconName="replay"
                  title={t('test_banner.restart_test_btn')}
                  onClick={() => testAgain({ retest: true, restartTestId: paused.exercise_id })}
                />
              </DropdownSection>
            </IconMenu>
          </>
        ) : (
          <>
            <Button
              btnType="button"
              iconName="play-circle-filled"
              dataName="startDiagnosticTest"
              title={t('test_banner.do_again_test_btn')}
              tabIndex={0}
              onClick={() => testAgain({ retest: true })}
            />
            <StopButton exerciseId={exerciseId} />
          </>
        )}
      </div>
    </section>
  );
}

/** The learner needs no more practice. Once the server knows it, no topic is left to do. */
function StopButton({ exerciseId }: { exerciseId: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The part that phones leave out begins with the comma, which some languages have before it or after a space.
  const text = t('test_banner.stop_test_btn').replace(/,? <0>(, )?/, '<0>, ');
  // Set from the click until stopTest calls back; clicks in between are dropped, so one press
  // leads to one request at a time.
  const [isStopping, setIsStopping] = useState(false);
  const stop = () => {
    if (isStopping) return;
    setIsStopping(true);
    // The callback is the only thing that lowers the flag again, so the button stays inert until
    // stopTest has invoked it.
    dispatch(stopTest({ exerciseId, callback: () => setIsStopping(false) }));
  };
  // The span takes the place of tag 0 in the text, so whatever stands inside that tag gets the
  // hide-xs class. The replacement above moves the comma in as well: "Stop, <0>all done</0>" and
  // "Stop <0>, all done</0>" both become "Stop<0>, all done</0>", and hiding the span leaves a
  // plain "Stop" without a dangling comma.
  return (
    <Button
      btnType="button"
      color="grey"
      title={<Trans defaults={text} components={[<span key="why" className="hide-xs" />]} />}
      tabIndex={0}
      onClick={stop}
    />
  );
}
