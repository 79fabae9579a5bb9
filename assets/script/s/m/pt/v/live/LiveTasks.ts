import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ActM } from '#s/m/activy/ActM';
import { LiveStreamingItem } from '#s/m/main/v/platform/LiveStreamingItem';

/** The window of the platform's live-stream tasks. */
export class LiveTasks extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/pt/live/LiveTasks', GmMgr.I.topUI);
  }

  list!: List;
  empty!: Node;

  override start(): void {
    this.addE(EId.On_LiveStreaming_TaskBack, this.draw);
    this.draw();
    Game.I.getLiveTask();
  }

  renderTask(item: Node, index: number): void {
    item.need('', LiveStreamingItem).setData(this.tasks[index]);
  }

  private get tasks() {
    return ActM.I().liveStreamingTaskArg.filter(({ id }) => Config.I.Cfg_XCXTask[id]);
  }

  private draw(): void {
    this.list.numItems = this.tasks.length;
    this.empty.active = this.tasks.length === 0;
  }
}
