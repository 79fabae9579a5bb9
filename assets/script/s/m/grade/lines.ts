/** What is fixed about each function type: its name, and the role attribute that holds the skin it shows. */
import type { Keyed } from '#m/cfg/table';
import type { NUMBER_ATTRS } from '#m/mgr/roleAttrs';
import { FuncType } from './FuncType';

export type ShownAttr = keyof typeof NUMBER_ATTRS;

/** What one use of the advancement item adds to the star's progress. */
export const PROGRESS_PER_USE = 10;
export const SKILL_SLOTS = [1, 2, 3, 4] as const;

export const LINE_NAMES: Keyed<string> = {
  [FuncType.RoleEquip]: '角色',
  [FuncType.Horse]: '坐骑',
  [FuncType.Wing]: '羽翼',
  [FuncType.Weapon]: '光武',
  [FuncType.Precious]: '法宝',
  [FuncType.Warrior]: '战神',
  [FuncType.WarriorPet]: '战骑',
  [FuncType.GodClass]: '神阶',
  [FuncType.FairyClass]: '仙阶',
  [FuncType.YanJa]: '偃甲',
  [FuncType.ShouLing]: '兽灵',
  [FuncType.FaQi]: '法器',
  [FuncType.MarsBaby]: '战宝',
  [FuncType.YanJBW]: '兵卫',
  [FuncType.ShengH]: '圣物',
};

const SHOWN_IN: Keyed<ShownAttr> = {
  [FuncType.Horse]: 'Show_Horse_Skin',
  [FuncType.Wing]: 'Show_Wing_Skin',
  [FuncType.Weapon]: 'Show_God_Skin',
  [FuncType.Precious]: 'Show_Precious_Skin',
  [FuncType.Warrior]: 'Show_WarriorId',
  [FuncType.GodClass]: 'Show_WarriorId',
  [FuncType.WarriorPet]: 'Show_WarriorPet',
  [FuncType.FairyCx]: 'Show_MergePetA_Skin',
  [FuncType.YanJa]: 'Show_YanJia_Skin',
  [FuncType.MarsBaby]: 'Show_ZhanBao_Skin',
  [FuncType.ShouLing]: 'Show_ShouLing_Skin',
  [FuncType.FaQi]: 'Show_FaQi_Skin',
  [FuncType.YanJBW]: 'Show_SoldierGuard_Skin',
  [FuncType.DrgTrain]: 'Show_SL_Skin',
  [FuncType.CircleFb]: 'Show_FaZheng_Kid',
  [FuncType.CircleHero]: 'Show_FaZheng_Hero',
  [FuncType.CircleMars]: 'Show_FaZheng_Warrior',
  [FuncType.CirclePet]: 'Show_FaZheng_Pet',
  [FuncType.CircleRole]: 'Show_FaZheng_Role',
  [FuncType.CircleTx]: 'Show_FaZheng_PetA',
  [FuncType.CircleYanJia]: 'Show_FaZheng_YanJia',
  [FuncType.ZorvanSkin1]: 'Show_ZV1_Skin',
  [FuncType.ZorvanSkin2]: 'Show_ZV2_Skin',
  [FuncType.ZorvanSkin3]: 'Show_ZV3_Skin',
  [FuncType.ZorvanSkin4]: 'Show_ZV4_Skin',
  [FuncType.ZorvanSkin5]: 'Show_ZV5_Skin',
  [FuncType.ZorvanWep1]: 'Show_LW1_Skin',
  [FuncType.ZorvanWep2]: 'Show_LW2_Skin',
  [FuncType.ZorvanWep3]: 'Show_LW3_Skin',
  [FuncType.ZorvanWep4]: 'Show_LW4_Skin',
  [FuncType.ZorvanWep5]: 'Show_LW5_Skin',
};

export const ZORVAN_SKINS = [1, 2, 3, 4, 5].map((index): FuncType => FuncType.ZorvanSkin1 + index - 1);
export const ZORVAN_WEAPONS = [1, 2, 3, 4, 5].map((index): FuncType => FuncType.ZorvanWep1 + index - 1);

const BOY = 1;

/** `belong` is the hero or the fairy boy whose skin is meant; `partners` tells a fairy boy from a girl. */
export function shownAttrOf(type: number, belong: number, partners: Keyed<{ Sex: number }>): ShownAttr | undefined {
  if (type === FuncType.Horse && belong === FuncType.Horse_TLing) return 'HorseFoot';
  if (type === FuncType.HeroSknExt) return belong ? (`Show_Hero${belong}_Skin` as ShownAttr) : undefined;
  if (type !== FuncType.FairyBoy) return SHOWN_IN[type];
  const partner = belong ? partners[belong] : undefined;
  return partner && (partner.Sex === BOY ? 'Show_Fairy_Boy' : 'Show_Fairy_Girl');
}
