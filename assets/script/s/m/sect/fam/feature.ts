import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { canPay } from '#s/m/bag/costs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { PrizeState } from '../ids';
import { SectM } from '../SectM';
import { FamilyBadge } from './ids';

function mayDonate(): boolean {
  const model = SectM.I.family;
  const isPossible = ({ ItemId, ItemNum }: { ItemId: number; ItemNum: number }) =>
    model.donationsLeft(ItemId) > 0 && canPay({ id: ItemId, num: ItemNum });
  return model.getFamGiveInfo().some(isPossible);
}

const leaf = (id: number, parent: number, when: () => unknown, on: string[]) => ({
  id,
  parent,
  on: [RoleM.I.getAttrEId('FamilyId'), ...on],
  when: () => RoleM.I.d.FamilyId && when(),
});

/** Families. */
export default {
  badges: () => [
    { id: RId.Sect_SignFam, parent: RId.Sect_SceneFam },
    { id: RId.Sect_SignFamMemb, parent: RId.Sect_SceneFam },
    leaf(RId.Sect_FamAply, RId.Sect_SignFamMemb, () => SectM.I.family.famApplies.length, [EId.On_Sect_FamApply]),
    leaf(RId.Sect_FamDnt, RId.Sect_SignFam, mayDonate, [
      EId.On_Sect_FamDnt,
      EId.On_Bag_Item_Change,
      EId.On_RoleAttr_Change,
    ]),
    leaf(
      FamilyBadge.Fam_LevelPrize,
      RId.Sect_SignFam,
      () => SectM.I.family.getFamLevPSort()[0]?.get === PrizeState.ready,
      [EId.On_Fam_LevelPrize, EId.On_Sect_FamInfo],
    ),
  ],
} satisfies Feature;
