import { act, isValid, type Label, Node, type RichText } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { BgItem } from '#s/com/item/BgItem';
import { OwnExit } from '#s/com/SceQut';
import { RlcFgtM } from '#s/m/kuaFu/rlcFgt/RlcFgtM';
import { MailFn } from '#s/m/mail/ids';
import { SYFBM } from '#s/m/newAct/shenYu/dungeon/SYFBM';
import { sharePosition } from '#s/m/newAct/shenYu/gridRules';
import { showDomainBag } from '#s/m/newAct/shenYu/openers';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ChtM } from '#s/m/newCht/ChtM';
import { stripLine } from '#s/m/newCht/chatTexts';
import { CCType, type ChtRec } from '#s/m/newCht/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { LobbySlot } from './functionIds';

/** In Latin letters; a Chinese one counts twice. */
const LINE_WIDTH = 56;
const LINE_PITCH = 26;
const TEXT_X = { tagged: -278, plain: -335 };
/** The strip moves down by this where the bottom menu is hidden. */
const MENU_HEIGHT = 148;
const BADGE_AT = { x: 19, y: 19 };
const FLIGHT = { apart: 0.1, rise: 80, up: 0.2, across: 0.3 };

/** By the channel of the waiting mention: whether a new one takes its place. */
const YIELDS: Partial<Record<number, (channel: number) => boolean>> = {
  0: () => true,
  [CCType.CCT_Cross]: (channel) => channel === CCType.CCT_MiYu,
  [CCType.CCT_Sect]: (channel) => channel < CCType.CCT_Sect || channel === CCType.CCT_MiYu,
  [CCType.CCT_Fam]: (channel) => channel > CCType.CCT_Fam || channel === CCType.CCT_Cross,
};

/** The strip above the bottom menu: the latest two chat lines, the mention button, and the buttons of bag and shop. */
export class LobyCt extends CmpBse {
  private static strip: LobyCt | null = null;
  private static fetchedFor: Node | null = null;

  static override get I(): LobyCt | null {
    return LobyCt.strip;
  }

  /**
   * The strip joins the controls of a scene that hides the lobby, for it has the way out. A login may lead into the
   * scene before the lobby has got its own: then one is fetched, which goes when the lobby's comes.
   */
  static join(place: Node): void {
    if (LobyCt.I) LobyCt.I.lendTo(place);
    else if (LobyCt.fetchedFor !== place) {
      LobyCt.fetchedFor = place;
      UIMgr.I.createUi({ prefabName: 'p/m/main/NodeChat', parent: place });
    }
  }

  ChatP!: Node;
  /** By line, the older first. */
  lines: Node[] = [];
  channels: Label[] = [];
  texts: RichText[] = [];
  At_Chat!: Node;
  ShopP!: Node;
  btn_pkg!: Node;
  pkgDot!: Node;
  mailDot!: Node;
  /** Holds the three buttons of the divine domain. */
  domain!: Node;
  btn_my_pos!: Node;
  nde_FlyCnt!: Node;

  /** The channel of the mention that waits; 0 for none. */
  CCtype3 = 0;

  private home: Node | null = null;
  private shown: readonly ChtRec[] = [];

  /** A login may lead straight back into a scene that keeps the strip, and hides the lobby before it starts. */
  override onLoad(): void {
    const before = LobyCt.I;
    LobyCt.strip = this;
    if (before !== this) before?.node.destroy();
    if (ShenYM.I.isShow) E.I.onE(EId.On_LobyCt_Load);
  }

  override start(): void {
    UIMgr.I.clk(this.ChatP, () => this.openChat(), this);
    UIMgr.I.clk(this.At_Chat, () => this.openChat(this.CCtype3), this);
    UIMgr.I.clkWith(AudioEffectUri.effect42, this.ShopP, this.openShop, this);
    UIMgr.I.clkWith(AudioEffectUri.effect38, this.btn_pkg, this.openBag, this);
    // Lit until the mall has been seen, so not where it never opens.
    this.ShopP.need('red').active = !Game.I.paymentsAreOff;
    RedDot.Add(RId.Mail_Btn, this.mailDot, BADGE_AT);
    RedDot.Add(RId.Bag_Btn, this.pkgDot, BADGE_AT);
    this.addEach([EId.On_YeWai_Msg, EId.On_Chat_DelData], this.newYwmsg);
    this.addE(EId.On_AtMeNewMsg, this.haveAtMsg);
    this.addEach([EId.On_FIGHT_END, EId.On_FlyItem], this.plyAddItm);
    this.addE(EId.On_Hide_LobUI_Bottom, () => this.showDomain(true));
    this.addE(EId.On_Show_LobUI_Bottom, () => this.showDomain(ShenYM.I.isShow));
    this.newYwmsg();
    if (ShenYM.I.isShow) this.showDomain(true);
  }

  override onDestroy(): void {
    if (LobyCt.I !== this) return;
    LobyCt.strip = LobyCt.fetchedFor = null;
  }

  /** Scenes that hide the lobby's own controls keep the strip among theirs meanwhile. */
  lendTo(place: Node): void {
    this.home ??= this.node.parent;
    if (this.node.parent !== place) this.node.parent = place;
  }

  /** From a place that goes, or from anywhere inside it. */
  takeBack(place: Node): void {
    if (this.node.isWithin(place) && isValid(this.home)) this.node.parent = this.home;
  }

  /** Without a channel the chat window chooses its page. */
  openChat(channel?: number): void {
    Views.NewCht.ShowChannel(channel);
    this.At_Chat.active = false;
    this.CCtype3 = 0;
  }

  openMail(): void {
    Link.I.enter(MailFn.mail);
  }

  haveAtMsg(channel: number): void {
    // Whoever has the chat open sees the line come.
    if (Views.NewCht.I) return;
    if (YIELDS[this.CCtype3]?.(channel)) this.CCtype3 = channel;
    this.At_Chat.active = true;
  }

  YWMsg(records: readonly ChtRec[]): void {
    for (const [index, line] of this.lines.entries()) {
      line.active = index < records.length;
      if (!line.active) continue;
      const isFirstOfTwo = index < records.length - 1;
      const { tag, text } = stripLine(records[index], LINE_WIDTH, !isFirstOfTwo);
      line.y = LINE_PITCH * ((records.length - 1) / 2 - index);
      this.channels[index].string = tag;
      (this.channels[index].node.parent as Node).active = tag !== '';
      this.texts[index].string = text;
      this.texts[index].node.x = tag ? TEXT_X.tagged : TEXT_X.plain;
    }
  }

  plyAddItm(): void {
    const contest = RlcFgtM.I;
    const isDue = MapCfg.I.currentMap?.InstanceType === OwnExit.RelicContest && !RoleM.I.isFighting;
    if (!contest.FlyItem.length || !isDue) return;
    // The strip itself is hidden there.
    this.nde_FlyCnt.parent = GmMgr.I.fightUI;
    const bag = this.btn_pkg.toNode(this.nde_FlyCnt);
    this.nde_FlyCnt.clearChildren();
    for (const [index, { IId, N }] of contest.FlyItem.splice(0).entries()) {
      const slot = new Node('prize');
      slot.opacity = 0;
      this.nde_FlyCnt.addChild(slot);
      BgItem.fillSlot(slot, { IId, N }, { needLink: false, needName: false });
      const flight = [act.moveTo(FLIGHT.up, 0, FLIGHT.rise), act.moveTo(FLIGHT.across, bag.x, bag.y)];
      slot.runAction(act.sequence(act.wait(FLIGHT.apart * index), act.fadeTo(0, 255), ...flight, act.destroySelf()));
    }
  }

  openDomainBag(): void {
    showDomainBag();
  }

  postPosition(): void {
    sharePosition();
  }

  leaveScene(): void {
    const domain = ShenYM.I;
    const dungeon = SYFBM.I;
    const ask = (place: string, func: () => void) =>
      MsgBox.Ask(`<color=#8D5D2C>是否确认离开${place}场景？</color>`, func, { cross: true });
    if (RoleM.I.isFighting) MsgToast.Show('战斗中不可退出');
    else if (domain.isSYFB) ask(dungeon.getFbName(), () => dungeon.sureExitFB());
    else ask('神域', () => domain.sureExitShenYu());
  }

  private newYwmsg(): void {
    const records = ChtM.I.Msg_YeWai.slice(-this.lines.length);
    // The line that stays only moves up. To draw it again in the other's place would cost as much as the new one.
    if (this.shown.length === this.lines.length && records[0] === this.shown.at(-1)) {
      for (const parts of [this.lines, this.channels, this.texts] as unknown[][]) parts.push(parts.shift());
    }
    this.shown = records;
    this.YWMsg(records);
  }

  private showDomain(isInside: boolean): void {
    this.domain.active = isInside;
    this.node.y = isInside ? -MENU_HEIGHT : 0;
    this.ShopP.active = this.btn_pkg.active = !isInside;
  }

  private openShop(): void {
    if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios端不支持支付');
    else openBig(UI_PH.ShopP);
  }

  private openBag(): void {
    openBig(UI_PH.BagUI);
    E.I.onE(EId.On_MainCity_BottomClick, LobbySlot.bag);
  }
}
