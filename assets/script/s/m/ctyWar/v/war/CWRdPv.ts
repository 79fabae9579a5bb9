import type { Label, Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';

type Layers = Readonly<Partial<Record<number, { Name: string; WinPrize: number }>>>;

/** What the cities of a war's three layers bring. */
export class CWRdPv extends WinSm<WinFS1> {
  declare static readonly I: CWRdPv | null;

  static Show(layers: Layers, tip: string): void {
    const size = { width: 640, height: 650 };
    if (!CWRdPv.I)
      UIMgr.I.showWinFSmall1<CWRdPv>({ prefabName: 'p/m/com/CWRdPv', size, title: '奖励预览' }, layers, tip);
  }

  names: Label[] = [];
  prizes: Node[] = [];
  tip!: Label;

  override onShow([layers, tip]: [Layers, string]): void {
    this.tip.string = tip;
    for (const [index, name] of this.names.entries()) {
      const layer = layers[index + 1];
      if (!layer?.WinPrize) continue;
      name.string = `占据${layer.Name}`;
      ShowItems(this.prizes[index], RewardM.I.gReward(layer.WinPrize));
    }
  }
}
