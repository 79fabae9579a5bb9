import type { Label, Node } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { realmm } from '#m/uts/gameTexts';
import { SetGrey } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ChtN } from '#s/m/newCht/ChtN';
import { BlockType } from '#s/m/newCht/kinds';
import { QieCuoM } from '#s/m/qiecuo/QieCuoM';
import { showFigure } from '#s/m/role/showFigure';
import { FlyUpM } from '#s/m/xiuXan/FlyUpM';
import type { S2CBlack, S2COwnerInfo } from '#types/proto';
import { PlayerInfoFn } from '../ids';

/** By context: why nobody can be talked to or reported from there. */
const RESTRICTED: Partial<Record<string, string>> = {
  shenyu: '当前频道不能操作',
  ym: '当前频道不能操作',
  shenyu2: '神域内不能操作',
};

/** A player's card: figure and facts, with chat, report, block, attribute sheet and sparring. */
export class PInfo extends CmpBse {
  aniNd!: Node;
  zhanNd!: ZhanLiNode;
  head!: RHead;
  vipSp!: Node;
  pbBt!: Node;
  noPbBt!: Node;
  roleBtn!: Node;
  qiecuoBtn!: Node;
  nameLb!: Label;
  svrLb!: Label;
  famLb!: Label;
  flyLb!: Label;
  secLb!: Label;
  levLb!: Label;
  rankLb!: Label;
  reborn!: Label;
  jingLb!: Label;
  idLb!: Label;
  banLv!: Label;

  private role!: RoleM;
  private userId = 0;
  /** The context. */
  private isCanPb = '';
  private qiecuoBtnGrey = false;

  override start(): void {
    this.addE(EId.On_HateHandle, this.onBlocked);
  }

  stData(record: S2COwnerInfo, context = ''): void {
    this.role = RoleM.I.GetUser(record);
    this.userId = record.UserId || this.role.d.UserId;
    this.isCanPb = context;
    this.showBlocked(record.Shield === 1);
    this.roleBtn.active = !OpenLmtM.getLimitMsg(PlayerInfoFn.attributeSheet);
    this.qiecuoBtn.active = QieCuoM.I.isOpen() && this.role.d.QieCuo_FuncOpen === 1;
    this.greySparring(!QieCuoM.I.isEnable(context));
    this.rankLb.string = record.Rank ? `全服战力第${record.Rank}` : '暂无排名';
    this.showRole(this.role);
  }

  /** Nobody spars inside the divine domain. */
  stDataSY(record: S2COwnerInfo, context = ''): void {
    this.stData(record, context);
    this.greySparring(true);
  }

  chat(): void {
    if (!this.isRestricted() && this.userId !== RoleM.I.userID) Views.NewCht.ShowMention(this.userId);
  }

  report(): void {
    if (!this.isRestricted() && !this.isOwn('无法举报自己')) MsgToast.ShowWithColor('敬请期待');
  }

  block(): void {
    const { Nick, ShowAreaId, WorldName } = this.role.d;
    if (!this.isOwn('无法屏蔽自己')) ChtN.I.r_HatHnadle(this.userId, BlockType.block, Nick, ShowAreaId, WorldName);
  }

  unblock(): void {
    if (!this.isOwn('无法屏蔽自己')) ChtN.I.r_HatHnadle(this.userId, BlockType.lift);
  }

  showSheet(): void {
    Views.RoleSe.Show(this.role.d, this.role, this.userId);
  }

  spar(): void {
    if (!this.qiecuoBtnGrey && !this.isOwn('无法切磋自己')) QieCuoM.I.Fight(this.userId);
  }

  private isRestricted(): boolean {
    const reason = RESTRICTED[this.isCanPb];
    if (reason) MsgToast.Show(reason);
    return !!reason;
  }

  private isOwn(refusal: string): boolean {
    if (this.userId !== RoleM.I.userID) return false;
    MsgToast.ShowWithColor(refusal);
    return true;
  }

  private greySparring(isGrey: boolean): void {
    this.qiecuoBtnGrey = isGrey;
    SetGrey(this.qiecuoBtn, isGrey);
  }

  private onBlocked({ Uid, Typ }: S2CBlack): void {
    if (Uid === this.userId) this.showBlocked(Typ === BlockType.block);
  }

  private showBlocked(isBlocked: boolean): void {
    this.pbBt.active = !isBlocked;
    this.noPbBt.active = isBlocked;
  }

  private showRole(role: RoleM): void {
    const { d } = role;
    const world = WorldStrFormat(d.WorldName);
    const orNone = (prefix: string, name: string) => (name ? prefix + name : '无');
    showFigure(this.aniNd, AiaMgr.I.figureOf(d));
    this.zhanNd.updateFP(d.FightValue);
    this.head.HdOtherS(d.Show_Head, d.Show_HeadFrame);
    NodVip.setVipItem(this.vipSp, d.VipLevel, d.PingBi_SelfVipLevel);
    this.nameLb.string = world + d.Nick;
    this.svrLb.string = d.AreaName || '无';
    this.famLb.string = orNone(world, d.FamilyName);
    this.flyLb.string = FlyUpM.I.stageText(d.FeiShengId) || '未飞升';
    this.secLb.string = orNone(WorldStrFormat(d.WorldName, d.LoginMergeAreaId, d.MergeWorldName), d.SectName);
    this.levLb.string = role.getLevel();
    this.reborn.string = `${role.getReborn()}转${role.getBreak()}重`;
    this.jingLb.string = realmm(d.RealmLevel) || '无';
    this.idLb.string = this.userId;
    this.banLv.string = orNone(WorldStrFormat(d.MarryPartnerWorldName), d.MarryPartnerName);
  }
}
