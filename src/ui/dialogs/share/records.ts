/** What the servers offer for sharing something. */
export interface ShareLink {
  shared_url: string;
  /** A text to send along. */
  message: string;
  /** Applications that take the link, each with an address that opens it there; spaces and the like are not encoded. */
  mediums: { icon: string; url: string }[];
}
