import { RoleM } from '#m/mgr/RoleM';
import { Now } from '#m/uts/serverClock';
import { storage } from '#m/uts/storage';

/** By activity, when the player has answered its announcement. A new login does not repeat it. */
const key = () => `announced_${RoleM.I.d.UserId}`;
const answers = () => storage.getJson<Partial<Record<number, number>>>(key()) ?? {};

export function putAway(actId: number): void {
  storage.setJson(key(), { ...answers(), [actId]: Now() });
}

export const isPutAway = (actId: number, since: number) => (answers()[actId] ?? 0) >= since;
