import { CmpBse } from '#m/ui/CmpBse';
import type { ActHead } from './v/ActHead';

/** Base of a page that serves one activity. */
export class BaseActivity extends CmpBse {
  /** The shared page head, if the layout has one. */
  head: ActHead | null = null;
  actId = 0;
  /** The window of which it is a tab. */
  host: object | null = null;
  extra: unknown;

  /** Runs before the page enters the scene. */
  init(actId: number, host: object | null = null, extra?: unknown): void {
    this.actId = actId;
    this.host = host;
    this.extra = extra;
  }

  /** Runs whenever the page is chosen, perhaps before its first frame. A page overrides it to ask for its data. */
  Show(actId: number): void {
    this.actId = actId;
    this.head?.show(actId);
  }
}
