import { handleError, handleErrorWithMessage } from '../core/failures/errors.ts';
import { setSubmitErrors, type Validate, type Values, type WithForms } from '../core/forms.ts';
import { responseOf } from '../core/requests/api.ts';
import { t } from '../core/translation/translation.ts';
import type { WorkerTools } from '../core/workers.ts';

/** Adds what the server has refused to a form's own errors: it cannot be sent again before those values change. */
export const withRefusals =
  (form: string, validate: Validate): Validate =>
  (values, state) => ({ ...validate(values, state), ...state.form[form]?.submitErrors });

/** The reply may arrive after the user has left the page. */
export const isFormShown = (form: string, { select }: WorkerTools) => select(selectForm(form)) !== undefined;

const selectForm = (name: string) => (state: WithForms) => state.form[name];

/**
 * Shows an error at a field whose value the server has refused, or with `false` removes it. Does nothing when the value
 * has changed since the request.
 */
export function markField(
  form: string,
  field: string,
  judged: unknown,
  { put, select }: WorkerTools,
  message: string | boolean = true,
) {
  const { values = {}, submitErrors = {} } = select(selectForm(form)) ?? {};
  if (values[field] !== judged) return;
  const { [field]: _former, ...others } = submitErrors;
  put(setSubmitErrors(form, message ? { ...others, [field]: message } : others));
}

/** The server names the field whose value is already in use. If the form does not have that field, a toast tells. */
export function showRefusal(failure: unknown, form: string, sent: Values, tools: WorkerTools) {
  const { status = 0, data } = responseOf(failure) ?? {};
  const field = String(data?.field);
  if (tools.select(selectForm(form))?.fields[field]) return markField(form, field, sent[field], tools);
  const message = t('profile_settings.email_exist_notification');
  tools.put(
    field === 'email'
      ? handleErrorWithMessage(failure, { code: status, message })
      : handleError(failure, 'notification'),
  );
}
