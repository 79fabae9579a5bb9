import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { WorldStrFormat } from '#m/uts/texts';
import type { BgItem } from '#s/com/item/BgItem';
import type { NumSel } from '#s/com/NumSel';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { LogKind } from '#s/m/newAct/com/kinds';
import { RushN } from '#s/m/xinFCB/RushN';
import type { PlaceHead } from '#s/m/xinFCB/v/rank/PlaceHead';
import type { S2CActGetReceiveUserList } from '#types/proto';
import { MulRankT } from '../../ids';
import { MulM } from '../../MulM';
import { MulN } from '../../MulN';
import type { GiftRank, Receiver } from '../../records';
import { MCBSdI } from './MCBSdI';
import { MCBSIt } from './MCBSIt';
import { SrhMCB } from './SrhMCB';

type Args = [receiver: Receiver | null, itemId: number, actId: number];

/** Gives a ranking's item to a player: whom, and how many. */
export class MCBSed extends WinSm<WinFS1> {
  static Show(...args: Args): void {
    const title = `赠送${Config.I.GetCfgItemName(args[1])}`;
    UIMgr.I.showWinFSmall1<MCBSed>({ prefabName: 'p/m/mulCB/MCBSed', title }, ...args);
  }

  portrait!: PlaceHead;
  nick!: Label;
  cell!: BgItem;
  held!: Label;
  amount!: NumSel;
  people!: List;
  places!: List;

  private receiver: Receiver | null = null;
  private itemId = 0;
  private actId = 0;
  private suggested: Receiver[] = [];
  private ranks: GiftRank[] = [];

  private get owned(): number {
    return BagM.I.getNumByIId(this.itemId);
  }

  override onShow([receiver, itemId, actId]: Args): void {
    this.itemId = itemId;
    this.actId = actId;
    this.addE(EId.On_ReceiveUserList, this.onSuggested);
    this.addE(EId.On_MulActGiveRush, this.askForBoards);
    this.addE(EId.On_Act_Rank, this.drawPlaces);
    this.addE(EId.On_Bag_Item_Change, this.drawHeld);
    this.cell.fill({ IId: itemId }, { needName: false });
    this.portrait.onBlank = () => this.search();
    this.showReceiver(receiver);
    this.drawHeld();
    MulN.I.s_ReceiveList(actId, false);
  }

  /** The search gives way; the log stays open below, and follows the next gift. */
  openReceivePan(receiver: Receiver): void {
    this.showReceiver(receiver);
    SrhMCB.I?.colse();
    this.insetParentTop();
  }

  give(): void {
    if (!this.receiver) MsgToast.Show('请先选择赠送对象');
    else if (ensure({ id: this.itemId, num: this.amount.count }, showSources))
      MulN.I.s_RushRGive(this.actId, this.receiver.UserId, this.amount.count);
  }

  search(): void {
    SrhMCB.Show();
  }

  showLog(): void {
    Views.FndLog.Show('赠送记录', this.actId, LogKind.gifts);
  }

  suggestOthers(): void {
    MulN.I.s_ReceiveList(this.actId, true);
  }

  changeList(tab: Toggle): void {
    this.people.node.active = tab.node.name === '0';
    this.places.node.active = !this.people.node.active;
    if (this.places.node.active) RushN.I.CActRank(this.actId);
  }

  renderPerson(item: Node, index: number): void {
    item.need('', MCBSIt).init(this.suggested[index]);
  }

  renderPlace(item: Node, index: number): void {
    item.need('', MCBSdI).init(this.ranks[index]);
  }

  private showReceiver(receiver: Receiver | null): void {
    this.receiver = receiver;
    this.portrait.show({ uId: receiver?.UserId, head: receiver?.Head, headFrame: receiver?.HeadFrame });
    this.nick.string = receiver ? WorldStrFormat(receiver.World) + receiver.Nick : '请选择赠送对象';
  }

  private drawHeld(): void {
    const most = Math.max(1, this.owned);
    this.held.string = `拥有：${this.owned}`;
    this.amount.SetData(null, Math.min(this.amount.count || 1, most), 1, most);
  }

  private drawPlaces(): void {
    if (!this.places.node.active) return;
    this.ranks = MulM.I.gCurD(this.actId, MulRankT.MainRk);
    this.places.numItems = this.ranks.length;
  }

  private onSuggested({ Tag, ActId, List }: S2CActGetReceiveUserList): void {
    if (Tag || ActId !== this.actId) return;
    this.suggested = List;
    this.people.numItems = List.length;
  }

  private askForBoards(): void {
    for (const actId of [this.actId, MulM.I.gThemeCfg(this.actId)?.SendActId]) if (actId) RushN.I.CActRank(actId);
  }
}
