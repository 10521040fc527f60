import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { createNotification } from '../../../core/failures/toasts.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { upvoteAnswer } from '../../community/actions.ts';
import type { QnaAnswer } from '../../records.ts';

/**
 * The viewer's like of an answer, and the number of all. It shows before the server knows. Each press changes it there
 * as well, so whatever their order, a press that could not be saved is taken back by one more change here.
 */
export function useLike({ id, qna_votes_count = 0, is_upvoted, is_own_answer }: QnaAnswer) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [like, setLike] = useState({ isOn: Boolean(is_upvoted) && !is_own_answer, count: qna_votes_count });
  const flip = () => setLike(({ isOn, count }) => ({ isOn: !isOn, count: count + (isOn ? -1 : 1) }));
  const press = () => {
    if (is_own_answer)
      return dispatch(createNotification({ title: t('q_a.answer_card.upvote_notification'), error: true }));
    flip();
    dispatch(upvoteAnswer({ answerId: id, errorCallback: flip }));
  };
  return { ...like, press };
}
