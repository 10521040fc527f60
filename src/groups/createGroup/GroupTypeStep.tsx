/*
 * Lets the user pick the type of a new group from two radio buttons with pictures. It holds no
 * state: the choice goes up through `choose` and comes back as `chosen`, and the dialog moves on
 * only when its own button is pressed.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { groupIcon, teachersAndSubjectsIcon } from '../../ui/pictures/illustrations.ts';
import type { GroupType } from './actions.ts';

interface GroupTypeStepProps {
  /**
   * Undefined until the first pick; no button is checked then, and the dialog keeps its own button
   * disabled.
   */
  chosen?: GroupType;
  choose: (type: GroupType) => void;
}

/**
 * `as const` keeps the types as literals, so `choose` accepts them and the translation keys stay
 * exact.
 */
const types = [
  { type: 'default', picture: groupIcon },
  { type: 'institute', picture: teachersAndSubjectsIcon },
] as const;

/** For whom the new group is: for everybody, or for the pupils of a school. */
export function GroupTypeStep({ chosen, choose }: GroupTypeStepProps) {
  const { t } = useTranslation();
  return (
    <>
      <p className="group-type-text">{t('modals.create_group_modal.select_type_description')}</p>
      <div className="group-types">
        {types.map(({ type, picture }) => (
          <Checkbox
            key={type}
            type="radio"
            name="groupType"
            className={type === chosen ? 'chosen' : undefined}
            checked={type === chosen}
            onChange={() => choose(type)}
            text={
              <>
                <img src={picture} alt="" />
                <span className="title">{t(`modals.create_group_modal.type_switcher.title_${type}`)}</span>
                <span className="desc">{t(`modals.create_group_modal.type_switcher.description_${type}`)}</span>
              </>
            }
          />
        ))}
      </div>
    </>
  );
}
