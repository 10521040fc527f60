import { useDispatch, useSelector } from 'react-redux';
import { getSubjects } from '../subjectOptions/actions.ts';
import { selectAreSubjectsLoading, selectSubjects } from '../subjectOptions/selectors.ts';

/** What a menu of subjects shows. Opened without any, since they could not be loaded, it asks for them again. */
export function useSubjectMenu(...[source]: Parameters<typeof getSubjects>) {
  const dispatch = useDispatch();
  const options = useSelector(selectSubjects(source));
  const loading = useSelector(selectAreSubjectsLoading);
  const onActive = (isOpen: boolean) => {
    if (isOpen && !options.length && !loading) dispatch(getSubjects(source));
  };
  return { options, fallbackOption: options.find(({ fallback }) => fallback), loading, onActive };
}
