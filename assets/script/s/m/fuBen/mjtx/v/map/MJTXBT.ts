import type { Label, Node, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MJTXM } from '../../MJTXM';
import { MJTXN } from '../../MJTXN';
import type { MJMap } from './MJMap';
import type { MJMiniMap } from './MJMiniMap';

/** The controls over the grid map: progress, power, mini-map and the way out. */
export class MJTXBT extends CmpBse {
  title!: Label;
  bar!: ProgressBar;
  progress!: Label;
  widget!: MJMiniMap;
  whole!: MJMiniMap;
  overview!: Node;

  private map!: MJMap;

  show(map: MJMap): void {
    this.map = map;
    this.title.string = `${MJTXM.I.gCfg(map.FuBenId)?.Name ?? ''} 第${map.GuanQiaId}关`;
    this.widget.show(map);
    this.addE(EId.On_YJFB_GridData, this.showProgress);
    this.showProgress();
  }

  toggleOverview(): void {
    this.overview.active = !this.overview.active;
    if (this.overview.active) this.whole.show(this.map);
  }

  leave(): void {
    const func = () => {
      MJTXN.I.cGetAllData();
      if (this.isValid) this.map.close();
    };
    MsgBox.Ask('确定离开吗？今日的探索进度会保留。', func);
  }

  private showProgress(): void {
    const { TriEventNum = 0, AllEventNum = 0 } = this.map.record ?? {};
    this.bar.progress = TriEventNum / Math.max(1, AllEventNum);
    this.progress.string = `进度 ${TriEventNum}/${AllEventNum}`;
  }
}
