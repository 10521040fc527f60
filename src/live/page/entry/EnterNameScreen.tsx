/*
 * The waiting room as a player sees it, before and after giving a name. Whether the room in the
 * store has a live_battle_room_user decides between the form and the confirmation, so joining
 * shows as soon as that record arrives. The form trims the name, locks itself and passes the name
 * to initialMessage; new incoming data unlocks it again.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useFollowing, useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { jetpackWithoutBgIcon } from '../../../ui/pictures/illustrations.ts';
import type { LiveBattleParticipant } from '../../records.ts';
import { selectBattleRoom } from '../../room/selectors.ts';
import { LiveHeader } from '../frame/LiveHeader.tsx';
import type { ScreenProps } from '../screenProps.ts';
import './enterName.css';

interface EnterNameScreenProps extends ScreenProps {
  /** Joins the room under a name. */
  initialMessage: (nickname: string) => void;
}

/** Players say who they are, and then wait for the host to start. */
export function EnterNameScreen({ incomingData, initialMessage }: EnterNameScreenProps) {
  const room = useSelector(selectBattleRoom);
  // Missing also while there is no room yet, and then the form is shown. Before joining, the
  // header closes at once; afterwards its close button opens the modal that asks first.
  const player = room?.live_battle_room_user;
  return (
    <PageMain className={joinClasses('page-wrap live-page enter-name-page', !player && 'with-input')}>
      <LiveHeader
        type="user"
        title={room?.title}
        subject={room?.subject}
        players={incomingData.participants_count}
        close={!player}
      />
      <div className="live-content">
        <img className="enter-name-picture hide-xs" src={jetpackWithoutBgIcon} alt="" />
        {player ? (
          <Joined player={player} />
        ) : (
          <NameForm
            suggestedName={room?.user_first_name ?? ''}
            incomingData={incomingData}
            initialMessage={initialMessage}
          />
        )}
      </div>
    </PageMain>
  );
}

/**
 * Nothing here leads on: the player stays until the page receives another screen.
 */
function Joined({ player: { nickname, profile_image } }: { player: LiveBattleParticipant }) {
  const { t } = useTranslation();
  return (
    <div className="joined" role="status">
      <Avatar
        size="medium"
        image={profile_image?.image_url}
        letter={profile_image?.profile_letter}
        backgroundColor={profile_image?.profile_color}
      />
      <p className="joined-name">{truncateText(nickname)}</p>
      <h2 className="live-big-title">{t('live_battle.set_name.success_title')}</h2>
      <p>{t('live_battle.set_name.success_description')}</p>
    </div>
  );
}

const longestName = 64;

function NameForm({ suggestedName, incomingData, initialMessage }: EnterNameScreenProps & { suggestedName: string }) {
  const { t } = useTranslation();
  // The suggestion is empty while the room is not there, and can arrive after the form has been
  // drawn. A plain useState would keep that first empty value.
  const [name, setName] = useFollowing(suggestedName);
  const [isSubmitting, setIsSubmitting] = useState(false);
  // Any new incoming data ends the waiting, so the field can be used again if the player has still
  // not joined.
  useOnChange(incomingData, () => setIsSubmitting(false));
  // The name that counts: "  Ann " is sent as "Ann", and three spaces become empty, which hides
  // the button.
  const trimmed = name.trim();
  const submit = () => {
    // Enter calls submit without passing through the button, so the button's disabled state alone
    // would not stop an empty name. An Enter that only completes a composed character, as in
    // Japanese input, does not come here.
    if (!trimmed || isSubmitting) return;
    // Locks the field and turns the button to loading until data comes in, so that one name is not
    // sent twice.
    setIsSubmitting(true);
    initialMessage(trimmed);
  };
  return (
    <div className="name-form">
      <h2 className="live-big-title">{t('live_battle.set_name.title')}</h2>
      <Input
        type="text"
        name="nickname"
        className="name-field"
        label={t('live_battle.set_name.name_field')}
        inputLength={longestName}
        disabledError
        value={name}
        disabled={isSubmitting}
        onChange={setName}
        onKeyDown={(event) => event?.key === 'Enter' && !event.nativeEvent.isComposing && submit()}
        actionNode={
          <Button
            btnType="button"
            color="green"
            iconName="arrow-forward"
            className={trimmed ? undefined : 'hidden'}
            tabIndex={0}
            aria-label={t('live_battle.footer.next_btn')}
            disabled={!trimmed}
            loading={isSubmitting}
            onClick={submit}
          />
        }
      />
    </div>
  );
}
