import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownSect } from '#sandbox/features/sect/roster';
import { attrs, countOf, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { SECT_ITEM } from '#table/sect';
import { playHeadless } from '#tests/support/headless';
import { Msg } from '#types/proto';
import { skillCalls } from './badges';
import { BountyState, PartnerKind, SectJob } from './ids';
import { SectORM } from './offRwd/SectORM';
import { SectM } from './SectM';
import { SectN } from './SectN';
import { withBuff } from './zoo/Park';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function enter(query: Record<string, string | number>, ...taps: Parameters<Game['tap']>[0][]): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  for (const target of ['btn_Sect', ...taps]) await game.tap(target);
  return game;
}

async function later(game: Game, seconds: number): Promise<void> {
  game.player.setNow(game.player.now() + seconds * 1000);
  await game.pass(2);
}

/** The result's panel closes by itself. */
async function fight(game: Game, button: string, window: string): Promise<void> {
  await game.tap(button);
  await game.gone(window);
  await game.see(window, 120);
}

async function hurtBeastMost(game: Game): Promise<void> {
  await game.tap('b_TZBoss');
  await game.gone('SWarUI');
  await game.see('BatGKS', 120);
  // It closes at a tap beside the paper, which lies over the middle of the screen.
  Views.BatGKS.of(game.find('BatGKS'))?.close();
  await game.see({ text: '我的排名：1' });
}

test('a stranger joins at the gate, claims the level rewards and raises a skill and the master grade', async () => {
  const game = await enter({ sect: 'none' }, 'btn_add');
  await game.gone('SecDor');
  expect(RoleM.I.d.SectJob).toBe(SectJob.member);
  for (const target of ['b_XD', 'btn_Prize', 'btn_lingqu', 'btn_lingqu', 'btn_lingqu']) await game.tap(target);
  expect(JSON.parse(attrs(game.player).LevelReward).sort()).toEqual([1, 2, 3]);
  await game.pass(6);
  expect([RId.Sect_HallGra, RId.Sect_SectIcon].map((id) => RDM.I.getDataById(id).isShow)).toEqual([false, true]);
  await game.tap('btn_close');
  expect(
    ['btn_notice', 'btn_MName', 'btn_CSymbol'].filter((right) => game.shows(right)),
    'the master’s',
  ).toEqual([]);

  await game.tap({ text: '功法' });
  const held = countOf(game.player, SECT_ITEM.manual);
  const power = RoleM.I.d.FightValue;
  for (const target of ['btnLearn', 'btnUp']) await game.tap(target);
  expect([SectM.I.getSSD(1), held - countOf(game.player, SECT_ITEM.manual)]).toEqual([2, 2]);
  expect(RoleM.I.d.FightValue).toBeGreaterThan(power);
  for (const target of ['skill6', 'btnLearn']) await game.tap(target);
  await game.see({ text: '仙宗等级不足' });
  for (const target of ['skill2', 'btnLearn', 'btnUp', 'btnUp', 'btnMaster', 'SklMst/btnUp']) await game.tap(target);
  expect(RoleM.I.d.SectSkillMaster).toBe(1);
});

test('the master renames for free and then for a price, edits the notice and reaches members and shop', async () => {
  const game = await enter({ sect: 'master' }, 'b_XD');
  const jade = countOf(game.player, ITEM.jade);
  for (const [name, paid] of [
    ['青莲宗', 0],
    ['白莲宗', 200],
  ] as const) {
    await game.tap('btn_MName');
    await game.type('e_SName', name);
    await game.tap('BtnSure');
    await game.gone('SecMNm');
    expect([ownSect(game.player).Name, jade - countOf(game.player, ITEM.jade)]).toEqual([name, paid]);
  }
  await game.tap('btn_notice');
  await game.type('e_SNotic', '今晚守山');
  await game.see({ text: '4/50' });
  await game.tap('BtnSure');
  await game.see({ text: '今晚守山', within: 'SHall' });
  await game.tap('btn_SD');
  await game.see({ text: '仙宗秘典' });
  await game.tap('btn_back');
  await game.tap({ text: '成员' });
  await game.tap('bt_TQ');
  await game.see({ text: '就任奖励' });
  await game.tap('SecPrg/btn_close');
  await game.tap('SectMb/n_Head');
  await game.see('PInfUI');
});

test('worship earns prestige for the player and the sect, and opens a box', async () => {
  const game = await enter({}, 'b_XD', 'btn_Repu', 'goWorship');
  const { Exp } = ownSect(game.player);
  for (const target of ['b_Worship', 'btnPosts']) await game.tap(target);
  await game.see({ text: '我的排名：', within: 'SWTRnk' });
  expect(game.texts('SWTRnk').join(), 'packed levels').not.toMatch(/Lv\.\d{4}/);
  for (const target of ['btn_back', 'btn_back', 'box1']) await game.tap(target);
  expect([SectM.I.SectInfo?.Exp, SectM.I.prestige.Claimed]).toEqual([Exp + 30, [1]]);
});

test('bounties are filled, started with one key without the unticked, and claimed later', async () => {
  const game = await enter({}, 'b_XD', 'btn_OffRwd');
  const toTheEnd = async (list: string) => {
    await game.drag(list, 0, -300);
    await game.pass(2);
  };
  await toTheEnd('OffRwd/list');
  for (const target of ['btnSend', 'fill', 'OfDspPn/submit']) await game.tap(target);
  await game.gone('OfDspPn');
  const running = () => SectORM.I.tasks.filter(({ TaskState }) => TaskState === BountyState.running);
  expect(running()).toHaveLength(1);
  await game.tap('btnOneKey');
  await toTheEnd('OfOnKy/list');
  for (const target of ['tick', 'OfOnKy/submit']) await game.tap(target);
  expect(running()).toHaveLength(5);
  await game.tap('OfOnKy/submit');
  expect(running(), 'what is left is ticked anew').toHaveLength(6);
  await later(game, 7200);
  const worth = () => countOf(game.player, ITEM.ingot) + countOf(game.player, ITEM.jade);
  const before = worth();
  for (let claimed = 0; claimed < 5; claimed++) await game.tap('btnClaim');
  expect(worth(), 'the fate prizes').toBeGreaterThan(before);
  expect(SectORM.I.offRwdData?.Level).toBe(2);
  for (const target of ['btnHelp', 'kinds/2', 'OfHelp/list/picture', 'OfHelp/submit', 'btnHelp', 'slot1'])
    await game.tap(target);
  await game.see({ text: '锁定状态' });
});

test('one key starts the best bounties where the partners do not suffice for all', async () => {
  const game = await playHeadless({ level: 45, day: 9 });
  for (const target of ['btn_Sect', 'btn_add', 'b_XD', 'btn_OffRwd']) await game.tap(target);
  const starsOf = (state: BountyState) =>
    SectORM.I.tasks.filter(({ TaskState }) => TaskState === state).map(({ Star }) => Star);
  for (let day = 0; day < 7 && !starsOf(BountyState.offered).includes(2); day++) {
    if (day) await later(game, 86_400);
    while (starsOf(BountyState.done).length) await game.tap('OffRwd/list/btnClaim');
    for (const target of ['btnOneKey', 'OfOnKy/submit']) await game.tap(target);
  }
  const left = starsOf(BountyState.offered);
  expect(left.length).toBeGreaterThan(0);
  expect(Math.max(...left)).toBeLessThanOrEqual(Math.min(...starsOf(BountyState.running)));
});

test('a seat pays, is given up, is won from its holder, and its loss is told in the lobby', async () => {
  const game = await enter({ champion: 1 }, 'b_ZZ', 'peak1', 'seat3');
  await later(game, 601);
  expect(attrs(game.player).SectPrestige).toBeGreaterThan(20);
  const nextPay = SectM.I.mountains.Timestamp;
  for (const seat of [6, 3]) {
    await game.pass(2);
    await game.tap(`seat${seat}`);
    await game.until('the other seat', () => SectM.I.mountains.MyMonPos === seat);
  }
  expect(SectM.I.mountains.Timestamp, 'the running period goes on').toBe(nextPay);
  await game.tap('seat3');
  await game.see({ text: 'Lv.100 云游散人' });
  const seat = () => [SectM.I.mountains.MyMonPos, RDM.I.isRed(RId.Sect_Sign_Montn)];
  for (const target of ['b_Quit', 'seat2']) await game.tap(target);
  await game.pass(1);
  expect(seat()).toEqual([0, true]);
  await fight(game, 'b_Fight', 'MontnP');
  expect(seat()).toEqual([2, false]);
  for (const target of ['btn_back', 'b_close']) await game.tap(target);
  await later(game, 4000);
  await game.tap('Bt_BQ');
  await game.see({ text: '昆仑山2号位' });
  await game.tap({ text: '确定' });
  await game.see('seat2');
});

test('a seat lost while away is told at the next login', async () => {
  const game = await playHeadless({ veteran: 1, seated: 3000 });
  game.player.setNow(game.player.now() + 8 * 3_600_000);
  game.player.drop();
  await game.tap('Bt_BQ', 60);
  await game.see({ text: '昆仑山3号位' });
});

test('the best against the beast duels three rounds and becomes master', async () => {
  const game = await enter({ champion: 1, now: '2025-06-08T20:00' }, 'b_DX');
  await game.pass(5);
  await hurtBeastMost(game);
  await later(game, 1200);
  for (let round = 0; round < 3; round++) await fight(game, 'b_TZLead', 'SWarUI');
  await game.see({ text: '夺得宗主之位' });
  await later(game, 700);
  await game.tap('b_Tribute');
  expect([RoleM.I.d.SectJob, RoleM.I.d.SectTribute]).toEqual([SectJob.master, 1]);
});

test('a sect without a master shows its hall, and the best against the beast takes the seat without a duel', async () => {
  const game = await enter({ champion: 1, sect: 'vacant', now: '2025-06-08T20:00' }, 'b_XD');
  await game.see({ text: '虚位以待', within: 'SHall' });
  await game.see({ text: `Lv.${ownSect(game.player).Level}`, within: 'SHall' });
  await game.tap('btn_ZD');
  await game.pass(5);
  await hurtBeastMost(game);
  await later(game, 1200);
  await game.tap('b_Tribute');
  expect([RoleM.I.d.SectJob, RoleM.I.d.SectTribute]).toEqual([SectJob.master, 1]);
  expect(JSON.stringify(game.player.frames)).toContain('宗主争夺战奖励');
});

test('the master sits out the first stage and holds the seat in three rounds', async () => {
  const game = await enter({ champion: 1, sect: 'master', now: '2025-06-08T20:00' }, 'b_DX');
  await game.see({ text: '直接晋级守擂赛' });
  expect(game.shows('b_TZBoss')).toBe(false);
  await later(game, 1200);
  await game.see({ text: '迎战' });
  for (let round = 0; round < 3; round++) await fight(game, 'b_TZLead', 'SWarUI');
  await game.see({ text: '卫冕成功' });
  await later(game, 700);
  await game.see('b_Tribute');
  expect(RoleM.I.d.SectJob).toBe(SectJob.master);
});

test('only a lost fight silences the badge of the beast trial', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T19:00' });
  const calls = () => RDM.I.getDataById(RId.Sign_SS_SL).isShow;
  const end = async (win: number) => {
    E.I.onE(EId.On_FIGHT_REAL_END, win, new Msg.S2CBattlefieldReport({ T: BATTLE_TYPE.godTest, Win: win }));
    await game.pass(1);
  };
  await game.until('the badge', calls);
  await end(1);
  expect(calls()).toBe(true);
  await end(0);
  expect(calls()).toBe(false);
});

test('the offered bounties are renewed, and one starts with partners that others lend', async () => {
  const game = await enter({}, 'b_XD', 'btn_OffRwd');
  const model = SectORM.I;
  const free = model.getDataByType(PartnerKind.pet).filter((head) => !model.isServing(head));
  const least = Math.min(...free.map(({ Rarity }) => Rarity));
  expect(model.getOnePartner(PartnerKind.pet, [])?.Rarity, 'the good ones are saved').toBe(least);
  const fated = model.tasks.filter(({ TaskFateId }) => TaskFateId);
  const isMet = fated.map((task) => model.checkFate(task.TaskFateId, model.fill(task)));
  expect(isMet, 'conditions take no place from the fate').toEqual(fated.map(() => true));
  const unmet = new Msg.XZXSTask({ PartnerNum: 5, TaskConditionId: [4, 4, 4, 4, 4], TaskFateId: 1 });
  const kindsFor = new Set(model.fill(unmet).map(({ sysType }) => sysType));
  expect([...kindsFor], 'where a condition cannot be met, nobody else is sent').toEqual([PartnerKind.warGod]);
  const before = model.tasks.map(({ TaskId }) => TaskId);
  await game.tap('btnRefresh');
  expect(model.tasks.filter(({ TaskId }) => before.includes(TaskId))).toEqual([]);
  await game.drag('OffRwd/list', 0, -300);
  await game.pass(2);
  for (const target of ['btnSend', 'owners/1']) await game.tap(target);
  const task = model.currTaskData!;
  const kinds = model.conditionsOf(task).map(({ PartnerType }) => PartnerType);
  while (kinds.length < task.PartnerNum) kinds.push(PartnerKind.pet);
  const unused = new Map(kinds.map((kind) => [kind, [...model.getOHPByType(kind)]]));
  for (const kind of kinds) {
    await game.tap(`kinds/${kind - 1}`);
    await game.tap({ text: unused.get(kind)!.shift()!.OwnName.slice(0, 3), within: 'OfDspPn/list' });
  }
  await game.tap('OfDspPn/submit');
  if (game.shows('MsgBox')) await game.tap('confirm');
  await game.gone('OfDspPn');
  const started = model.tasks.find(({ TaskId }) => TaskId === task.TaskId);
  expect(started?.TaskState).toBe(BountyState.running);
  expect(started?.partners.filter(({ UserId }) => UserId !== RoleM.I.d.UserId)).toHaveLength(task.PartnerNum);

  const own = model.getDataByType(PartnerKind.pet).at(-1)!;
  expect(model.getOnePartner(PartnerKind.pet, [], Number(own.IId)), 'a pet is named by its species').toMatchObject({
    IId: own.IId,
    OwnId: own.OwnId,
  });
});

test('a skill is raised with what was just bought, and calls from its own sect level on', async () => {
  const game = await enter({}, 'b_XF', 'btnLearn');
  pay(game.player, { IId: SECT_ITEM.manual, N: countOf(game.player, SECT_ITEM.manual) - 1 });
  await game.pass(1);
  for (const target of ['btnUp', 'BtnBuy']) await game.tap(target);
  if (game.shows('FBP')) await game.tap('btn_close');
  expect([countOf(game.player, SECT_ITEM.manual), skillCalls(1)], 'just enough').toEqual([
    SectM.I.getSSLC(2).num,
    true,
  ]);
  await game.tap('btnUp');
  expect([SectM.I.getSSD(1), countOf(game.player, SECT_ITEM.manual)]).toEqual([2, 0]);

  const callsAt = (Level: number) => Object.assign(SectM.I.SectInfo!, { Level }) && skillCalls(4);
  expect([3, 4].map(callsAt)).toEqual([false, true]);
});

test('a later sect record leads the mountain window back to the tab that it was opened with', async () => {
  const game = await enter({}, 'b_ZZ', { text: '仙宗战' });
  await game.gone('peak1');
  SectN.I.CInfo();
  await game.see('peak1');
});

test('the removal of a park buff that is not held adds nothing', () => {
  expect(withBuff([], { BuffId: 3, Flag: 1 } as Parameters<typeof withBuff>[1])).toEqual([]);
});
