import { escapeRichText, type Label, type Node, type RichText } from '#engine';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { strClp } from '#m/uts/texts';
import { ChtM } from '#s/m/newCht/ChtM';
import { plainLine } from '#s/m/newCht/chatTexts';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { plugs, sayClosed } from '#s/uts/plugs';
import { openFunction } from './doors';
import { FUNCTION, LobbySlot } from './functionIds';

const GREETING = { channel: '系统', nick: '', text: '欢迎踏上仙途！闯关降妖，可得装备与修为。' };
/** In Latin letters; a Chinese one counts twice. */
const LINE_WIDTH = 54;
const BADGE_AT = { x: 19, y: 19 };

/** The strip above the bottom menu: the latest chat line, and the buttons of the bag and the shop. */
export class LobyCt extends CmpBse {
  static I: LobyCt | null = null;

  ChatP!: Node;
  channel!: Label;
  Ric_1!: RichText;
  ShopP!: Node;
  btn_pkg!: Node;
  pkgDot!: Node;
  mailDot!: Node;

  override start(): void {
    LobyCt.I = this;
    UIMgr.I.clk(this.ChatP, this.openChat, this);
    UIMgr.I.clk(this.ShopP, this.openShop, this, null, false, AudioEffectUri.effect42);
    UIMgr.I.clk(this.btn_pkg, this.openBag, this, null, false, AudioEffectUri.effect38);
    RedDot.Add(RId.Mail_Btn, this.mailDot, BADGE_AT);
    RedDot.Add(RId.Bag_Btn, this.pkgDot, BADGE_AT);
    E.I.addE(EId.On_YeWai_Msg, this.newYwmsg, this);
    E.I.addE(EId.On_Chat_DelData, this.newYwmsg, this);
    this.newYwmsg();
  }

  override onDestroy(): void {
    if (LobyCt.I === this) LobyCt.I = null;
  }

  openChat(): void {
    const { chat } = plugs;
    if (chat) chat.open();
    else sayClosed();
  }

  private newYwmsg(): void {
    const latest = ChtM.I.Msg_YeWai.at(-1);
    const { channel, nick, text } = latest ? plainLine(latest) : GREETING;
    const speaker = nick && `<color=#e8d9c3>${escapeRichText(nick)}:</c>`;
    this.channel.string = channel;
    this.Ric_1.string = speaker + escapeRichText(strClp(text, LINE_WIDTH - 2 * nick.length));
  }

  private openShop(): void {
    if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios端不支持支付');
    else openFunction(FUNCTION.shop, UI_PH.ShopP);
  }

  private openBag(): void {
    openBig(UI_PH.BagUI);
    E.I.onE(EId.On_MainCity_BottomClick, LobbySlot.bag);
  }
}
