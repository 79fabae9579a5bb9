/*
 * Registers named samples that open the pet equipment views, each with the same query and a
 * function that does the opening. The functions look up the pet and its piece only when a sample
 * is opened, so the models must be filled by then: the first pet of FgPet has to exist, and the
 * samples for the tip and the comparison also need a piece on it.
 */
import { Gallery } from '#dev/Gallery';
import type { Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { PetM } from '../PetM';
import { EquipTab } from './ids';
import { PetEqM } from './PetEqM';
import { PetEqP } from './v/page/PetEqP';

const query = { veteran: 1, petGear: 1 };
const dressed = () => PetM.I.FgPet[0];
const piece = () => PetEqM.I.getEquipsByPetId(dressed().Id)[0];
const tab = (shown: EquipTab) => ({ query, open: () => PetEqM.I.showDuanZao(dressed(), null, shown) });

/**
 * Puts a Star 5 copy beside the same piece after its next step. The changes are spread after the
 * old fields so that they win; without a next step nothing but the Id differs.
 */
function compare(): void {
  const old = wrapItem({ ...piece().itemData, Star: 5 });
  const raised = wrapItem({ ...old.itemData, ...PetEqM.I.formulas.nextStep(old.itemData)?.changes, Id: '' });
  Views.InfPEq.Show(raised, ShowSrc.Normall, { oldItemDataC: old });
}

function showPages(gallery: Gallery): void {
  for (const pet of PetM.I.FgPet) gallery.add('p/m/pet/com/PetEqP', PetEqP, (page) => page.stData(pet));
}

export default {
  petGearWear: tab(EquipTab.wear),
  petGearForge: tab(EquipTab.forge),
  petGearStars: tab(EquipTab.starUp),
  petGearResolve: tab(EquipTab.resolve),
  petGearCompose: {
    ...tab(EquipTab.compose),
    except: [{ kind: 'stale', at: 'PetECmp/sprite/count', because: 'the amount stays as it was chosen' }],
  },
  petGearStuff: { query, open: () => Views.PetEqS.Show() },
  petGearChange: { query, open: () => PetEqM.I.showPetEReplace(dressed().Id, 1) },
  petGearTip: { query, open: () => Views.InfPEq.Show(piece(), ShowSrc.Bag) },
  petGearCompare: { query, open: compare },
  petGearPage: { query, open: () => Gallery.Show(showPages) },
} satisfies Samples;
