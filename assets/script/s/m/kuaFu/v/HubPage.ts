import { CmpBse } from '#m/ui/CmpBse';

/** Base of a page of the cross-server hub. */
export class HubPage extends CmpBse {
  /** Runs each time its tab is shown: with 0 and -1, unless the hub was opened with parameters. */
  stData(_first: number, _second: number): void {}
}
