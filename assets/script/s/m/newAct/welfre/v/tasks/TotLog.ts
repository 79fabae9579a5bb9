import type { Label } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CountedPage } from './CountedPage';
import { progressOf } from './CountedRow';

/** The page of the cumulative logins. */
export class TotLog extends CountedPage {
  label!: Label;

  protected override roleCh(): void {
    // A task's count may stop at its target, so the highest is the true one.
    const counts = this._data.map((task) => progressOf(task)?.Count ?? 0);
    this.label.string = `已累计登录${counts.length ? Math.max(...counts) : RoleM.I.d.LastDay}天`;
  }
}
