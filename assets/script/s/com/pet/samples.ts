import { Gallery } from '#dev/Gallery';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import { skinsOfType } from '#s/m/skin/skinRows';
import { ITEM } from '#table/items';
import { HeadMark } from './kinds';
import { BatUnitHead } from './v/BatUnitHead';
import { PartnerTab, PBstIm } from './v/PBstIm';
import { PetCdI } from './v/PetCdI';
import { PetHed } from './v/PetHed';
import { PetHed1 } from './v/PetHed1';

const ALL = { showName: true, showLevel: true, showBg: true, showPaizi: true, isCZ: true, isLock: true };

function showHeads(page: Gallery): void {
  const rows = rowsOf(Config.I.Cfg_Pet2_D).filter(({ IsVisible }) => IsVisible === 1);
  const pets = rows
    .slice(0, 5)
    .map((row, at) => Object.assign(PetM.I.gtCfgPetInfo(row), { Id: `${at}`, B: Number(at === 0), Lock: at % 2 }));
  pets.forEach((pet, at) => {
    page.add('p/m/com/PetHed', PetHed, (head) => {
      head.setdat(pet, { ...ALL, showNew: at === 2, chosen: at === 0 });
      if (at > 2) head.SLock(at === 3 ? HeadMark.Locked : HeadMark.Chosen);
    });
  });
  page.add('p/m/com/PetCdI', PetCdI, (row) => {
    row.reName('稀有宠物');
    row.lodPts(rows[0].Quality);
  });
  page.add('p/m/com/PetCdI', PetCdI, (row) => {
    row.reName('普通掉落');
    row.addBgItm([ITEM.gourd, ITEM.herb, ITEM.fang, ITEM.peach].map((Id) => ({ Id })));
  });
  page.add('p/m/com/PetHed1', PetHed1, (head) => head.setdat(pets[0]));
  for (const pet of pets.slice(0, 4))
    page.add('p/m/com/PBstIm', PBstIm, (cell) => cell.stData(PartnerTab.Pet, pet, pets[1]));
  const kinds: [UNIT_TYPE, FuncType][] = [
    [UNIT_TYPE.Warrior, FuncType.Warrior],
    [UNIT_TYPE.Hero, FuncType.HeroSknExt],
    [UNIT_TYPE.SoulBoy, FuncType.FairyBoy],
    [UNIT_TYPE.Dragon, FuncType.DrgTrain],
  ];
  for (const [kind, type] of kinds) {
    const [{ Id }] = skinsOfType(type);
    page.add('p/com/BatUnitHead', BatUnitHead, (head) => head.setDt(kind, Id, '', 0, 0, Id));
  }
}

export default { partnerHeads: { query: { veteran: 1 }, open: () => Gallery.Show(showHeads) } } satisfies Samples;
