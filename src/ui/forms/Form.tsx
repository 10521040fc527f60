import {
  type ComponentType,
  createContext,
  type FormEvent,
  type KeyboardEvent,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
} from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import {
  changeFormField,
  destroyForm,
  initializeForm,
  isFormDirty,
  isFormValid,
  isSameValue,
  registerFormField,
  touchFormField,
  type Validate,
  type Values,
  type WithForms,
} from '../../core/forms.ts';
import type { WithUser } from '../../core/user/reducer.ts';

type State = WithForms & WithUser;
const acceptAll: Validate = () => ({});
const noValues: Values = {};
const FormContext = createContext({ form: '', validate: acceptAll });

export function Form(props: {
  name: string;
  /** Used again whenever its content changes; fields that the user has changed stay. */
  initial?: Values;
  validate?: Validate;
  onSubmit: (values: Values) => void;
  className?: string;
  children: ReactNode;
}) {
  const { name, initial = noValues, validate = acceptAll, onSubmit, className, children } = props;
  const { dispatch, getState } = useStore<State>();
  // A layout effect, because a filled-in form would otherwise show empty for a moment.
  useLayoutEffect(() => {
    dispatch(initializeForm({ form: name, values: initial, keepDirty: true }));
  }, [dispatch, name, initial]);
  useLayoutEffect(() => () => void dispatch(destroyForm(name)), [dispatch, name]);
  const submit = (event: FormEvent) => {
    event.preventDefault();
    // A dialog with a form of its own may stand inside this one.
    event.stopPropagation();
    const state = getState();
    if (isFormValid(state, name, validate)) onSubmit(state.form[name]?.values ?? {});
  };
  // While the button is disabled, browsers send nothing; the fields say why all the same.
  const showErrors = ({ key, target }: KeyboardEvent) => {
    if (key !== 'Enter' || !(target instanceof HTMLInputElement)) return;
    for (const field of Object.keys(getState().form[name]?.fields ?? {})) dispatch(touchFormField(name, field));
  };
  return (
    <FormContext value={useMemo(() => ({ form: name, validate }), [name, validate])}>
      <form name={name} className={className} onSubmit={submit} onKeyDown={showErrors} noValidate>
        {children}
      </form>
    </FormContext>
  );
}

/** Submits a form from outside, as the buttons of a dialog do. */
export const submitForm = (name: string) =>
  document.querySelector<HTMLFormElement>(`form[name="${name}"]`)?.requestSubmit();

/** For a form whose button stands outside. Without it, browsers ignore Enter when there are several fields. */
export const SubmitOnEnter = () => <button type="submit" hidden />;

/** For submit buttons: they render again only when one of the two changes. */
export const useFormStatus = (name: string, validate = acceptAll) => ({
  isValid: useSelector((state: State) => isFormValid(state, name, validate)),
  isDirty: useSelector((state: State) => isFormDirty(state, name)),
});

export interface FieldProps {
  input: {
    name: string;
    value: unknown;
    onChange: (value: unknown) => void;
    onBlur: () => void;
  };
  meta: {
    error: string | true | undefined;
    /** The error came from the server, about the very value that is shown. */
    isRefused: boolean;
    dirty: boolean;
    touched: boolean;
  };
}

/** Reads single values of the store, so that a keystroke renders only its own field. */
export function Field<P extends object>({
  name,
  component: Component,
  onChange,
  ...rest
}: {
  name: string;
  component: ComponentType<FieldProps & P>;
  /** Called with every new value, after the form has stored it. */
  onChange?: (value: unknown) => void;
} & P) {
  const { form, validate } = useContext(FormContext);
  const dispatch = useDispatch();
  useLayoutEffect(() => {
    dispatch(registerFormField(form, name, true));
    return () => void dispatch(registerFormField(form, name, false));
  }, [dispatch, form, name]);
  const value = useSelector((state: State) => state.form[form]?.values[name]);
  const dirty = useSelector((state: State) => !isSameValue(value, state.form[form]?.initial[name]));
  const touched = useSelector((state: State) => Boolean(state.form[form]?.touched[name]));
  const refusal = useSelector((state: State) => state.form[form]?.submitErrors[name]);
  const error = useSelector((state: State) => validate(state.form[form]?.values ?? noValues, state)[name]);
  const field: FieldProps = {
    input: {
      name,
      value: value ?? '',
      onChange: (next) => {
        dispatch(changeFormField(form, name, next));
        onChange?.(next);
      },
      onBlur: () => dispatch(touchFormField(form, name)),
    },
    meta: { error: refusal ?? error, isRefused: refusal !== undefined, dirty, touched },
  };
  return <Component {...(rest as unknown as P)} {...field} />;
}

/** The same for the values of one form: a name that is not among them does not compile. */
export type FieldOf<V> = <P extends object>(
  props: Parameters<typeof Field<P>>[0] & { name: keyof V & string },
) => ReactNode;
