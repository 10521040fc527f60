/*
 * Renders the page on which a list is written or changed. The editor is mounted anew for each
 * location key, so what it reads in its state initialisers holds for one visit. From the address
 * and from what was kept earlier it decides whether to load a list, take up an interrupted visit
 * or begin a blank one, and it shows a placeholder until the store has what it needs. Closing and
 * publishing both go through the same wait for picture uploads.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { setLocation } from '../../content/selectBook/actions.ts';
import { getSubjects } from '../../content/subjectOptions/actions.ts';
import { selectSubjects } from '../../content/subjectOptions/selectors.ts';
import { history, selectLocation, selectPreviousLocation, type WithRouter } from '../../core/addresses/history.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { IS_IOS, native } from '../../core/device/native.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { standsAtTop } from '../../ui/page/edges/edges.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { WithAddImage } from '../images/reducer.ts';
import { selectAddImage } from '../images/selectors.ts';
import type { ListId } from '../records.ts';
import { findFormerList, getEditListData, getListOptions } from './actions.ts';
import { EditorFooter } from './EditorFooter.tsx';
import { getKeptDraft, getKeptVisit } from './keptDraft.ts';
import { Languages } from './Languages.tsx';
import { ListSettings } from './ListSettings.tsx';
import type { WithCreateList } from './reducer.ts';
import { useListEditor } from './useListEditor.ts';
import { WordRows } from './words/WordRows.tsx';
import './createList.css';

/** Writes a new list or changes one. Each opening is a visit of its own, also from one list to the next. */
export default function CreateList({ parameters }: PageProps) {
  const { key } = useSelector(selectLocation);
  return <Editor key={key} listId={parameters.listId} />;
}

function Editor({ listId }: { listId: string | undefined }) {
  const { t } = useTranslation();
  const { visit, editor, form } = useListEditor();
  const { list, formerEdits } = useSelector((state: WithCreateList) => state.createListReducer);
  // The id in the address goes before a kept draft, and a kept visit is looked up only if there is
  // neither. Both are fixed at mount, so a draft that is first saved during this visit does not
  // make the editor load it over what is being typed.
  const [editedId] = useState(() => listId ?? getKeptDraft());
  const [formerVisit] = useState(() => (editedId === undefined ? getKeptVisit() : undefined));
  useLoading(editedId);
  useFormerVisit(formerVisit, visit);
  const isNew = editedId === undefined && formerVisit === undefined;
  // A new list has nothing to wait for. Otherwise the store must have the list's id, or the edits
  // of the former visit, since a list that was never saved has no id.
  const isLoaded = isNew || list.id !== null || formerEdits !== undefined;
  const leave = useWayBack();
  const confirm = useConfirmation();
  const { isWaiting, afterPictures } = usePictures();
  const close = () => {
    // This comes before the two questions below, so that they are answered for the state after
    // keeping.
    editor.keep();
    const isRefused = editor.isRefused();
    // Only a list that is not refused and has no unsaved words is left without asking. A refused
    // one brings up the same dialog, but without its description.
    if (!isRefused && !editor.hasUnsavedWords()) return leave();
    confirm({
      title: t('create_list.leave_confirm.title'),
      description: isRefused ? '' : t('create_list.leave_confirm.description'),
      submitBtnTitle: t('create_list.leave_confirm.btn'),
      onConfirm: () => {
        editor.giveUp();
        leave();
      },
    });
  };
  return (
    <PageMain className="create-list">
      <HelmetWrapper title={list.id === null ? 'titles.create_list' : 'titles.edit_list'} />
      <header ref={standsAtTop} className="create-list-header">
        <h1>{t(listId === undefined ? 'create_list.create_title' : 'create_list.edit_title')}</h1>
        <Button type="icon-link" iconName="close" btnType="button" tabIndex={0} onClick={() => afterPictures(close)} />
      </header>
      {isLoaded ? (
        <form onSubmit={(event) => event.preventDefault()}>
          <ListSettings form={form} editor={editor} />
          <Languages form={form} editor={editor} />
          <WordRows rows={form.rows} first={form.first} second={form.second} editor={editor} />
          <EditorFooter
            form={form}
            editor={editor}
            isWaiting={isWaiting}
            publish={() => afterPictures(editor.publish)}
          />
        </form>
      ) : (
        <div className="create-list-placeholder" aria-hidden="true">
          <SkeletonList count={8} />
        </div>
      )}
    </PageMain>
  );
}

/** What can be chosen, and the list itself. */
function useLoading(listId: ListId | undefined) {
  const dispatch = useDispatch();
  // The store is read directly inside the effect. With useSelector the arrival of the subjects
  // would render the editor again, and as a dependency it would repeat the requests.
  const store = useStore<Parameters<ReturnType<typeof selectSubjects>>[0]>();
  useEffect(() => {
    dispatch(setLocation(history.location.pathname));
    dispatch(getListOptions());
    if (listId !== undefined) dispatch(getEditListData(listId));
    if (!selectSubjects('create_list')(store.getState()).length) dispatch(getSubjects('create_list'));
  }, [dispatch, store, listId]);
  useEffect(() => {
    // On iOS the bar is shown as long as the editor is mounted, and the cleanup hides it again. On
    // other platforms there is nothing to undo.
    if (!IS_IOS) return;
    void native.keyboard.setAccessoryBarVisible({ isVisible: true });
    return () => void native.keyboard.setAccessoryBarVisible({ isVisible: false });
  }, []);
}

/** Whoever has finished with the list waits for pictures that are still being stored. */
function usePictures() {
  // The selector yields a boolean, so going from three uploads to two renders nothing; reaching
  // zero does.
  const isUploading = useSelector((state: WithAddImage) => selectAddImage(state).uploads.length > 0);
  // Holds one wish at most. Whoever presses publish and then close during an upload gets the last
  // of the two. The function sits in an object because React would call a bare function as a state
  // updater.
  const [wish, setWish] = useState<{ act: () => void }>();
  // The wish is cleared before it is carried out, so a later run of the effect cannot carry it out
  // twice. As an effect event this is no dependency of the effect.
  const fulfil = useEffectEvent((act: () => void) => {
    setWish(undefined);
    act();
  });
  useEffect(() => {
    if (wish && !isUploading) fulfil(wish.act);
  }, [wish, isUploading]);
  const afterPictures = (act: () => void) => (isUploading ? setWish({ act }) : act());
  return { isWaiting: wish !== undefined, afterPictures };
}

/** The page was reloaded, or its session has ended, before the list had been saved: that comes first. */
function useFormerVisit(formerVisit: string | undefined, visit: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (formerVisit !== undefined) dispatch(findFormerList({ formerVisit, visit }));
  }, [dispatch, formerVisit, visit]);
}

/** Opens the page from which the editor was opened. */
function useWayBack() {
  const store = useStore<WithRouter>();
  // Read once at mount, so that later navigation does not change where closing leads. Without a
  // previous location, closing goes to '/created'.
  const [previous] = useState(() => selectPreviousLocation(store.getState()));
  return () => (previous ? history.push(previous, previous.state) : navigate('/created'));
}
