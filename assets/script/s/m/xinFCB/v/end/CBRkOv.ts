import { escapeRichText, type Label, type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { GuideM } from '#s/m/guide/GuideM';
import type { RushEndData } from '../../records';

const PODIUM = 3;

/** The final list of a rush. */
export class CBRkOv extends WinSm<WinFS1> {
  static Show(result: RushEndData): void {
    UIMgr.I.showWinFSmall1<CBRkOv>({ prefabName: 'p/m/xinFCB/CBRkOv', title: '冲榜结果' }, result);
  }

  tLb!: RichText;
  rankLb!: Label;
  list!: List;

  private places: RushEndData['list'] = [];

  override onShow([result]: [RushEndData?]): void {
    if (!result) {
      this.colse();
      return;
    }
    this.tLb.string = `<color=#f16e31>${escapeRichText(result.name)}</c><color=#8d4a2c>排名截止</c>`;
    this.rankLb.string = result.rank;
    this.places = result.list;
    this.list.numItems = result.list.length;
    if (GuideM.I.Doing) this.avoidGuide();
  }

  renderLine(item: Node, index: number): void {
    const { r, n } = this.places[index];
    item.need('line', RichText).string =
      `<color=${index < PODIUM ? '#ff3e40' : '#8d4a2c'}>第${r}名 ${escapeRichText(n)}</c>`;
  }

  avoidGuide(): void {
    this.WFS.node.active = false;
    this.addE(EId.On_Guide_End, this.comeBack);
  }

  private comeBack(): void {
    this.WFS.node.active = true;
  }
}
