import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { removeSong } from '../../../ui/media/speech/actions.ts';
import { BarButton } from '../../shared/bars/BarButtons.tsx';

/** The bar until a word is turned over. It is as high as the one that follows, so that the word stays where it is. */
export function ViewTranslation({ show }: { show: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const turnOver = () => {
    dispatch(removeSong());
    show();
  };
  return (
    <div className="bottom-bar">
      <div className="in-mind-block">
        <span className="text hidden">{t('exercise.in_mind_bar.title')}</span>
        <div className="btn-group right">
          <BarButton title={t('exercise.view_translation_btn')} onClick={turnOver} />
        </div>
      </div>
    </div>
  );
}
