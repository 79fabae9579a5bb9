import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Floor, Turn } from '#m/ui/Floor';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import type { IdSet } from '#s/m/bag/events';
import { GuideM } from '#s/m/guide/GuideM';
import { ProtoId } from '#types/proto';
import { AmeM } from './AmeM';

/**
 * Feeds the quick tips from the bag, keeps them out of fights, guides and windows, and sends the request to wear. Better
 * gear waits for its tip no longer than a whole fight: while a popup stands or a hand points, nobody may be looking.
 */
export class AmeN extends NetBse {
  static get I(): AmeN {
    return single(AmeN);
  }

  /** Better gear waited already when the fight began. */
  private isGearDue = false;

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CWearOneEquip_ID, ({ Tag }) => Tag !== 0 && MsgToast.ShowMsgS(Tag));
    bus.addE(EId.On_Bag_Item_Add_Id, this.onItemAdd, this);
    bus.addE(RoleM.I.getAttrEId('Level'), this.onLevel, this);
    bus.addE(EId.On_FIGHT_STAR, this.beginFight, this);
    bus.addE(EId.On_FIGHT_END, this.endFight, this);
    bus.addE(EId.On_FightResult_Close, this.onFEnd, this);
    bus.addE(EId.On_XSYD, this.onGuideStart, this);
    bus.addE(EId.On_Guide_End, this.onFEnd, this);
    bus.addE(EId.On_LoadG_Complete, this.takeUp, this);
  }

  get mayShow(): boolean {
    return Floor.I.isFreeFor(Turn.tip) && !GuideM.I.anchor;
  }

  C2SWearOneEqupReq(instanceIds: string[]): void {
    NetMgr.I.sendMessage(ProtoId.C2SWearOneEquip_ID, { ItemId: instanceIds });
  }

  /** Puts on all the better gear that waits, and answers its item ids. */
  wearAll(): number[] {
    const pieces = AmeM.I.takePieces().map(({ itemData }) => itemData);
    if (pieces.length > 0) this.C2SWearOneEqupReq(pieces.map(({ Id }) => Id));
    return pieces.map(({ IId }) => IId);
  }

  onItemAdd(instanceIds: IdSet): void {
    AmeM.I.AddItem(instanceIds);
    this.showNext();
  }

  private takeUp(): void {
    AmeM.I.takeUp();
    this.showNext();
  }

  private onLevel(_: number, before: number): void {
    AmeM.I.addGrownInto(before);
    this.showNext();
  }

  onFStart(): void {
    Views.Ame.I?.colse();
    Views.AmeItm.I?.colse();
  }

  onFEnd(): void {
    this.showNext();
  }

  private beginFight(): void {
    this.isGearDue = AmeM.I.curEqp() !== null;
    this.onFStart();
  }

  private endFight(): void {
    if (this.isGearDue) this.wearAll();
    this.isGearDue = false;
    this.onFEnd();
  }

  onGuideStart(): void {
    if (GuideM.I.Doing) this.onFStart();
  }

  /** One tip at a time, items first. Its view is fetched only when there is something to show. */
  showNext(): void {
    const { mayShow } = this;
    const item = mayShow && AmeM.I.curItm();
    const piece = mayShow && !item && AmeM.I.curEqp();
    if (item) Views.AmeItm.Show();
    else Views.AmeItm.I?.colse();
    if (piece) Views.Ame.Show();
    else Views.Ame.I?.colse();
    if (!mayShow && !GuideM.I.anchor && (AmeM.I.curItm() || AmeM.I.curEqp()))
      Floor.I.speak(Turn.tip, () => this.showNext());
  }
}
