import { useState } from 'react';

/** A state that takes the value of a property whenever that changes, and goes its own way in between. */
export function useFollowing<T>(property: T) {
  const [state, setState] = useState(property);
  const [followed, setFollowed] = useState(property);
  if (property !== followed) {
    setFollowed(property);
    setState(property);
  }
  return [state, setState] as const;
}
