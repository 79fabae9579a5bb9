import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { SAMPLE_HUNT } from '#table/feast';
import { FdXBtn } from './v/bar/FdXBtn';
import { XBActN } from './XBActN';

export function showDrawBar(): void {
  const callFunc = (node: Node) => {
    node.need('', FdXBtn).init(SAMPLE_HUNT);
    XBActN.I.xb_c_info(SAMPLE_HUNT);
  };
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/fndBao/fndXan/com/FdXBtn', parent: GmMgr.I.defaultUI, callFunc });
}

export default { FdXBtn: { query: { veteran: 1 }, open: showDrawBar } } satisfies Samples;
