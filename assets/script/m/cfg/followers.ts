import { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import type { AttrName, RoleAttrs } from '#m/mgr/RoleMD';

const NO_PARTS = {
  roleResID: 0,
  horseResID: 0,
  circleResID: 0,
  petFollowResID: 0,
  yanJiaZhuZhao: 0,
  heroSknBondId: 0,
  heroSknGrade: 0,
  trumpResID: 0,
  soulResID: 0,
  fairyResID: 0,
  wingManResID: 0,
  awakenResID: 0,
  marssoulResID: 0,
  childFlashResID: 0,
  dragonResID: 0,
};

/** The resource ids of one companion that walks behind a role; 0 is none. */
export type FollowerParts = typeof NO_PARTS & { t: UNIT_TYPE; titleResID: number[] };

type Shown = Partial<FollowerParts> & { t: UNIT_TYPE };

/** One of each kind that the role shows, in walking order. */
export function followersOf(d: RoleAttrs, ids: CfgPse): FollowerParts[] {
  const config = Config.I;
  const skin = (skinId = 0) => ids.getTableSkinAnimID(skinId, d.RoleId);
  const circle = (circleId: number) => ids.getFaZhengAnimID(circleId);
  const title = (titleId: number) => (titleId ? [titleId] : []);
  const kid = (partnerId: number, skinId: number, which: number): Shown => ({
    t: UNIT_TYPE.SoulBoy,
    roleResID: partnerId && (skin(skinId) || skin(config.Cfg_Partner_Data[partnerId]?.SkinId)),
    circleResID: circle(d.Show_FaZheng_Kid),
    childFlashResID: ids.getFairyPotenAni(d, which),
  });
  const mergedFairy = config.Cfg_PetAMerge_Data[d.Show_PetAId];
  const heroSkin = Number(d[`Show_Hero${d.Show_HeroId}_Skin` as AttrName]) || 0;
  const heroExtension = ids.gHeroSknExtResId(d);

  const shown: Shown[] = [
    {
      t: UNIT_TYPE.Pet,
      roleResID: config.GetPetInfoById(d.Show_PetId1)?.AnimId ?? ids.getTablePetAnimID(d.Show_PetId1),
      circleResID: circle(d.Show_FaZheng_Pet),
      soulResID: skin(d.Show_ShouLing_Skin),
      awakenResID: d.Show_Pet1_Awaken,
    },
    {
      t: UNIT_TYPE.PetA,
      roleResID: mergedFairy
        ? skin(d.Show_MergePetA_Skin) || mergedFairy.AnimId
        : ids.getTablePetAAnimID(d.Show_PetAId),
      circleResID: circle(d.Show_FaZheng_PetA),
      trumpResID: skin(d.Show_FaQi_Skin),
      titleResID: title(d.Show_TitleA_Skin),
    },
    {
      t: UNIT_TYPE.Warrior,
      roleResID: skin(d.Show_WarriorId),
      circleResID: circle(d.Show_FaZheng_Warrior),
      fairyResID: skin(d.Show_ZhanBao_Skin),
      horseResID: skin(d.Show_WarriorPet),
      marssoulResID: ids.getMarssoulAni(d),
      titleResID: title(d.Show_TitleB_Skin),
    },
    {
      t: UNIT_TYPE.YanJia,
      roleResID: d.Show_YanJiaId && (skin(d.Show_YanJia_Skin) || config.Cfg_YanJia_Data[d.Show_YanJiaId]?.AnimId),
      circleResID: circle(d.Show_FaZheng_YanJia),
      wingManResID: skin(d.Show_SoldierGuard_Skin),
      yanJiaZhuZhao: ids.getZhuZhao(d),
    },
    {
      t: UNIT_TYPE.Hero,
      roleResID: skin(heroSkin) || config.Cfg_Hero[d.Show_HeroId]?.AnimId,
      circleResID: circle(d.Show_FaZheng_Hero),
      heroSknBondId: heroExtension.heroBondId,
      heroSknGrade: heroExtension.heroGrade,
    },
    kid(d.Show_Kid_Boy, d.Show_Fairy_Boy, 1),
    kid(d.Show_Kid_Girl, d.Show_Fairy_Girl, 2),
    { t: UNIT_TYPE.Alien, roleResID: Number.parseInt(config.Cfg_Alien[d.Show_Alien_Id]?.AnimId ?? '', 10) },
  ];
  return shown
    .filter((follower) => follower.roleResID)
    .map((follower) => ({ ...NO_PARTS, titleResID: [], ...follower }));
}
