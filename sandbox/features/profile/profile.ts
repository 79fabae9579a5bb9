import { toAttrLists } from '#m/mgr/RoleMD';
import { FuncType } from '#s/m/grade/FuncType';
import { blockedBy } from '#sandbox/features/chat/talk';
import { teams } from '#sandbox/features/contests/ladderTeams';
import { ringWornBy } from '#sandbox/features/marry/couple';
import { mateOf } from '#sandbox/features/marry/rings';
import { attrs, CAST, feature, type Person, type Player, person, shownAttrs, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import * as own from './own';
import * as partners from './partners';
import * as role from './role';
import { countOf, isBeginner, skinsFor, stepOf } from './scale';

function bondOf(player: Player, who: Person) {
  const mate = who.UserId === attrs(player).MarryPartner ? attrs(player) : mateOf(who);
  return (
    mate && {
      MarryPartner: mate.UserId,
      MarryPartnerName: mate.Nick,
      MarryPartnerWorldName: mate.WorldName,
      MateName: mate.Nick,
    }
  );
}

/** The fields of a person's card: what the map shows of him, and more. */
export function cardOf(player: Player, who: Person) {
  const known = shownAttrs(who);
  const shown = { ...known, ...bondOf(player, who), Gang: String(known.SectId || ''), GangName: known.SectName };
  if (isBeginner(who)) return shown;
  const fairies = partners.fairiesOf(who);
  return {
    ...shown,
    RealmLevel: stepOf(who, countOf(tables.Cfg_RealmLevel_Data)),
    FeiShengId: stepOf(who, countOf(tables.Cfg_FeiSheng_Data)),
    SwordSoulTowerStageMax: role.soulFloorOf(who),
    Show_HeroId: partners.heroRowsOf(who).at(-1)?.Id,
    Show_Alien_Id: partners.alienRowsOf(who).at(-1)?.Id,
    Show_WarriorId: skinsFor(who, FuncType.Warrior).wornId,
    Show_PetAId: fairies.P?.find(({ P }) => P?.B)?.P?.Id,
    Show_MergePetA_Skin: fairies.SkinId,
  };
}

/** The player's own card has their real records; any other has those that the person's might gives. */
function recordsOf<Real, MadeUp>(
  player: Player,
  userId: number,
  real: (self: Player) => Real,
  madeUp: (who: Person) => MadeUp,
) {
  return userId === attrs(player).UserId ? real(player) : madeUp(person(userId));
}

/** The card of any player, and the records behind its tabs. */
export default feature({
  client: 's/m/player/info',
  answers: {
    C2SOtherInfo(player, { UserId }) {
      const who = person(UserId);
      const shown = UserId === attrs(player).UserId ? attrs(player) : cardOf(player, who);
      const Shield = Number(blockedBy(player).has(UserId));
      // As on the rankings of their own server.
      const rivals = CAST.filter(({ ShowAreaId }) => ShowAreaId === shown.ShowAreaId);
      const Rank = 1 + rivals.filter(({ FightValue }) => FightValue > (shown.FightValue ?? 0)).length;
      const lists = toAttrLists({ ...shown, QieCuo_FuncOpen: 1 });
      player.send(ProtoId.S2COwnerInfo_ID, { ...lists, UserId, MateNick: shown.MateName, Shield, Rank });
      const wornGear = (other: Person) => role.gearOf(other, ringWornBy(player, UserId));
      player.send(ProtoId.S2COtherInfoEquip_ID, { UserId, ...recordsOf(player, UserId, own.gearOf, wornGear) });
      player.send(ProtoId.S2COtherInfoPet_ID, { UserId, ...recordsOf(player, UserId, own.petsOf, partners.petsOf) });
      player.send(ProtoId.S2COtherInfoFV_ID, { UserId, Skins: role.looksOf(shown) });
    },
    C2SOtherInfoGradeInfo: (player, { TargetPlayerId: UserId, GradeId }, respond) =>
      respond({
        UserId,
        GradeId,
        ...recordsOf(
          player,
          UserId,
          (self) => own.lineOf(self, GradeId),
          (who) => role.lineOf(who, GradeId),
        ),
      }),
    C2SOtherTotemInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.totemsOf, partners.totemsOf),
      }),
    C2SOtherPetAInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.fairiesOf, partners.fairiesOf),
      }),
    C2SOtherKidsInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({ UserId, ...recordsOf(player, UserId, own.kidsOf, partners.kidsOf) }),
    C2SOtherYanJiaInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.mechaOf, partners.mechaOf),
      }),
    C2SOtherHeroInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.heroesOf, partners.heroesOf),
      }),
    C2SOtherAlienInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.aliensOf, partners.aliensOf),
      }),
    C2SOtherBeastInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({ UserId, ...recordsOf(player, UserId, own.beastsOf, role.beastsOf) }),
    C2SOtherZorvanInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.companionsOf, role.companionsOf),
      }),
    C2SOtherSwordSoulInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        ...recordsOf(player, UserId, own.soulsOf, role.soulsOf),
      }),
    C2SOtherTTTeamInfo: (player, { TargetPlayerId: UserId }, respond) =>
      respond({
        UserId,
        Sets: recordsOf(player, UserId, (who) => teams(who).flat(), partners.teamsOf),
      }),
  },
});
