/*
 * Carries out the requests of the picture dialog: it loads the offered colours and saves a colour
 * or a picture to the user's record. The answer to a save is not used; the record is loaded again
 * instead. Failures are shown as a notification and lead to the matching error action.
 */
import { getUserData } from '../../../core/user/actions.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { every, fetches, shows } from '../../../core/workers.ts';
import {
  getPreferredColors,
  getPreferredColorsError,
  getPreferredColorsSuccess,
  setAvatarColor,
  setAvatarColorError,
  setAvatarColorSuccess,
  setAvatarImage,
  setAvatarImageError,
  setAvatarImageSuccess,
} from './actions.ts';

export const pictureWatchers = [
  fetches(
    getPreferredColors,
    () => ['users/profile_colors'],
    ({ profile_colors }: { profile_colors: string[] }) => getPreferredColorsSuccess(profile_colors),
    shows('notification', getPreferredColorsError),
  ),

  every(
    setAvatarColor,
    async ({ selectedColor }, { apiRequest, put, select }) => {
      // The null takes the picture away, which sending the colour alone would not ask for.
      const user = { preferred_profile_color: selectedColor, remote_profile_image_url: null };
      await apiRequest(`users/${select(selectUser).id}`, 'PUT', { user });
      // The PUT has been answered by now, so the reload cannot overtake it and bring back the old
      // look.
      put(getUserData());
      put(setAvatarColorSuccess());
    },
    shows('notification', setAvatarColorError),
  ),

  every(
    setAvatarImage,
    async ({ publicLink }, { apiRequest, put, select }) => {
      const user = { remote_profile_image_url: publicLink };
      await apiRequest(`users/${select(selectUser).id}`, 'PUT', { user });
      put(getUserData());
      put(setAvatarImageSuccess());
    },
    shows('notification', setAvatarImageError),
  ),
];
