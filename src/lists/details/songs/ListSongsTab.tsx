/*
 * Shows a list's songs as cards, with six skeletons in their place while they load. The request
 * goes out from here, but the reducer raises and lowers `songsLoading`, which this component only
 * reads.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { getListSongs } from '../actions.ts';
import type { WithListDetails } from '../reducer.ts';
import { selectListDetails } from '../reducer.ts';
import { ListSongCard } from './ListSongCard.tsx';
import './listSongsTab.css';

interface ListSongsTabProps {
  listId: string;
  /** The list's title as it stands in the address. */
  title?: string;
}

/** The songs that were made out of the list's words. */
export default function ListSongsTab({ listId, title = '' }: ListSongsTabProps) {
  const dispatch = useDispatch();
  const store = useStore<WithListDetails>();
  const { songs, songsLoading } = useSelector(selectListDetails);
  // The songs are read from the store when the effect runs, so they need not be a dependency. As
  // one, they would send a new request when the last song is deleted. An empty answer is not
  // remembered: a list without songs is asked for again each time the tab opens.
  useEffect(() => {
    if (!store.getState().listDetailsReducer.songs.length) dispatch(getListSongs(listId));
  }, [dispatch, store, listId]);
  return (
    <>
      <HelmetWrapper title="titles.list_details_study_songs" titleProps={{ listTitle: title }} />
      <div className="list-songs">
        {songsLoading
          ? Array.from({ length: 6 }, (_, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
              <Skeleton key={index} className="song-skeleton" />
            ))
          : songs.map((song) => <ListSongCard key={song.id} song={song} listId={listId} />)}
      </div>
    </>
  );
}
