import { Link, type LinkParam } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId, keyed } from '#m/net/EId';
import { single } from '#m/uts/single';

/** By the `UI` number of a function's row, or the id given to `Link.I.enter`: what opens it, or says why not. */
export type Routes = Readonly<Record<number | string, (link: LinkParam) => unknown>>;

/** The router of jumps: hands each jump of `Link` to the feature that lists its number under `routes`. */
export class LinkTo {
  static get I(): LinkTo {
    return single(LinkTo);
  }

  add(routes: Routes): void {
    for (const [key, route] of Object.entries(routes)) E.I.addE(keyed(EId.On_LinkTo, key), route, this);
  }

  /** Whether a feature answers the jump to this function, open or not. */
  serves(functionId: number | string): boolean {
    return Link.I.serves(functionId);
  }
}
