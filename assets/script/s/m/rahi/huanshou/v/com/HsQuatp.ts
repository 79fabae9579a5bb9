/*
 * Turns a ready list of aptitude parts into a table with four columns. The rows are made before
 * the prefab is requested, so the tip shows the figures as they were at the call.
 */
import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { inLime } from '#m/uts/tints';
import type { gQuaAddVal } from '../../figures';
import { heading, showTable } from './sheet';

/** The aptitudes of a beast in their parts. */
export class HsQuatp extends CmpBse {
  static Show(list: ReturnType<typeof gQuaAddVal>): void {
    const lines = list.map(({ nick, b, q, e }) => [nick, `${b}`, inLime(`+${q}`), inLime(`+${e}`)]);
    UIMgr.I.showPrefab('p/m/rahi/huanShou/com/HsQuatp', GmMgr.I.topUI, (node) =>
      showTable(node.need('', HsQuatp).nLines, [['资质', '基础', '天赋', '进化'].map(heading), ...lines]),
    );
  }

  nLines!: Node;
}
