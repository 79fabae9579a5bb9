import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownClan } from '#sandbox/features/team/clans';
import { attrs, countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';

async function openClans() {
  const game = await playHeadless({ veteran: 1 });
  await tapEntry(game, 'btn_ClaWar');
  await game.see('ClWrLt/apply');
  return game;
}

test('a player searches, applies, is accepted and leaves', async () => {
  const game = await openClans();
  await game.type('searchBox', '无此战队');
  await game.tap('ClWrLt/search');
  await game.see({ text: '没有搜索到对应的战队' });
  await game.type('searchBox', '听雪');
  await game.tap('ClWrLt/search');
  await game.tap('clan5/apply');
  await game.see({ text: '已申请' });
  await game.see({ text: '听雪楼', within: 'ClWrDt' });
  await game.tap('ClWrDt/leave');
  await game.tap({ text: '确定' });
  await game.see('ClWrLt');
  expect(attrs(game.player).FTId).toBe(0);
});

test('a founder pays, accepts an applicant, gains the buff and renames the team once', async () => {
  const game = await openClans();
  const ingots = countOf(game.player, ITEM.ingot);
  for (const [name, answer] of [
    ['听雪楼', '该战队名称已被使用'],
    ['问道_1', '战队增益 1/5'],
  ]) {
    await game.tap('ClWrLt/create');
    await game.type('nameBox', '问 道');
    await game.tap('ClCrTm/submit');
    await game.see({ text: '战队名称不能含有特殊符号' });
    await game.type('nameBox', name);
    await game.tap('ClCrTm/submit');
    await game.see({ text: answer });
  }
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 500);
  await game.until('somebody applies', () => RDM.I.isRed(RId.FT_Tab_Red));
  const health = attrs(game.player).Hp;
  await game.tap({ text: '申请', within: 'ClWrDt' });
  await game.tap({ text: '同意' });
  await game.see({ text: '战队增益 2/5' });
  expect(attrs(game.player).Hp).toBeGreaterThan(health);
  await game.tap('ClWrDt/rename');
  await game.type('nameBox', '长生殿');
  await game.tap('ClMdTm/submit');
  expect(ownClan(game.player)?.Name).toBe('长生殿');
  await game.tap('ClWrDt/rename');
  await game.see({ text: '再次改名需等待' });
  expect(game.shows('ClMdTm/submit')).toBe(false);
});
