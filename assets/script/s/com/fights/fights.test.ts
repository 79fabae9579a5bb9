/** What the player has begun is seen and leads back, and what runs by itself ends when it should, on the field as well. */
import { expect, test } from 'vitest';
import type { Component } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';

import { MatchTab } from '#s/m/arena/hubTabs';
import { BagM } from '#s/m/bag/BagM';
import { BossM } from '#s/m/boss/BossM';
import { BossN } from '#s/m/boss/BossN';
import { BstLndN } from '#s/m/boss/bstLnd/BstLndN';
import { BOSS_PAGES, BossFn, SoloKind, WORLD_BOSS_ACT } from '#s/m/boss/ids';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { RnkCptN } from '#s/m/boss/rnkCpt/RnkCptN';
import { AutoFightBtn } from '#s/m/boss/v/com/AutoFightBtn';
import { DailyPage, DailyTab } from '#s/m/daily/ids';
import { ShenVM } from '#s/m/daily/ShenVM';
import { ShenVN } from '#s/m/daily/ShenVN';
import { DungeonFn } from '#s/m/fuBen/ids';
import { MatN } from '#s/m/fuBen/material/MatN';
import { MJMap } from '#s/m/fuBen/mjtx/v/map/MJMap';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { XLSLN } from '#s/m/fuBen/xlsl/XLSLN';
import { LobDf } from '#s/m/main/LobDf';
import { JJCM } from '#s/m/match/jjc/JJCM';
import { JJCN } from '#s/m/match/jjc/JJCN';
import { KingN } from '#s/m/match/king/KingN';
import { WMatch } from '#s/m/match/king/v/WMatch';
import { WZZB } from '#s/m/match/king/v/WZZB';
import { Outcome } from '#s/m/result/kinds';
import { SetbackPanel } from '#s/m/result/v/SetbackPanel';
import { SSTest } from '#s/m/sect/beast/v/scene/SSTest';
import { SectN } from '#s/m/sect/SectN';
import { SetM } from '#s/m/set/SetM';
import { GKN } from '#s/m/stage/GKN';
import { GameRunTime } from '#s/reg/GameRunTime';
import { reportPrize } from '#sandbox/features/prize';
import {
  attrs,
  grant,
  isFighting as isOpenAtServer,
  sceneOf,
  secondsOf,
  setAttrs,
  startFight,
} from '#sandbox/services';
import { dropLine, say } from '#tests/support/cuts';
import { FIELD, type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

interface Begun {
  what: string;
  kind: T;
  query?: Record<string, string | number>;
  /** Opens the window in which the player stands. */
  open(): void;
  /** What its button does, as soon as the window has its data. */
  begin(): unknown;
  /** What he sees again after the result. */
  back: string;
}

const isFighting = (kind: T) => BtlCfg.I.isFight && BtlCfg.I.fightType === kind;

const OWN_FIGHTS: Begun[] = [
  {
    what: 'a personal boss',
    kind: T.Boss_Personal,
    open: () => Views.BossP.Show(...BOSS_PAGES[BossFn.personal]),
    begin: () => BossM.I.bossPI[1] && BossN.I.fightSolo(SoloKind.personal, 1),
    back: 'BossP',
  },
  {
    what: 'a spirit of beast land',
    kind: T.Boss_XLD,
    open: () => Views.BossP.Show(...BOSS_PAGES[BossFn.beastLand]),
    begin: () => BstLndN.I.c_XLDFgt(1),
    back: 'BossP',
  },
  {
    what: 'the rank challenge',
    kind: T.BDJJ_BOOS_2,
    open: () => Views.BossP.Show(BOSS_PAGES[BossFn.rankChallenge][0]),
    begin: () => RnkCptM.I.datas[0] && RnkCptN.I.c_C2SBangDanJJFight(RnkCptM.I.datas[0].JJId),
    back: 'RnkCpt',
  },
  {
    what: 'a material instance',
    kind: T.FB_Material,
    open: () => Views.FuBen.Show(DungeonFn.material),
    begin: () => MatN.I.challenge({ ID: 1, FightN: 1 }),
    back: 'FuBen',
  },
  {
    what: 'the forest trial',
    kind: T.XLSL_FB,
    open: () => Views.FuBen.Show(DungeonFn.forest),
    begin: () => XLSLM.I.XLData && XLSLN.I.fight(XLSLM.I.getFgtId()),
    back: 'FuBen',
  },
  {
    what: 'a duel for a goddess',
    kind: T.EscortRob,
    open: () => Views.Daily.Show(DailyTab.activities, DailyPage.escort),
    begin: () => ShenVM.I.CyPIfMp.size && ShenVN.I.CSRob([...ShenVM.I.CyPIfMp.keys()][0]),
    back: 'Daily',
  },
  {
    what: 'the arena',
    kind: T.JJC,
    open: () => Views.MatchP.Show(MatchTab.arena),
    begin() {
      const rival = JJCM.I.JJCList.findLast((each) => each?.jjcRole.Kill === 0);
      if (rival) JJCN.I.C2SJJCFight({ TargetId: rival.jjcRole.UserId, TargetRank: rival.role.d.JJCRank, Kill: 0 });
    },
    back: 'MatchP',
  },
  {
    what: 'the king contest',
    kind: T.WZZB,
    open: () => Views.MatchP.Show(MatchTab.king),
    begin: () => viewOf(WMatch) || KingN.I.C2SKingMatch(),
    back: 'MatchP',
  },
  {
    what: 'the beast of the sect',
    kind: T.sect_Boss,
    query: { now: '2025-06-08T20:01' },
    open: () => Views.SScene.Show(),
    begin: () => SectN.I.fightBeast(),
    back: 'SWarPan',
  },
  {
    what: 'the stage',
    kind: T.STAGE_BOSS,
    open: () => Views.GkaPan.Show(0),
    begin: () => GKN.I.fightNow(),
    back: 'btnGKa',
  },
];

test.each(OWN_FIGHTS)('$what is seen on the field, and leads back', async ({ kind, query, open, begin, back }) => {
  const game = await playHeadless({ ...FIELD, veteran: 1, ...query });
  open();
  await game.pass(1);
  for (let tries = 0; tries < 20 && !isFighting(kind); tries++) {
    begin();
    await game.pass(0.5);
  }
  // A second tap, and the popup of a new pet.
  begin();
  E.I.onE(EId.On_FightResult_Close);
  await game.pass(0.5);
  expect([isFighting(kind), UIMgr.I.isWindowOpen]).toEqual([true, false]);
  E.I.onE(EId.On_STOP_FIGHT);
  // Who has lost may read why for as long as he likes.
  await game.until('the result', () => game.shows(back) || viewOf(SetbackPanel));
  viewOf(SetbackPanel)?.close();
  await game.see(back, 30);
});

/** A leader takes his team into a fight wherever its members are. */
async function fightWithTeam(game: HeadlessGame): Promise<void> {
  const { player } = game;
  const kind = T.HJ_FB_HS;
  const begin = () => {
    startFight(player, {
      kind,
      enemies: [{ name: '', hp: 1, atk: 0, def: 0 }],
      onEnd: ({ report }) =>
        reportPrize(player, { Type: Outcome.win, FBType: kind, Idx: report.Idx }, [{ IId: 3, N: 1 }]),
    });
  };
  for (let tries = 0; tries < 30 && !isFighting(kind); tries++) {
    begin();
    await game.pass(1);
  }
  expect(isFighting(kind)).toBe(true);
  E.I.onE(EId.On_STOP_FIGHT);
  await game.until('the end of the team fight', () => !isFighting(kind));
}

test('the forest trial fights on by itself behind a team fight that the server has begun first', async () => {
  const game = await playHeadless({ veteran: 1 });
  Views.FuBen.Show(DungeonFn.forest);
  await game.tap({ text: '自动挑战' });
  startFight(game.player, { kind: T.HJ_FB_HS, enemies: [{ name: '', hp: 1, atk: 0, def: 0 }] });
  XLSLN.I.fight(XLSLM.I.getFgtId());
  await game.until('the team fight', () => isFighting(T.HJ_FB_HS));
  await game.until('the next of the trial', () => isFighting(T.XLSL_FB), 60);
});

test('no door leads out of a fight that has begun and is not seen yet', async () => {
  const game = await playHeadless({ veteran: 1, luck: 1 });
  const { player } = game;
  say(ProtoId.C2SMultiBossJoinScene_ID, { Id: 1 });
  await game.until('the scene', () => sceneOf(player)?.foes[0]);
  const scene = sceneOf(player)!;
  player.faults.delayMs = 3000;
  scene.attack(scene.role, scene.foes[0], true);
  const { MapId } = attrs(player);
  say(ProtoId.C2STowerEnter_ID, { MapId: TOWERTYPE.BAOSHI });
  say(ProtoId.C2SEnterSLFB_ID, { Id: 1 });
  say(ProtoId.C2SFairyTreasureEnter_ID, { Id: 1 });
  say(ProtoId.C2SActLuckEnter_ID, { ActId: 1 });
  say(ProtoId.C2SEnterShenYu_ID);
  await game.pass(1);
  expect([attrs(player).MapId, isOpenAtServer(player)]).toEqual([MapId, true]);
});

const viewOf = <View extends Component>(type: abstract new () => View): View | undefined =>
  GmMgr.I.node.getComponentsInChildren(type).find(({ node }) => node.activeInHierarchy);

interface Running {
  where: string;
  query?: Record<string, string | number>;
  join(): unknown;
  flip(): unknown;
  /** Undefined while its controls are not to be seen. */
  isOn(): boolean | undefined;
  /** Its switch is stored. */
  stays?: boolean;
}

const byBar = {
  flip: () => viewOf(AutoFightBtn)?.tapped(),
  isOn: () => viewOf(AutoFightBtn)?.isOn,
};

const RUNS: Running[] = [
  {
    where: 'the world boss',
    query: { now: '2025-06-02T18:25' },
    join: () => say(ProtoId.C2SJoinActive_ID, { AId: WORLD_BOSS_ACT }),
    ...byBar,
  },
  { where: 'a multi-person boss', join: () => say(ProtoId.C2SMultiBossJoinScene_ID, { Id: 1 }), stays: true, ...byBar },
  {
    where: 'the beast trial',
    query: { now: '2025-06-03T19:00' },
    join: () => say(ProtoId.C2SGodAnimalEnter_ID),
    flip: () => viewOf(SSTest)?.autoFgt(),
    isOn: () => viewOf(SSTest)?.aFgtF,
  },
  {
    where: 'the king contest',
    query: { matches: 20 },
    join: () => Views.MatchP.Show(MatchTab.king),
    flip: () => viewOf(WZZB)?.togAuto.check(),
    isOn: () => viewOf(WZZB)?.togAuto.isChecked,
  },
];

test.each(RUNS)(
  '$where: after a lost line the switch stands as for everybody who arrives, unless it is stored',
  async (run) => {
    const { query, join, flip, isOn, stays } = run;
    const game = await playHeadless({ ...FIELD, veteran: 1, ...query });
    const read = async () => {
      await game.until('the switch', () => isOn() !== undefined, 60);
      return isOn();
    };
    join();
    await read();
    await game.pass(2);
    const atFirst = await read();
    flip();
    expect(await read()).toBe(!atFirst);
    await dropLine(game);
    if (isOn() === undefined && !MapCfg.I.currentMap?.InstanceType) join();
    await read();
    await game.pass(2);
    expect(await read()).toBe(stays ? !atFirst : atFirst);
  },
);

test('a team fight takes nobody off the course of the sword race, and the race still tells its result', async () => {
  const game = await playHeadless({ ...FIELD, veteran: 1, now: '2025-06-03T20:08' });
  say(ProtoId.C2SYJFXEnter_ID);
  await game.tap('btnDJ');
  game.player.setNow(Date.parse('2025-06-03T20:10:05+08:00'));
  await game.see('btnHuDun');
  for (let fights = 0; fights < 2; fights++) {
    await fightWithTeam(game);
    await game.tap('BatGKW/btnGet');
    await game.tap('btn_back');
    await game.tap('btnHuDun');
    await game.tap('bufClose');
  }
  game.player.setNow(Date.parse('2025-06-03T20:18:00+08:00'));
  await game.see('YjRslt');
});

interface Stop {
  by: string;
  begin(game: HeadlessGame): unknown;
  end?(game: HeadlessGame): unknown;
}

const PLAIN_PIECE = 1_000_110;

const STOPS: Stop[] = [
  {
    by: 'an exploration',
    async begin(game) {
      Views.FuBen.Show(DungeonFn.grid);
      await game.tap('stage1/explore');
      await game.see('MJMap');
    },
    end: () => MJMap.I?.close(),
  },
  {
    by: 'hosting',
    begin(game) {
      setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
      say(ProtoId.C2SStartHelper_ID, { Cfg: [{ Id: 105, FuncId: BossFn.extreme, Status: 1 }] });
      return game.until('hosting', () => SetM.I.AutoHelperState);
    },
    end: (game) => game.until('the end of hosting', () => !SetM.I.AutoHelperState, 200),
  },
  {
    by: 'a full bag',
    begin(game) {
      grant(game.player, { IId: PLAIN_PIECE, N: BagM.I.Size });
      return game.tap('confirm', 60);
    },
    async end(game) {
      await game.tap('melt');
      GameRunTime.I.ClearAll();
    },
  },
];

test.each(STOPS)(
  'automatic stage fights that $by has ended stay off until they are tapped on',
  async ({ begin, end }) => {
    const game = await playHeadless({ ...FIELD, veteran: 1 });
    await begin(game);
    await game.until('the end', () => attrs(game.player).AutoStage === 0);
    await end?.(game);
    await game.pass(15);
    expect(attrs(game.player).AutoStage).toBe(0);
    LobDf.I?.onAutoTap();
    await game.until('the next stage fight', () => isFighting(T.STAGE_BOSS), 60);
  },
);
