import { expect, test } from 'vitest';
import { SceneBattle } from '#m/battle/SceneBattle';
import { getDateToMs } from '#m/uts/calendar';
import { MINUTE } from '#m/uts/timeUnits';
import { WarUnitType } from '#s/m/player/info/ids';
import { teams } from '#sandbox/features/contests/ladderTeams';
import { attrs, countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { type HeadlessGame, PLACES, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { croTTiM } from './croTTiM';
import { LADDER_TOKEN, LadderState } from './ids';
import { isVacant, WAR_TABS } from './teams';

const PARTNERS = { veteran: 1, kids: 1, heroes: 1, beasts: 1, mecha: 2, dragon: 'summoned', merged: 1 };

async function enter(game: HeadlessGame) {
  await game.tap('act551');
  await game.see('TTiUI');
}

/** Chooses the first unit of the list that stands in no team. */
async function chooseFree(game: HeadlessGame, { func, belong } = WAR_TABS[0]) {
  const free = croTTiM.I.getZZhanList(func, belong).find(({ Team }) => !Team);
  if (free) await game.tap(`unit_${free.PetInfo?.Id ?? free.Id}`);
}

async function openLadder(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await enter(game);
  await game.until('the battle scene stands', () => SceneBattle.instance !== null);
  return game;
}

test('both teams take units of every kind and their skins, a pet moves across and rests, and the badge goes out', async () => {
  const game = await openLadder(PARTNERS);
  await game.see('btn_BuZhen/RedDot');
  await game.tap('btn_BuZhen');
  const place = (kind: number, position = 0) => `place_${kind}_${position}`;
  const placed = (team: number) => teams(game.player)[team - 1].filter((each) => !isVacant(each));
  for (const team of ['一队', '二队']) {
    await game.tap({ text: team });
    for (const tab of WAR_TABS) {
      const { name, kind } = tab;
      await game.tap({ text: name, within: 'tabs' });
      for (const position of kind === WarUnitType.Pet ? [1, 2, 3] : [0]) {
        await chooseFree(game, tab);
        const deploy = `${place(kind, position)}/btnBat`;
        if (game.shows(deploy)) await game.tap(deploy);
      }
    }
  }
  expect(placed(1)).toHaveLength(11);
  expect(placed(1).find(({ UnitType }) => UnitType === WarUnitType.FyBoy)).toMatchObject({
    IntId: 1001,
    Param1: 1_400_111,
  });
  const [moved] = placed(2).filter(({ UnitType }) => UnitType === WarUnitType.Pet);

  expect(croTTiM.I.judgeTeamUnitType([...croTTiM.I.TeamBattle1, ...croTTiM.I.TeamBattle2])).toEqual([]);

  await game.tap({ text: '一队' });
  await game.tap({ text: '宠物', within: 'tabs' });
  await game.tap(`unit_${moved.StrId}`);
  await game.tap(`${place(1, 1)}/btnChg`);
  await game.see({ text: '该单位已在2队中出战' });
  await game.tap({ text: '继续' });
  const holders = () => [1, 2].map((team) => placed(team).filter(({ StrId }) => StrId === moved.StrId).length);
  expect(holders()).toEqual([1, 0]);
  await game.tap(`unit_${moved.StrId}`);
  await game.tap(`${place(1, 1)}/btnDwn`);
  expect(holders()).toEqual([0, 0]);
  await game.tap(`${place(1, 1)}/btnBat`);
  await game.tap({ text: '二队' });
  await chooseFree(game);
  await game.tap(`${place(1, 1)}/btnBat`);
  await game.tap('btn_back');
  await game.gone('btn_BuZhen/RedDot');
});

test.each(PLACES)('a won challenge takes the place, and its record can be replayed, $place', async ({ where }) => {
  const game = await openLadder({ ...where });
  const tokens = countOf(game.player, LADDER_TOKEN);
  const [rival] = croTTiM.I.PanelInfo?.Targets ?? [];
  await game.fightEnds();
  await game.tap('rival0/Btn');
  await game.tap({ text: '直接挑战' });
  await game.tap('btn_skip');
  await game.see({ text: '历史最高排名:' });
  expect(game.shows('TTBgItem/sp_flag')).toBe(true);
  await game.tap('bConfirm');
  await enter(game);
  await game.see({ text: String(rival.NowRank), within: 'TTiUI' });
  expect(attrs(game.player).AutoStage).toBe(0);
  expect([attrs(game.player).TTRank, countOf(game.player, LADDER_TOKEN) - tokens]).toEqual([rival.NowRank, 30]);

  await game.tap('btn_Rank');
  await game.see({ text: '凌波仙子', within: 'TTiRank' });
  await game.tap({ text: '奖励', within: 'TTiRank' });
  await game.see({ text: '第4-10名' });
  await game.tap('btn_close');
  await game.tap('btn_Battle');
  await game.see({ text: `升至第${rival.NowRank}名` });
  await game.tap('replay');
  await game.until('the replay begins', () => croTTiM.I.isReport);
  expect(game.shows('btn_skip')).toBe(false);
  await game.until('the replay is over', () => !croTTiM.I.isReport, 120);
  expect(croTTiM.I.PanelInfo?.LeftTimes).toBe(9);
});

test('a high place is fought for with both teams, as they are set', async () => {
  const game = await openLadder({ ladderRank: 60 });
  await game.tap('btn_BuZhen');
  await chooseFree(game);
  await game.tap('place_1_1/btnBat');
  await game.tap({ text: '二队' });
  await chooseFree(game);
  await game.tap('place_1_2/btnBat');
  await game.tap('btn_back');
  await game.tap('rival0/Btn');
  await game.tap({ text: '直接挑战' });
  await game.until('the fight is decided', () => croTTiM.I.tianTiFightInfo !== null);
  const reports = croTTiM.I.tianTiFightInfo?.Report ?? [];
  const pets = reports.map(({ U }) =>
    U.filter(({ P, T }) => P <= 10 && T === WarUnitType.Pet).map(({ AnimId }) => AnimId),
  );
  expect([reports.length, pets[0].length, pets[1].length, pets[0][0] !== pets[1][0]]).toEqual([2, 1, 1, true]);
});

test('opponents change after a pause, a sweep uses the tries up, more are bought, and the box pays each minute', async () => {
  const game = await openLadder();
  const first = croTTiM.I.PanelInfo?.Targets[0].NowRank;
  await game.tap('btn_Change');
  await game.tap('btn_Change');
  await game.see({ text: 'CD中' });
  await game.until('others are offered', () => !game.texts('TTiUI').includes(`第${first}名`));

  await game.tap('btn_OneKey');
  await game.see({ text: '当前排名:' });
  await game.tap('bConfirm');
  await game.pass(1);
  await game.tap('rival0/Btn');
  await game.see({ text: '挑战次数不足' });
  await game.tap('btn_BuyTimes');
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('confirm');
  await game.see({ text: '(2/3)' });
  expect(ingots - countOf(game.player, ITEM.ingot)).toBe(50);
  await game.tap('btn_close');
  expect(croTTiM.I.PanelInfo?.LeftTimes).toBe(1);

  const tokens = countOf(game.player, LADDER_TOKEN);
  await game.pass(MINUTE);
  await game.tap('btn_PrizeBox');
  expect(countOf(game.player, LADDER_TOKEN)).toBeGreaterThan(tokens);
  await game.tap('btn_DHSC');
  await game.tap({ text: '蟠桃' });
  const rich = countOf(game.player, LADDER_TOKEN);
  await game.tap('BtnBuy');
  expect(rich - countOf(game.player, LADDER_TOKEN)).toBe(200);
});

test('a season is announced, runs, and ends with a podium and a mail', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-01T09:00' });
  await game.see({ text: '06月01日10:00', within: 'TTiAD' });
  expect(game.shows('act551')).toBe(false);
  await game.tap('to_Sel');
  await game.tap('TTiAD/btn_close');
  await game.until('the choice is told', () => game.player.received(ProtoId.C2STTSetNoticeClose_ID).length > 0);
  await game.visit({ veteran: 1, now: '2025-06-01T09:30' });
  await game.pass(4);
  expect(game.shows('TTiAD')).toBe(false);
  game.player.setNow(getDateToMs('2025-6-1 10:00'));
  await game.see('act551');
  game.player.setNow(getDateToMs('2025-6-23 00:00'));
  await game.tap('TTiEndRnk/sp_User');
  await game.see('hero1/btn');
  await game.tap('btn_back');
  await game.gone('act551');
  await game.tap('btnEmail');
  await game.see({ text: '跨服天梯赛季奖励' });
});

test('records that come unasked or late change only what is theirs', async () => {
  const game = await openLadder();
  const { player } = game;
  const targets = croTTiM.I.PanelInfo?.Targets ?? [];
  const shown = game.texts('rival0');
  player.send(ProtoId.S2CTTTargetList_ID, { Targets: [targets[1]] });
  await game.pass(1);
  expect(game.texts('rival0')).toEqual(shown);

  await game.tap('btn_back');

  // A season that begins within the second in which the entrance was to go.
  const StartTime = 1;
  const EndTime = 2_000_000_000;
  player.send(ProtoId.S2CTTStateInfo_ID, { State: LadderState.over, StartTime, EndTime });
  player.send(ProtoId.S2CTTStateInfo_ID, { State: LadderState.running, StartTime, EndTime });
  await game.pass(3);
  expect(game.shows('act551')).toBe(true);
});
