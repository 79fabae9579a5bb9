import { rosterOf } from '#look/figures/roster';
import { pick, seededRandom } from '#look/maps/geometry/math';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { TITLES } from '#table/looks';

export const SURNAMES = ['慕容', '南宫', '上官', '云', '苏', '叶', '沈', '白', '洛', '楚', '顾', '萧', '花'];
export const GIVEN_NAMES = [
  ['长风', '无忌', '惊鸿', '星河', '逸尘', '青崖', '问天', '千山', '子墨', '凌霄', '寒江'],
  ['若雪', '清歌', '灵犀', '月瑶', '紫烟', '初晴', '晚照', '听雨', '小满', '流萤', '婉儿'],
];
export const FAMILY_NAMES =
  '听雨楼 桃花坞 青云阁 明月山庄 落霞谷 问剑堂 风雪居 星辰殿 烟波渡 长生门 百花洲 天心阁 醉仙楼 白鹿书院 紫竹林 望海潮'.split(
    ' ',
  );
/** Strangers belong to the first few. */
const FAMILIES = FAMILY_NAMES.slice(0, 3);

/** What a `wealth` of 1 adds to the chance of owning each look. */
const RICHEST = 0.6;

const idsOf = (kind: Parameters<typeof rosterOf>[0]) => rosterOf(kind).map(({ id }) => id);
const SKINS = idsOf('role').filter((id) => id % 2 === 1 && id > 1001);

/** A made-up player, the same for the same id. Few own much, as on a real server, or nobody would stand out. */
export function stranger(userId: number, wealth = 0): Partial<RoleAttrs> {
  const random = seededRandom(userId);
  const perhaps = (chance: number, choices: readonly number[]) =>
    random() < chance + wealth * RICHEST ? pick(random, choices) : 0;
  const sex = userId % 2;
  return {
    Nick: pick(random, SURNAMES) + pick(random, GIVEN_NAMES[sex]),
    RoleId: sex + 1,
    Level: 10 + Math.floor(random() * 60),
    ShowAreaId: 1,
    LoginAreaId: 1,
    FamilyName: random() < 0.15 ? pick(random, FAMILIES) : '',
    // Undressed they would be the new player's own image.
    Show_Role_Skin: perhaps(1, SKINS),
    Show_God_Skin: perhaps(0.7, idsOf('weapon')),
    Show_Horse_Skin: perhaps(0.3, idsOf('mount')),
    Show_Wing_Skin: perhaps(0.25, idsOf('wing')),
    Show_FaZheng_Role: perhaps(0.1, idsOf('circle')),
    Show_Role_Title: perhaps(0.15, TITLES),
    Show_PetId1: perhaps(0.25, idsOf('pet')),
  };
}
