import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { FairyM } from '#s/m/fairy/FairyM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { PetM } from '#s/m/pet/PetM';
import { categories } from '#s/m/player/info/v/compare/categories';
import { RankN } from '#s/m/rank/RankN';
import { SectM } from '#s/m/sect/SectM';
import { SectN } from '#s/m/sect/SectN';
import { RushM } from '#s/m/xinFCB/RushM';
import { RushN } from '#s/m/xinFCB/RushN';
import { RUSHES } from '#table/rush';
import { playHeadless } from '#tests/support/headless';
import { btnList } from './boards';

/** Something of every line, with stars, skins and suits. */
const GROWN = {
  veteran: 1,
  forged: 1,
  dressed: 1,
  starNodes: '5,2,0',
  merged: 1,
  mecha: 2,
  heroes: 1,
  beasts: 1,
  kids: 1,
};

/** Some pages round their parts one by one. */
const ROUNDING = 3;

/** What the comparison shows of the own role, by its row. */
function comparedValues(): Record<string, number> {
  const rows = categories().flatMap((make) => {
    const { title, tleVal, child = [title], value = [tleVal] } = make();
    return child.map((name, at) => [name, value[at].self]);
  });
  return Object.fromEntries(rows);
}

/** The number that the player reads on the page of what a ranking ranks. */
function valuesOnPages(): Record<string, number> {
  const { d } = RoleM.I;
  const compared = comparedValues();
  return {
    战力榜: d.FightValue,
    装备榜: compared.角色装备,
    等级榜: RoleM.I.getLevel(),
    宠物榜: Math.max(...PetM.I.FgPet.map((pet) => PetM.I.figPt2(pet))),
    境界榜: d.RealmLevel,
    转生榜: 100 * RoleM.I.getReborn() + RoleM.I.getBreak(),
    坐骑榜: GradeM.T(FuncType.Horse).gTFV(),
    光武榜: GradeM.T(FuncType.Weapon).gTFV(),
    羽翼榜: GradeM.T(FuncType.Wing).gTFV(),
    法宝榜: GradeM.T(FuncType.Precious).gTFV(),
    天仙榜: FairyM.I.getFairFvANum().FV,
    战神榜: GradeM.T(FuncType.Warrior).gTFV(),
    仙童榜: compared.仙童,
    偃甲榜: compared.偃甲,
    英雄榜: compared.英雄,
    异兽榜: d.AlienSysFV,
    仙宗榜: SectM.I.SectInfo?.Fv ?? 0,
  };
}

test('every ranking and rush goes by the number that the page shows', async () => {
  const game = await playHeadless(GROWN);
  // As its window does.
  SectN.I.CInfo();
  await game.rest();
  const ranked: Record<string, number | undefined> = {};
  for (const { string, type, param } of btnList) {
    RankN.I.GetRankInfo(type, param, [], [], ({ MyData }) => {
      ranked[string] = MyData?.SortValue;
    });
  }
  await game.until('all replies', () => Object.keys(ranked).length === btnList.length);
  const pages = valuesOnPages();
  expect(Object.keys(pages)).toHaveLength(btnList.length);
  const differing = btnList.flatMap(({ string }) => {
    const [own, shown] = [ranked[string] ?? 0, pages[string]];
    return own > 0 && Math.abs(own - shown) <= ROUNDING ? [] : `${string}: ${own}, its page ${shown}`;
  });
  expect(differing).toEqual([]);

  const rush = RUSHES.find(({ line }) => line === FuncType.Wing);
  RushN.I.CActRank(rush?.id ?? 0);
  await game.until('the rush', () => RushM.I.rData.has(rush?.id ?? 0));
  expect(RushM.I.rData.get(rush?.id ?? 0)?.MyData?.SortValue).toBe(GradeM.T(FuncType.Wing).gTFV());
});
