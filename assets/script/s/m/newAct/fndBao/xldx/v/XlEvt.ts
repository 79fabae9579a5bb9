import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import type { SeekDragonEvent } from '#types/proto';

/** Tells of an event that the role has met, and what it brings. Each kind has its own picture and story. */
export class XlEvt extends CmpBse {
  static Show(event: SeekDragonEvent): void {
    UIMgr.I.showPrefab('p/m/newAct/fndBao/xldx/XlEvt', GmMgr.I.topUI, (node) => node.need('', XlEvt).init(event));
  }

  picture!: Sprite;
  eventName!: Label;
  story!: Label;
  rewards!: Node;
  when!: Label;

  private init({ EventId }: SeekDragonEvent): void {
    const row = Config.I.GetSDEventById(EventId);
    if (!row) return;
    setSprite(this.picture, `i/m/daily/xldx/event-${row.EventType}`);
    this.eventName.string = row.Name;
    this.story.string = row.Desc;
    this.when.string = row.Minutes ? `${row.Minutes}分钟后可领取` : '已放入临时背包';
    ShowItems(this.rewards, row.Prize);
  }
}
