import type { LiveBattleIncoming, LiveBattleParticipant, LiveBattleRoom } from '../records.ts';

/** The viewer plays and sees everybody's results on the same device: in a remote game, or as a host who plays along. */
export const isOwnScreen = (room: LiveBattleRoom | null, { with_results }: LiveBattleIncoming) =>
  Boolean(with_results || (room?.host && room.host_can_play));

export type OwnPlace = LiveBattleParticipant & { position: number };

/** The viewer's own row in a list of scores. */
export function findOwnPlace(room: LiveBattleRoom | null, incoming: LiveBattleIncoming): OwnPlace | undefined {
  const player = room?.live_battle_room_user;
  if (player && incoming.result && isOwnScreen(room, incoming)) return { ...player, ...incoming.result };
}
