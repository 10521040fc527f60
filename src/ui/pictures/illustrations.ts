/* The addresses of the application's pictures, `public/static/<name>.svg`. They fit the light and the dark theme. */
export const advertIcon = '/static/advert.svg';
/**
 * Here the file's name keeps the word Icon. For the other constants that end in Icon, the file is
 * named after the rest of the constant, except for `notFoundIcon`.
 */
export const appIcon = '/static/appIcon.svg';
/**
 * Like the others, the address begins with a slash, so it does not depend on the path of the open
 * page. The test relies on that slash too, as it puts `public` directly before it.
 */
export const appleIcon = '/static/apple.svg';
export const astronautIcon = '/static/astronaut.svg';
export const backpackIcon = '/static/backpack.svg';
export const bookIcon = '/static/book.svg';
export const bookSelectionIcon = '/static/bookSelection.svg';
export const bookSelectionListIcon = '/static/bookSelectionList.svg';
export const brimoIcon = '/static/brimo.svg';
export const brimoWavingIcon = '/static/brimoWaving.svg';
export const couchIcon = '/static/couch.svg';
export const createListIcon = '/static/createList.svg';
export const cuttingIcon = '/static/cutting.svg';
export const examsIcon = '/static/exams.svg';
export const explanationVideoIcon = '/static/explanationVideo.svg';
/**
 * This address is reached in three ways: by this constant, by `getIllustration('extra_options')`
 * and through `OPTION_ICONS`. A change here reaches all three.
 */
export const extraOptionsIcon = '/static/extraOptions.svg';
export const familyPictureIcon = '/static/familyPicture.svg';
export const flameIcon = '/static/flame.svg';
export const floatingIcon = '/static/floating.svg';
export const floatingRectanglesIcon = '/static/floatingRectangles.svg';
export const folderIcon = '/static/folder.svg';
export const freezeIcon = '/static/freeze.svg';
export const glidingArrowIcon = '/static/glidingArrow.svg';
export const graffitiIcon = '/static/graffiti.svg';
export const groupIcon = '/static/group.svg';
export const halfpipeIcon = '/static/halfpipe.svg';
/**
 * The picture of the dialog that asks visitors to sign up. It is a file of its own, so a change to
 * it leaves `jetpackWithoutBgIcon` as it was.
 */
export const jetpackIcon = '/static/jetpack.svg';
export const jetpackWithoutBgIcon = '/static/jetpackWithoutBg.svg';
export const learningPathIcon = '/static/learningPath.svg';
export const missionIcon = '/static/mission.svg';
export const mugIcon = '/static/mug.svg';
export const noResultsIcon = '/static/noResults.svg';
/**
 * Named after the status code, so a search for the constant's name does not find the file.
 */
export const notFoundIcon = '/static/404.svg';
export const planetsIcon = '/static/planets.svg';
export const pointerTestIcon = '/static/pointerTest.svg';
export const pointerTestStandingIcon = '/static/pointerTestStanding.svg';
export const practiceMethodsIcon = '/static/practiceMethods.svg';
export const practicePerTopicIcon = '/static/practicePerTopic.svg';
export const qnaSingleIcon = '/static/qnaSingle.svg';
export const redDotIcon = '/static/redDot.svg';
export const schoolSucksIcon = '/static/schoolSucks.svg';
export const searchingIcon = '/static/searching.svg';
export const shoeboxesIcon = '/static/shoeboxes.svg';
export const skipIcon = '/static/skip.svg';
export const songFailureIcon = '/static/songFailure.svg';
export const songHeadIcon = '/static/songHead.svg';
export const songSingingIcon = '/static/songSinging.svg';
export const songWritingIcon = '/static/songWriting.svg';
export const teacherIcon = '/static/teacher.svg';
export const teacherMugIcon = '/static/teacherMug.svg';
export const teachersAndSubjectsIcon = '/static/teachersAndSubjects.svg';
export const thankYouIcon = '/static/thankYou.svg';
export const twoPeopleIcon = '/static/twoPeople.svg';
export const typingIcon = '/static/typing.svg';
export const verifiedListsIcon = '/static/verifiedLists.svg';
export const videoTutoringIcon = '/static/videoTutoring.svg';
export const SHARE_GROUP_IMAGE_URL = '/static/shareGroup.svg';

/** People who teach, for banners that show one of them. */
export const TUTOR_IMAGES = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((number) => `/static/tutor${number}.svg`);

/**
 * The names that records use, in snake case, while the files are in camel case:
 * `practice_per_topic` stands for `/static/practicePerTopic.svg`. Only pictures listed here can be
 * had by name. `jetpack`, for instance, gives undefined although its constant exists. A key must
 * stay as the records spell it, whatever happens to the constant.
 */
const illustrations: Record<string, string | undefined> = {
  book: bookIcon,
  couch: couchIcon,
  cutting: cuttingIcon,
  extra_options: extraOptionsIcon,
  group: groupIcon,
  practice_methods: practiceMethodsIcon,
  qna_single: qnaSingleIcon,
  shoeboxes: shoeboxesIcon,
  typing: typingIcon,
  practice_per_topic: practicePerTopicIcon,
  astronaut: astronautIcon,
  pointer_test_standing: pointerTestStandingIcon,
  video_tutoring: videoTutoringIcon,
};

/** The picture that a record of the servers names. */
export function getIllustration(name: string) {
  // A plain lookup would also find what each object inherits: `constructor` would give a function
  // instead of an address. Any name that is not listed gives undefined, so the caller has to cope
  // with having no picture.
  return Object.hasOwn(illustrations, name) ? illustrations[name] : undefined;
}

/**
 * An object rather than a string, so the test that looks for the files passes over it. Its address
 * is still checked, through `extraOptionsIcon`.
 */
export const OPTION_ICONS = { extraOptions: extraOptionsIcon };
