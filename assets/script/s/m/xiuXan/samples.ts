import { Config } from '#m/cfg/Config';
import type { Samples, Unopened } from '#m/ui/samples';
import { AttrModel } from '#s/com/attr/AttrModel';
import { CultivationTab, DetailKind, RebirthFlag } from './ids';
import { FlyUTp } from './v/flyUp/FlyUTp';
import { RmDtl } from './v/RmDtl';
import { BrkSuc } from './v/realm/BrkSuc';
import { RmRwd } from './v/realm/RmRwd';
import { RebMed } from './v/rebirt/RebMed';
import { RebSuc } from './v/rebirt/RebSuc';
import { XXDor } from './v/XXDor';
import { XXPan } from './v/XXPan';

const query = { veteran: 1 };
const page = (tab: CultivationTab, state = {}) => ({ query: { ...query, ...state }, open: () => XXPan.Show(tab) });

function reply(rebirth: number, stage: number) {
  const rCfg = Config.I.getRebornCfg(rebirth, stage) ?? null;
  return { rCfg, rAttr: AttrModel.GetAttribute(rCfg?.Attr ?? 0), maxR: 0 };
}

export default {
  XXDor: { query: { level: 20 }, open: () => XXDor.Show() },
  RealmU: page(CultivationTab.realm),
  RealmTop: page(CultivationTab.realm, { realm: 12 }),
  RmRwd: { query, open: () => RmRwd.Show() },
  RmDtl: { query, open: () => RmDtl.Show(2) },
  BrkSuc: { query, open: () => BrkSuc.Show(9) },
  Rebirt: page(CultivationTab.rebirth),
  RebirtTop: page(CultivationTab.rebirth, { reborn: '5|5' }),
  RebMed: { query, open: () => RebMed.Show(Config.I.getRebornCfg(3, 3), Config.I.getRebornTask(3, 3)) },
  RebSuc: { query, open: () => RebSuc.Show(reply(1, 5), reply(2, 1), RebirthFlag.mayRebirth) },
  FlyUp: page(CultivationTab.ascension),
  FlyUpFirst: page(CultivationTab.ascension, { feisheng: 0 }),
  FlyUTp: { query, open: () => FlyUTp.Show() },
  FlyDtl: { query, open: () => RmDtl.Show(4, DetailKind.ascension) },
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/xiuXan/rebirt/com/BrkItm': 'it stands only once all tasks of a break are claimed, which the road test plays',
};
