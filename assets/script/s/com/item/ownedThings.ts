/** Whether the player owns what previews and wishes show. `id` is that of the thing, `itemId` that of its item. */
import type { Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { FairyM } from '#s/m/fairy/FairyM';
import { GradeM } from '#s/m/grade/GradeM';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { BeastM } from '#s/m/role/beast/BeastM';
import { TitleM } from '#s/m/role/title/TitleM';

export type IsOwned = (id: number, itemId: number) => boolean;

export const owns = {
  pet: (id) => PetM.I.ptByid(id).length > 0,
  fairy: (id) => FairyM.I.hadAct(id),
  skin: (id) => Boolean(GradeM.I.gSInfo(id, true)?.act),
  hero: (id) => Boolean(HeroM.I.gHero(id)),
  alien: (_, itemId) => RahiM.I.hadActMPByItemId(itemId),
  beast: (id) => Boolean(BeastM.I.gInfo(id)?.IsUnlock),
  title: (id) => TitleM.I.hadAct(id),
  /** Also a head frame. */
  head: (id) => Boolean(RoleM.I.gSkin(id)),
} satisfies Record<string, IsOwned>;

/** By the kind of a wish. */
export const OWNED_WISHES: Keyed<IsOwned> = {
  1: owns.pet,
  2: owns.fairy,
  3: owns.skin,
  4: owns.skin,
  5: owns.skin,
  6: owns.skin,
  7: owns.hero,
  8: owns.alien,
  9: owns.beast,
  10: owns.skin,
  11: owns.title,
  12: owns.head,
  13: owns.head,
};
