import { Button, Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { HeadIcon } from '#m/com/HeadIcon';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM, Sex } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { createFairyOrderNode } from '#m/uts/badges';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { IndexGlobal } from '#page/IndexGlobal';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ActM } from '#s/m/activy/ActM';
import { ArenaM } from '#s/m/arena/ArenaM';
import { ArenaN } from '#s/m/arena/ArenaN';
import { FriM } from '#s/m/friend/FriM';
import { FriN } from '#s/m/friend/FriN';
import { openFunction } from '#s/m/main/doors';
import { FUNCTION } from '#s/m/main/functionIds';
import { ShopM } from '#s/m/shop/ShopM';
import { openBig } from '#s/uts/openBig';
import type { S2COwnerInfo } from '#types/proto';
import { showFigure } from '../../showFigure';

const MASTER_FROM_LEVEL = 65;
/** Only so near the top may the arena's first be challenged. */
const LAST_CHALLENGING_RANK = 10;
const VERIFIED = 2;
const CARD_ACTIVITY = 150;

function enable(button: Node, isEnabled: boolean): void {
  button.need('', Button).interactable = isEnabled;
  SetGrey(button, !isEnabled);
}

/** A player's profile card: the own with the personal actions, or another's with the social ones. */
export class PrsInf extends CmpBse {
  /** Without a player it is the own card. One that is opened from the chat has no actions. */
  static Show(otherInfo: S2COwnerInfo | null = null, IsserChat = false): void {
    const open = (node: Node) => Object.assign(node.need('', PrsInf), { otherInfo, IsserChat }).DataHuibao();
    UIMgr.I.showPrefab('p/m/role/PrsInf', GmMgr.I.topUI, open);
  }

  rolePos!: Node;
  touxiang!: Sprite;
  rolesex!: Sprite;
  xianwei!: Node;
  txt_name!: Label;
  txt_level!: Label;
  txt_serName!: Label;
  txt_roleid!: Label;
  txt_serid!: Label;
  txt_banlv!: Label;
  txt_gang!: Label;
  txt_figting!: ZhanLiNode;
  roleOwnBtn!: Node;
  roleOtherBtn!: Node;
  btn_yueka!: Node;
  btn_lifeka!: Node;
  btn_guanzhu!: Node;
  hate!: Node;
  btn_shoutu!: Node;
  btn_fight!: Node;

  otherInfo: S2COwnerInfo | null = null;
  IsserChat = false;

  /** As the buttons say. */
  private isFollowed = false;
  private isBlacklisted = false;

  private get userId(): number {
    return this.otherInfo?.UserId ?? RoleM.I.d.UserId;
  }

  override start(): void {
    if (this.otherInfo) return;
    // The card is where the role is renamed.
    const shown = ['Nick', 'Level', 'FightValue'];
    this.addE(EId.On_RoleAttr_Change, (changed) => shown.some((key) => key in changed) && this.DataHuibao());
  }

  DataHuibao(): void {
    const { otherInfo } = this;
    this.roleOwnBtn.active = !otherInfo;
    this.roleOtherBtn.active = Boolean(otherInfo) && !this.IsserChat;
    if (!otherInfo) {
      this.showRole(RoleM.I, RoleM.I.d.MateName);
      return;
    }
    const arena = ArenaM.I;
    const isChampion = arena.NO1ID > 0 && arena.NO1ID === otherInfo.UserId;
    if (isChampion) arena.NO1ID = 0;
    this.btn_fight.active = isChampion;
    enable(this.btn_fight, RoleM.I.d.JJCRank <= LAST_CHALLENGING_RANK);
    this.btn_shoutu.active = !isChampion && RoleM.I.getLevel() >= MASTER_FROM_LEVEL;
    // Nobody can be taken on yet.
    enable(this.btn_shoutu, false);
    this.Concern();
    this.showRole(RoleM.I.GetUser(otherInfo), otherInfo.MateNick);
  }

  Concern(): void {
    this.isBlacklisted = FriM.I.GetMyBlackList().some(({ F }) => F?.FId === this.userId);
    this.isFollowed = FriM.I.GetMyConcern().some(({ F }) => F?.FId === this.userId);
    this.hate.need('Label', Label).string = this.isBlacklisted ? '取消拉黑' : '拉黑';
    this.btn_guanzhu.need('Label', Label).string = this.isFollowed ? '取消关注' : '关 注';
  }

  rename(): void {
    Views.ChaNam.Show();
  }

  openSettings(): void {
    if (openBig('p/m/set/Set', 0)) this.colse();
  }

  /** The identity is the platform's to check. */
  realName(): void {
    const isOwed = IndexGlobal.Params.realNameSwitch && RoleM.I.d.RealName < VERIFIED;
    MsgToast.ShowWithColor(isOwed ? '请前往平台账号中心完成实名认证' : '已实名');
  }

  openCards(): void {
    if (!ActM.I().getTypeActivitys(CARD_ACTIVITY).length) ShopM.I.goToCharge();
    this.colse();
  }

  openVip(): void {
    if (openFunction(FUNCTION.vip, UI_PH.VipP)) this.colse();
  }

  chat(): void {
    Views.NewCht.ShowMention(this.userId);
  }

  follow(): void {
    const whom = { FriendId: this.userId };
    if (this.isFollowed) FriN.I().C2SCancelFocus(whom);
    else FriN.I().C2SFocus(whom);
  }

  blacklist(): void {
    const whom = { FriendId: this.userId };
    if (this.isBlacklisted) FriN.I().C2SCancelHate(whom);
    else FriN.I().C2SHate(whom);
  }

  challenge(): void {
    ArenaN.I.C2SJJCFight({ TargetId: this.userId, TargetRank: 1, Kill: 0 });
    Report.I.SendDelay(ReportEnum.Player_PvP_Fgt);
    this.colse();
  }

  private showRole(role: RoleM, partner: string): void {
    const { d } = role;
    const head = Config.I.Cfg_JobMap_Data[d.RoleId]?.HeadImg;
    if (head) HeadIcon.setSprite(head, this.touxiang);
    setSprite(this.rolesex, `i/m/role/role/${role.getSex() === Sex.Male ? 'img_nanxing' : 'img_nvxing'}`);
    showFigure(this.rolePos, AiaMgr.I.figureOf(d));
    this.xianwei.clearChildren();
    this.xianwei.active = d.Show_Role_GodLevel > 0;
    if (this.xianwei.active)
      createFairyOrderNode({ lv: d.Show_Role_GodLevel, aimParent: this.xianwei, pos: { x: 0, y: 0 } });
    enable(this.btn_yueka, d.MonthCard !== 0 && Now() <= d.MonthCard);
    enable(this.btn_lifeka, d.LifeCard !== 0);
    this.txt_name.string = d.Nick;
    this.txt_level.string = `${role.getReborn()}转${role.getBreak()}重${role.getLevel()}级`;
    this.txt_serName.string = `双线${d.ShowAreaId}服`;
    this.txt_roleid.string = String(this.userId);
    this.txt_serid.string = String(d.ShowAreaId);
    this.showIfAny(this.txt_gang, d.Gang ? d.GangName : '');
    this.showIfAny(this.txt_banlv, partner);
    this.txt_figting.updateFP(d.FightValue);
  }

  /** A fact that is not there leaves no line. */
  private showIfAny(value: Label, text: string): void {
    value.string = text;
    if (value.node.parent) value.node.parent.active = text !== '';
  }
}
