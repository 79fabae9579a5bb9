import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';

/** Jumps to a function, and closes the hosting window. */
export function leadAway(functionId: number, host: object | null): void {
  if (host instanceof CmpBse) host.colse();
  Link.I.To(functionId);
}
