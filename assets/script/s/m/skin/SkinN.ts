import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { RedN } from '#s/m/redDot/RedN';
import type * as msg from '#types/proto';
import { Msg, ProtoId } from '#types/proto';
import { SkinM } from './SkinM';

/** The messages of suits, of the role skins' pills and of extension lines. Single skins go through `RoleN`. */
export class SkinN extends NetBse {
  static get I(): SkinN {
    return single(SkinN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.relay(ProtoId.S2CWearSkinSuit_ID, EId.On_WearSuit);
    this.relay(ProtoId.S2CDropSkinSuit_ID, EId.On_DropSuit);
    this.hearDone(ProtoId.S2CSkinSuitExtAttr_ID, this.onBonus);
    this.hearDone(ProtoId.S2CSkinsExtUnlock_ID, this.onUnlocked);
    this.hear(ProtoId.S2CSkinsExtChange_ID, ({ Ext }) => Ext && this.storeExtension(Ext));
  }

  /** Soul infusion. */
  CReikiUp(ItemId: number, ItemNum: number): void {
    this.ask(ProtoId.C2SSkinReikiUp_ID, { ItemId, ItemNum }, { repeats: true });
  }

  /** Spirit refining. */
  CSpiritUp(ItemId: number, ItemNum: number): void {
    this.ask(ProtoId.C2SSkinSpiritUp_ID, { ItemId, ItemNum }, { repeats: true });
  }

  /** An outfit's bonus for 2 or 4 parts. */
  CActiveExt(SuitId: number, PartNum: number): void {
    this.ask(ProtoId.C2SActiveSkinExt_ID, { SuitId, PartNum });
  }

  CSuitUp(SuitId: number): void {
    this.ask(ProtoId.C2SSkinSuitUp_ID, { SuitId }, { repeats: true });
  }

  CWearSuit(SuitId: number): void {
    this.ask(ProtoId.C2SWearSkinSuit_ID, { SuitId });
  }

  CDropSuit(SuitId: number): void {
    this.ask(ProtoId.C2SDropSkinSuit_ID, { SuitId });
  }

  /** A fashion suit's bonus for 2, 3 or 4 parts. */
  CActExtSZt(SuitId: number, Num: number): void {
    this.ask(ProtoId.C2SSkinSuitExtAttr_ID, { SuitId, Num });
  }

  HideRedDot(badgeId: number, state: number): void {
    RedN.I.c_C2SAnyRedPoint(badgeId, state);
  }

  /** A page stores nothing itself: the record is unlocked by the reply, and `On_SkinExtChange` follows. */
  SkinExtUnlock(SkinId: number, FuncId: number, done?: () => void): void {
    this.ask(ProtoId.C2SSkinsExtUnlock_ID, { SkinId, FuncId }, { done, repeats: true, quiet: false });
  }

  /** Raises an extension line by one level. `Materials` are those picked for a war god's step. */
  SkinExtUpData(SkinId: number, FuncId: number, Materials = ''): void {
    this.ask(ProtoId.C2SSkinsExtLev_ID, { SkinId, FuncId, Materials }, { repeats: true, quiet: false });
  }

  private onBonus(reply: msg.S2CSkinSuitExtAttr): void {
    SkinM.I.upRoleSuitExtAttr(reply);
    E.I.onE(EId.On_Skin_SuitExtAttr, 1);
  }

  private onUnlocked({ SkinId, FuncId }: msg.S2CSkinsExtUnlock): void {
    const known = RoleM.I.gUserSkinExtD(SkinId, FuncId);
    this.storeExtension(new Msg.SkinsExtData({ ...known, Id: SkinId, FuncId, Status: 1, Grade: known?.Grade || 1 }));
  }

  private storeExtension(record: msg.SkinsExtData): void {
    RoleM.I.UserSingleSkinExtUp(record);
    E.I.onE(EId.On_SkinExtChange, record);
    if (record.FuncId === FuncType.Warrior) E.I.onE(EId.On_WarriorGoldChangeInfo, record);
  }
}
