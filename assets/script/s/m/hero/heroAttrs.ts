import { powerOf } from '#s/com/attr/Attribute';
/** The attributes of a hero of any player. */

import { Config, rowsOf } from '#m/cfg/Config';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { gSkinExtCurCfg } from '#s/m/skin/extensions';
import { starGrowth } from '#s/m/skin/skinRows';
import type { HeroOwner } from './HeroOwner';
import { type HeroRecord, type SetIds, sharesOf } from './rules';
import { skinsOf } from './saints';

export const sumOfSets = (ids: SetIds) => Attribute.Sum(ids.map((id) => (id ? AttrModel.GetAttribute(id) : null)));

function skinAttr(skinId: number, owner: HeroOwner): Attribute | undefined {
  const stars = owner.starsOf(skinId);
  const line = owner.saintOf(skinId);
  if (!stars) return undefined;
  const factor = 1 + starGrowth(stars - 1);
  const skills = rowsOf(Config.I.Cfg_SkinGradeSkill_Data[skinId]).map(
    (grade) => rowsOf(grade).findLast(({ Limit }) => Limit <= stars)?.AttrId,
  );
  const own = AttrModel.GetAttribute(Config.I.Cfg_Skin_Data[skinId]?.AttrId ?? 0).mul(factor);
  return own.add(sumOfSets([...skills, line && gSkinExtCurCfg(line)?.AttrId]));
}

export const heroSkinsAttr = (heroId: number, owner: HeroOwner) =>
  Attribute.Sum(skinsOf(heroId).map((skinId) => skinAttr(skinId, owner)));

export function heroAttrs(hero: HeroRecord, owner: HeroOwner) {
  const shares = sharesOf(Config.I, hero, owner.piecesOf(hero.Id));
  return {
    base: sumOfSets(shares.base),
    level: sumOfSets(shares.level),
    grade: sumOfSets(shares.grade),
    star: sumOfSets(shares.star),
    equipment: sumOfSets([...shares.pieces, ...shares.strengthened, ...shares.refined]),
    skills: sumOfSets(shares.skills),
    skins: heroSkinsAttr(hero.Id, owner),
  };
}

/** In the order of the members of `heroAttrs`. */
export const HERO_ATTR_TITLES = [
  '英雄基础属性',
  '英雄升级属性',
  '英雄进阶属性',
  '英雄升星属性',
  '英雄装备属性',
  '英雄被动技能属性',
  '英雄皮肤属性',
];

export const heroFightValue = (hero: HeroRecord, owner: HeroOwner) => powerOf(Object.values(heroAttrs(hero, owner)));
