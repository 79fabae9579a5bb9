import { Link } from '#m/mgr/Link';
import type { Samples, Unopened } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { openActivity } from '#s/m/activy/EntranceByType';
import { GameRunTime } from '#s/reg/GameRunTime';
import { openBig } from '#s/uts/openBig';
import { FstRcd } from '../beast/v/FstRcd';
import { PasRwd } from '../beast/v/scene/PasRwd';
import { FamCptM } from '../famCpt/FamCptM';
import { FamCptFn } from '../famCpt/ids';
import { FamMer } from '../famCpt/v/FamMer';
import { FamPwr } from '../famCpt/v/FamPwr';
import { FamRnk } from '../famCpt/v/FamRnk';
import { FamTem } from '../famCpt/v/FamTem';
import { FmCtMt } from '../famCpt/v/FmCtMt';
import { HonourAct } from '../honrFm/ids';
import { HonrFL } from '../honrFm/v/HonrFL';
import { HorApt } from '../honrFm/v/HorApt';
import { SectM } from '../SectM';
import { SectN } from '../SectN';
import { FamCrtKind } from './ids';
import { BufTip } from './v/BufTip';
import { FamApy } from './v/FamApy';
import { FamCrt } from './v/FamCrt';
import { FamDnt } from './v/FamDnt';
import { FamHalo } from './v/FamHalo';
import { FamPgl } from './v/FamPgl';
import { FamPgl1 } from './v/FamPgl1';
import { FamSTp } from './v/FamSTp';
import { SFaSList } from './v/SFaSList';

const query = { veteran: 1, family: 'head', honour: 'own', now: '2025-06-10T19:05' };
const alone = { veteran: 1, family: 'none', now: '2025-06-11T12:00' };
/** While the trial runs, the login brings its invitation. */
const sample = (open: () => unknown) => ({
  query,
  open() {
    GameRunTime.I.ClearAll();
    return open();
  },
});
const withTeam = (open: () => unknown) => ({ ...sample(open), query: { ...query, arenaTeam: 1 } });

export default {
  SFamList: { query: alone, open: () => openBig('p/m/sect/SFamPan', 0) },
  FamCrt: { query: alone, open: () => FamCrt.show(FamCrtKind.create) },
  SFam: sample(() => openBig('p/m/sect/SFamPan', 0)),
  FMembe: sample(() => openBig('p/m/sect/SFamPan', 1)),
  FamRename: sample(() => FamCrt.show(FamCrtKind.rename)),
  SFaSList: sample(SFaSList.show),
  FamApy: sample(FamApy.show),
  FamDnt: sample(FamDnt.show),
  FamHalo: sample(() => FamHalo.show({ SkillId: SectM.I.family.getFamInfo()?.OfferedHaloId ?? 0 })),
  FamPgl: sample(FamPgl.show),
  FamPgl1: sample(FamPgl1.show),
  FamSTp: sample(() => FamSTp.Show(SectM.I.family.getFamBuff(4)[0])),
  BufTip: sample(() => BufTip.Show(3, 15)),
  FamCpt: sample(() => Link.I.To(FamCptFn.arena)),
  FamTem: sample(FamTem.Show),
  FamTemFull: withTeam(FamTem.Show),
  FamMer: sample(() => FamMer.Show(1)),
  FmCtMt: withTeam(FmCtMt.Show),
  FamPwr: {
    ...withTeam(() => {
      FamCptM.I.otherMem = FamCptM.I.familyMem;
      FamPwr.Show();
    }),
    except: [{ kind: 'stale', at: '战力', because: 'each match brings the strengths of its day' }],
  },
  SSTest: sample(() => SectN.I.enterTrial()),
  FamRnk: sample(FamRnk.Show),
  SSSUI: sample(() => openBig(UI_PH.SSSPan, 0)),
  SSSLUI: sample(() => openBig(UI_PH.SSSPan, 1)),
  FstRcd: sample(FstRcd.show),
  PasRwd: sample(() => {
    const { ShowFirstPrize = '', ShowPrize = '' } = SectM.I.trial.gCfgSGAR(1) ?? {};
    PasRwd.Show({ dropStr: ShowFirstPrize, ownerStr: ShowPrize, luckyStr: '' });
  }),
  HonrFm: sample(() => openActivity(HonourAct.family)),
  HonrSC: sample(() => openActivity(HonourAct.champion)),
  HonrFL: sample(HonrFL.Show),
  HorApt: sample(() => HorApt.Show(1)),
} satisfies Samples;

export const unopened: Unopened = { 'p/m/sect/fam/FamFgt': 'only shown during a series; road.test.ts plays it' };
