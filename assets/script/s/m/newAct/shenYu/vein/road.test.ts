/*
 * Plays the dragon vein in a headless game against the sandbox, tapping through the real panels
 * and comparing what they and the model show with what the sandbox holds. `enter` brings a player
 * onto the map, and `openPath` leads from there into the vein's window, so it needs an open vein.
 * Sandbox functions such as `hurtElite`, `enrage` and `endVein` stand in for what time or other
 * players would do, and the tests then wait until the news has reached the client.
 */
import { expect, test } from 'vitest';
import { touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HOUR } from '#m/uts/timeUnits';
import { ActNtM } from '#s/m/actNte/ActNtM';
import { listedActivities } from '#s/m/main/activityRules';
import { campAt, frontier, landOf, typeAt } from '#sandbox/features/domain/land';
import { buffsOf, heldInDomain, member, ownCamp } from '#sandbox/features/domain/member';
import {
  eliteLife,
  endVein,
  enrage,
  hurtElite,
  tellVeins,
  veinDay,
  vein as veinOf,
} from '#sandbox/features/domain/vein';
import { waitingInMail } from '#sandbox/features/mail';
import { amountsOf, countOf, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { isGrass } from '../gridTypes';
import { DOMAIN_ITEM, DomainFn, ReportKind } from '../ids';
import type { SYMap } from '../main/v/SYMap';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';
import { DragM } from './DragM';
import { DragN } from './DragN';

/**
 * Looked up at each call, since there may be no map before the domain is entered.
 */
const map = () => SyMapM.SYMap as SYMap;

/**
 * `vein` picks the state to start from: 'full' has the anger just short of opening, 'open' has a
 * vein running.
 */
async function enter(vein: string): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, now: '2025-06-12T14:20', vein });
  await game.tap({ text: '神域' });
  await game.tap('SYWelc/BtnGo');
  await game.until('the map', () => map()?.begin.isPlaying === true);
  await game.see('SyMenu');
  await game.pass(1);
  return game;
}

async function tapCell(game: HeadlessGame, block: number): Promise<void> {
  await game.pass(1.5);
  // The block number becomes a tile, the tile a place on the map, and that a world position for a
  // raw touch.
  touches.tap(map().mapNode.toWorld(map().placeOf(SyMapM.I.getTlByIndex(block))));
  await game.pass(0.4);
}

/** By the stage widget, and the vein's cell on the map. */
async function openPath(game: HeadlessGame): Promise<void> {
  await game.tap('dragon');
  await tapCell(game, veinOf(game.player).block);
  await game.tap('SyOper/right');
  await game.see('DragVn');
}

test('spent action points open the vein, and a fight with assistants brings both rewards', async () => {
  const game = await enter('full');
  const { player } = game;
  await game.tap('dragon');
  await game.see({ text: '龙脉暂未开启，消耗行动值可增加龙脉怒气值' });
  // At 90 to 99 of 100, the action points of one move are enough to open the vein.
  expect(game.texts('dragon').join()).toMatch(/9\d%/);
  const land = landOf(player);
  // The target has to be grass at the edge of the own camp's land, with no camp on it, so that the
  // move is allowed.
  const free = frontier(land, ownCamp(player)).find((block) => isGrass(typeAt(land, block)) && !campAt(land, block))!;
  E.I.onE(EId.On_SYMap_MoveToGridPos, free);
  await tapCell(game, free);
  await game.tap('SyOper/right');
  await game.until('the vein', () => DragM.I.isOpen());

  // The last win of the day that brings a reward.
  veinDay(player).normalKills = 7;
  await openPath(game);
  await game.tap({ text: '百妖统领' });
  // A purple pet is enough where the condition says so.
  await game.see({ text: '紫色及以上灵宠' });
  await game.drag('DrgMn1/candidates', 0, -150);
  await game.tap({ text: '梅花鹿' });
  await game.see({ text: '1/1' });
  await game.tap({ text: '清空' });
  await game.see({ text: '0/1' });
  await game.tap({ text: '一键上阵' });
  await game.see({ text: '1/1' });
  // Noted before the fight, because the rewards are checked as a difference at the end.
  const held = [countOf(player, DOMAIN_ITEM.essence), heldInDomain(player, DOMAIN_ITEM.smallOrder)];
  await game.tap('DrgMn1/Btn4');
  await game.gone('DrgMn1');
  await game.see('DragVn', 120);
  // The panel noted before the fight that 7 wins were below the limit of 8. Judged afterwards,
  // with 8 wins, the hint would show wrongly.
  expect(game.shows({ text: '今日奖励次数不足' })).toBe(false);
  await game.tap('BatGKW/btnGet');
  await game.gone('BatGKW');
  expect(veinOf(player).normal.map(({ Kill }) => Kill)).toEqual([0, 1, 0, 0, 0]);
  expect(veinDay(player)).toMatchObject({ normalKills: 8, usedPartners: [expect.any(String)] });
  // Model and sandbox must name a used partner by the same id, or the board would offer him again.
  expect(veinDay(player).usedPartners.every(DragM.I.isUsedPartner)).toBe(true);
  const now = [countOf(player, DOMAIN_ITEM.essence), heldInDomain(player, DOMAIN_ITEM.smallOrder)];
  expect(now.map((count, at) => count - held[at])).toEqual([70, 2]);
});

test('a monster is reset, the camp called once, an elite worn down with the camp; at the end all of it goes', async () => {
  const game = await enter('open');
  const { player } = game;
  await game.pass(120);
  // The map and the panel beside it tell the same time.
  const [onMap, listed] = ['drag/time', 'dragon'].map((place) => {
    // The last two parts are minutes and seconds, so a leading hour does no harm: 1:02:05 gives 60
    // * 2 + 5 = 125.
    const [minutes, seconds] = game.texts(place).join(':').split(':').slice(-2).map(Number);
    return 60 * minutes + seconds;
  });
  // The two labels are refreshed separately, so a difference of one second passes.
  expect(Math.abs(onMap - listed)).toBeLessThan(2);
  await game.tap('btn_my_pos');
  await openPath(game);
  await game.tap('BtnCall');
  await game.see({ text: '秒后再分享~' });
  // The chat's own pause stopped the share, so the vein's pause must not have begun: a call that
  // went nowhere costs the player nothing.
  expect([game.shows({ text: '呼唤成功' }), DragM.I.getHanHuaCD()]).toEqual([false, 0]);
  await game.pass(Config.I.Cfg_Config_Chat.ShareMsgCD);
  await game.tap('BtnCall');
  await game.see({ text: '呼唤成功' });
  await game.tap('BtnCall');
  // This time the vein's own pause answers, which the words tell apart from the chat's.
  await game.see({ text: '秒后再呼唤~' });
  // Exactly what an encouragement and the first reset cost.
  pay(player, { IId: ITEM.ingot, N: countOf(player, ITEM.ingot) - 150 });
  await game.tap('DragVn/Btn3');
  await game.tap('confirm');
  await game.until('the encouragement', () => DragM.I.getGuwuCount() > 0);
  expect(buffsOf(player)).toMatchObject([{ BuffId: 1601, ExpireTime: veinOf(player).end }]);

  await game.tap({ text: '巡山小妖' });
  await game.see('DrgMn1');
  // A monster without conditions grants 0 slots, so a team of nobody already fills them.
  expect(DragM.I.isPartnerCountFull()).toBe(true);
  await game.tap('WinFS1/btn_close');
  await game.gone('DrgMn1');
  expect(DragM.I.isPartnerCountFull(), 'the limit ends with the panel').toBe(false);
  await game.tap({ text: '百妖统领' });
  const { XiezhanId } = veinOf(player).normal[1];
  await game.tap('DrgMn1/Btn1');
  await game.tap('confirm');
  expect(veinOf(player).normal[1]).toMatchObject({ ResetNum: 1, XiezhanId: [expect.not.arrayContaining(XiezhanId)] });
  await game.tap('DrgMn1/Btn1');
  // Of the 150 ingots the encouragement took 100 and the first reset 50, so the second reset, for
  // 100, must fail.
  await game.see({ text: '是否花费100元宝' });
  await game.tap('confirm');
  await game.see({ text: '元宝不足' });
  await game.tap('WinFS1/btn_close');

  const [other, , elite] = veinOf(player).elites;
  // With the first elite at half its life, the third is no longer the weakest, which brings up the
  // question below.
  hurtElite(player, other, 0.5);
  // One tap moves the path by the length of one monster; six bring the elites at its end into
  // reach.
  for (let steps = 0; steps < 6; steps++) await game.tap('BtnBottom/down');
  await game.tap({ text: '魔化阵营精英' });
  await game.tap('DrgMn2/Btn2');
  await game.see({ text: '的血量更低，依然要挑战当前目标吗？' });
  await game.tap('confirm');
  await game.gone('DrgMn2');
  await game.see('DrgMn2', 120);
  expect(game.texts('LabelLast4')).toEqual(['5次']);
  expect(elite).toMatchObject({ challenges: 2, isShared: true });
  expect(eliteLife(elite)).toBeLessThan(1);
  // The last blow comes from outside while the panel is open, so the panel has to report the fall
  // and close by itself.
  hurtElite(player, elite, 1);
  await game.see({ text: '已被其他玩家击败' });
  expect(member(player).reports.map(({ ReportTplId }) => ReportTplId)).toEqual([ReportKind.eliteKill]);
  await game.gone('DrgMn2');

  endVein(player);
  await game.gone('DragVn');
  await game.pass(1);
  expect([DragM.I.isOpen(), buffsOf(player), map().userNode.getChildByName('Drag_2')]).toEqual([false, [], null]);
});

test('whoever stands where the vein opens is moved beside it', async () => {
  const game = await enter('open');
  const { player } = game;
  const { block } = veinOf(player);
  endVein(player);
  // The old vein must have given its cell back as grass before the player is put there.
  await game.until('grass', () => isGrass(map().getGridInfo(block)?.gid ?? 0));
  // Anger grows with time, so moving its start back by an hour gives the model something above 0
  // to show.
  veinDay(player).anger.since -= HOUR;
  tellVeins(player);
  await game.until('what has grown meanwhile', () => DragM.I.getServerProgress() > 0);
  SyMapM.I.setMyBlock(block);
  // 100 is the full anger, so the vein opens whatever had grown before.
  enrage(player, 100);
  await game.until('the vein', () => DragM.I.isOpen());
  await game.until('the way out', () => isGrass(map().getGridInfo(SyMapM.I.getMyBlock())?.gid ?? 0));
});

test('the lobby lists an open vein and leads to it, also after the domain was left; other camps have theirs', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-12T14:20', vein: 'open' });
  const isListed = () => listedActivities(ActNtM.I.showAct()).some(({ clientId }) => clientId === DomainFn.vein);
  expect(isListed()).toBe(true);
  Link.I.To(DomainFn.vein);
  await game.tap({ text: '前往' });
  await game.until('the map', () => map()?.begin.isPlaying === true);
  await tapCell(game, veinOf(game.player).block);
  await game.see('SyOper/right');
  const buildings = () => [1, 2, 3, 4].filter((camp) => map().userNode.getChildByName(`Drag_${camp}`));
  expect(buildings()).toEqual([2, 3]);
  // Half an hour later, other camps have their veins open; the own one, Drag_2, is still there.
  game.player.setNow(game.player.now() + 1_800_000);
  await game.until('the next camps', () => buildings().join() === '1,2,4');
  await game.tap('btn_exit');
  await game.tap('confirm');
  await game.see({ text: '神域' });
  // The domain has been left by now, so the lobby depends on news that reaches it from outside.
  await game.until('news of the vein', isListed);
  endVein(game.player);
  await game.until('its end', () => !isListed());
});

test.each([
  ['the same evening', '2025-06-12T21:30'],
  ['on the next', '2025-06-13T19:30'],
])('a vein that closed unseen has filled again for whoever comes back %s', async (_, back) => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-12T14:20', vein: 'open' });
  // The connection is cut before the clock jumps, so the client can't see the vein close and must
  // learn of the next one on its return.
  game.player.drop();
  game.player.setNow(Date.parse(`${back}+08:00`));
  await game.visit({});
  await game.until('the next vein', () => DragM.I.isOpen());
});

test('the camp wears down an elite that the player has hit, also when he has gone home', async () => {
  const game = await enter('open');
  const { player } = game;
  const [elite] = veinOf(player).elites;
  // Sent without the panel, since the test needs just the hit that makes the elite shared.
  DragN.I.c_C2JSZLMChallenge(elite.Id);
  await game.until('the hit', () => elite.isShared);
  ShenYM.I.sureExitShenYu();
  await game.until('the way home', () => !member(player).isInside);
  // The vein's end is in seconds and the player's clock in milliseconds; this is one second past
  // the end.
  player.setNow(veinOf(player).end * 1000 + 1000);
  await game.until('its fall', () => eliteLife(elite) === 0);
  // He is no longer inside the domain, so the chest has to come by mail.
  expect(amountsOf(waitingInMail(player))).toContainEqual({ IId: DOMAIN_ITEM.chest, N: 1 });
});

test('monsters that bring no reward any more are still reset for the price', async () => {
  const game = await enter('open');
  const { player } = game;
  const held = countOf(player, ITEM.ingot);
  // 8 wins use up the day's rewards, yet the reset must go through and take its 50 ingots.
  veinDay(player).normalKills = 8;
  await openPath(game);
  await game.tap({ text: '百妖统领' });
  await game.tap({ text: '重置怪物', within: 'DrgMn1' });
  await game.tap('confirm');
  await game.until('the price', () => countOf(player, ITEM.ingot) === held - 50);
});
