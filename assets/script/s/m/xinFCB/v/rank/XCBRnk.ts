import type { Label, Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { inGreen } from '#m/uts/tints';
import { UNRANKED } from '#s/m/activy/rankPrizes';
import { ACTRankType } from '../../kinds';
import { RushM } from '../../RushM';
import type { RushListItem } from '../../records';
import { XCBRIt } from './XCBRIt';

/** The places of a rush from the fourth on. */
export class XCBRnk extends WinMi {
  static Show(actId: number): void {
    UIMgr.I.showWindowFrameMiddle<XCBRnk>({ prefabName: 'p/m/xinFCB/XCBRnk', title: '排行榜' }, actId);
  }

  list!: List;
  zhLb!: Label;
  zhanLb!: Label;
  rankLb!: Label;
  titAttr!: Label;
  descRt!: RichText;

  private lines: RushListItem[] = [];

  override onShow([actId]: [number]): void {
    const model = RushM.I;
    const { r, fv, limit } = model.gBaseInf(actId);
    const { s } = model.gBType(actId);
    this.zhLb.string = s;
    this.zhanLb.string = String(fv);
    this.rankLb.string = r > 0 ? String(r) : UNRANKED;
    this.titAttr.string = model.gRType(actId).type === ACTRankType.UPCB ? '战力' : '积分';
    this.descRt.string = `<color=#b87743>${s}达到${inGreen(limit)}可上榜</c>`;
    this.lines = model.gRank4(actId);
    this.list.numItems = this.lines.length;
  }

  renderLine(item: Node, index: number): void {
    item.need('', XCBRIt).stData(this.lines[index]);
  }
}
