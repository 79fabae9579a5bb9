import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { FamilySummary } from '#types/proto';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { FAMILIES_PER_PAGE } from '../ids';
import { FMlItm } from './FMlItm';

const byStanding = (a: FamilySummary, b: FamilySummary) =>
  b.Level - a.Level || b.MemberCount - a.MemberCount || a.CreatedTime - b.CreatedTime;

/** All families, page by page: the body of the list page and of the list popup. */
export class FamilyPages extends CmpBse {
  Scr_list!: List;
  lbl_sign!: Label;
  readonly _pageNum = FAMILIES_PER_PAGE;
  _curPageIndex = 1;
  totlePage = 1;
  fam_Data: FamilySummary[] = [];

  override start(): void {
    this.addE(EId.On_Sect_FamList, this.draw);
    this.draw();
    this.turnTo(1);
  }

  override onDestroy(): void {
    SectM.I.family.clecrFamListInfo();
  }

  renderRow(item: Node, index: number): void {
    item.need('', FMlItm).setData(this.fam_Data[index], (this._curPageIndex - 1) * this._pageNum + index + 1);
  }

  back(): void {
    this.turnTo(this._curPageIndex - 1);
  }

  forth(): void {
    this.turnTo(this._curPageIndex + 1);
  }

  private turnTo(page: number): void {
    if (page >= 1 && page <= this.totlePage) SectN.I.CFamList(page, 0, this._pageNum);
  }

  private draw(): void {
    const page = SectM.I.family.getFamListInfo();
    this._curPageIndex = page?.Page || 1;
    this.totlePage = Math.max(1, Math.ceil((page?.Total ?? 0) / (page?.NumPerPage || this._pageNum)));
    this.lbl_sign.string = `${this._curPageIndex}/${this.totlePage}`;
    this.fam_Data = page?.FamilyListInfo.toSorted(byStanding) ?? [];
    this.Scr_list.numItems = this.fam_Data.length;
  }
}
