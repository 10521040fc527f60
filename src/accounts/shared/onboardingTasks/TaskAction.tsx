/*
 * Turns a task into the control that carries it out: nothing, a menu for creating content, or a
 * button. The button follows the task's address if it has one and otherwise acts on cta, by
 * navigating, opening a dialog or hiding the tasks.
 */
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { FEATURES } from '../../../core/events/events.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { toggleCreateGroupModal } from '../../../groups/actions.ts';
import { CreateMenu } from '../../../lists/shared/CreateMenu.tsx';
import { setAiChatModal } from '../../../tutoring/actions.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { getOnboardingModalRequest } from '../../onboarding/actions.ts';
import type { OnboardingTask } from '../../onboarding/records.ts';

interface TaskActionProps {
  task: OnboardingTask;
  hideForGood: () => void;
}

/** The button that leads to a step. */
export function TaskAction({ task: { task_type, cta, cta_url, cta_text }, hideForGood }: TaskActionProps) {
  const dispatch = useDispatch();
  const { groups = [], can_use_chat } = useSelector(selectUser);
  // The phone's shell has no chat.
  if (!cta_text || (cta === 'tutor_chat' && !cta_url && IS_NATIVE)) return null;
  // The task type decides here before cta or cta_url is looked at.
  if (task_type === 'create_content')
    return (
      <CreateMenu title={cta_text} button={<Button btnType="button" tabIndex={0} iconName="add" title={cta_text} />} />
    );
  const run = () => {
    // An address wins over cta: a tutor_chat task with a cta_url navigates and opens no chat.
    if (cta_url) return navigate(cta_url);
    switch (cta) {
      case 'hide_onboarding':
        return hideForGood();
      case 'tutor_chat':
        return dispatch(
          can_use_chat
            ? setAiChatModal({ open: true })
            : getOnboardingModalRequest({ identifier: FEATURES.START_TUTOR_CHAT }),
        );
      case 'groups_or_group': {
        // With exactly one group, say id 7, the user goes straight to /groups/7. With none or
        // several they get the overview of active groups.
        const [group] = groups as { id: number }[];
        return navigate(group && groups.length === 1 ? `/groups/${group.id}` : '/groups/active');
      }
      case 'live_lesson':
        return navigate('/lessons');
      // A cta that is unknown or absent ends here too.
      default:
        return dispatch(toggleCreateGroupModal(true));
    }
  };
  return <Button btnType="button" tabIndex={0} title={cta_text} onClick={run} />;
}
