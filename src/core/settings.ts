/** What differs between deployments. A `settings.json` at the root of the project replaces single values in a build. */
export interface Settings {
  brand_name: string;
  api_url: string;
  /**
   * In the sandbox this follows from the origin of the page. Only the leading `http` is replaced,
   * so `http:` becomes `ws:` and `https:` becomes `wss:`.
   */
  wss_url: string;
  resources_url: string;
  frontend_url: string;
  privacy_policy_url: string;
  privacy_policy_teacher_url: string;
  agreement_url: string;
  terms_url: string;
  error_reporting_api_key: string;
  /**
   * The names with `zendesk_` come in pairs, plain and `_intl`. SupportKey is derived from the
   * `_intl` names, and getSupportSetting reads either twin, so a new address needs both.
   */
  zendesk_snippet_url: string;
  zendesk_snippet_url_intl: string;
  zendesk_snippet_id: string;
  zendesk_snippet_id_intl: string;
  zendesk_import_list_url: string;
  zendesk_import_list_url_intl: string;
  zendesk_publisher_manual_url: string;
  zendesk_publisher_manual_url_intl: string;
  zendesk_removed_question_or_answer_url: string;
  zendesk_removed_question_or_answer_url_intl: string;
  zendesk_create_quiz_url: string;
  zendesk_create_quiz_url_intl: string;
  zendesk_create_group_url: string;
  zendesk_create_group_url_intl: string;
  zendesk_custom_support_url: string;
  zendesk_custom_support_url_intl: string;
  zendesk_new_request_url: string;
  zendesk_new_request_url_intl: string;
  /**
   * This and the next two are 'sandbox' without a `settings.json`, and empty in a build whose
   * `settings.json` leaves them out.
   */
  apple_client_id: string;
  facebook_app_id: string;
  recaptcha_key: string;
  /**
   * Ends the names of cookies. tracking.ts strips it again, so that `__Host-utm_source-master` is
   * reported as `utm_source`.
   */
  authentication_cookies_suffix: string;
  gtm_container_id: string | null;
  typo_checker_token: string;
  typo_checker_api_url: string;
  rellix_api_url: string;
  environment: string;
  ios_app_id: string;
  android_app_id: string;
  /**
   * A list in `settings.json` replaces the default one as a whole, since spreading does not merge
   * arrays.
   */
  available_languages: readonly string[];
  tutoring_marketing_url: string;
  tutoring_base_path: string;
  ai_chat_api_url: string;
  vwo_account_id: string | null;
  /** How the addresses of hosted videos are recognised. */
  video_host_domain: string;
  /** Where the host says whether it knows a video. */
  video_host_url: string;
}

/**
 * Partial, because a `settings.json` may name just some of the values.
 */
declare const __SETTINGS: Partial<Settings> | null;
/**
 * `typeof` does not throw where the name was never defined, while reading it directly would.
 * Undefined and null both lead to the sandbox; an object counts as deployed, even an empty one.
 */
const deployed = typeof __SETTINGS === 'undefined' ? null : __SETTINGS;

/** Built without a `settings.json`: the sandbox stands in for the servers, and for the services of others. */
export const IS_SANDBOX = !deployed;
/**
 * Empty in a deployed build, so that an id missing there does not take the sandbox's value.
 */
const standIn = IS_SANDBOX ? 'sandbox' : '';

/** The sandbox answers at the address of the application itself. */
const origin = globalThis.location?.origin ?? 'http://localhost';
/**
 * An empty article gives the root, `/help/`, which the addresses for custom support use.
 */
const helpCentre = (article: string) => `${origin}/help/${article}`;
/**
 * Serves as the plain and the `_intl` address alike, so the sandbox loads one script for every
 * language.
 */
const snippet = `${origin}/sandbox/support-chat.js?key=00000000-0000-4000-8000-000000000000`;

/** What has no default elsewhere: a build for real servers stops unless its `settings.json` names all of it. */
export const sandboxSettings = {
  api_url: `${origin}/api/v3/`,
  wss_url: `${origin.replace(/^http/, 'ws')}/cable`,
  resources_url: origin,
  frontend_url: origin,
  privacy_policy_url: `${origin}/privacy-policy`,
  privacy_policy_teacher_url: `${origin}/privacy-policy#klas`,
  agreement_url: `${origin}/agreement.pdf`,
  terms_url: `${origin}/algemene-voorwaarden`,
  zendesk_snippet_url: snippet,
  zendesk_snippet_url_intl: snippet,
  zendesk_import_list_url: helpCentre('import-list'),
  zendesk_import_list_url_intl: helpCentre('import-list'),
  zendesk_publisher_manual_url: helpCentre('publishers'),
  zendesk_publisher_manual_url_intl: helpCentre('publishers'),
  zendesk_removed_question_or_answer_url: helpCentre('removed-question'),
  zendesk_removed_question_or_answer_url_intl: helpCentre('removed-question'),
  zendesk_create_quiz_url: helpCentre('create-quiz'),
  zendesk_create_quiz_url_intl: helpCentre('create-quiz'),
  zendesk_create_group_url: helpCentre('create-group'),
  zendesk_create_group_url_intl: helpCentre('create-group'),
  zendesk_custom_support_url: helpCentre(''),
  zendesk_custom_support_url_intl: helpCentre(''),
  zendesk_new_request_url: helpCentre('new-request'),
  zendesk_new_request_url_intl: helpCentre('new-request'),
  typo_checker_token: 'Basic c2FuZGJveDpzYW5kYm94LXNhbmRib3gt',
  typo_checker_api_url: `${origin}/typo/check`,
  rellix_api_url: `${origin}/lyrics/generate-lyrics`,
  tutoring_marketing_url: `${origin}/bijlesdocenten/`,
  ai_chat_api_url: `${origin}/ai-chat`,
};

/**
 * The order of the spreads decides: sandbox addresses first, then the defaults below, then
 * `deployed`, whose values replace either. Spreading null adds nothing, so the sandbox keeps the
 * defaults. A null inside `settings.json` is a value and does replace one. The type makes the
 * compiler refuse a field of Settings that has no value here.
 */
const settings: Settings = {
  ...sandboxSettings,
  brand_name: 'Pelmora',
  error_reporting_api_key: '',
  zendesk_snippet_id: 'ze-snippet',
  zendesk_snippet_id_intl: 'ze-snippet',
  apple_client_id: standIn,
  facebook_app_id: standIn,
  recaptcha_key: standIn,
  authentication_cookies_suffix: '-master',
  gtm_container_id: null,
  environment: 'master',
  ios_app_id: '0000000000',
  android_app_id: 'app.pelmora',
  available_languages: ['nl', 'en', 'pl', 'de', 'fr', 'tr', 'es', 'it', 'pt', 'uk'],
  tutoring_base_path: 'tutoring/',
  vwo_account_id: null,
  video_host_domain: 'vimeo.com',
  video_host_url: IS_SANDBOX ? `${origin}/sandbox/video` : 'https://vimeo.com',
  ...deployed,
};

/**
 * These constants are read once, when the module loads. `settings` itself is not exported, so a
 * new field needs its own line here to reach other modules; the `zendesk_` ones are read through
 * getSupportSetting instead.
 */
export const BRAND_NAME = settings.brand_name;
export const API_URL = settings.api_url;
export const WSS_URL = settings.wss_url;
export const RESOURCES_URL = settings.resources_url;
export const FRONTEND_URL = settings.frontend_url;
export const PRIVACY_POLICY_URL = settings.privacy_policy_url;
export const PRIVACY_POLICY_TEACHER_URL = settings.privacy_policy_teacher_url;
export const AGREEMENT_URL = settings.agreement_url;
export const TERMS_URL = settings.terms_url;
export const ERROR_REPORTING_API_KEY = settings.error_reporting_api_key;
export const APPLE_CLIENT_ID = settings.apple_client_id;
export const FACEBOOK_APP_ID = settings.facebook_app_id;
export const RECAPTCHA_KEY = settings.recaptcha_key;
export const AUTHENTICATION_COOKIES_SUFFIX = settings.authentication_cookies_suffix;
export const GTM_CONTAINER_ID = settings.gtm_container_id;
export const TYPO_CHECKER_TOKEN = settings.typo_checker_token;
export const TYPO_CHECKER_API_URL = settings.typo_checker_api_url;
export const RELLIX_API_URL = settings.rellix_api_url;
export const ENVIRONMENT = settings.environment;
export const IOS_APP_ID = settings.ios_app_id;
export const ANDROID_APP_ID = settings.android_app_id;
export const AVAILABLE_LANGUAGES = settings.available_languages;
export const TUTORING_MARKETING_URL = settings.tutoring_marketing_url;
export const TUTORING_BASE_PATH = settings.tutoring_base_path;
export const AI_CHAT_API_URL = settings.ai_chat_api_url;
export const VWO_ACCOUNT_ID = settings.vwo_account_id;
export const VIDEO_HOST_DOMAIN = settings.video_host_domain;
/**
 * The sandbox asks its own origin about a video, while VIDEO_HOST_DOMAIN keeps its default, so
 * addresses are recognised there as in a deployed build with that default.
 */
export const VIDEO_HOST_URL = settings.video_host_url;

/**
 * Cuts the ending off each `_intl` name: `zendesk_create_quiz_url_intl` gives
 * `zendesk_create_quiz_url`. A plain name without a twin is left out, so getSupportSetting cannot
 * be asked for an address that one language lacks.
 */
export type SupportKey = Extract<keyof Settings, `zendesk_${string}_intl`> extends `${infer Key}_intl` ? Key : never;
/** An address of the help centre: the plain setting for the default language, its twin for every other one. */
export const getSupportSetting = (key: SupportKey, isDefaultLanguage: boolean) =>
  settings[isDefaultLanguage ? key : (`${key}_intl` as const)];
