import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { gEnoughColor } from '#m/uts/colors';
import { SetGrey } from '#m/uts/sprites';
import { ActComN } from '#s/com/actCom/ActComN';
import { ActM } from '#s/m/activy/ActM';
import { leaveWhenEnded } from '#s/m/activy/leaveEnded';
import { payFor } from '#s/m/exChag/payFor';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import { PackState } from '../../kinds';
import { LNXGM, type LnxgItemData } from './LNXGM';
import { LNXGN } from './LNXGN';
import { LnxgCard } from './LnxgCard';

/** The window of packs of which only some may be bought. */
export class LNXG extends WinMi {
  static Show(actId: number): void {
    const title = ActM.I().getAcvitityData(actId).Name;
    UIMgr.I.showWindowFrameMiddle<LNXG>({ prefabName: 'p/m/newAct/gftAct/LNXG', title }, actId);
  }

  head!: ActHead;
  list!: List;
  /** Shown while there is nothing else. */
  Node2!: Node;
  LabelNum!: Label;

  private actId = 0;
  private cards: LnxgItemData[] = [];
  private left = 0;
  private m_init = true;

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.head.show(actId);
    leaveWhenEnded(this, () => actId);
    this.addE(EId.On_Up_LNXG_Info, this.upInfo);
    LNXGN.I.listenerActId(actId);
  }

  upInfo(actId: number): void {
    const gifts = LNXGM.I.getGiftData(actId);
    if (actId !== this.actId || !gifts || !LNXGM.I.getActData(actId)) return;
    this.draw(gifts.BuyTimes);
    if (this.m_init && !this.cards.some(({ state }) => state === PackState.claimable)) ActComN.I.sendOffRed(actId);
    this.m_init = false;
  }

  renderCard(item: Node, index: number): void {
    const card = item.need('', LnxgCard);
    card.setData(this.cards[index], (record) => this.press(record));
    SetGrey(card.Btn, this.cards[index].state === PackState.buyable && !this.left);
  }

  private draw(bought: number): void {
    const model = LNXGM.I;
    const { actId } = this;
    const isClaimed = ({ state }: LnxgItemData) => Number(state === PackState.claimed);
    this.cards = model.getItemsDatas(actId).sort((a, b) => isClaimed(a) - isClaimed(b));
    const buyable = this.cards.filter(({ state }) => state === PackState.buyable).length;
    this.left = Math.max(0, Math.min(model.getBuyCount(actId) - bought, buyable));
    this.list.numItems = this.cards.length;
    this.Node2.active = this.cards.length === 0;
    this.LabelNum.string = String(this.left);
    this.LabelNum.node.color = gEnoughColor(this.left > 0);
  }

  private press({ actId, gid, state }: LnxgItemData): void {
    if (state === PackState.claimable) LNXGN.I.sendGetGift(actId, gid);
    else if (!this.left) MsgToast.Show('购买次数已用完');
    else payFor(gid);
  }
}
