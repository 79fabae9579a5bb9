/*
 * Puts the radar chart into a holder node and remembers the kind and beast it was shown with,
 * which a tap hands to the detailed tip. Showing it again without a beast also clears the
 * remembered one.
 */
import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { withChildView } from '#s/com/childView';
import type { HSData } from '#types/proto';
import { HsChartTp } from './HsChartTp';
import type { Radar } from './Radar';

/** The ability chart on a page. A tap opens the ability tip. */
export class HsCtMap extends CmpBse {
  static Show(holder: Node, kind: number, beast?: HSData): void {
    withChildView(holder, { name: 'HsCtMap', prefab: 'p/m/rahi/huanShou/com/HsCtMap', type: HsCtMap }, (chart) => {
      Object.assign(chart, { kind, beast }).radar.show(kind, beast);
    });
  }

  radar!: Radar;
  kind = 0;
  beast?: HSData;

  onTap(): void {
    HsChartTp.Show(this.kind, this.beast);
  }
}
