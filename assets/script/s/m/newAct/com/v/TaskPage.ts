import type { Node } from '#engine';
import { BaseActivity } from '../BaseActivity';
import { ActBnr } from './ActBnr';
import type { ActTaskList } from './ActTaskList';

/** Base of a page whose main part is the task list of its activity. */
export class TaskPage extends BaseActivity {
  m_scroll!: ActTaskList;
  /** For the advertising strip, if the page has one. */
  offer: Node | null = null;

  override Show(actId: number): void {
    super.Show(actId);
    this.m_scroll.show(actId);
    if (this.offer) ActBnr.ActBannerS(this.offer, 1);
  }
}
