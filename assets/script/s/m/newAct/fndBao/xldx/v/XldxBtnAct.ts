import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { TimeDw } from '#s/com/TimeDw';
import type { SeekDragonEvent } from '#types/proto';
import { XldxEventType } from '../ids';
import { XldxM } from '../XldxM';
import { XldxN } from '../XldxN';

const PICTURES: Partial<Record<number, string>> = {
  [XldxEventType.CSD]: 'i/m/daily/xldx/btn_caishendao',
  [XldxEventType.HXHB]: 'i/m/daily/xldx/btn_haoxinhaobao',
};

/** The button of the events that are under way, with the time that the next one takes. */
export class XldxBtnAct extends CmpBse {
  Bg!: Sprite;
  LeTi!: Node;
  clock!: TimeDw;

  setData(event: SeekDragonEvent): void {
    const row = Config.I.GetSDEventById(event.EventId);
    if (!row) return;
    setSprite(this.Bg, PICTURES[row.EventType] ?? '');
    const end = event.ReturnRec ? 0 : XldxM.I.getMinTime(event);
    this.LeTi.active = end > 0;
    this.clock.askAt(end, () => this.over());
  }

  private over(): void {
    this.LeTi.active = false;
    XldxN.I.C2SSeekingDragonGetAllTimeEvent();
  }
}
