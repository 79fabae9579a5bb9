import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { countOf, isFighting, whereIs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { STAGE_MAP_IDS, TOWN } from '#table/map';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { QYuanN } from './QYuanN';

test('a line that drops in the fight leads back from an encounter that was won', async () => {
  const game = await playHeadless({ veteran: 1, luck: 1 });
  await game.tap('BtnQiYuan');
  await game.tap('BtnOk');
  await game.tap('btnChallenge');
  await game.until('the fight', () => isFighting(game.player));
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the way back', () => whereIs(game.player).mapId === TOWN, 40);
  await game.see('ChatP');
  expect(game.shows('BtnQiYuan')).toBe(false);
});

test('an encounter that opens while the line is cut, and before the last one is done, is not lost', async () => {
  const game = await playHeadless({ ...FIELD, autoStage: 0, stage: 14, level: 60, luck: 1 });
  for (const button of ['btnGKa', 'btnGo']) await game.tap(button);
  await game.until('the fight', () => isFighting(game.player, BATTLE_TYPE.STAGE_BOSS));
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the next login', () => game.player.isOnline);
  await game.until('the prize of the stage', () => countOf(game.player, ITEM.silver) > 0, 60);
  for (const _ of ['the one left for later', 'the new one']) {
    for (const button of ['BtnQiYuan', 'BtnOk', 'btnChallenge']) await game.tap(button, 60);
    await game.until('the way back', () => whereIs(game.player).mapId === STAGE_MAP_IDS[1], 120);
    await game.see('ChatP');
  }
  expect(game.shows('BtnQiYuan')).toBe(false);
});

test('each encounter is entered, fought and paid, leads back, and the button goes with the last', async () => {
  const game = await playHeadless({ veteran: 1, luck: 2 });
  const pills = countOf(game.player, ITEM.goldPill);
  for (const isFirst of [true, false]) {
    await game.tap('BtnQiYuan');
    await game.see('BtnOk');
    expect([game.shows('BtnL'), game.shows('BtnR')]).toEqual([false, isFirst]);
    if (isFirst) await game.tap('BtnR');
    await game.tap('BtnOk');
    await game.see({ text: `踏入了${isFirst ? '古洞仙丹' : '桃林遗宝'}`, within: 'Carsel' });
    await game.tap('btnChallenge');
    await game.until('the way back', () => whereIs(game.player).mapId === TOWN, 120);
    await game.see('ChatP');
    expect(countOf(game.player, ITEM.goldPill)).toBe(pills + 1);
  }
  expect([game.shows('BtnQiYuan'), game.shows('Carsel')]).toEqual([false, false]);
});

test('entering closes the windows, also when a fight refuses it', async () => {
  const game = await playHeadless({ ...FIELD, autoStage: 0, stage: 14, level: 60, luck: 1 });
  await game.see('BtnQiYuan');
  for (const button of ['btnGKa', 'btnGo']) await game.tap(button);
  await game.until('the fight', () => isFighting(game.player, BATTLE_TYPE.STAGE_BOSS));
  Views.QYuan.Show({ ActId: [QYuanN.I.open?.ActId[0] ?? 0] });
  await game.tap('BtnOk');
  await game.gone('QYuan');
  expect(game.player.received(ProtoId.C2SActLuckEnter_ID)).toEqual([]);
});

test('the figures on the map rest behind the popup', async () => {
  const game = await playHeadless({ veteran: 1, luck: 1 });
  const figuresRest = () => {
    E.I.onE(EId.On_CLIENT_BATTLE_CHECK_WINDOW);
    return !game.shows('map/ActionLayer');
  };
  await game.tap('BtnQiYuan');
  expect(figuresRest()).toBe(true);
  await game.tap('BtnCancle');
  expect(figuresRest()).toBe(false);
});
