/*
 * Decides whether a call that changes something has the shape that the servers take. A table maps
 * method and path pattern to a rule, and the rules are built from the small pieces at the top.
 * `findFault` looks up the pattern for a call and runs its rule over the body; the answer is a
 * message with the way to the wrong field, or undefined. Pieces that are plain objects are spread
 * into a `record`, while the others are finished rules. A field whose name ends in a question mark
 * may be left out.
 */
import { findRoute } from '../../src/core/addresses/routing.ts';
import { configuration, order, questionAnswer, questionDisplay, wordAnswer, writtenAnswers } from './answers.ts';
import {
  either,
  filled,
  flag,
  listOf,
  number,
  oneOf,
  orNull,
  type Rule,
  record,
  recordWithMore,
  text,
  tuple,
} from './rules.ts';

/**
 * Numbers only. Where a call may also send null, the table says so with `orNull`, and where it may
 * send a text, with `anyId`.
 */
const id = number;
/** Identifiers out of addresses stay texts. */
const anyId = either(number, text);
/**
 * For calls without content. A missing body counts as an empty record in `findFault`, so it
 * passes, but a single field is refused. It also serves as the empty order in
 * `save_configuration`, where `{}` is fine and null is not.
 */
const nothing = record({});
/**
 * Exactly two texts, for a word with its translation or for the two languages of a list. One text
 * or three are refused, but an empty text counts: `['hond', '']` passes.
 */
const pair = tuple(text, text);
/**
 * Any record at all. Its fields go unchecked, so a misspelt name inside it is not noticed.
 */
const more = recordWithMore({});
/**
 * Fields and not a rule, so that they can be spread beside others. Both are required wherever they
 * are spread.
 */
const names = { first_name: text, last_name: text };
/**
 * Spread at the top of the body, next to `user_account` or `user` and not inside it. All three may
 * be missing, but a `source` that is sent needs both its type and its id, and that id must be a
 * text.
 */
const origin = { 'utm_tags?': more, 'last_page_slug?': text, 'source?': record({ type: text, id: text }) };
/**
 * Something to practise in a folder or a group. The id may be a text here, unlike in `DELETE
 * items_overview`, which takes a number. `book_id` may be absent as well as null.
 */
const item = record({ type: text, id: anyId, 'book_id?': orNull(anyId) });
/**
 * Questions and answers of the community share this. Each field may be missing, so an empty record
 * in the list passes, but a field with another name is refused.
 */
const attachments = listOf(record({ 'id?': id, 'image?': text, 'file_name?': text, '_destroy?': flag }));
/**
 * Used for asking and for changing alike, so a change must send `contents` and `subject_id` again
 * even if just the topic differs. Contents of no length are refused with "contents is empty".
 */
const question = record({
  contents: filled(text),
  subject_id: id,
  'topic_id?': id,
  'needs_quick_answer?': flag,
  'qna_attachments_attributes?': attachments,
});
/**
 * The whole body, with its `qna_answer` around it, whereas `question` above is wrapped in the
 * table. Changing an answer needs the text too: attachments alone are refused because `body` is
 * lacking.
 */
const answer = record({ qna_answer: record({ body: filled(text), 'qna_attachments_attributes?': attachments }) });
/**
 * Making and changing a quiz share these fields, and a change sends just what differs. That is why
 * none is required, and why a new quiz without a title also passes this check. The description can
 * be emptied with null, the title cannot.
 */
const quiz = {
  'title?': text,
  'description?': orNull(text),
  'subject_id?': id,
  'shared?': flag,
  'topic_ids?': listOf(id),
};
/**
 * Shared by making and changing a group. Leaving a field out and sending null are both allowed for
 * the school fields, so `{ grade_id: null }` passes, while `{ name: null }` is refused. The type
 * of education comes as a record with at least a numeric id, unlike its neighbours, which are bare
 * numbers.
 */
const group = {
  'education_type?': orNull(recordWithMore({ id })),
  'name?': text,
  'shared?': flag,
  'auto_join?': flag,
  'remote_image_url?': orNull(text),
  'subject_id?': orNull(id),
  'school_track_id?': orNull(id),
  'grade_id?': orNull(id),
  'school_id?': orNull(id),
  'institute_id?': orNull(id),
};
/**
 * Shared by making and changing a list. Entries of `words_collection` may carry more fields than
 * are named, for instance `level`, but the list around them may not. Their ids can be texts, so `{
 * id: 'a', words: ['hond', ''] }` passes; `words: ['hond']` is refused for not having two texts.
 */
const list = {
  'subject_id?': orNull(id),
  'status?': text,
  'locales?': pair,
  'words_collection?': listOf(recordWithMore({ 'id?': anyId, words: pair, 'image_url?': orNull(text) })),
  'description?': orNull(text),
  'title?': text,
  'shared?': flag,
};
/**
 * Accepted in either form, for a full exam as well as for a test. Nothing here looks at its range.
 */
const grade = either(number, text);
/**
 * Goes beside `stage` when a diagnostic test is started and stands alone when a run is restarted.
 * All three fields are required both times. The list of paragraphs must be there but may be empty,
 * as it is not `filled`.
 */
const test = { paragraph_ids: listOf(anyId), is_short: flag, target_grade: grade };
/**
 * Checks the type and nothing more: a text that is no time passes, and so does an end before its
 * beginning.
 */
const moment = either(text, number);
/**
 * The first two and `test_date` must be sent even when there is nothing to say, and then as null.
 * `subject_id` is the other way round: it may be absent but not null.
 */
const lessonRequest = {
  chapter_id: orNull(id),
  tutoring_lesson_id: orNull(id),
  'subject_id?': id,
  test_date: orNull(text),
};
/**
 * May be empty by itself. The table tells two forms of a request apart: one with at least one
 * slot, where the description is optional, and one with any number of slots, where a description
 * that is not empty is required. A request with neither is refused. Slots may carry more fields,
 * such as `tutor`.
 */
const slots = listOf(recordWithMore({ starts_at: moment, ends_at: moment }));

/**
 * What the servers take, by method and path. The sandbox refuses everything else, and the flow in which that happens
 * fails: a wrong name of a field would otherwise show only with the real servers.
 */
const contract: Record<string, Rule> = {
  // Signing in and accounts
  'POST auth/get_token': record({ email: text, password: text, 'recaptcha_token?': text }),
  'POST auth/refresh_token': nothing,
  'POST auth/invalidate_token': nothing,
  'POST auth/confirm_mfa': record({ totp_code: text }),
  'POST auth/verify_mfa': record({ totp_code: text, trust_device: flag }),
  'POST password/request_reset': record({ email: text }),
  'POST password/do_reset': record({ reset_token: text, new_password: text }),
  'POST public/social_authentications': record({
    social_authentication: record({
      provider: oneOf('apple', 'facebook'),
      'code?': text,
      'id_token?': text,
      'signed_request?': text,
      'access_token?': text,
      'jwt_token?': text,
      'is_limited_login?': flag,
      'utm_tags?': more,
      'last_page_slug?': text,
    }),
  }),
  'POST public/user_accounts': record({
    user_account: record({
      ...names,
      birthday: text,
      is_teacher: flag,
      'parent_email?': text,
      'locale_code?': text,
      email: text,
      password: text,
    }),
    marketing_email_preference: flag,
    'recaptcha_token?': text,
    ...origin,
  }),
  'POST public/user_accounts/find_by_email': record({ email: text }),
  'POST public/user_accounts/:id/confirm_email': record({ confirmation_token: text }),
  'POST motivations/:id/select': nothing,
  'PUT users/:id': either(
    record({ ...names, 'birthday?': text, marketing_email_preference: flag, 'recaptcha_token?': text }),
    record({
      user: record({
        ...names,
        'birthday?': text,
        is_teacher: flag,
        'parent_email?': text,
        'locale_code?': text,
        'account?': record({ email: text }),
      }),
      marketing_email_preference: flag,
      'recaptcha_token?': text,
      ...origin,
    }),
    record({
      user: either(
        record({
          education_type_id: id,
          country_id: id,
          'school_track_id?': orNull(id),
          'grade_id?': orNull(id),
          school_id: orNull(id),
          'locale_code?': text,
        }),
        record({ ...names, username: text }),
        record({ account: record({ password: text, current_password: text }) }),
        record({ account: record({ email: text, current_password: text }) }),
        record({ locale_code: text }),
        record({ selected_theme: oneOf('light', 'dark', 'system_light', 'system_dark') }),
        record({ hide_onboarding: oneOf(true) }),
        record({ preferred_profile_color: text, remote_profile_image_url: oneOf(null) }),
        record({ remote_profile_image_url: text }),
      ),
    }),
  ),
  'DELETE users/:id': record({ password: text }),
  'POST users/:id/downgrade_teacher': nothing,
  'POST users/:id/resend_confirmation_email': nothing,
  'POST users/exists': record({ email: text }),
  'PATCH users/notification_preferences/toggle': record({
    user_notification_preference: record({ enabled: flag, term: text, channel: text }),
  }),
  'POST users/notification_devices': record({ notification_device: record({ token: text }) }),
  'DELETE users/notification_devices/remove': record({ token: text }),
  'PATCH users/notifications/:id': record({ notification: record({ read: oneOf(true) }) }),
  'PUT users/achievements/:id': record({ highlighted: oneOf(true) }),
  'PUT nps_feedbacks/:id': either(
    record({ score: number }),
    record({ message: text }),
    record({ closed: oneOf(true) }),
  ),
  'POST send_event': recordWithMore({ event_name: text }),

  // Lists and folders
  'POST lists': record({ list: record(list) }),
  'PATCH lists/:id': record({ list: record(list) }),
  'DELETE lists/:id': nothing,
  'POST lists/:id/duplicate': record({ force: flag }),
  'POST lists/:id/folder_lists_collections': record({ folder_ids: listOf(id) }),
  'POST lists/:id/group_lists_collections': record({ group_ids: listOf(id) }),
  'DELETE items_overview': record({ type: text, id }),
  'POST folders': record({ folder: record({ name: text, shared: flag }) }),
  'PATCH folders/:id': record({ folder: record({ 'name?': text, 'shared?': flag }) }),
  'DELETE folders/:id': nothing,
  'POST folders/:id/add_practiceable_items': record({ practiceable_items: listOf(item) }),
  'POST folders/:id/remove_practiceable_item': record({ practiceable_item: item }),
  'POST rell_ix/:id/favorite_song': nothing,
  'DELETE rell_ix/:id/unfavorite_song': record({ 'list_id?': anyId }),

  // Practising words
  'POST exercises': record({
    'id?': orNull(id),
    list_ids: listOf(anyId),
    selected_words: listOf(pair),
    exercise_type_code: text,
  }),
  'POST exercises/skip_onboarding': record({ exercise_type_code: text }),
  'POST exercises/:id/answer': wordAnswer,
  'POST exercises/:id/restart': record({ exercise_type_code: text, id, configuration, word_queue: order }),
  // Without an order, the client builds one when the run is opened.
  'POST exercises/:id/save_configuration': record({ configuration, word_queue: either(order, nothing) }),
  'PATCH exercises/:id/save_subtype': record({ exercise_subtype_code: oneOf('puzzle', 'vowels', 'first_letter') }),

  // Practising questions
  'POST stage_exercises': either(
    record({
      exercise: record({ stage: oneOf('topic'), topic_id: anyId, 'stream_id?': orNull(anyId) }),
      'source?': text,
    }),
    record({ exercise: record({ stage: oneOf('user_quiz'), user_quiz_id: anyId }), 'source?': text }),
    record({
      exercise: record({
        stage: oneOf('full_exam'),
        full_exam_id: anyId,
        is_short: oneOf(false),
        target_grade: grade,
      }),
    }),
    record({ exercise: record({ stage: oneOf('exam_practice_set'), exam_practice_set_id: anyId }) }),
    record({ exercise: record({ stage: oneOf('diagnostic'), ...test }) }),
  ),
  'PATCH stage_exercises/:id': record({ time_spent: number }),
  'POST stage_exercises/:id/restart': record({ exercise: record(test) }),
  'POST exercises/:id/exercise_answers': record({
    exercise_answer: questionAnswer,
    'time_spent?': number,
  }),
  'PATCH exercises/:id/exercise_answers/:answerId': record({ time_spent: number }),
  'POST exercises/:id/terminated_exercises': nothing,
  'POST exercises/:id/user_answers': record({ question_id: id, answer: text, expected_answer: text }),
  'POST exercises/:id/ai_explanation': record({ user_answer: listOf(text), question_id: id }),
  'POST exercises/:id/personalized_question': record({
    interests: text,
    question: questionDisplay,
    answer: text,
    question_id: id,
  }),

  // Books and learning paths
  'POST book_requests': record({
    book_request: record({
      name: text,
      'school_track_id?': id,
      'grade_id?': id,
      'education_type_id?': id,
      'edition_number?': number,
    }),
  }),
  'PUT public/books/replace_subject_collection': record({ book_ids: listOf(id) }),
  'PUT public/books/:id/add_to_collection': nothing,
  'DELETE public/books/:id/remove_from_collection': nothing,
  'POST learning_paths': record({ learning_path_recommendation_id: id }),
  'PUT learning_paths/:id': record({ closed: oneOf(true) }),
  'PUT learning_path_topic_steps/:id': either(
    ...['finished', 'skipped', 'viewed'].map((state) => record({ [state]: oneOf(true) })),
  ),

  // Quizzes
  'POST user_quizzes': record({ user_quiz: record(quiz) }),
  'PATCH user_quizzes/:id': record({ user_quiz: record(quiz) }),
  'DELETE user_quizzes/:id': record({ 'quiz_id?': anyId }),
  'POST user_quizzes/:id/duplicate': record({ quiz_id: anyId }),
  'POST user_quizzes/:id/folder_user_quizzes_collections': record({ folder_ids: listOf(id) }),
  'POST user_quizzes/:id/group_user_quizzes_collections': record({ group_ids: listOf(id) }),
  'POST quizzes/publish': record({ id: anyId, type: oneOf('user_quiz') }),
  'POST questions': record({ question: record({ type: text, user_quiz_id: anyId }) }),
  'PATCH questions/:id': record({
    question: either(
      record({ position: number }),
      record({
        'title?': text,
        'question?': text,
        'answers_attributes?': writtenAnswers,
      }),
    ),
  }),
  'DELETE questions/:id': nothing,
  'POST questions/:id/duplicate': nothing,
  'POST questions/:id/revert': nothing,
  'POST questions/:id/explanation/additional': record({ previous_explanations: listOf(text) }),

  // The community
  'POST qna/questions': record({ qna_question: question }),
  'PATCH qna/questions/:id': record({ qna_question: question }),
  'POST qna/questions/:id/answers': answer,
  'PATCH qna/questions/:id/answers/:answerId': answer,
  'POST qna/answers/:id/votes': nothing,
  'POST qna/flagged_questions': record({ qna_question_id: id, qna_question_flagging_reason_id: id }),
  'POST qna/flagged_answers': record({ qna_answer_id: id, qna_answer_flagging_reason_id: id }),

  // Groups
  'POST groups': record({ group: record(group) }),
  'PATCH groups/:id': record({ group: record(group) }),
  'DELETE groups/:id': nothing,
  'POST groups/:id/accept_invite': nothing,
  'DELETE groups/:id/reject_invite': nothing,
  'DELETE groups/:id/revoke_request': nothing,
  'DELETE groups/:id/leave_group': nothing,
  'POST groups/:id/request_to_join': record({ 'auto_join_secret?': text }),
  'POST groups/:id/add_managers': record({ user_ids: listOf(id) }),
  'POST groups/:id/promote_to_owner': record({ new_owner_id: id }),
  'POST groups/:id/invite_by_email': record({ emails: listOf(text), user_names: listOf(text) }),
  'PATCH groups/:id/add_practiceable_items': record({ practiceable_items: listOf(item) }),
  'POST groups/:id/remove_practiceable_item': record({ practiceable_item: item }),
  'DELETE groups/:id/users/:userId': nothing,
  'POST groups/:id/users/:userId/accept_request': nothing,
  'DELETE groups/:id/users/:userId/reject_request': nothing,
  'DELETE groups/:id/users/:userId/retract_invite': nothing,
  'POST groups/:id/users/:userId/promote_to_manager': nothing,

  // Battles
  'POST live_battle_rooms': record({
    live_battle_room: either(
      record({ locked: flag, list_ids: listOf(anyId), exercise_type_code: text, 'selected_words?': listOf(pair) }),
      record({ locked: flag, user_quiz_id: anyId }),
    ),
  }),
  'PATCH live_battle_rooms/:code': record({
    live_battle_room: record({ locked: flag, 'remote?': flag, 'answer_locale?': text }),
  }),
  'POST live_battle_rooms/:code/start': nothing,
  'POST live_battle_rooms/:code/close': nothing,
  'POST live_battle_rooms/:code/go_to_next_screen': nothing,
  'POST live_battle_rooms/:code/skip_current_question_or_word': nothing,
  'DELETE live_battle_room_users/:id': nothing,

  // Lessons
  'POST tutoring/bans': record({ scheduled_lesson_id: id }),
  'POST tutoring/lesson_requests': record({
    lesson_request: either(
      record({ ...lessonRequest, requested_available_lesson_slots: filled(slots), 'description?': text }),
      record({ ...lessonRequest, requested_available_lesson_slots: slots, description: filled(text) }),
    ),
  }),
  'POST tutoring/scheduled_lesson_feedbacks': record({
    rating: oneOf('1', '2', '3', '4', '5'),
    'message?': text,
    scheduled_lesson_id: id,
    pelmora_user_id: id,
  }),
  'POST tutoring/scheduled_lesson_logs': record({
    log_type: text,
    message: text,
    scheduled_lesson_id: id,
    user_id: id,
    'time_in_call?': number,
  }),
  'POST tutoring/scheduled_lesson_users': record({
    scheduled_lesson_user: record({ 'chapter_id?': orNull(id), scheduled_lesson_id: id, pelmora_user_id: text }),
  }),
  'DELETE tutoring/scheduled_lesson_users/:id': nothing,
};
/**
 * The method is part of each pattern, as in "PATCH lists/:id", so one path can have a different
 * rule for each method. The list is made once, when the module loads.
 */
const routes = [{ paths: Object.keys(contract) }];

/** Why the servers refuse a request, or nothing. */
export function findFault(method: string, path: string, body: unknown = {}) {
  // Reading is not checked, so a GET for an unknown path gets past here and is left to the routes
  // of the application.
  if (method === 'GET') return;
  // The path has no base and no leading slash, for example "PATCH lists/1". With `/api/v3/` in
  // front it would not match the keys of the table.
  const call = `${method} ${path}`;
  // Gives back the pattern that fits, with its placeholders, and that pattern is again a key of
  // `contract`. A pattern changed on the way would find no rule and let the body pass unchecked.
  const found = findRoute(routes, call);
  // For "PATCH lists/1" the pattern is "PATCH lists/:id", and its rule starts at the name `body`.
  // A first word with one text then gives "body.list.words_collection[0].words is no list of 2". A
  // call without a pattern is refused as well, so a new route that changes something needs an
  // entry in the table besides its handler.
  return found ? contract[found.pattern]?.(body, 'body') : `Nobody answers ${call}`;
}
