import { useSelector } from 'react-redux';
import { type SecretsOfLink, selectLocation } from '../core/addresses/history.ts';

/** The tokens in the link from an e-mail that has led here. */
export function useSecretsOfLink() {
  const { state } = useSelector(selectLocation);
  return (state as SecretsOfLink | null)?.secretsOfLink ?? {};
}
