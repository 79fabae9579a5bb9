import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { lasting } from '#m/uts/single';
import type { ActRow } from './slots';

/** What this page has announced, by role. */
class Announced {
  readonly slots = new Set<string>();
}

/** Pops a running activity up, once for each of its slots: a lost line does not bring the card back. `end` is the slot's. */
export function announce(row: ActRow, end: number): void {
  const { slots } = lasting(Announced);
  const slot = `${RoleM.I.userID}/${row.ActId}/${end}`;
  if (slots.has(slot)) return;
  slots.add(slot);
  E.I.onE(EId.On_Activity_Popup, row);
}
