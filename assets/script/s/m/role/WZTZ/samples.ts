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

export default {
  WZSuit: {
    query,
    open: () => WZTZ.Show(KingTab.suit),
    except: [{ kind: 'dead', at: 'bOKEquip', because: 'nothing better lies in the bag' }],
  },
  WZMG: { query, open: () => WZTZ.Show(KingTab.life) },
  WZZY: { query, open: () => WZTZ.Show(KingTab.wing) },
  WZZYJades: { query: { veteran: 1 }, open: () => WZTZ.Show(KingTab.wing) },
  WZDaZ: { query, open: () => WZTZ.Show(KingTab.forge) },
  WZSkTip: { query, open: () => WZSkTip.Show(SKILL) },
  InfEqpWZ: { query, open: () => BagInf.Show({ IId: WZTZM.I.gCfgItem(1, 1) }) },
} satisfies Samples;
