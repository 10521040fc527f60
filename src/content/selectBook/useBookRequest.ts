/*
 * Drives the form with which a user asks for a missing book: it fills in the user's own education,
 * passes changes on, judges completeness and sends the request. The values live in the form state,
 * while the lists to choose from live in the reducer, so a change of education has to write to
 * both. Opening the dialog sets off a chain in which each loaded piece allows the next request:
 * user, user details with the country, education types, and at last the filled-in fields.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { ChosenEducation, EducationLevel, EducationType, SchoolClass } from '../../accounts/records.ts';
import { findOwnEducation } from '../../accounts/shared/ownEducation.ts';
import { changeFormField, isFormDirty, type WithForms } from '../../core/forms.ts';
import { getUserData } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { selectBookValidate } from '../shared/validation.ts';
import {
  getSelectBookEducationTypes,
  getSelectBookUserDetails,
  SELECT_BOOK_MODAL_FORM,
  setCandidateBook,
  setSelectBookModalInfo,
} from './actions.ts';
import { listChoices } from './bookEducation.ts';
import { selectSelectBook } from './reducer.ts';

/** What the user fills in to ask for a missing book. */
interface BookRequestForm {
  method?: string;
  educationType?: EducationType | null;
  level?: EducationLevel | null;
  grade?: SchoolClass | null;
  edition?: { id: number } | null;
}

export function useBookRequest() {
  const dispatch = useDispatch();
  useOwnEducation();
  const { setBookLoading } = useSelector(selectSelectBook);
  // The fallback stands outside the selector: a new object returned from inside it would differ on
  // each call and cause needless renders.
  const values: BookRequestForm = useSelector((state: WithForms) => state.form[SELECT_BOOK_MODAL_FORM]?.values) ?? {};
  // Every field counts, also one that has nothing to choose from and does not show.
  const isValid = useSelector(
    (state: WithForms & WithUser) => Object.keys(selectBookValidate({ ...values }, state)).length === 0,
  );
  const isDirty = useSelector((state: WithForms) => isFormDirty(state, SELECT_BOOK_MODAL_FORM));
  // The own education is filled in automatically, so validity alone is not enough; the form state
  // must also count as dirty.
  const isComplete = isValid && isDirty;
  const send = () => {
    // While a request is on its way, a second press sends nothing.
    if (!isComplete || setBookLoading) return;
    const { method = '', educationType, level, grade, edition } = values;
    // `method` goes out as the name of the book. Choices that are null or absent become undefined
    // fields.
    const book_request = {
      name: method,
      school_track_id: level?.school_track_id,
      grade_id: grade?.grade_id,
      education_type_id: educationType?.id,
      edition_number: edition?.id,
    };
    dispatch(setCandidateBook({ book_request }));
  };
  return { isComplete, send };
}

/** Changes the education in the form, and what can be chosen after it. */
export function useEducationChange() {
  const dispatch = useDispatch();
  return (education: ChosenEducation) => {
    // `education` holds all three fields, nulls included. Choosing a type therefore also clears
    // the level and grade that belonged to the former type.
    for (const [field, value] of Object.entries(education))
      dispatch(changeFormField(SELECT_BOOK_MODAL_FORM, field, value));
    // Keeps the lists in step with the form: a type without a level offers its levels and an empty
    // list of grades.
    dispatch(setSelectBookModalInfo(education, listChoices(education)));
  };
}

/** Each time the dialog opens, it starts with what the user has told about their own education. */
function useOwnEducation() {
  const dispatch = useDispatch();
  const { selectBookModal, userData, educationTypes } = useSelector(selectSelectBook);
  const isOpen = selectBookModal.open;
  const userId = useSelector(selectUser).id;
  const countryId = userData.country_id;
  useEffect(() => {
    if (isOpen) dispatch(getUserData());
  }, [dispatch, isOpen]);
  // Waits for the id because the worker puts it into the address of the request.
  useEffect(() => {
    if (isOpen && userId) dispatch(getSelectBookUserDetails());
  }, [dispatch, isOpen, userId]);
  // On a later opening the country may be known already, and then the types are requested at once.
  useEffect(() => {
    if (isOpen && countryId) dispatch(getSelectBookEducationTypes(countryId));
  }, [dispatch, isOpen, countryId]);

  const change = useEducationChange();
  // An effect event reads the latest `userData` without being a dependency. Otherwise, each change
  // of the user data would fill in the form again over what the user has chosen.
  const fillIn = useEffectEvent(() => change(findOwnEducation(userData, educationTypes)));
  useEffect(() => {
    if (isOpen && educationTypes.length > 0) fillIn();
  }, [isOpen, educationTypes]);
}
