import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { SHSJTM } from './SHSJTM';
import { SHAddAttr } from './v/SHAddAttr';
import { SHTJInfo } from './v/SHTJInfo';
import { SHTJRwd } from './v/SHTJRwd';

const query = { veteran: 1, collector: 1 };
const fairy = () => SHSJTM.I.entriesOf(2)[0];

export default {
  SHSJT: { query, open: () => UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.SHSJT }) },
  SHTJInfo: { query, open: () => SHTJInfo.Show(fairy()) },
  SHTJInfoUnowned: { query, open: () => SHTJInfo.Show(SHSJTM.I.entriesOf(3)[2]) },
  SHTJRwd: { query, open: () => SHTJRwd.show(fairy()) },
  SHAddAttr: { query, open: () => SHAddAttr.Show('按比例提升该图鉴的全部属性。\n图鉴等级越高，加成越多。') },
} satisfies Samples;
