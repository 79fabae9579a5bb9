import { beforeAll, expect, test } from 'vitest';
import { useRows } from '#s/m/bag/bag.fixture';
import { loadGameData } from '#tests/support/assets';
import { Msg, type PetA, type Sent } from '#types/proto';
import { FairyM } from './FairyM';

beforeAll(loadGameData);

function owning(records: Sent<PetA>[], filled: number[] = []): FairyM {
  const model = FairyM.I;
  const PetAPosInfo = filled.map((Pos) => ({ Pos, PetAId: 99 }));
  model.setFairListInfo(records.map((record) => ({ P: new Msg.PetA({ L: 1, S: 1, ...record }) })));
  model.setHTXLInfo(new Msg.S2CGetPetAMergeInfo({ PetAMerge: new Msg.PetAMerge({ PetAPosInfo }) }));
  return model;
}

async function twoFairies(): Promise<void> {
  await useRows({
    Cfg_PetA: [1, 2].map((PetAId) => ({ PetAId, Attr: PetAId, UpLev: 1, ActiveSkillId: '101:1' })),
    Cfg_Attribute: [
      { Id: 1, Attr_1: 100 },
      { Id: 2, Attr_1: 10, Attr_2: 7 },
    ],
  });
}

test('the totals keep an attribute that the first fairy lacks, and come out the same every time', async () => {
  await twoFairies();
  const model = owning([{ Id: 1 }, { Id: 2 }]);
  const totals = () => Object.fromEntries(model.getFairFvANum().list[0].a.attrs.map(({ key, value }) => [key, value]));
  expect([totals(), totals()]).toEqual(Array(2).fill({ Attr_1: 110, Attr_2: 7 }));
});

test.each<[Sent<PetA>[], number[], boolean]>([
  [[{ Id: 1 }], [1, 2, 3], true],
  [[{ Id: 1, B: 1 }], [1, 2, 3], false],
  [[{ Id: 1 }], [1, 2, 3, 4], false],
  [[{ Id: 1 }, { Id: 2 }], [1, 2, 3, 4], true],
  [[{ Id: 1 }, { Id: 2 }], [1, 2, 3, 4, 5, 6], false],
])('with %j and the positions %j filled, checkCanUse is %s', async (records, filled, expected) => {
  await twoFairies();
  expect(owning(records, filled).checkCanUse()).toBe(expected);
});

test('setting one fairy to fight lets the other rest', async () => {
  await twoFairies();
  const model = owning([{ Id: 1, B: 1 }, { Id: 2 }]);
  model.setFPosFair(new Msg.S2CPetABattlePos({ Id: 2, Pos: 1 }));
  expect(model.getFairyList().map(({ Get_Item }) => [Get_Item?.Id, Get_Item?.B])).toEqual([
    [2, 1],
    [1, 0],
  ]);
});
