import { VIDEO_HOST_DOMAIN, VIDEO_HOST_URL } from '../../../core/settings.ts';

/** The host's number for the video that somebody means, by number or by address, with whatever follows it. */
export function findVideoId(text: string) {
  const id = text.includes(VIDEO_HOST_DOMAIN) ? text.slice(text.lastIndexOf('/') + 1) : text;
  return /^\d{8}/.test(id) ? id : undefined;
}

/** A picture of the video; fails when the host does not know it. */
export async function fetchThumbnail(id: string, signal: AbortSignal) {
  const video = encodeURIComponent(`${VIDEO_HOST_URL}/${id}`);
  const reply = await fetch(`${VIDEO_HOST_URL}/api/oembed.json?url=${video}`, { signal });
  if (!reply.ok) throw new Error(`The video host answered ${reply.status}`);
  const { thumbnail_url } = (await reply.json()) as { thumbnail_url?: string };
  return thumbnail_url;
}
