import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { selectLiveBattle } from '../room/selectors.ts';

/** What the viewer has given on this page. It is gone when the server refuses it: then another answer can be given. */
export function useOwnAnswer<A>(onRefused?: () => void) {
  const [own, setOwn] = useState<A>();
  useOnChange(useSelector(selectLiveBattle).refusedAnswers, () => {
    setOwn(undefined);
    onRefused?.();
  });
  return [own, setOwn] as const;
}
