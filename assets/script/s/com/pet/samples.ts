import { Gallery } from '#dev/Gallery';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import { PetM } from '#s/m/pet/PetM';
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
  for (const [kind, skinId] of [
    [UNIT_TYPE.Warrior, 8301],
    [UNIT_TYPE.Hero, 8401],
    [UNIT_TYPE.SoulBoy, 8211],
  ]) {
    page.add('p/com/BatUnitHead', BatUnitHead, (head) => head.setDt(kind, skinId, '', 0, 0, skinId));
  }
}

export default { partnerHeads: { query: { veteran: 1 }, open: () => Gallery.Show(showHeads) } } satisfies Samples;
