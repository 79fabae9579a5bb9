import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { MergeFirstEvent } from '#types/proto';
import { HFSZN } from '../HFSZN';
import { HFSZIt } from './HFSZIt';

/** The first events after a merger of servers. */
export class HFSZ extends BaseActivity {
  list!: List;
  private events: MergeFirstEvent[] = [];

  override onLoad(): void {
    this.addE(EId.On_MergeFirstEvents, this.take);
    this.addE(EId.On_Game_ServerAge, () => HFSZN.I.getEvents());
  }

  override Show(actId: number): void {
    super.Show(actId);
    HFSZN.I.getEvents();
  }

  renderEvent(item: Node, index: number): void {
    item.need('', HFSZIt).setData(this.events[index]);
  }

  private take(events: MergeFirstEvent[]): void {
    this.events = events;
    this.list.numItems = events.length;
  }
}
