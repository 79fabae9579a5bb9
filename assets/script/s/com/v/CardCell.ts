import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getHBkBg } from '#m/uts/pictures';
import { clearSprite, setSprite } from '#m/uts/sprites';
import type { BookDat } from '#s/m/hdBook/BookDat';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';

const EFFECTS: Record<number, number | undefined> = { 5: 8032, 6: 8033, 7: 8034 };

/** One card of the handbook or the toy box. The layout says where its pictures lie and which popup a tap opens. */
export class CardCell extends CmpBse {
  folder = 'i/m/hdBook/paint/';
  popup = '';
  /** It shows the strengthening level, and has a badge for it. */
  showsStrength = false;

  iconbg!: Sprite;
  kuang!: Sprite;
  aniNd!: Node;
  nameLb!: Label;
  starLb!: Label;
  levelLb!: Label;
  zhanBg!: Node;
  zhanLb!: Label;
  noActBg!: Node;
  noAct!: Node;
  redNd!: Node;

  /** Above 0 it is the player's own, and can be worked on. */
  _iType = 0;
  _pData: BookDat | undefined;

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.addRed);
  }

  stData(kind: number, card: BookDat | undefined): void {
    this.node.active = Boolean(card);
    if (!card) return;
    this._iType = kind;
    this._pData = card;
    const frame = getHBkBg(card.q);
    const effect = card.act && EFFECTS[card.q];
    setSprite(this.iconbg, this.folder + card.AnimId, null, 'jpg');
    if (frame) setSprite(this.kuang, frame);
    else clearSprite(this.kuang);
    if (effect) loopOn(this.aniNd, `e/hdBook/ui_${effect}`);
    else emptyHolder(this.aniNd);
    this.nameLb.string = [...card.n].join('\n');
    this.starLb.string = String(card.L);
    this.levelLb.string = `${card.SL}级`;
    this.levelLb.node.active = this.showsStrength && card.act;
    this.zhanLb.string = String(card.Attr?.fightValue ?? 0);
    this.zhanBg.active = kind > 0;
    this.noActBg.active = this.noAct.active = !card.act;
    this.addRed();
  }

  onTap(): void {
    if (this._iType > 0 && this._pData) UIMgr.I.showWinFSmall1({ prefabName: this.popup }, this._pData);
  }

  private addRed(): void {
    const card = this._pData;
    this.redNd.active = Boolean(this._iType > 0 && (card?.canStar || (this.showsStrength && card?.canStrengthen)));
  }
}
