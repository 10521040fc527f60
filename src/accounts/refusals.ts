import { handleError, handleErrorWithMessage } from '../core/failures/errors.ts';
import { setSubmitErrors, type Validate, type Values, type WithForms } from '../core/forms.ts';
import { responseOf } from '../core/requests/api.ts';
import { t } from '../core/translation/translation.ts';
import type { WorkerTools } from '../core/workers.ts';

/** A form in which the server has refused a value waits for another one. */
export const withRefusals =
  (form: string, validate: Validate): Validate =>
  (values, state) => ({ ...validate(values, state), ...state.form[form]?.submitErrors });

/** A reply can come when the page has been left. */
export const isFormShown = (form: string, { select }: WorkerTools) => select(selectForm(form)) !== undefined;

const selectForm = (name: string) => (state: WithForms) => state.form[name];

/**
 * Marks a field whose value the server refuses, or with `false` takes the mark back. What has been typed since the
 * server was asked is left alone.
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

/** The server names the field whose value is already in use. Where the form does not ask for it a toast has to tell. */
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
