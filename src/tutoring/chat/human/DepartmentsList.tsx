/*
 * Shows the subjects with their availability and hands the chosen one to its parent, which owns
 * the list and decides what follows. What appears depends on two things: a closed message from the
 * user's record, which takes the place of the subjects, and whether any departments have come in
 * yet.
 */
import { useSelector } from 'react-redux';
import { ONLINE_STATUSES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import type { Department } from './supportWidget.ts';
import './departmentsList.css';

interface Props {
  /**
   * Empty counts as still loading and shows the spinner, unless there is a closed message.
   */
  departments: Department[];
  onChoose: (department: Department) => void;
  onClose: () => void;
}

/** The subjects in which one can chat with a human tutor. */
export function DepartmentsList({ departments, onChoose, onClose }: Props) {
  const { t } = useTranslation();
  // When set, it replaces the description and suppresses both the spinner and the list, even if
  // departments are there.
  const { tutor_chat_closed_message: closedMessage } = useSelector(selectUser);
  return (
    <section className="departments-list">
      <header>
        <div>
          <h3>{t('modals.ai_chat_modal.departments.title')}</h3>
          <p>{closedMessage || t('modals.ai_chat_modal.departments.description')}</p>
        </div>
        <IconButton icon="close" tooltip={t('general.close')} onClick={onClose} />
      </header>
      {departments.length === 0 && !closedMessage ? (
        <div className="departments-spinner">
          <Spinner classname="medium" />
        </div>
      ) : (
        !closedMessage && (
          <ul className="list-section">
            {departments.map((department) => {
              // A department that is not online stays visible with a grey label, but its button is
              // disabled and so cannot reach onChoose.
              const isOnline = department.status === ONLINE_STATUSES.ONLINE;
              return (
                <li key={department.id}>
                  <button type="button" disabled={!isOnline} onClick={() => onChoose(department)}>
                    {department.name}
                    <Label
                      title={t(isOnline ? 'tutor_chat.available' : 'tutor_chat.not_available')}
                      color={isOnline ? 'green' : 'grey'}
                    />
                  </button>
                </li>
              );
            })}
          </ul>
        )
      )}
    </section>
  );
}
