/*
 * Asks a new user one question with picture cards as answers, and moves on when no answer is owed.
 * User data is requested first; the flag in it decides between loading the answers and finishing
 * the steps. A click dispatches selectMotivation, and its worker then leads away from the page,
 * whether or not the request succeeds.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import {
  advertIcon,
  appleIcon,
  backpackIcon,
  familyPictureIcon,
  groupIcon,
  mugIcon,
  planetsIcon,
} from '../../ui/pictures/illustrations.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { getMotivationsDataRequest, selectMotivation } from './actions.ts';
import { finishSignUpSteps } from './finishSignUpSteps.ts';
import { StepPage } from './StepPage.tsx';
import './referrerDetails.css';

export default function ReferrerDetails() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id, needs_to_choose_referrer, needs_to_verify_email } = useSelector(selectUser);
  // Undefined means that the user has not loaded yet. Without the check of id, a missing flag
  // would read as false and the page would be left before the answer is known.
  const isOwed = id ? Boolean(needs_to_choose_referrer) : undefined;

  useEffect(() => {
    dispatch(getUserData(true));
  }, [dispatch]);
  // The comparison with false is deliberate: undefined has to wait. The effect depends on the one
  // flag that finishSignUpSteps reads, so other changes to the user do not run it again.
  useEffect(() => {
    if (isOwed) dispatch(getMotivationsDataRequest());
    else if (isOwed === false) finishSignUpSteps({ needs_to_verify_email });
  }, [isOwed, needs_to_verify_email, dispatch]);

  return (
    <StepPage image={groupIcon} isOwed={isOwed}>
      <HelmetWrapper title="titles.referrer_details" />
      <div className="referrer-question">
        <h1>{t('referrer_details.title')}</h1>
        <p>{t('referrer_details.desc')}</p>
      </div>
      <Motivations />
    </StepPage>
  );
}

/** One click answers: it disables all cards, and the chosen one shows a spinner. */
function Motivations() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { motivationData, motivationDataLoading } = useSelector(selectSignUp);
  // Compared with undefined below, not tested for truth, so that even an id of 0 would count as a
  // choice. It is not reset here: the cards stay disabled until the page is left.
  const [chosen, setChosen] = useState<number>();
  const user = useSelector(selectUser);
  // Missing data counts as loading, which covers the time before the page's effect has requested
  // the answers.
  if (motivationDataLoading || !motivationData) return <Spinner classname="medium" />;
  // A question without answers must not keep anybody from learning.
  if (motivationData.length === 0)
    return <Button title={t('sign_up_education.continue')} tabIndex={0} onClick={() => finishSignUpSteps(user)} />;
  return (
    <ul className="motivations">
      {motivationData.map(({ id, title, image }) => (
        <li key={id}>
          <button
            type="button"
            className={`motivation ${chosen === undefined ? '' : 'disabled'}`}
            disabled={chosen !== undefined}
            aria-busy={chosen === id}
            onClick={() => {
              setChosen(id);
              dispatch(selectMotivation(id));
            }}
          >
            {chosen === id ? (
              <Spinner classname="medium" />
            ) : (
              <>
                <img src={getMotivationImage(image)} alt="" />
                {title}
              </>
            )}
          </button>
        </li>
      ))}
    </ul>
  );
}

const images = new Map([
  ['advert', advertIcon],
  ['apple', appleIcon],
  ['backpack', backpackIcon],
  ['family_picture', familyPictureIcon],
  ['mug', mugIcon],
]);
/**
 * The name comes with the motivation. "mug" gives mugIcon; a name that is not in the map gives
 * planetsIcon, so a new answer still has a picture.
 */
const getMotivationImage = (name: string) => images.get(name) ?? planetsIcon;
