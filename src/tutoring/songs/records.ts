export interface LyricLine {
  /** Markup in which the words of the list are emphasised. */
  text: string;
  /** In seconds from the start of the sound. */
  start: number;
  end: number;
}

/** A song that was made out of words of a list. */
export interface StudySong {
  id: number | string;
  song_title?: string;
  cover_image_url?: string | null;
  /** The address of a picture for each word. */
  word_images: Record<string, string>;
  lyrics?: LyricLine[];
  music_file_url?: string;
  /** In seconds. */
  duration?: number;
  can_be_favorited?: boolean;
  is_favorite?: boolean;
  list_id?: number;
  no_index?: boolean;
}

/** What a song is made of. */
export interface SongRequest {
  list_id: number;
  words: string[];
}
