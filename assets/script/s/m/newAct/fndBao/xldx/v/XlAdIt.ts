import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import type { TimeDw } from '#s/com/TimeDw';
import type { SeekDragonEvent } from '#types/proto';
import { XldxM } from '../XldxM';
import { XldxN } from '../XldxN';

/** An event that is under way, or whose reward waits. */
export class XlAdIt extends CmpBse {
  picture!: Sprite;
  eventName!: Label;
  story!: Label;
  rewards!: Node;
  clock!: TimeDw;
  ready!: Node;

  setData(event: SeekDragonEvent): void {
    const row = Config.I.GetSDEventById(event.EventId);
    setSprite(this.picture, `i/m/daily/xldx/event-${row?.EventType ?? 1}`);
    this.eventName.string = row?.Name ?? '';
    this.story.string = row?.Desc ?? '';
    ShowItems(this.rewards, row?.Prize ?? '');
    this.ready.active = event.ReturnRec;
    this.clock.node.active = !event.ReturnRec;
    const ask = () => XldxN.I.C2SSeekingDragonGetAllTimeEvent();
    if (event.ReturnRec) this.clock.stopTime();
    else this.clock.askAt(XldxM.I.getMinTime(event), ask);
  }
}
