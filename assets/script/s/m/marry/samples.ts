/*
 * Maps sample names to functions that open the marriage windows with made-up data, each paired
 * with the query it runs under. Most entries call a window's own `Show`, skills go through
 * `openDialog`, and one panel is opened by its prefab path. Everything that reads the model or the
 * config sits inside an `open` function, so importing the module touches neither. Entries about
 * tokens share `Token_Id` on the model, which has to be set before their window opens.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Msg } from '#types/proto';
import { MarryTab, WedSheet, WedSkill } from './ids';
import { MarryM } from './MarryM';
import { ringGears, setOrZero } from './rules';
import { openDialog } from './v/com/helpers';
import { RAddPy } from './v/com/RAddPy';
import { MarInt } from './v/home/MarInt';
import { MarOvr } from './v/home/MarOvr';
import { MarPan } from './v/home/MarPan';
import { MarTsk } from './v/home/MarTsk';
import { MTkRwd } from './v/home/MTkRwd';
import { MrBatP } from './v/instance/MrBatP';
import { MRFV } from './v/ring/MRFV';
import { FBInvt } from './v/tips/FBInvt';
import { MGeaUp } from './v/tips/MGeaUp';
import { MrRBag } from './v/tips/MrRBag';
import { PatrOl } from './v/tips/PatrOl';
import { RigTip } from './v/tips/RigTip';
import { MTknUp } from './v/token/MTknUp';
import { FndPtn } from './v/wall/FndPtn';
import { MarGft } from './v/wall/MarGft';
import { PubMar } from './v/wall/PubMar';

const single = { veteran: 1 };
/**
 * Differs from `single` only in `marry`, so the same `MarPan.Show()` can be sampled in both
 * states.
 */
const query = { veteran: 1, marry: 'bound' };
/**
 * Serves several entries: the gift windows take it whole, `PatrOl` builds its message from it, and
 * `FBInvt` borrows the `Nick`.
 */
const SEEKER = {
  UserId: 200_051,
  World: 'S1',
  Nick: '云想衣',
  Head: 2,
  HeadFrame: 101,
  Vip: 3,
  BetrothalAmount: '2:3344',
};
const COUPLE = { World1: 'S1', Name1: '凌波仙子', World2: 'S1', Name2: '逍遥真人' };

/**
 * Gears count from 1 and the list from 0, so `ringItem(1)` takes element 0. A gear beyond the list
 * throws, as nothing guards the lookup.
 */
const ringItem = (gear: number) => ({ IId: ringGears()[gear - 1].ItemId });

function ofFirstToken(open: () => void): void {
  // Must come before `open()`: `skillsOf` and `skillStep` read the token from `Token_Id` instead
  // of receiving it. The value is not put back, so token 1 stays chosen afterwards.
  MarryM.I.Token_Id = 1;
  open();
}

function showTokenSheet(): void {
  // Index 1 is the second gear row of token 1. `setOrZero` turns it into attributes, and yields
  // zero ones if the token has fewer rows.
  const sets = [setOrZero(MarryM.I.getTokenGearByID(1)[1]), MarryM.I.getTGearFV(1).SkAttr];
  RAddPy.Show(WedSheet.token, sets, { Desc: '10', Title: '情投意合' });
}

/**
 * `satisfies` checks the entries against `Samples` while keeping the exact keys in the exported
 * type.
 */
export default {
  MarrySingle: { query: single, open: () => MarPan.Show() },
  FndPtn: { query: single, open: () => FndPtn.Show() },
  PubMar: { query: single, open: () => PubMar.Show() },
  MarGft: { query: single, open: () => MarGft.Show(SEEKER, true, MarryM.I.getQHRing() ?? ringItem(1), []) },
  MarGftReceived: { query: single, open: () => MarGft.Show(SEEKER, false, ringItem(2), [ringItem(1)]) },
  MrRBag: {
    query: single,
    // The spread puts both partners' names and worlds beside a single red bag in one message.
    open: () => MrRBag.Show(new Msg.S2CWeddingMsg({ ...COUPLE, RedBag: [{ IId: 2, N: 188 }] })),
  },
  RigTipSingle: { query: single, open: () => RigTip.Show(null, 1) },
  Marry: { query, open: () => MarPan.Show() },
  MRing: { query, open: () => MarPan.Show(MarryTab.ring) },
  MRGM: { query, open: () => MarPan.Show(MarryTab.ring, 1) },
  MToken: { query, open: () => ofFirstToken(() => MarPan.Show(MarryTab.token)) },
  MTokenGrades: { query, open: () => ofFirstToken(() => MarPan.Show(MarryTab.token, 1)) },
  MHouse: { query, open: () => MarPan.Show(MarryTab.house) },
  MSkill: { query, open: () => openDialog('MSkill', '通用技能', 113_300, WedSkill.common) },
  MSkillToken: { query, open: () => ofFirstToken(() => openDialog('MSkill', '升阶技能', 3, WedSkill.token)) },
  MTknUp: { query, open: () => ofFirstToken(() => MTknUp.Show()) },
  RAddPy: { query, open: showTokenSheet },
  MarInt: { query, open: () => MarInt.Show(6) },
  MarTsk: { query, open: () => MarTsk.Show() },
  MTkRwd: { query, open: () => MTkRwd.Show(MarryM.I.getWedDayTask()[0].reward.Prize) },
  MarOvr: { query, open: () => MarOvr.Show() },
  MrBatP: { query, open: () => MrBatP.Show() },
  FBInvt: { query, open: () => FBInvt.Show({ Nick: SEEKER.Nick }) },
  PatrOl: { query, open: () => PatrOl.Show(new Msg.S2CPartnerOnline(SEEKER)) },
  MGeaUp: { query, open: () => MGeaUp.Show(`${ringItem(4).IId}:sample`) },
  RigTip: { query, open: () => RigTip.Show(200_001, 3) },
  MRFV: { query, open: () => MRFV.Show(true) },
  MRSk: {
    query,
    // `topUI` is read at the moment of opening, so the panel hangs under whatever is on top then.
    open: () => UIMgr.I.showPrefab('p/m/marry/MRSk', GmMgr.I.topUI),
    except: [
      { kind: 'dead', at: 'panel/page/node/', because: 'Nothing opens this panel, and its buttons have no action.' },
    ],
  },
} satisfies Samples;
