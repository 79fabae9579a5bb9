import { ownStorage } from '#m/mgr/ownStorage';
import { Now } from '#m/uts/serverClock';

/** By activity, when the player has answered its announcement. A new login does not repeat it. */
const ANSWERED = 'announced';
const answers = () => ownStorage.getJson<Partial<Record<number, number>>>(ANSWERED) ?? {};

export function putAway(actId: number): void {
  ownStorage.setJson(ANSWERED, { ...answers(), [actId]: Now() });
}

export const isPutAway = (actId: number, since: number) => (answers()[actId] ?? 0) >= since;
