import { ownStorage } from '#m/mgr/ownStorage';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HearBeat } from '#m/net/HearBeat';
import type { ActRow } from './slots';

/** By activity, the end of the slot that has popped up. */
const ANNOUNCED = 'announcedActs';

/** Each login pops up what runs. The return from a lost line is none: it brings no card back. */
export function beginAnnouncing(): void {
  if (!HearBeat.instance?.isByOffLine) ownStorage.remove(ANNOUNCED);
}

/** Pops a running activity up, once for each of its slots. `end` is the slot's. */
export function announce(row: ActRow, end: number): void {
  const announced = ownStorage.getJson<Record<number, number>>(ANNOUNCED) ?? {};
  if (announced[row.ActId] === end) return;
  ownStorage.setJson(ANNOUNCED, { ...announced, [row.ActId]: end });
  E.I.onE(EId.On_Activity_Popup, row);
}
