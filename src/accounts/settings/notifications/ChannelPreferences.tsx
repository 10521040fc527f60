/*
 * Draws the switches of one channel, grouped under category headings. Turning a switch dispatches
 * a change with the new position, the term and the channel. The switch keeps no position of its
 * own: it moves when the settings reducer has taken in the change and the preferences prop comes
 * back altered.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Switch } from '../../../ui/kit/display/Switch.tsx';
import { updateNotificationPreferences } from '../actions.ts';
import type { NotificationPreference } from '../records.ts';

/**
 * The order here is the order on the page. A preference whose category is not listed gets no
 * switch.
 */
const categories = [
  { category: 'group', title: 'general.groups_c' },
  { category: 'qna', title: 'general.question_c' },
  { category: 'streaks_and_freezes', title: 'general.streaks' },
  { category: 'result', title: 'general.results' },
  { category: 'other', title: 'general.other_c' },
] as const;

/** A switch for each kind of event, by category. */
export function ChannelPreferences({ preferences }: { preferences: readonly NotificationPreference[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { can_access_qna } = useSelector(selectUser);
  return categories.map(({ category, title }) => {
    const ofCategory = preferences.filter(({ action }) => action.category === category);
    // An empty group would leave a heading with no switches. Without can_access_qna the question
    // group is left out, even when there are preferences for it.
    if (ofCategory.length === 0 || (category === 'qna' && !can_access_qna)) return null;
    return (
      <fieldset key={category} className="notification-category">
        <legend>{t(title)}</legend>
        {ofCategory.map(({ channel, enabled, action: { term, description } }) => (
          <Switch
            key={term}
            title={description}
            checked={enabled}
            onChange={(checked) => dispatch(updateNotificationPreferences(checked, term, channel))}
          />
        ))}
      </fieldset>
    );
  });
}
