import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { removeSong } from '../../../ui/media/speech/actions.ts';
import { BarButton } from '../../shared/bars/BarButtons.tsx';

interface Props {
  isShown: boolean;
  show: (isShown: boolean) => void;
}

/** Turns a word over. Until then it stands in the place of the bar, where every question is answered. */
export function ViewTranslation({ isShown, show }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const toggle = () => {
    dispatch(removeSong());
    show(!isShown);
  };
  return (
    <BarButton
      className="view-translation"
      color={isShown ? 'grey' : undefined}
      title={t('exercise.view_translation_btn')}
      aria-pressed={isShown}
      onClick={toggle}
    />
  );
}
