import { escapeRichText } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { canClick } from '#m/uts/callGuards';
import { single } from '#m/uts/single';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import type * as Wire from '#types/proto';
import { type ChatMsg, type J2CSZChat, Msg, ProtoId } from '#types/proto';
import { ChtM, newRecord } from './ChtM';
import { BlockType, CCType, CFType, EVENT_CAMPS, EVENT_SYSTEMS, EVENT_WORLDS } from './kinds';

/** The notices whose first parameter is a camp. */
const CAMP_NOTICES = [342, 351, 336, 347, 387];

function asChatMsg({ ChannelId, Content, Show, AtUserId, AtUserNick, AtUserShowAreaId, AtUserWorldName }: J2CSZChat) {
  const who = Show ?? new Msg.ChatSender();
  return new Msg.ChatMsg({
    ID: 1,
    ChannelId,
    Content,
    AtUserId,
    AtUserNick,
    AtUserShowAreaId,
    AtWorld: AtUserWorldName,
    SenderId: who.UserId,
    SenderNick: who.Nick,
    SenderRoleId: who.RoleId,
    AreaId: who.AreaId,
    World: who.WorldName,
    SenderHead: who.Head,
    SenderHeadFrame: who.HeadFrame,
    SenderChatFrame: who.ChatFrame,
    SenderTitle: who.Title,
    SenderVIP: who.VIP,
    HideVIP: who.HideVIP,
    SenderGodLevel: EVENT_WORLDS.includes(ChannelId) ? who.Camp : who.GodLevel,
  });
}

function readNotice(content: string): { Id: number; P: string[] } | undefined {
  try {
    const { id, parameters } = JSON.parse(content);
    return { Id: Number(id), P: Array.isArray(parameters) ? parameters.map(String) : [] };
  } catch {
    return undefined;
  }
}

/** The chat's messages, from the game server and from the servers of the two cross-server events. */
export class ChtN extends NetBse {
  static get I(): ChtN {
    return single(ChtN);
  }

  /** An event's history comes in two replies: these are its world lines and its camp lines so far. */
  private worldlist: ChatMsg[] = [];
  private zylist: ChatMsg[] = [];
  private replies = 0;

  override init(): void {
    const chat = ChtM.I;
    const onPosted = ({ Tag }: { Tag: number }) => Tag && tellRefusal(Tag);
    this.hear(ProtoId.S2CNewChatMsg_ID, ({ Msg: line }) => line && chat.NewMsg(line, true));
    this.hear(ProtoId.S2CNotice_ID, (notice) => chat.setNoticeData(notice));
    this.hear(ProtoId.S2CShowItem_ID, onPosted);
    this.hear(ProtoId.S2CReportShowItem_ID, (shown) => chat._NewShowMsg(shown));
    this.addE(EId.On_OtherInfoEquip, (worn) => chat.onShowItemInfo(worn));
    this.hearDone(ProtoId.S2CGetHistoryChat_ID, this.SCGetHisC);
    this.hearDone(ProtoId.S2CCommonShout_ID, (shout) => this.comShoutRep(shout));
    this.hear(ProtoId.S2CCommonShout_ID, onPosted);
    this.hear(ProtoId.S2CReportCommonShout_ID, this.comShoutRep);
    this.hear(ProtoId.S2CDelHistoryChat_ID, ({ UserId }) => chat.delTargUserData(UserId, true));
    for (const id of [ProtoId.J2CSZChat_ID, ProtoId.J2CYJChat_ID]) this.hear(id, this.JCNChMsg);
    for (const id of [ProtoId.J2CSZChats_ID, ProtoId.J2CYJChats_ID]) this.hear(id, this.s_J2CSZChats);
    this.hear(ProtoId.S2CGetFriendInfos_ID, this.s_FriendInfos);
    this.hear(ProtoId.S2CBlack_ID, this.s_HatHnadle);
    this.addE(EId.On_LoadG_Complete, this.LoadComp);
    this.addEach([EId.On_SYMap_Exit, EId.On_YJYMFB_Exit], this.resetHistory);
  }

  /** The window has made every check. A line that does not arrive is handed back by `refused`. */
  C2SSendCMsg(ChannelId: number, Content: string, AtUserId = 0, refused?: () => void): void {
    const line = { ChannelId, Content, AtUserId };
    this.ask(ProtoId.C2SSendChatMsg_ID, line, { refused, repeats: true });
  }

  C2SShowItem(Type: number, Param1: number, Param2: string, ChannelType: number = CCType.CCT_Sect, Param3 = ''): void {
    const left = canClick(`showMsg${ChannelType}`, ChtM.I.getShowMsgCD());
    if (left) MsgToast.ShowWithColor(`您的展示过快，请${left}秒后再发`);
    else this.send(ProtoId.C2SShowItem_ID, { Type, Param1, Param2, ChannelType, Param3 });
  }

  C2SGetShowInfo(UserId: number, ShowId: number): void {
    const done = (details: Wire.S2CGetShowInfo) => {
      ChtM.I.lastShowUsesrId = UserId;
      ChtM.I.lastEquipData = null;
      ChtM.I.setShowItem(details);
    };
    this.ask(ProtoId.C2SGetShowInfo_ID, { UserId, ShowId }, { done });
  }

  /** An announcement in the words of a notice row. The caller keeps its own cool-down. */
  Shout(NoticeId: number, ChannelType: number, Param1: string, Param2 = '', ReportId = ''): void {
    this.send(ProtoId.C2SCommonShout_ID, { NoticeId, ChannelType, Param1, Param2, ReportId });
  }

  r_FriendInfos(): void {
    this.send(ProtoId.C2SGetFriendInfos_ID);
  }

  r_HatHnadle(Uid: number, Typ: BlockType, Nick = '', AreaId = 0, WorldName = ''): void {
    this.ask(ProtoId.C2SBlack_ID, { Uid, Typ, Nick, AreaId, WorldName });
  }

  /** The module starts before the login, when the server would not answer yet. */
  private LoadComp(): void {
    if (!ChtM.I.FriendInfos) this.r_FriendInfos();
  }

  /** The next visit may be in another camp. */
  private resetHistory(): void {
    this.worldlist = [];
    this.zylist = [];
    this.replies = 0;
  }

  private SCGetHisC({ Msgs, Shows, Shouts }: Wire.S2CGetHistoryChat): void {
    const chat = ChtM.I;
    for (const line of Msgs) chat.NewMsg(line, false);
    for (const shown of Shows) chat._NewShowMsg(shown, false);
    for (const shout of Shouts) chat._setYeWaiMsg(shout, newRecord(CFType.CFT_Shout, { Shout_Msg: shout }), false);
  }

  private comShoutRep(shout: Wire.S2CReportCommonShout): void {
    ChtM.I._setYeWaiMsg(shout, newRecord(CFType.CFT_Shout, { Shout_Msg: shout }));
  }

  private JCNChMsg(line: J2CSZChat): void {
    if (!line.Content) return;
    if (EVENT_SYSTEMS.includes(line.ChannelId)) this.SYSCNotice(line);
    else ChtM.I.NewMsg(asChatMsg(line), true);
  }

  private SYSCNotice({ Content }: J2CSZChat): void {
    const fields = readNotice(Content);
    if (!fields) return;
    if (CAMP_NOTICES.includes(fields.Id)) {
      if (!fields.P.length) return;
      fields.P[0] = ShenYM.I.getCampName(Number(fields.P[0]));
    }
    const notice = new Msg.S2CNotice(fields);
    ChtM.I.setNoticeData(notice);
    E.I.onE(EId.On_SY_SYS_NOTICE, notice);
  }

  /** World lines wait for the camp's reply, so that both pages fill at once. */
  private s_J2CSZChats({ chats }: Wire.J2CSZChats): void {
    const chat = ChtM.I;
    const lines = chats.map(asChatMsg);
    const world = lines.filter(({ ChannelId }) => EVENT_WORLDS.includes(ChannelId));
    const camp = lines.filter(({ ChannelId }) => EVENT_CAMPS.includes(ChannelId));
    // Each reply is a whole history.
    if (world.length) this.worldlist = world;
    if (camp.length) this.zylist = camp;
    if (!chat.isAtDemonGate && !chat.isInDomain) return;
    const isOuter = !chat.isAtDemonGate && ShenYM.I.isOuterStage;
    const waits = this.replies++ === 0 && !camp.length && !isOuter;
    const zonglist = [...this.worldlist, ...this.zylist];
    if (waits || !zonglist.length) return;
    if (chat.isAtDemonGate) chat.ymSetData(zonglist);
    else chat.sySetData(zonglist);
  }

  private s_FriendInfos(summary: Wire.S2CGetFriendInfos): void {
    if (summary.Tag) return;
    ChtM.I.FriendInfos = summary;
    // The history has come before it.
    for (const { Uid } of summary.BList) ChtM.I.delTargUserData(Uid);
    E.I.onE(EId.On_GetFrienInfos, summary);
  }

  private s_HatHnadle(reply: Wire.S2CBlack): void {
    const { Tag, Typ, Uid, Nick, AreaId, WorldName } = reply;
    if (Tag) return;
    const summary = ChtM.I.FriendInfos ?? new Msg.S2CGetFriendInfos();
    summary.BList = summary.BList.filter((blocked) => blocked.Uid !== Uid);
    if (Typ === BlockType.block) summary.BList.push({ Uid, Nick, AreaId, WorldName });
    summary.B = summary.BList.length;
    this.s_FriendInfos(summary);
    const who = escapeRichText(Nick);
    MsgToast.ShowWithColor(Typ === BlockType.block ? `不再接受${who}的私聊与公共聊天消息` : `已将${who}解除屏蔽`);
    E.I.onE(EId.On_HateHandle, reply);
  }
}
