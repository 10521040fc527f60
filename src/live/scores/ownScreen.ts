import type { LiveBattleIncoming, LiveBattleRoom } from '../records.ts';

/** The viewer plays and sees everybody's results on the same device: in a remote game, or as a host who plays along. */
export const isOwnScreen = (room: LiveBattleRoom | null, { with_results }: LiveBattleIncoming) =>
  Boolean(with_results || (room?.host && room.host_can_play));
