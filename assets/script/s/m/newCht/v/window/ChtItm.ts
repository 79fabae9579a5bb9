import { type Label, Layout, type Node, RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { gtSkId, JxZY } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { RichTextClick } from '#s/com/RichTextClick';
import type { NodVip } from '#s/com/v/NodVip';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { ChtM } from '../../ChtM';
import { ChtN } from '../../ChtN';
import { contentOf } from '../../chatTexts';
import { BlockType, type ChtRec, CMType } from '../../kinds';
import { emojiPicture } from './emoji';
import { FightCard } from './FightCard';
import { type Sender, senderOf } from './sender';

/** From the row's middle: the head, and the edge at which name and content begin. */
export const ROW = { head: 236, edge: 186, textWidth: 400 };
const BUBBLE = { plain: '3113001', padding: { x: 18, y: 11 }, rate: 11 };
/** Above this a title is its id times ten, plus one if it moves. */
const FLAGGED_TITLES = 1_000_000;

/** One record of a channel: who said it, and the words, emoji or fight card. The role's own stand on the right. */
export class ChtItm extends CmpBse {
  Head_Nde!: RHead;
  headBtn!: Node;
  sys_Head!: Node;
  /** The row of badges and names. */
  header!: Node;
  vip!: NodVip;
  Lb_JJ!: Label;
  Lb_Nm!: Label;
  /** The title, as a picture or as an animation. */
  CHNd!: Node;
  title!: Sprite;
  anititle!: Node;
  /** The bubble, with "left" and "right" for the corners of an animated one. */
  ChatK!: Sprite;
  Str!: RichTextClick;
  BQ!: Sprite;
  qiecuoNode!: FightCard;
  bt_block!: Node;

  private sender: Sender | undefined;

  private get isOwn(): boolean {
    return this.sender?.id === RoleM.I.userID;
  }

  setData(record: ChtRec): void {
    this.sender = senderOf(record);
    this.headS(this.sender);
    this.JQNS(this.sender);
    this.BQMSG(record);
    this.ISOwn();
  }

  clickUser(): void {
    const { sender } = this;
    const window = Views.NewCht.I;
    if (!sender || !window) return;
    ChtM.I.BUserNick = sender.nick;
    if (this.isOwn) showPlayer(sender.id, ChtM.I.gIsPingb(window.curid));
    else window.showAt(sender.id, this.headBtn.toNode(window.node));
  }

  block(): void {
    const summary = ChtM.I.FriendInfos;
    if (!summary || !this.sender) {
      this.clickUser();
      return;
    }
    const { id, nick, areaId, world } = this.sender;
    const func = () => ChtN.I.r_HatHnadle(id, BlockType.block, nick, areaId, world);
    if (ChtM.I.isBlocked(id)) MsgToast.ShowWithColor('该玩家已屏蔽');
    else if (summary.B >= summary.Tb) MsgToast.ShowWithColor('屏蔽人数已达上限');
    else MsgBox.Ask('<color=#8d5d2c>是否确认屏蔽该玩家聊天信息并将其加入黑名单？</c>', func);
  }

  private headS(sender?: Sender): void {
    const { head = 0, headFrame = 0, chatFrame = 0, title = 0, vip = 0, hidesVip = 0 } = sender ?? {};
    this.headBtn.active = !!sender;
    this.sys_Head.active = !sender;
    this.Head_Nde.HdOtherS(head, headFrame);
    this.vip.node.active = vip > 0 && Config.I.Cfg_VIP_Data[vip] !== undefined;
    this.vip.upUi(vip, hidesVip);
    this.showBubble(chatFrame);
    this.showTitle(title);
  }

  /** An animated bubble has its still picture from the row that names the animation. */
  private showBubble(chatFrame: number): void {
    const { AnimId, IsJd } = JxZY(chatFrame);
    const row = Config.I.Cfg_HeadFrameSkin_L.find(({ Dynamic }) => String(Dynamic) === AnimId);
    const still = IsJd ? gtSkId(row?.AnimId ?? '') : AnimId;
    setSprite(this.ChatK, `i/com/g/${still || BUBBLE.plain}`);
    for (const [step, side] of ['left', 'right'].entries()) {
      const corner = this.ChatK.node.need(side);
      if (IsJd) loopOn(corner, `e/newCht/ui_${Number(AnimId) + step}`, BUBBLE.rate);
      else emptyHolder(corner);
    }
  }

  private showTitle(value: number): void {
    const isFlagged = value > FLAGGED_TITLES;
    const [id, moves] = isFlagged ? [Math.floor(value / 10), value % 2 === 1] : [value, true];
    this.CHNd.active = value > 0;
    this.title.node.active = !moves;
    if (value && moves) loopOn(this.anititle, `e/player/title/${id}`);
    else emptyHolder(this.anititle);
    if (!moves) setSprite(this.title, `i/m/player/title/${id}`);
  }

  private JQNS(sender?: Sender): void {
    this.Lb_JJ.string = sender ? sender.realm : '[系统消息]';
    this.Lb_Nm.string = sender?.areaId ? WorldStrFormat(sender.world) + sender.nick : '';
    for (const label of [this.Lb_JJ, this.Lb_Nm]) label.node.active = label.string !== '';
  }

  private BQMSG(record: ChtRec): void {
    const { Shout_Msg: shout } = record.Ndata;
    const { text } = contentOf(record);
    const emoji = record.Type_CM === CMType.CFT_Emo ? Config.I.Cfg_Emoj_D[Number(text.split('#')[1])] : undefined;
    const fight = shout && FightCard.tells(shout) ? shout : undefined;
    this.BQ.node.active = !!emoji;
    this.qiecuoNode.node.active = !!fight;
    this.ChatK.node.active = !emoji && !fight;
    if (emoji) setSprite(this.BQ, emojiPicture(emoji));
    else if (fight) this.qiecuoNode.setQieCuoShout(fight);
    else this.say(text || ' ');
  }

  /** The bubble hugs a short text, and a long one wraps. */
  private say(text: string): void {
    const rich = this.Str.node.need('', RichText);
    rich.maxWidth = 0;
    this.Str.string(text);
    if (rich.node.width > ROW.textWidth) rich.maxWidth = ROW.textWidth;
    const { x, y } = BUBBLE.padding;
    const bubble = this.ChatK.node;
    bubble.setContentSize(rich.node.width + 2 * x, rich.node.height + 2 * y);
    rich.node.position = { x: -rich.node.width / 2, y: -bubble.height / 2 };
    bubble.need('left').x = -bubble.width / 2;
    bubble.need('right').x = bubble.width / 2;
  }

  private ISOwn(): void {
    const side = this.isOwn ? 1 : -1;
    this.bt_block.active = !!this.sender && !this.isOwn;
    this.headBtn.x = side * ROW.head;
    Layout.updateTree(this.header);
    for (const node of [this.header, this.ChatK.node, this.BQ.node.parent as Node, this.qiecuoNode.node]) {
      node.x = side * (ROW.edge - node.width / 2);
    }
  }
}
