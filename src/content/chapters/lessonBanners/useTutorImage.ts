import { useState } from 'react';
import { randomInt } from '../../../core/random.ts';
import { TUTOR_IMAGES } from '../../../ui/pictures/illustrations.ts';

/** One of the tutors, who stays for as long as the banner does. */
export const useTutorImage = () => useState(() => TUTOR_IMAGES[randomInt(0, TUTOR_IMAGES.length - 1)])[0];
