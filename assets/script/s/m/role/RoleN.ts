import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { type Outcomes, tellRefusal } from '#m/ui/OpenRequests';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { GradeUpType } from '#s/m/grade/FuncType';
import { GCfg } from '#s/m/grade/GCfg';
import { GradeM } from '#s/m/grade/GradeM';
import { isInTime } from '#s/m/grade/prizeWindows';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';

/** The role's requests: advancement steps, single skins of every kind (titles and circles too), other players' cards. */
export class RoleN extends NetBse {
  static get I(): RoleN {
    return single(RoleN);
  }

  private wantedPlayer = 0;

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CUserGrade_ID, this.onGrades);
    this.hearDone(ProtoId.S2CGradeUp_ID, ({ T, F }) => bus.onE(EId.On_UserGradeUp, { T, F }));
    this.hear(ProtoId.S2CSkinChange_ID, this.onSkins);
    this.hearDone(ProtoId.S2CUnlockSkin_ID, ({ SkinId }) => bus.onE(EId.On_Skin_SkinUnlock, SkinId));
    this.hearDone(ProtoId.S2CSkinUp_ID, ({ SkinId }) => bus.onE(EId.On_Skin_SkinUp, SkinId));
    this.hearDone(ProtoId.S2CWearSkin_ID, ({ SkinId }) => bus.onE(EId.On_S2CWearSkin, SkinId));
    this.hearDone(ProtoId.S2CDropSkin_ID, ({ SkinId }) => bus.onE(EId.On_S2CDropSkin, SkinId));
    this.hear(ProtoId.S2COwnerInfo_ID, this.onPlayer);
  }

  /** One step of the line `T`; the kind `F` says what `N` counts. */
  CGradeUp(T: number, F: GradeUpType, N = 0, AutoBuy = 0, outcomes?: Outcomes<msg.S2CGradeUp>): boolean {
    if (F === GradeUpType.Break) {
      const level = 1 + (GradeM.UserGrade[T]?.L ?? 0);
      const isMultiplied = isInTime(RoleM.I.d.GradeMutilPrize, T, level, Now());
      GradeM.T(T).paidTimes = isMultiplied ? (GCfg.levelRow(T, level)?.PrizeTimes ?? 1) : 1;
    }
    return this.ask(ProtoId.C2SGradeUp_ID, { T, F, N, AutoBuy }, { repeats: true, ...outcomes });
  }

  Send_UnlockSkin(SkinId: number): void {
    this.ask(ProtoId.C2SUnlockSkin_ID, { SkinId });
  }

  Send_SkinUp(SkinId: number): void {
    this.ask(ProtoId.C2SSkinUp_ID, { SkinId }, { repeats: true });
  }

  Send_WearSkin(SkinId: number): void {
    this.ask(ProtoId.C2SWearSkin_ID, { SkinId });
  }

  C2SDropSkin(SkinId: number): void {
    this.ask(ProtoId.C2SDropSkin_ID, { SkinId });
  }

  /** Only the answer to the latest call raises `On_BShowOwnerInfo`. */
  C2SOtherInfo(UserId: number): void {
    this.wantedPlayer = Number(UserId);
    this.send(ProtoId.C2SOtherInfo_ID, { UserId });
  }

  private onGrades({ Grades }: msg.S2CUserGrade): void {
    for (const record of Grades) GradeM.UserGrade[record.T] = record;
    E.I.onE(EId.On_UserGrade);
  }

  private onSkins({ Skins }: msg.S2CSkinChange): void {
    for (const skin of Skins) RoleM.I.UserSkinMap[skin.Id] = skin;
  }

  private onPlayer(player: msg.S2COwnerInfo): void {
    if (player.UserId !== this.wantedPlayer) return;
    if (player.Tag) tellRefusal(player.Tag);
    else E.I.onE(EId.On_BShowOwnerInfo, player);
  }
}
