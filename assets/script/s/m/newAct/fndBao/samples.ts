import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { FEAST, SAMPLE_HUNT } from '#table/feast';
import { XBRK_TYPE } from './kinds';
import { FdXBtn } from './v/bar/FdXBtn';
import { ZQXBB } from './v/rank/ZQXBB';
import { XBActN } from './XBActN';

export function showDrawBar(): void {
  const callFunc = (node: Node) => {
    node.need('', FdXBtn).init(SAMPLE_HUNT);
    XBActN.I.xb_c_info(SAMPLE_HUNT);
  };
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/fndBao/fndXan/com/FdXBtn', parent: GmMgr.I.defaultUI, callFunc });
}

const query = { veteran: 1 };

export default {
  FdXBtn: { query, open: showDrawBar },
  ZQXBB: { query, open: () => ZQXBB.Show('寻宝榜', FEAST.tasks) },
  ZQXBB_camp: { query, open: () => ZQXBB.Show('昆仑阵营榜', FEAST.tasks, XBRK_TYPE.DqdCamp2, false) },
} satisfies Samples;
