import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type ItemData, ProtoId, type S2CItemLianHua, type S2CListLianHua, type Sent } from '#types/proto';
import { TunJinM } from './TunJinM';

/** The messages of refining. */
export class TunJinN extends NetBse {
  static get I(): TunJinN {
    return single(TunJinN);
  }

  private isInitRedPoint = true;

  override init(): void {
    this.addE(EId.On_Login_Success, this.C2SListLianHua);
    this.hear(ProtoId.S2CListLianHua_ID, this.onSwitches);
    this.hearDone(ProtoId.S2CItemLianHua_ID, this.onRefined);
  }

  C2SListLianHua(): void {
    this.send(ProtoId.C2SListLianHua_ID);
  }

  C2SItemLianHua(Items: Sent<ItemData>[]): void {
    const level = TunJinM.I.getCurrentLevel();
    if (this.ask(ProtoId.C2SItemLianHua_ID, { Items })) TunJinM.I.oldLv = level;
  }

  private onSwitches({ SysState }: S2CListLianHua): void {
    TunJinM.I.sysState = SysState;
    if (this.isInitRedPoint) TunJinM.I.initRedPoint();
    this.isInitRedPoint = false;
  }

  private onRefined({ CurrLevel, CurrExp }: S2CItemLianHua): void {
    const model = TunJinM.I;
    if (CurrLevel > model.oldLv) model.newLv = CurrLevel;
    model.newExp = CurrExp;
    E.I.onE(EId.On_ItemLianHua);
  }
}
