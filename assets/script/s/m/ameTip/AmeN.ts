import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import type { IdSet } from '#s/m/bag/events';
import { GuideM } from '#s/m/guide/GuideM';
import { ProtoId } from '#types/proto';
import { AmeM } from './AmeM';

/** Feeds the quick tips from the bag, keeps them out of fights, guides and changes of map, and asks for gear to be worn. */
export class AmeN extends NetBse {
  static get I(): AmeN {
    return single(AmeN);
  }

  override init(): void {
    this.hear(ProtoId.S2CWearOneEquip_ID, ({ Tag }) => Tag !== 0 && MsgToast.ShowMsgS(Tag));
    this.addE(EId.On_Bag_Item_Add_Id, this.onItemAdd);
    this.addEach([EId.On_FIGHT_STAR, EId.On_ChangeMap_Start], this.onFStart);
    this.addEach([EId.On_FightResult_Close, EId.On_LoadG_Complete, EId.On_Guide_End], this.onFEnd);
    this.addE(EId.On_XSYD, this.onGuideStart);
  }

  C2SWearOneEqupReq(instanceIds: string[]): void {
    this.send(ProtoId.C2SWearOneEquip_ID, { ItemId: instanceIds });
  }

  /** Items come first. A view is fetched only when there is something to show. */
  onItemAdd(instanceIds: IdSet): void {
    AmeM.I.AddItem(instanceIds);
    if (AmeM.I.curItm() && !this.isMapChanging) Views.AmeItm.Show();
    else this.onFEnd();
  }

  onFStart(): void {
    Views.Ame.I?.colse();
    Views.AmeItm.I?.colse();
  }

  onFEnd(): void {
    if (AmeM.I.curEqp() && !this.isMapChanging && !Views.AmeItm.I) Views.Ame.Show();
  }

  onGuideStart(): void {
    if (GuideM.I.Doing) this.onFStart();
  }

  /** The new map's card is on the screen, or the map on its way. */
  private get isMapChanging(): boolean {
    return !MapCfg.I.isLoadMapComplete || Boolean(GmMgr.current?.specUI.getChildByName('ChnMap'));
  }
}
