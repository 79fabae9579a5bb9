import type { Node, Vec2 } from '#engine';
import { createUi } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import { Fold, type SRKItemData, type SRKItemType } from './sceneRanks';
import type { SRankList } from './v/SRankList';

/** Loads a scene's rank list, and keeps what it is told until the list is there. */
export class SRankListCla {
  SRankList: SRankList | null = null;
  SRKNode: Node | null = null;
  RKDataList: readonly SRKItemData[] = [];
  dir = 0;
  actState = true;

  init(type: SRKItemType, parent: Node, title: string, tip: string, at: Vec2, fold = Fold.Open, places = 5): void {
    const callFunc = (node: Node) => {
      this.SRKNode = node;
      this.SRankList = Views.SRankList.of(node);
      this.SRankList?.init(type, title, tip, fold, places);
      this.uptRank(this.RKDataList);
      this.setDir(this.dir);
      node.active = this.actState;
    };
    createUi({ prefabName: 'p/com/scence/SRankList', parent, x: at.x, y: at.y, callFunc });
  }

  setDir(dir = 0): void {
    this.dir = dir;
    this.list?.setDir(dir);
  }

  uptRank(entries: readonly SRKItemData[]): void {
    this.RKDataList = entries;
    this.list?.uptDt(entries);
  }

  reset(): void {
    this.uptRank([]);
  }

  show(): void {
    this.setShown(true);
  }

  hide(): void {
    this.setShown(false);
  }

  private get list(): SRankList | null {
    return this.SRankList?.isValid ? this.SRankList : null;
  }

  private setShown(shown: boolean): void {
    this.actState = shown;
    if (this.list) this.list.node.active = shown;
  }
}
