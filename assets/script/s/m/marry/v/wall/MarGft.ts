import { escapeRichText, isValid, type Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { ShowItems } from '#s/com/item/itemLists';
import type { HeadRecord, NodHed } from '#s/com/v/NodHed';
import type { WeddingSeeker } from '#types/proto';
import { MOST_GIFTS, WedAnswer } from '../../ids';
import { type HeldRing, MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { fullName, say } from '../com/helpers';
import { MrGfIt } from '../com/MrGfIt';

type Person = HeadRecord & Pick<WeddingSeeker, 'UserId' | 'World' | 'Nick' | 'BetrothalAmount'>;
type Ring = { IId: number; Id?: string };

const AS_GIFT = 3;

/** A proposal with its ring and gifts: to be sent, or to be answered. */
export class MarGft extends CmpBse {
  private static sending: MarGft | null = null;

  /** The one in which the player proposes. */
  static override get I(): MarGft | null {
    return isValid(MarGft.sending) ? MarGft.sending : null;
  }

  static Show(person: Person, isProposer: boolean, ring: Ring, extras: Ring[]): void {
    const callFunc = (node: Node) => node.need('', MarGft).upUi(person, isProposer, ring, extras);
    UIMgr.I.createUi({ prefabName: 'p/m/marry/MarGft', parent: GmMgr.I.defaultUI, callFunc });
  }

  heading!: Label;
  head!: NodHed;
  nick!: Label;
  words!: Label;
  ringCell!: BgItem;
  giftCell!: BgItem;
  extraTitle!: Label;
  extraCells!: Node;
  spareCells!: Node;
  noExtras!: Label;
  asking!: Node;
  answering!: Node;

  private userId = 0;
  private isProposer = false;
  private ringId = '';
  private extras: Ring[] = [];
  /** One ring of each kind that could go with it as a gift. */
  private spares: HeldRing[] = [];
  private readonly ticked = new Set<number>();

  upUi(person: Person, isProposer: boolean, ring: Ring, extras: Ring[]): void {
    const isOld = (other: MarGft) => other.userId === person.UserId && other.isProposer === isProposer;
    for (const other of GmMgr.I.defaultUI.getComponentsInChildren(MarGft)) if (isOld(other)) other.colse();
    if (isProposer) MarGft.sending = this;
    this.addE(EId.On_Marry_Porpose, () => MarryM.I.getPartner() && this.colse());
    this.addE(EId.On_Bag_Item_Change, this.showGifts);
    const { id, num } = String2Item(person.BetrothalAmount);
    this.userId = person.UserId;
    this.isProposer = isProposer;
    this.ringId = ring.Id ?? '';
    this.extras = extras;
    this.heading.string = isProposer ? '求缘' : '收到求缘';
    this.head.upUi(person);
    this.nick.string = fullName(person.World, person.Nick);
    this.words.string = isProposer ? '备下缘戒与聘礼，问一句可愿同行' : '携缘戒与聘礼而来，愿与你共结仙缘';
    this.ringCell.fill({ IId: ring.IId });
    this.giftCell.fill({ IId: id, N: num });
    this.asking.active = isProposer;
    this.answering.active = this.extraCells.active = !isProposer;
    this.extraTitle.string = isProposer ? `附赠缘戒（至多${MOST_GIFTS}枚）` : '附赠之礼';
    this.noExtras.string = isProposer ? '没有多余的缘戒' : '对方没有附赠礼物';
    ShowItems(this.extraCells, extras.map(({ IId }) => `${IId}:1`).join('|'));
    this.showGifts();
  }

  upSlt(itemId: number, isTicked: boolean): void {
    if (isTicked) this.ticked.delete(itemId);
    else if (this.ticked.size < MOST_GIFTS) this.ticked.add(itemId);
    else say(`至多附赠${MOST_GIFTS}枚缘戒`);
    this.showSpares();
  }

  propose(): void {
    const gifts = this.spares.filter(({ IId }) => this.ticked.has(IId)).map(({ Id }) => Id);
    const done = () => {
      say('已送出求缘，静候佳音');
      if (this.isValid) this.colse();
    };
    MarryN.I.CSPropose(this.userId, this.ringId, gifts, { done });
  }

  /** It comes up by itself, under a finger that was on its way to something else: so a marriage is agreed to twice. */
  accept(): void {
    const func = () => {
      if (!MarryM.I.mayMarryToday()) say('今日结缘次数已用完，明日再来答复吧');
      else if (MarryN.I.CSProposeAck(this.userId, WedAnswer.yes) && this.isValid) this.colse();
    };
    MsgBox.Ask(`是否与${escapeRichText(this.nick.string)}结为仙缘？`, func);
  }

  refuse(): void {
    if (MarryN.I.CSProposeAck(this.userId, WedAnswer.no)) this.colse();
  }

  private showGifts(): void {
    const usable = this.isProposer
      ? MarryM.I.getCanGMRing().filter(({ Id, State }) => !State && Id !== this.ringId)
      : [];
    this.spares = [...new Map(usable.map((each) => [each.IId, each])).values()];
    for (const itemId of this.ticked) if (!this.spares.some(({ IId }) => IId === itemId)) this.ticked.delete(itemId);
    // Without any, the list would show its template.
    this.spareCells.active = this.spares.length > 0;
    this.noExtras.node.active = this.spares.length + this.extras.length === 0;
    this.showSpares();
  }

  private showSpares(): void {
    showEach(this.spareCells, this.spares, (cell, { IId, State }, at) => {
      cell.need('', MrGfIt).setData(at, AS_GIFT, IId, this.ticked.has(IId), State);
    });
  }
}
