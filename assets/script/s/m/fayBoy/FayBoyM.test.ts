import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { playHeadless } from '#tests/support/headless';
import { Msg } from '#types/proto';
import { FayBoyM } from './FayBoyM';
import { BOY, DRUG_CLASS, GIRL, Growth } from './ids';

const FIRE_SKIN = 1_400_111;
const plain = (text: string | null | undefined) => text?.replace(/<[^>]*>/g, '');

test('the potential passive skill is that of the last row reached, never of a later grade', async () => {
  await playHeadless();
  const at = ([Grade, Level]: number[]) => {
    const goldCInfo = new Msg.SkinsExtData({ Id: FIRE_SKIN, Grade, Level });
    const { lv, bOpen, nLimtDesc } = FayBoyM.I.gFayPassiveSkill({ id: FIRE_SKIN, cGoldUp: 1, goldCInfo }) ?? {};
    return [lv, bOpen, nLimtDesc];
  };
  expect(
    [
      [1, 0],
      [1, 2],
      [1, 3],
      [2, 2],
      [2, 3],
    ].map(at),
  ).toEqual([
    [0, false, '清心3'],
    [0, false, '清心3'],
    [1, true, '清心3'],
    [1, true, '清心3'],
    [2, true, '净魄3'],
  ]);
});

test('the toy master names the next step of every skill, and the limits of its next row', async () => {
  await playHeadless();
  const { toyMaster } = FayBoyM.I;
  const steps = (level: number) =>
    toyMaster.gToyMaster(level, 9)?.skillA.map(({ lv, nLimtDesc }) => `${lv}${nLimtDesc.slice(4)}`);
  expect(steps(0)).toEqual(['0达到1级', '0达到4级', '0达到2级', '0达到3级']);
  expect(steps(2)).toEqual(['1达到3级', '0达到4级', '1达到4级', '0达到3级']);
  expect(steps(6)).toEqual(['3', '2', '3', '2']);
  expect(toyMaster.gToyMaster(3, 20, { Level: 80, CurrStage: 15 })).toMatchObject({
    lim1: { s: '角色达到1转1重玩具大师可升至下一级', b: false },
    lim2: { s: '角色达到15关玩具大师可升至下一级', b: true },
    bManji: true,
  });
});

test('a drug announces only the gain of the next level', async () => {
  await playHeadless();
  expect([0, 2, 6].map((level) => plain(FayBoyM.I.DrugBsLmtDesc(DRUG_CLASS, 1, level)))).toEqual([
    '玩具大师达到1级，可额外增加仙药吞食上限:10(长生果总上限30)',
    '玩具大师达到3级，可额外增加仙药吞食上限:10(长生果总上限50)',
    '',
  ]);
  expect(FayBoyM.I.DrugBsLmtDesc(DRUG_CLASS, 9, 0)).toBeNull();
});

test('a later rebirth meets a condition whatever its break', async () => {
  await playHeadless();
  const met = ([rebirth, breaks]: number[]) => {
    RoleM.I.getReborn = () => rebirth;
    RoleM.I.getBreak = () => breaks;
    return FayBoyM.I.gActPtLimt(GIRL)?.desc.find(({ s }) => s === '玩家达到1转2重')?.bO;
  };
  expect(
    [
      [0, 5],
      [1, 1],
      [1, 2],
      [2, 0],
    ].map(met),
  ).toEqual([false, false, true, true]);
});

test('an attribute skill grows by its increase set, and has no next text at the top', async () => {
  await playHeadless();
  const at = (L: number) => {
    FayBoyM.I.stPartner(new Msg.Partner({ Id: BOY, T: 14001, PS: [{ I: 110_211, L }] }));
    const [{ Desc, NDesc, openLv }] = FayBoyM.I.gPartnerSk(BOY, Growth.level) ?? [];
    return [plain(Desc), plain(NDesc), openLv];
  };
  expect([0, 3, 5].map(at)).toEqual([
    ['无', '攻击+50', 5],
    ['攻击+150', '攻击+200', 35],
    ['攻击+250', '', 45],
  ]);
});
