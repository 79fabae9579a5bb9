import type { Samples } from '#m/ui/samples';
import { BagInf } from '#s/m/bag/BagInf';
import { KingTab } from './ids';
import { WZSkTip } from './v/WZSkTip';
import { WZTZ } from './v/WZTZ';
import { WZTZM } from './WZTZM';

const query = { veteran: 1, king: 1 };
const SKILL = {
  name: '星河护体',
  iconId: 106_451,
  quality: 4,
  level: 1,
  nLevel: 2,
  desc: '受到的伤害降低3%',
  nDesc: '受到的伤害降低6%',
};

const NOTHING_BETTER = { kind: 'dead', at: 'bOKEquip', because: 'nothing better lies in the bag' } as const;

export default {
  WZSuit: { query, open: () => WZTZ.Show(KingTab.suit), except: [NOTHING_BETTER] },
  WZMG: { query, open: () => WZTZ.Show(KingTab.life), except: [NOTHING_BETTER] },
  WZZY: { query, open: () => WZTZ.Show(KingTab.wing) },
  WZZYJades: {
    query: { veteran: 1 },
    open: () => WZTZ.Show(KingTab.wing),
    except: [{ kind: 'dead', at: 'picture/socket', because: 'the jades to collect are told below' }],
  },
  WZDaZ: { query, open: () => WZTZ.Show(KingTab.forge), except: [NOTHING_BETTER] },
  WZSkTip: { query, open: () => WZSkTip.Show(SKILL) },
  InfEqpWZ: { query, open: () => BagInf.Show({ IId: WZTZM.I.gCfgItem(1, 1) }) },
} satisfies Samples;
