import {
  bookIcon,
  extraOptionsIcon,
  jetpackWithoutBgIcon,
  practicePerTopicIcon,
} from '../../../ui/pictures/illustrations.ts';

/** The more was right at once, the better the mood. After a bad run the bird studies on, and nobody is laughed at. */
export function chooseBird(share: number) {
  if (share === 1) return extraOptionsIcon;
  if (share >= 0.75) return jetpackWithoutBgIcon;
  return share >= 0.55 ? practicePerTopicIcon : bookIcon;
}
