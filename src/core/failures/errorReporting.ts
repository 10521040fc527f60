import type { Breadcrumb, Event } from '@bugsnag/js';
import { DEFAULT_APP_INFO, isHeadlessChrome } from '../device/platform.ts';
import { ENVIRONMENT, ERROR_REPORTING_API_KEY } from '../settings.ts';

type Reporter = typeof import('@bugsnag/js').default;
let reporter: Promise<Reporter> | undefined;

/** From now on unexpected failures go to the error-reporting service. Its code loads beside the first page. */
export function startErrorReporting() {
  if (!ERROR_REPORTING_API_KEY || isHeadlessChrome()) return;
  reporter = import('@bugsnag/js').then(({ default: bugsnag }) => {
    bugsnag.start({
      apiKey: ERROR_REPORTING_API_KEY,
      releaseStage: ENVIRONMENT,
      trackInlineScripts: false,
      onBreadcrumb: hideSecretsOfStep,
      onError: completeReport,
    });
    return bugsnag;
  });
  reporter.catch(() => {});
}

export const reportFailure = (failure: unknown) => tell((service) => service.notify(failure as Error));
export const setReportedUser = (id?: number) => tell((service) => service.setUser(id?.toString()));

/** A failure of the reporting service itself is ignored. */
const tell = (what: (service: Reporter) => void) => void reporter?.then(what).catch(() => {});

/*
 * Addresses and history entries can hold tokens, and the screen shows personal data. So a report names pages, requests
 * and elements, and nothing else.
 */
const toldOfStep = ['from', 'to', 'method', 'url', 'status', 'targetSelector'];
const withoutQuery = (value: unknown) => (typeof value === 'string' ? value.replace(/[?#].*/, '') : value);

function hideSecretsOfStep(step: Breadcrumb) {
  const told = Object.entries(step.metadata).filter(([name]) => toldOfStep.includes(name));
  step.metadata = Object.fromEntries(told.map(([name, value]) => [name, withoutQuery(value)]));
}

function completeReport({ request, app }: Event) {
  request.url = withoutQuery(request.url) as string;
  // Read here and not at the start: only the phone shell has a version, and it may answer late.
  const { version, build } = DEFAULT_APP_INFO;
  if (version !== '0') app.version = `${version} · ${build}`;
}
