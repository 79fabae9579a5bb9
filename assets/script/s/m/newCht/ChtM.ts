import { escapeRichText } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import {
  type ChatMsg,
  Msg,
  type S2CGetFriendInfos,
  type S2CGetShowInfo,
  type S2CNotice,
  type S2COtherInfoEquip,
  type S2CReportShowItem,
} from '#types/proto';
import { contentOf, isShareText, noticeText, shoutText, shownText } from './chatTexts';
import { ChatFn } from './ids';
import {
  CCType,
  CFType,
  CHANNELS,
  type ChtRec,
  CMType,
  channelOf,
  EVENT_CAMPS,
  EVENT_SYSTEMS,
  EVENT_WORLDS,
  ShowType,
} from './kinds';
import { BLACKLIST, ChtState, LAYOUTS, layoutFor, PAGE_NAMES } from './pages';

export { CCType, CFType, CMType } from './kinds';

const PREVIEW_LINES = 2;
const MOST_WAITING_NOTICES = 10;
const CHARACTER_WIDTH = 20;
const READ_WHISPER = 'readWhisper';
const LINE_WIDTH = { notice: 460, other: 510 };

/** The role attribute that a channel asks for, and the words for its lack. */
const MEMBERSHIPS = new Map<number, ['SectJob' | 'FamilyId' | 'MarryPartner', string]>([
  [CCType.CCT_Sect, ['SectJob', '尚未加入仙宗']],
  [CCType.CCT_Fam, ['FamilyId', '尚未加入家族']],
  [CCType.CCT_MiYu, ['MarryPartner', '尚未缔结仙缘']],
]);

export function newRecord(Type_CF: CFType, Ndata: ChtRec['Ndata'], Type_CM = CMType.CFT_Str): ChtRec {
  return { Ndata, Type_CF, Type_CM, TimeStamp: Date.now() };
}

const senderOf = ({ Ndata }: ChtRec) => Ndata.Talk_Msg?.SenderId ?? Ndata.Show_Msg?.UserId ?? Ndata.Shout_Msg?.SenderId;
const isOwn = (userId?: number) => userId === RoleM.I.d.UserId;

/** The chat's records by channel, the notice queues, and what the chat window keeps between openings. */
export class ChtM extends ModBse {
  static get I(): ChtM {
    return single(ChtM);
  }

  readonly LimitMsgBar = 50;
  // Oldest first.
  Msg_Sys: ChtRec[] = [];
  Msg_World: ChtRec[] = [];
  Msg_Cross: ChtRec[] = [];
  Msg_Sect: ChtRec[] = [];
  Msg_Fam: ChtRec[] = [];
  Msg_MiYu: ChtRec[] = [];
  Msg_SY_NY: ChtRec[] = [];
  Msg_SY_ZY: ChtRec[] = [];
  Msg_SY_XT: ChtRec[] = [];
  Msg_YM_World: ChtRec[] = [];
  Msg_YM_ZY: ChtRec[] = [];
  Msg_YM_XT: ChtRec[] = [];
  /** For the lobby's strip. */
  Msg_YeWai: ChtRec[] = [];

  /** The marquee's queues: the important notices, and the others. */
  NoticeFirList: S2CNotice[] = [];
  NoticeList: S2CNotice[] = [];
  /** The marquee may be started. */
  isSNShow = true;

  /** The window's last page, mention, unsent text, tapped nick and emoji group. */
  oldSel = -1;
  AtUserId = 0;
  cacheMsg = '';
  BUserNick = '';
  selectBQIdx = 0;
  /** The lines of an event's channels fly across its map. */
  isDM = true;
  /** The first line that mentioned the role while the window was closed. */
  Msg_Id = 0;
  /** Family and spouse, while a line of theirs is unread. The window calls `markRead` for the channel that it shows. */
  NoLook_CId: number[] = [];
  FriendInfos: S2CGetFriendInfos | null = null;
  /** Whose shown equipment is being fetched, and the details that wait for it. */
  lastShowUsesrId = 0;
  lastEquipData: S2CGetShowInfo | null = null;

  readonly GetNotice = noticeText;
  readonly getShoutMsg = shoutText;
  readonly GetShowItem = shownText;

  override init(): void {
    for (const [channel, [attr]] of MEMBERSHIPS) this.addE(RoleM.I.getAttrEId(attr), () => this.leave(channel));
  }

  private get lastWhisper(): ChatMsg | undefined {
    return this.Msg_MiYu.at(-1)?.Ndata.Talk_Msg;
  }

  /** Each login brings the history again, read or not. */
  get hasUnreadWhisper(): boolean {
    const { lastWhisper } = this;
    return !!lastWhisper && !isOwn(lastWhisper.SenderId) && ownStorage.get(READ_WHISPER) !== String(lastWhisper.ID);
  }

  get isInDomain(): boolean {
    return ShenYM.I.isShow;
  }

  get isAtDemonGate(): boolean {
    return YMBatM.I.isFbing;
  }

  get isGateOpen(): boolean {
    return YMBatM.I.isOpenYm();
  }

  /** A list that nobody keeps for a channel that has none. */
  listOf(channel: number): ChtRec[] {
    const name = channelOf(channel)?.list;
    return name ? this[name] : [];
  }

  // The window's pages. The layout is chosen anew at every call.

  gBtnListState(): ChtState {
    const stage = ShenYM.I.isOuterStage ? 'outer' : 'inner';
    const domain = ShenYM.I.isOpenSy() ? stage : 'closed';
    return layoutFor({ domain, inDomain: this.isInDomain, gateOpen: this.isGateOpen, atGate: this.isAtDemonGate });
  }

  /** The blacklist page has no channel. */
  gtCCType(page: number): CCType | undefined {
    return LAYOUTS[this.gBtnListState()][page];
  }

  gPageIdByPdid(channel: number): number | undefined {
    return this.gPageIdByName(PAGE_NAMES[channel] ?? '');
  }

  gBtnListName(): string[] {
    return [...LAYOUTS[this.gBtnListState()].map((channel) => PAGE_NAMES[channel] ?? ''), BLACKLIST];
  }

  gNameByPageId(page: number): string | undefined {
    return this.gBtnListName()[page];
  }

  gPageIdByName(name: string): number | undefined {
    const page = this.gBtnListName().indexOf(name);
    return page < 0 ? undefined : page;
  }

  gtNameByoldIndex(index: number): string {
    return PAGE_NAMES[LAYOUTS[ChtState.chtState1][index]] ?? '';
  }

  gEqualsList(a: readonly string[], b: readonly string[]): boolean {
    return a.length === b.length && a.every((name, page) => name === b[page]);
  }

  /** In the divine domain the chat opens on the camp's page. */
  gPingDaoInSY(): string {
    return (this.isInDomain && PAGE_NAMES[CCType.CCT_SY_ZY]) || '';
  }

  /** The context in which the card of a speaker of that page is opened. */
  gIsPingb(page: number): string {
    const channel = this.gtCCType(page);
    if (channel === CCType.CCT_YM_ZY || channel === CCType.CCT_YM_World) return 'ym';
    if (channel !== CCType.CCT_SY_ZY && channel !== CCType.CCT_SY_World) return '';
    return this.isInDomain ? 'shenyu2' : 'shenyu';
  }

  /** The lists of the three rows of a map's chat box. */
  syChtMsg(row: number): ChtRec[] | undefined {
    if (this.isAtDemonGate) return [this.Msg_YM_ZY, this.Msg_YM_World, this.Msg_YM_XT][row];
    if (!this.isInDomain) return [this.Msg_Cross, this.Msg_Sect, this.Msg_Fam][row];
    return [this.Msg_SY_ZY, ...(ShenYM.I.isOuterStage ? [] : [this.Msg_SY_NY]), this.Msg_SY_XT][row];
  }

  // Filing

  /** `live` is false for history. */
  NewMsg(msg: ChatMsg, live: boolean): void {
    const channel = msg.ChannelId;
    if (this.isBlocked(msg.SenderId) || this.SYShareContentHandler(msg, live)) return;
    const record = this.talkRecord(msg, live);
    const isPrivate = channel === CCType.CCT_MiYu;
    if (live && !isOwn(msg.SenderId) && (isPrivate || channel === CCType.CCT_Fam)) {
      const elsewhere = this.isAtDemonGate ? EId.On_New_YM_Msg_QP : EId.On_New_Msg_QP;
      if (!this.NoLook_CId.includes(channel)) this.NoLook_CId.push(channel);
      E.I.onE(this.isInDomain ? EId.On_New_SY_Msg_QP : elsewhere, channel);
    }
    this.setChtData(this.listOf(channel), record);
    if (isPrivate) E.I.onE(EId.On_New_MiYu, 1);
    if (live && [...EVENT_WORLDS, ...EVENT_CAMPS].includes(channel)) E.I.onE(EId.On_SYNew_Chat, record);
    E.I.onE(EId.On_New_Chat, record);
    if (live && !isPrivate) this.filtrateYeWaiMsg(channel, record);
  }

  /** Turns the line's content into rich text: the mention, then what was typed, made plain. */
  setNewChtMsg(msg: ChatMsg, live: boolean): ChtRec {
    const mention = `<color=#fffa00>@[${escapeRichText(WorldStrFormat(msg.AtWorld) + msg.AtUserNick)}]</color>`;
    msg.Content = (msg.AtUserId ? mention : '') + escapeRichText(msg.Content);
    if (live && msg.AtUserId && isOwn(msg.AtUserId)) {
      if (!this.Msg_Id && !Views.NewCht.I) this.Msg_Id = msg.ID;
      E.I.onE(EId.On_AtMeNewMsg, msg.ChannelId);
    }
    return newRecord(CFType.CFT_Talk, { Talk_Msg: msg });
  }

  setNoticeData(notice: S2CNotice): void {
    const row = Config.I.Cfg_Notice_Data[notice.Id];
    if (!row || RoleM.I.getLevel() < row.Level) return;
    const record = newRecord(CFType.CFT_Notice, { Notice_Msg: notice });
    for (const range of numbersOf(row.Range_Client)) {
      if (range === CCType.CCT_SCEN) E.I.onE(EId.On_S2CScenNotic, notice);
      else if (range === CCType.CCT_Pao) this.queueForMarquee(notice, row.Important > 0);
      else if (range === CCType.CCT_Error) MsgToast.ShowWithColor(noticeText(notice).msg);
      else if (range !== CCType.CCT_World && range !== CCType.CCT_MiYu) this.setChtData(this.listOf(range), record);
      E.I.onE(EId.On_New_Chat, record, range);
      this.filtrateYeWaiMsg(range, record);
    }
  }

  /** Files a shown thing or a shout. */
  _setYeWaiMsg({ ChannelType: channel }: { ChannelType: number }, record: ChtRec, live = true): void {
    if (this.isBlocked(senderOf(record))) return;
    record.TimeStamp = Date.now();
    this.setChtData(this.listOf(channel), record);
    if (live && channel === CCType.CCT_SY_ZY) E.I.onE(EId.On_SYNew_Chat, record);
    E.I.onE(EId.On_New_Chat, record);
    if (live) this.filtrateYeWaiMsg(channel, record);
  }

  _NewShowMsg(shown: S2CReportShowItem, live = true): void {
    this._setYeWaiMsg(shown, newRecord(CFType.CFT_Show, { Show_Msg: shown }), live);
  }

  /** True when the line is a place shared with the camp, which is then filed as a shown thing. */
  SYShareContentHandler(line: ChatMsg, live = true): boolean {
    const shown = asShare(line);
    if (shown) this._NewShowMsg(shown, live);
    return !!shown;
  }

  setShowItem(details: S2CGetShowInfo): void {
    Views.SharedThing.Show(details);
  }

  /** The equipment of some player has come; a shown piece may be waiting for it. */
  onShowItemInfo(worn: S2COtherInfoEquip): void {
    if (!this.lastEquipData || worn.UserId !== this.lastShowUsesrId) return;
    Views.SharedThing.ShowWorn(this.lastEquipData, worn);
    this.lastEquipData = null;
    this.lastShowUsesrId = 0;
  }

  /** The oldest record makes room. */
  setChtData(list: ChtRec[], record: ChtRec): void {
    list.push(record);
    list.splice(0, list.length - this.LimitMsgBar);
  }

  markRead(channel: number): void {
    this.NoLook_CId = this.NoLook_CId.filter((other) => other !== channel);
    if (channel === CCType.CCT_MiYu) ownStorage.set(READ_WHISPER, this.lastWhisper?.ID ?? 0);
  }

  /** The strip shows the latest of every channel but the couple's, and a notice of several ranges once. */
  filtrateYeWaiMsg(channel: number, record: ChtRec): void {
    if (!channelOf(channel) || channel === CCType.CCT_MiYu || this.Msg_YeWai.includes(record)) return;
    this.Msg_YeWai = [...this.Msg_YeWai, record].slice(-PREVIEW_LINES);
    E.I.onE(EId.On_YeWai_Msg);
  }

  /** The history of the divine domain takes the place of its two lists. */
  sySetData(lines: readonly ChatMsg[]): void {
    this.replaceLists(lines, CCType.CCT_SY_World, CCType.CCT_SY_ZY);
  }

  ymSetData(lines: readonly ChatMsg[]): void {
    this.replaceLists(lines, CCType.CCT_YM_World, CCType.CCT_YM_ZY);
  }

  // Blocking

  isBlocked(userId?: number): boolean {
    return this.FriendInfos?.BList.some(({ Uid }) => Uid === userId) ?? false;
  }

  /** A blocked player's records stay in the world and system lists; withdrawn ones go from `everywhere`. */
  delTargUserData(userId: number, everywhere = false): void {
    if (isOwn(userId) && !everywhere) return;
    for (const name of ['Msg_YeWai' as const, ...Object.values(CHANNELS).map(({ list }) => list)]) {
      if (!everywhere && (name === 'Msg_World' || name === 'Msg_Sys')) continue;
      this[name] = this[name].filter((record) => senderOf(record) !== userId);
    }
    E.I.onE(EId.On_Chat_DelData);
  }

  // What the role may use

  getFuncLimit(channel: number, showTip = false): boolean {
    if ([CCType.CCT_Sys, ...EVENT_WORLDS, ...EVENT_CAMPS, ...EVENT_SYSTEMS].includes(channel)) return true;
    if (channel === CCType.CCT_Cross) return OpenLmtM.CalcLimit(ChatFn.cross, showTip);
    const [attr, reason = ''] = MEMBERSHIPS.get(channel) ?? [];
    return allowed(attr && RoleM.I.d[attr], showTip ? reason : '');
  }

  /** Tells the player why not. */
  getEmoLimit(group: number): boolean {
    const { VipLevel, MonthCard, LifeCard } = RoleM.I.d;
    const level = Config.I.Cfg_Config_Chat.VIPEmojLevel;
    if (group === 1) return level > 0 && allowed(VipLevel >= level, `VIP等级达到${level}级解锁`);
    if (group === 2) return allowed(MonthCard >= Now(), '激活月卡解锁');
    return group === 3 ? allowed(LifeCard, '激活主角光环解锁') : group === 0;
  }

  gtAEBGp() {
    return rowsOf(Config.I.Cfg_Emoj_D);
  }

  gtEBGp(group: number) {
    return this.gtAEBGp().filter(({ Group }) => Group === group);
  }

  getMsgLen(): number {
    return Config.I.Cfg_Config_Chat.MsgLen;
  }

  getMsgCD(channel: number): number {
    return Config.I.Cfg_Config_Chat[channel === CCType.CCT_Cross ? 'CrossMsgCD' : 'MsgCD'];
  }

  getShowMsgCD(): number {
    return Config.I.Cfg_Config_Chat.ShowMsgCD;
  }

  getShareMsgCD(): number {
    return Config.I.Cfg_Config_Chat.ShareMsgCD;
  }

  /** Whether the record needs two lines. Markup counts as characters. */
  getIsLine(record: ChtRec): boolean {
    const { Show_Msg, Notice_Msg, Shout_Msg } = record.Ndata;
    const { nick, text } = contentOf(record);
    const written = (Shout_Msg ? '' : nick) + (Show_Msg?.Param2 ?? text);
    return CHARACTER_WIDTH * written.length > (Notice_Msg ? LINE_WIDTH.notice : LINE_WIDTH.other);
  }

  private talkRecord(msg: ChatMsg, live: boolean): ChtRec {
    const isEmoji = msg.Content.includes('#') && this.gtAEBGp().some(({ Code }) => Code === msg.Content);
    return isEmoji ? newRecord(CFType.CFT_Talk, { Talk_Msg: msg }, CMType.CFT_Emo) : this.setNewChtMsg(msg, live);
  }

  /** Its tab can't be opened any more, so its lines can't be read there. */
  private leave(channel: number): void {
    if (!this.getFuncLimit(channel)) this.markRead(channel);
  }

  private replaceLists(lines: readonly ChatMsg[], ...channels: number[]): void {
    for (const channel of channels) this.listOf(channel).length = 0;
    for (const line of lines.filter(
      ({ ChannelId, SenderId }) => channels.includes(ChannelId) && !this.isBlocked(SenderId),
    )) {
      const shown = asShare(line);
      // A copy, as filing rewrites the content and the same line may be handed over again.
      const record = shown
        ? newRecord(CFType.CFT_Show, { Show_Msg: shown })
        : this.talkRecord(new Msg.ChatMsg(line), false);
      this.setChtData(this.listOf(line.ChannelId), record);
    }
    E.I.onE(EId.On_Chat_DelData);
  }

  private queueForMarquee(notice: S2CNotice, isImportant: boolean): void {
    if (isImportant) this.NoticeFirList.push(notice);
    else if (this.NoticeList.length >= MOST_WAITING_NOTICES) this.NoticeList = [notice];
    else this.NoticeList.push(notice);
    if (!this.isSNShow) return;
    this.isSNShow = false;
    Views.SysNot.Show();
  }
}

function allowed(holds: unknown, reason: string): boolean {
  if (!holds && reason) MsgToast.ShowWithColor(reason);
  return !!holds;
}

function asShare(line: ChatMsg): S2CReportShowItem | undefined {
  if (line.ChannelId !== CCType.CCT_SY_ZY || !isShareText(line.Content)) return undefined;
  const { SenderGodLevel, AreaId, World, SenderHead, SenderHeadFrame, SenderChatFrame, SenderTitle, SenderVIP } = line;
  return new Msg.S2CReportShowItem({
    UserId: line.SenderId,
    Nick: line.SenderNick,
    RoleId: line.SenderRoleId,
    GodLevel: SenderGodLevel,
    Type: ShowType.place,
    Param2: line.Content,
    ChannelType: line.ChannelId,
    HideVIP: line.HideVIP,
    SenderGodLevel,
    AreaId,
    World,
    SenderHead,
    SenderHeadFrame,
    SenderChatFrame,
    SenderTitle,
    SenderVIP,
  });
}
