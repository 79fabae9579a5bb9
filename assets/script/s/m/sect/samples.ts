import { Link } from '#m/mgr/Link';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { GameRunTime } from '#s/reg/GameRunTime';
import { BEAST_SKILLS } from '#table/godBeast';
import { Msg } from '#types/proto';
import { SWTRnk } from './contest/v/SWTRnk';
import { LevelPrizeKind, SectFn, SectTab } from './ids';
import { SectORM } from './offRwd/SectORM';
import { OfDspPn } from './offRwd/v/OfDspPn';
import { OfHelp } from './offRwd/v/OfHelp';
import { OfOnKy } from './offRwd/v/OfOnKy';
import { OfRwLv } from './offRwd/v/OfRwLv';
import { SectM } from './SectM';
import { SecDor } from './scene/v/SecDor';
import { SScene } from './scene/v/SScene';
import { SklMst } from './xians/v/SklMst';
import { SecLvR } from './zongm/v/SecLvR';
import { SecMNm } from './zongm/v/SecMNm';
import { SecNoc } from './zongm/v/SecNoc';
import { SecPrg } from './zongm/v/SecPrg';
import { SectPan } from './zongm/v/SectPan';
import { ShnSTp } from './zongm/v/ShnSTp';

const query = { veteran: 1, now: '2025-06-11T12:00' };
const master = { ...query, sect: 'master' };
const bounties = { ...query, bounties: 1 };
const sunday = (time: string) => ({ veteran: 1, now: `2025-06-08T${time}` });
/** The partners to choose from stand below. */
const EMPTY_SEAT = { kind: 'dead', at: 'slots/slot', because: 'a partner is chosen from the list' } as const;
const to = (functionId: number) => () => Link.I.To(functionId);
/** While the contest runs, the login brings its invitation. */
const uninvited = (open: () => unknown) => () => {
  GameRunTime.I.ClearAll();
  return open();
};
const rival = () =>
  new Msg.SectSeat({
    UserId: 200_002,
    World: 'S2',
    Nick: '慕容长风',
    SectName: '紫霄剑宗',
    RoleId: 1,
    Level: 88,
    Fv: 356_000,
    Hp: 8,
    HpMax: 10,
  });

export default {
  SecDor: { query: { ...query, sect: 'none' }, open: SecDor.Show },
  SScene: { query, open: SScene.Show },
  SHall: { query: master, open: () => SectPan.Show(SectTab.hall) },
  SXianS: { query, open: () => SectPan.Show(SectTab.skills) },
  SMembe: { query, open: () => SectPan.Show(SectTab.members) },
  SklMst: { query, open: SklMst.Show },
  SecMNm: { query: master, open: SecMNm.show },
  SecNoc: { query: master, open: SecNoc.show },
  SecLvR: { query, open: () => SecLvR.show(LevelPrizeKind.sect) },
  SecPrg: { query, open: SecPrg.Show },
  ShnSTp: {
    query,
    open: () => ShnSTp.Show([BEAST_SKILLS[0].SkillId, 1, 3], 0),
    except: [{ kind: 'dead', at: 'img_kuang', because: 'its tip is this window' }],
  },
  Reputa: { query, open: to(SectFn.reputation) },
  SWarUI: { query, open: to(SectFn.contest) },
  SWarBeast: { query: sunday('20:05'), open: uninvited(to(SectFn.contest)) },
  SWarDuel: { query: sunday('20:22'), open: uninvited(to(SectFn.contest)) },
  SWRank: {
    query: sunday('20:22'),
    open: uninvited(() => UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.SWarPan }, 2)),
  },
  SWTRnk: { query, open: SWTRnk.show },
  MontnP: { query, open: to(SectFn.mountains) },
  MontnSeats: {
    query: { ...query, seated: 200 },
    open() {
      SectM.I.mountains.openMontn = true;
      Link.I.To(SectFn.mountains);
    },
  },
  MthGrd: {
    query,
    open: () =>
      UIMgr.I.showWinFSmall1({ prefabName: 'p/m/sect/montan/MthGrd', title: '守山玩家' }, { pos: 1, data: rival() }),
  },
  MthBQ: {
    query,
    open() {
      SectM.I.mountains.robbery = new Msg.S2CSectIMRobbed({ Mountain: 1, Pos: 3, By: rival() });
      UIMgr.I.showWindowFrameSmall({ prefabName: 'p/m/sect/montan/MthBQ', btnType: MsgBoxBtnType.Cancel_Confirm });
    },
  },
  OffRwd: { query: bounties, open: to(SectFn.bounty) },
  OfDspPn: { query, open: () => OfDspPn.Show(SectORM.I.tasks[0]), except: [EMPTY_SEAT] },
  OfOnKy: { query, open: OfOnKy.Show },
  OfHelp: { query, open: OfHelp.Show, except: [EMPTY_SEAT] },
  OfRwLv: { query, open: OfRwLv.Show },
} satisfies Samples;
