import type { Trigger, WorkerTools } from '../workers.ts';
import type { Place } from './folders.ts';
import type { Parcel } from './parcels.ts';

/** What a feature says about the parcels that it posts. */
export interface Kind<C, R = unknown> {
  /** Sends what an earlier page has left. Its type stands in the keys on the device, and so must never change. */
  resend: Trigger<Pick<Place, 'subject'>>;
  /** All its requests have a time limit, and outlive the page. */
  send: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<R>;
  /** The same without waiting for anybody, since the page closes. Undefined when that could do harm. `send` unless given. */
  sendAtOnce?: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<unknown> | undefined;
  /** Looks for what a request without a reply may have brought. Undefined at once: to send it twice does no harm. */
  find?: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<Found<R>> | undefined;
  /** `find` also tells once others have followed. So nobody waits for a closed page's request: the next ones go first. */
  isFoundLater?: boolean;
  /** Comes before anybody who waits goes on. Without a reply when that got lost. */
  accept?: (reply: R | undefined, parcel: Parcel<C>, tools: WorkerTools) => void;
  /** Comes once the parcel is gone, or softened. */
  refuse?: (parcel: Parcel<C>, tools: WorkerTools) => void;
  /** Nothing of the subject comes after it. */
  isLast?: (content: C) => boolean;
  /**
   * Only documents have it: makes one state of two. Undefined when both have to be sent. Of what was sent before and got no
   * reply, nobody knows whether it has arrived.
   */
  join?: (older: C, newer: C, wasSent: boolean) => C | undefined;
  /** What is sent in place of something that was refused. */
  soften?: (content: C) => C | undefined;
}
/** Undefined when there is nothing. */
export type Found<R> = { reply?: R } | undefined;

export type Delivery<R> =
  { state: 'arrived'; reply?: R } | { state: 'refused' | 'setAside'; failure: unknown; reply?: undefined };
