import { expect, test } from 'vitest';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { attrs, countOf } from '#sandbox/services';
import { HALL_UNIT } from '#table/domainHall';
import { dropLine } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { ShenYM } from '../shenYu/ShenYM';
import { HallFloor } from './ids';
import { SYDTM } from './SYDTM';
import { SYDTMgr } from './SYDTMgr';

async function openHall(query: Record<string, string | number> = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  ShenYM.I.enterShenYu();
  await game.tap('img_btn_diantang', 60);
  await game.see('SYDTMain');
  return game;
}

test('a player worships the latest champion, takes the blessing once, and reads the ranking', async () => {
  // In the hundredth season.
  const game = await openHall({ now: '2026-12-16T12:00' });
  const essence = countOf(game.player, DOMAIN_ITEM.essence);
  await game.tap('Btn1');
  await game.see('SpriteMb');
  await game.tap('BtnGift');
  await game.until('the blessing is there', () => countOf(game.player, DOMAIN_ITEM.essence) === essence + 50);
  await game.tap('BtnGift');
  await game.see({ text: '今日奖励已领取' });
  expect(countOf(game.player, DOMAIN_ITEM.essence)).toBe(essence + 50);
  await game.tap('BtnRank');
  await game.see({ text: 'SY200001' });
});

test('before any season is decided the place is free', async () => {
  const game = await openHall({ hall: 'new' });
  await game.see({ text: '虚位以待', within: 'SYDT' });
  for (const button of ['Btn1', 'SpriteMb', 'BtnGift', 'BtnRank']) expect(game.shows(button)).toBe(false);
});

test('the hall: a champion is looked at, a box opened, another reached through the gate, and the way back leads to the domain', async () => {
  const game = await openHall();
  await game.tap('BtnGo');
  await game.tap({ text: '确定' });
  await game.see('SYDTUI', 60);
  await game.until('the domain is left', () => !game.shows('SYLoad'), 60);
  expect(attrs(game.player).MapId).toBe(HallFloor.first);
  const { Player } = SYDTM.I.getSYDTSceneInfo();
  expect(Player).toHaveLength(22);

  // The figure nearest to the entrance.
  await game.pass(2);
  const { x, y } = SYDTM.I.getNPCPosPix(18);
  const feet = MapCfg.I.getPosByPix(x, y);
  await game.tap(MapCfg.I.actionLayer!.toWorld({ x: feet.x, y: feet.y + 60 }));
  await game.see({ text: Player[17].ShenYuId, within: 'SYDT' }, 60);
  expect(MapMove.I.roleCellSerial).toEqual(SYDTM.I.getNpcFindCellPos(18));
  await game.tap('btn_back');

  SYDTMgr.I.moveToByIndex(17);
  const boxes = [...MapMgr.I.mapAllMonster.values()].filter((unit) => unit.roleModel.userTemplateID === HALL_UNIT.box);
  const box = boxes.find((unit) => unit.toWorld().x > 0)!;
  await game.tap(box.toWorld({ x: 0, y: 20 }));
  await game.until('the box is open', () => attrs(game.player).Shenyu_HallBox === 1);
  await game.tap('Reward1/bConf');
  await game.see({ text: Player[16].ShenYuId, within: 'SYDT' }, 60);
  await game.tap('btn_back');

  await game.tap({ text: SYDTM.I.getNpcTitle(Player[21].Season) });
  await game.see({ text: Player[21].ShenYuId, within: 'SYDT' }, 120);
  expect(attrs(game.player).MapId).toBe(HallFloor.second);
  await game.tap('btn_back');

  await dropLine(game);
  await game.tap('BtnExit');
  await game.tap({ text: '确定' });
  await game.see('SyMenu', 60);
  expect(attrs(game.player).MapId).toBe(MapID.ShenYu);
});
