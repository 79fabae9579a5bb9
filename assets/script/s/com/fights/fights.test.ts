/** What the player has begun is seen, leads back, and goes on, on the field as well, where the stage's fights run behind every window. */
import { expect, test } from 'vitest';
import type { Component } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { isStageFight, BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Floor } from '#m/ui/Floor';
import { Views } from '#m/ui/Views';
import { openActivity } from '#s/m/activy/EntranceByType';
import { MatchTab } from '#s/m/arena/hubTabs';
import { NBAActId } from '#s/m/arena/topCpt/ids';
import { TCBat } from '#s/m/arena/topCpt/v/scene/TCBat';
import { BagM } from '#s/m/bag/BagM';
import { BossM } from '#s/m/boss/BossM';
import { BossN } from '#s/m/boss/BossN';
import { BstLndN } from '#s/m/boss/bstLnd/BstLndN';
import { BOSS_PAGES, BossFn, SoloKind, WORLD_BOSS_ACT } from '#s/m/boss/ids';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { RnkCptN } from '#s/m/boss/rnkCpt/RnkCptN';
import { SKY_ACT } from '#s/m/boss/ttBoss/ids';
import { AutoFightBtn } from '#s/m/boss/v/com/AutoFightBtn';
import { MonsterIID } from '#s/m/ctyWar/ids';
import { CWBat } from '#s/m/ctyWar/v/bar/CWBat';
import { DailyPage, DailyTab } from '#s/m/daily/ids';
import { ShenVM } from '#s/m/daily/ShenVM';
import { ShenVN } from '#s/m/daily/ShenVN';
import { DungeonFn } from '#s/m/fuBen/ids';
import { MatN } from '#s/m/fuBen/material/MatN';
import { MJMap } from '#s/m/fuBen/mjtx/v/map/MJMap';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { XLSLN } from '#s/m/fuBen/xlsl/XLSLN';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { JJCM } from '#s/m/match/jjc/JJCM';
import { JJCN } from '#s/m/match/jjc/JJCN';
import { KingN } from '#s/m/match/king/KingN';
import { WZZB } from '#s/m/match/king/v/WZZB';
import { SSBOSSN } from '#s/m/newAct/ssBoss/SSBOSSN';
import { Outcome } from '#s/m/result/kinds';
import { SetbackPanel } from '#s/m/result/v/SetbackPanel';
import { SSTest } from '#s/m/sect/beast/v/scene/SSTest';
import { SectM } from '#s/m/sect/SectM';
import { SectN } from '#s/m/sect/SectN';
import { SWBat } from '#s/m/sect/sctWar/v/bar/SWBat';
import { YMBat } from '#s/m/sect/yjym/v/bar/YMBat';
import { CrsZoo } from '#s/m/sect/zoo/v/bar/CrsZoo';
import { SetM } from '#s/m/set/SetM';
import { GKN } from '#s/m/stage/GKN';
import { openFights } from '#sandbox/features/fight';
import { raiseLevel } from '#sandbox/features/level';
import { reportPrize } from '#sandbox/features/prize';
import { attrs, grant, sceneOf, secondsOf, setAttrs, startFight } from '#sandbox/services';
import { TRAP_ITEMS } from '#table/park';
import { BEAST } from '#table/ssBoss';
import { dropLine, reload, say } from '#tests/support/cuts';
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
    what: 'the beast boss',
    kind: T.SSBOSS,
    open: () => openActivity(BEAST.page),
    begin: () => SSBOSSN.I.sendSSBossFight(BEAST.page),
    back: 'SSBOSS',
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
    begin: () => KingN.I.C2SKingMatch(),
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
  await game.until('a stage fight', () => isFighting(T.STAGE_BOSS));
  open();
  await game.pass(1);
  for (let tries = 0; tries < 20 && !(isFighting(kind) && !Floor.I.isReading); tries++) {
    begin();
    await game.pass(0.5);
  }
  for (let second = 0; second < 6; second++) {
    expect([isFighting(kind), Floor.I.isReading, game.shows('BatGKW')]).toEqual([true, false, false]);
    await game.pass(0.5);
  }
  E.I.onE(EId.On_STOP_FIGHT);
  // Who has lost may read why for as long as he likes.
  await game.until('the result', () => game.shows(back) || viewOf(SetbackPanel));
  viewOf(SetbackPanel)?.close();
  await game.see(back, 30);
  await game.until('the next stage fight', () => BtlCfg.I.isFight && isStageFight(BtlCfg.I.fightType), 60);
});

/** A leader takes his team into a fight wherever its members are. */
async function fightWithTeam(game: HeadlessGame): Promise<void> {
  const { player } = game;
  const kind = T.HJ_FB_HS;
  const begin = () => {
    DrmLndM.I.isLed = true;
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

test('a result that still stands makes way for the next fight, and is shown after it', async () => {
  const game = await playHeadless({ ...FIELD, veteran: 1 });
  await game.until('a stage fight', () => isFighting(T.STAGE_BOSS));
  E.I.onE(EId.On_STOP_FIGHT);
  await game.see('BatGKW');
  MatN.I.challenge({ ID: 1, FightN: 1 });
  await game.until('the own fight', () => isFighting(T.FB_Material));
  await game.pass(0.5);
  expect(game.shows('BatGKW')).toBe(false);
  const asked = game.player.received(ProtoId.C2SStageFight_ID).length;
  E.I.onE(EId.On_STOP_FIGHT);
  await game.tap('btn_back', 40);
  await game.see('BatGKW');
  expect(game.player.received(ProtoId.C2SStageFight_ID)).toHaveLength(asked);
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
  expect([attrs(player).MapId, openFights(player)]).toEqual([MapId, [expect.anything()]]);
});

interface Running {
  where: string;
  query?: Record<string, string | number>;
  join(): unknown;
  flip(): unknown;
  /** Undefined while its controls are not to be seen. */
  isOn(): boolean | undefined;
}

const viewOf = <View extends Component>(type: abstract new () => View): View | undefined =>
  GmMgr.I.node.getComponentsInChildren(type).find(({ node }) => node.activeInHierarchy);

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
  {
    where: 'the sky tower',
    query: { now: '2025-06-02T20:01' },
    join: () => say(ProtoId.C2SJoinActive_ID, { AId: SKY_ACT }),
    ...byBar,
  },
  { where: 'a multi-person boss', join: () => say(ProtoId.C2SMultiBossJoinScene_ID, { Id: 1 }), ...byBar },
  { where: 'the boss home', join: () => say(ProtoId.C2SBossHomeJoinScene_ID, { HomeId: 1 }), ...byBar },
  {
    where: 'the beast trial',
    query: { now: '2025-06-03T19:00' },
    join: () => say(ProtoId.C2SGodAnimalEnter_ID),
    flip: () => viewOf(SSTest)?.autoFgt(),
    isOn: () => viewOf(SSTest)?.aFgtF,
  },
  {
    where: 'the demon gate',
    query: { now: '2025-06-05T20:01' },
    join: () => say(ProtoId.C2SEnterYJYM_ID),
    flip: () => viewOf(YMBat)?.switchFight(),
    isOn: () => viewOf(YMBat)?.atFgt2.active,
  },
  {
    where: 'the peak preliminaries',
    query: { peak: 'in', now: '2025-06-07T20:01' },
    join: () => say(ProtoId.C2SJoinActive_ID, { AId: NBAActId.Act_NBA_2 }),
    flip: () => viewOf(TCBat)?.switchAuto(),
    isOn: () => viewOf(TCBat)?.AutoAnim.active,
  },
  {
    where: 'one mode of the sect war',
    query: { now: '2025-06-06T20:45:01' },
    join: () => say(ProtoId.C2SSectWarJoin_ID, { CityId: 5 }),
    flip: () => viewOf(SWBat)?.switchMode('autoMons'),
    isOn: () => viewOf(SWBat)?.autoBtnLi[4].need('tog').active,
  },
  {
    where: 'the search of the city war',
    query: { family: 'head', now: '2025-06-07T20:45:20' },
    join: () => say(ProtoId.C2SCityWarJoin_ID, { CityId: 5 }),
    flip: () => viewOf(CWBat)?.seek(MonsterIID.CtyJB),
    isOn: () => viewOf(CWBat) && viewOf(CWBat)?.quarry === MonsterIID.CtyJB,
  },
  {
    where: 'the traps of the pasture',
    query: { now: '2025-06-02T12:00' },
    join: () => say(ProtoId.C2SEnterPasture_ID),
    flip() {
      SectM.I.autoSchItems = TRAP_ITEMS;
      E.I.onE(EId.On_Crs_AutoSch, true);
    },
    isOn: () => viewOf(CrsZoo)?.autoGlow.active,
  },
  {
    where: 'the king contest',
    query: { matches: 20 },
    join: () => Views.MatchP.Show(MatchTab.king),
    flip: () => viewOf(WZZB)?.togAuto.check(),
    isOn: () => viewOf(WZZB)?.togAuto.isChecked,
  },
];

test.each(RUNS)('$where: what runs by itself runs on', async ({ query, join, flip, isOn }) => {
  const game = await playHeadless({ ...FIELD, veteran: 1, ...query });
  join();
  await game.until('the controls', () => isOn() !== undefined);
  await game.pass(2);
  const wanted = !isOn();
  flip();
  for (const interrupt of [dropLine, reload, fightWithTeam]) {
    await game.until(`${wanted} before ${interrupt.name}`, () => isOn() === wanted, 60);
    // In the middle of a fight, where there is one soon.
    for (let second = 0; second < 10 && !BtlCfg.I.isFight; second++) await game.pass(1);
    await interrupt(game);
  }
  await game.until(`${wanted} in the end`, () => isOn() === wanted, 60);
});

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

test.each([dropLine, reload])(
  'a ladder fight that is cut short gives the stage back to the role: $name',
  async (cut) => {
    const game = await playHeadless({ ...FIELD, veteran: 1 });
    Views.MatchP.Show(MatchTab.ladder);
    await game.tap('rival0/Btn');
    await game.tap({ text: '直接挑战' });
    await game.until('the fight', () => isFighting(T.TianTi_Dan) || isFighting(T.TianTi_Shuang));
    expect(attrs(game.player).AutoStage).toBe(0);
    await cut(game);
    await game.until('the next stage fight', () => isFighting(T.STAGE_BOSS), 30);
    expect(attrs(game.player).AutoStage).toBe(1);
  },
);

interface Rest {
  from: string;
  query?: Record<string, string | number>;
  begin(game: HeadlessGame): Promise<unknown>;
  end(game: HeadlessGame): unknown;
}

const explore = async (game: HeadlessGame) => {
  Views.FuBen.Show(DungeonFn.grid);
  await game.tap('stage1/explore');
  await game.see('MJMap');
};

const PLAIN_PIECE = 1_000_110;

const RESTS: Rest[] = [
  { from: 'an exploration that is left', begin: explore, end: () => MJMap.I?.close() },
  { from: 'an exploration that is cut short', begin: explore, end: dropLine },
  {
    from: 'hosting',
    begin(game) {
      setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
      say(ProtoId.C2SStartHelper_ID, { Cfg: [{ Id: 105, FuncId: BossFn.extreme, Status: 1 }] });
      return game.until('hosting', () => SetM.I.AutoHelperState);
    },
    end: (game) => game.until('the end of hosting', () => !SetM.I.AutoHelperState, 200),
  },
  {
    from: 'a full bag',
    begin(game) {
      grant(game.player, { IId: PLAIN_PIECE, N: BagM.I.Size });
      return game.tap('confirm', 60);
    },
    end: (game) => game.tap('melt'),
  },
  {
    from: 'a level that the next stage asks for',
    query: { veteran: 0, stage: 9 },
    async begin({ player }) {
      raiseLevel(player, 1);
    },
    end: ({ player }) => raiseLevel(player, 40),
  },
];

test.each(RESTS)('automatic stage fights rest and go on after $from', async ({ query, begin, end }) => {
  const game = await playHeadless({ ...FIELD, veteran: 1, ...query });
  await begin(game);
  await game.until('the rest', () => attrs(game.player).AutoStage === 0);
  await end(game);
  await game.until('the next stage fight', () => isFighting(T.STAGE_BOSS), 60);
  expect(attrs(game.player).AutoStage).toBe(1);
});
