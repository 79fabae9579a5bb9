import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showPropFont } from '#m/uts/labels';
import { BgItem } from '#s/com/item/BgItem';
import { held } from '#s/m/bag/BagM';
import { RDM } from '#s/m/redDot/RDM';
import { EqDevM } from '../../EqDevM';

/** Chooses the charm that goes into a wash. */
export class AdLuck extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<AdLuck>({ prefabName: 'p/m/eqpDev/AdLuck', title: '选择洗炼道具' });
  }

  entries: Node[] = [];

  override onShow(): void {
    this.entries.forEach((entry, at) => {
      const luck = at + 1;
      const IId = EqDevM.I.wash.charm(luck);
      entry.need('cell/BgItem', BgItem).fill({ IId }, { needLink: false });
      entry.need('words', Label).string = Config.I.GetCfgItem(IId)?.Description ?? '';
      entry.need('inUse').active = luck === EqDevM.I.wash.luckLv;
      UIMgr.I.clk(entry, () => this.choose(luck), this);
    });
    // Each charm's popup leads to where it is sold.
    this.addE(EId.On_Bag_Item_Change, this.count);
    this.count();
  }

  useNone(): void {
    this.choose(0);
  }

  private count(): void {
    for (const [at, entry] of this.entries.entries())
      showPropFont(entry.need('count', Label), held(EqDevM.I.wash.charm(at + 1)), 1);
  }

  private choose(luck: number): void {
    EqDevM.I.wash.luckLv = luck;
    E.I.onE(EId.On_EqpForgeLuckChanged);
    RDM.I.Check(EId.On_Bag_Item_Change);
    this.colse();
  }
}
