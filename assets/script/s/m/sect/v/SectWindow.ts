import { PagedWindow } from '#s/com/v/PagedWindow';

/** Base of the sect's windows, whose pages refresh themselves as they show: also when their tab is tapped again. */
export abstract class SectWindow extends PagedWindow {
  override changeTab(wanted = 0, opening?: [tab?: number]): void {
    const holder = this.tabs[wanted];
    if (holder) holder.active = false;
    super.changeTab(wanted, opening);
  }
}
