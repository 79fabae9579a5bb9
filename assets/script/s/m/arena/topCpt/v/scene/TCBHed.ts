import type { Label } from '#engine';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import type { NearbyTarget } from '#types/proto';

/** An opponent near the role in the preliminaries. */
export class TCBHed extends CmpBse {
  head!: RHead;
  nick!: Label;
  power!: Label;

  private entry: NearbyTarget | null = null;

  setdata(entry: NearbyTarget): void {
    this.entry = entry;
    this.uptPerS();
  }

  /** The list may name a player before the map has him. */
  override uptPerS(): void {
    const record = this.entry && MapMgr.I.getCharacter(this.entry.Id)?.roleModel.d;
    this.nick.string = record?.Nick ?? '神秘仙友';
    this.power.string = record?.FightValue ? `战力 ${ConvertNum(record.FightValue)}` : '';
    this.head.HdOtherS(record?.Show_Head ?? 0, record?.Show_HeadFrame ?? 0);
  }

  choose(): void {
    if (this.entry) E.I.onE(EId.On_NearbyTarget, this.entry);
  }
}
