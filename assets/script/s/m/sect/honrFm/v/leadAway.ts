import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';

/** Jumps to a function. The hosting window closes, unless the function is closed. */
export function leadAway(functionId: number, host: object | null): void {
  if (OpenLmtM.isOpen(functionId) && host instanceof CmpBse) host.colse();
  Link.I.To(functionId);
}
