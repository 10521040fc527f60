/*
 * Offers two ways to practise behind one button: a learning path, or all questions of the topic.
 * The first opens a modal through the store, the second calls `practise` from the practice bar.
 * The button in the header has no click handler of its own, so practice begins with an entry of
 * the menu and not with the button.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { Topic } from '../records.ts';
import { toggleLearningPathCreateModal } from './learningPath/actions.ts';
import { useTopicChanges } from './useTopicChanges.ts';

interface PracticeMenuProps {
  topic: Topic;
  /** How long the questions take. */
  label?: string;
  /**
   * Shows as loading on the button of the header, not on the entry that was chosen.
   */
  isStarting: boolean;
  /**
   * Takes no arguments: the bar has already bound the topic, its level and its exercise.
   */
  practise: () => void;
}

/** Practises the topic alone, or what it builds on first. */
export function PracticeMenu({ topic, label, isStarting, practise }: PracticeMenuProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const changeTopic = useTopicChanges(topic.id);
  const createPath = () => {
    // The path is asked for at the level that the loaded topic has selected.
    const requestParams = { topic_id: topic.id, stream_id: topic.selected_stream_id };
    // The callback travels inside the action, so the modal needs no knowledge of this menu to pass
    // changes on to the topic.
    dispatch(toggleLearningPathCreateModal({ modalOpen: true, requestParams, callback: changeTopic }));
  };
  return (
    <Dropdown
      closeOnSelectItem
      menuHeight="auto"
      drawerTitle={t('general.practice')}
      customHeader={
        <Button
          color="green"
          iconName="play-circle-filled"
          btnType="button"
          dataName="startTopic"
          tabIndex={0}
          title={t('general.practice')}
          label={label}
          labelColor="white"
          loading={isStarting}
        />
      }
    >
      <DropdownSection>
        <MenuEntry
          iconName="ai"
          title={t('topic_details.create_learning_path_btn')}
          description={t('topic_details.create_learning_path_btn_description')}
          label={t('general.new')}
          labelColor="blue"
          onClick={createPath}
        />
        <MenuEntry
          iconName="play-circle-filled"
          title={t('topic_details.practice_all_btn')}
          description={label}
          onClick={practise}
        />
      </DropdownSection>
    </Dropdown>
  );
}
