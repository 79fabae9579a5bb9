import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { type BookDat, HdBoM } from '#s/m/hdBook/HdBoM';
import { floorTitle } from '../ids';
import { MlTItm } from './MlTItm';
import { MltCmb } from './MltCmb';

/** One floor of the pavilion: its cards, three in a row, and its suits. */
export class MlTrLt extends WinBig {
  static Show(cardClass: number): void {
    UIMgr.I.showWindowFrameBig<MlTrLt>({ prefabName: 'p/m/mulTre/MlTrLt' }, 0, cardClass);
  }

  nodBat!: ZhanLiNode;
  titLbl!: Label;
  laylst!: List;
  prylst!: List;

  private _idx = 0;
  private _datLst: BookDat[] = [];

  override init(args: [tab: number, cardClass: number]): void {
    this.addEach([EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength], () => this.stData());
    this.changeTab(0, args);
  }

  override changeTab(_tab?: number, [, cardClass]: number[] = []): void {
    super.changeTab(0);
    this.stData(cardClass);
  }

  /** 0 keeps the floor. */
  stData(cardClass = 0): void {
    this._idx = cardClass || this._idx;
    this._datLst = HdBoM.I.gtBookL(this._idx);
    this.titLbl.string = floorTitle(this._idx);
    this.laylst.numItems = this._datLst.length;
    this.prylst.numItems = HdBoM.I.GtBookSuit(this._idx).length;
    this.nodBat.show(HdBoM.I.gtTTSuit(this._idx).FitV);
  }

  OnRenderList1(cell: Node, index: number): void {
    cell.name = `card${this._datLst[index].id}`;
    cell.need('', MlTItm).stData(this._datLst[index]);
  }

  OnRenderList2(row: Node, index: number): void {
    row.need('', MltCmb).stData(this._idx, HdBoM.I.GtBookSuit(this._idx)[index]);
  }
}
