/** The own family as the client is told it. */

import { numbersOf } from '#m/uts/itemTexts';
import { FamilyPos } from '#s/m/sect/ids';
import { familyPets } from '#sandbox/features/pet/petTotem';
import { type Player, slice } from '#sandbox/services';
import { faceOf, ownId, whoIs } from '#sandbox/services/people';
import { FAMILY_TAG, HALOS } from '#table/family';
import { ProtoId } from '#types/proto';
import { type Family, familyOf, offlineTimeOf } from './roster';

export const worn = slice(() => ({ halo: 0 }));

export const gradeAt = (unlockLevel: string, { Level }: Family) =>
  numbersOf(unlockLevel).filter((level) => level <= Level).length;

export const postOf = (player: Player, userId = ownId(player)) =>
  familyOf(player)?.members.find(({ Id }) => Id === userId)?.Pos ?? FamilyPos.expelled;

/** The unlocked halo after the one in use; 0 when there is no other. */
export function offeredHalo(player: Player, family: Family): number {
  const { halo } = worn(player);
  const others = HALOS.filter(({ SkillId, UnlockLevel }) => SkillId !== halo && gradeAt(UnlockLevel, family));
  return (others.find(({ SkillId }) => SkillId > halo) ?? others[0])?.SkillId ?? 0;
}

export function cardOf(player: Player, Id: number) {
  const who = whoIs(player, Id);
  return { ...faceOf(who), Id, FV: who.FightValue, VipLevel: who.VipLevel, HideVIP: who.PingBi_SelfVipLevel };
}

export function tellFamily(player: Player): void {
  const family = familyOf(player);
  if (!family) return void player.send(ProtoId.S2CFamilyInfo_ID, { Tag: FAMILY_TAG.noFamily });
  const { members, ...record } = family;
  player.send(ProtoId.S2CFamilyInfo_ID, {
    ...record,
    HaloId: worn(player).halo,
    OfferedHaloId: offeredHalo(player, family),
    Members: members.map((member) => ({
      ...cardOf(player, member.Id),
      ...member,
      OfflineTime: offlineTimeOf(player, member.Id),
    })),
    TotemPets: familyPets(player).filter(({ UserId }) => members.some(({ Id }) => Id === UserId)),
  });
}
