import type { Samples } from '#m/ui/samples';
import { STARTYPE } from './ids';
import { StarPan } from './v/StarPan';
import { StarPosInfo } from './v/StarPosInfo';
import { StarSkillChoice } from './v/StarSkillChoice';
import { StarTotal } from './v/StarTotal';
import { StrCPn } from './v/StrCPn';
import { StrSkill } from './v/StrSkill';
import { StrSkTp } from './v/StrSkTp';
import { XTM } from './XTM';

const query = { veteran: 1, collector: 1 };
const firstMap = () => XTM.I.gearsOf(STARTYPE.ROLE)[0].Id;

const asksForPrice = {
  kind: 'stuck',
  at: 'C2SResetStarMap',
  because: 'the price may have changed, so the next tap asks for it and says so',
} as const;

export default {
  StarPan: { query, open: () => StarPan.Show(STARTYPE.ROLE, 1), except: [asksForPrice] },
  StarPanNew: { query, open: () => StarPan.Show(STARTYPE.HERO, 1), except: [asksForPrice] },
  StarPosInfo: { query, open: () => StarPosInfo.Show(XTM.I.getSkillByMapId(firstMap())[0].posCfg, 1, true) },
  StarSkillChoice: { query, open: () => StarSkillChoice.Show(STARTYPE.ROLE) },
  StarTotal: { query, open: () => StarTotal.Show() },
  StrCPn: {
    query,
    open: () => StrCPn.Show(),
    except: [
      asksForPrice,
      {
        kind: 'overlap',
        at: 'picture/sprite/points',
        because: 'the sky is dragged along under the plate of the points',
      },
    ],
  },
  StrSkill: { query, open: () => StrSkill.Show() },
  StrSkTp: { query, open: () => StrSkTp.Show() },
} satisfies Samples;
