/** What is shown in a player's chat, and the details behind each link. */
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { CCType, ShowType } from '#s/m/newCht/kinds';
import { formulas, settled } from '#sandbox/features/pet/pets';
import { gearOf } from '#sandbox/features/profile/role';
import { CAST, type Player, shownAttrs, slice, tables } from '#sandbox/services';
import { TITLE } from '#table/title';
import { Msg, type S2CGetShowInfo, type S2CReportShowItem, type Sent } from '#types/proto';
import { senderFields } from './talk';

type Shown = Sent<S2CReportShowItem>;

const state = slice(() => ({ details: [] as Sent<S2CGetShowInfo>[], past: null as Shown[] | null }));

export const detailsOf = (player: Player, showId: number) => state(player).details[showId - 1];

/** Keeps the details as they are now, and answers the line that links to them. */
export function shownBy(player: Player, who: Readonly<RoleAttrs>, line: Shown, details: Sent<S2CGetShowInfo>): Shown {
  const { UserId, Nick, RoleId, RealmLevel: GodLevel } = who;
  const owner = { PlayerId: UserId, FightAttr: toAttrLists(shownAttrs(who)).A };
  const ShowId = state(player).details.push(structuredClone({ ...details, ...owner, Type: line.Type }));
  const pet = line.Type === ShowType.pet ? details.PetInfo : undefined;
  return {
    ...line,
    ShowId,
    UserId,
    Nick,
    RoleId,
    GodLevel,
    PetQ: pet?.Q,
    PetAwaken: pet?.Awaken,
    ...senderFields(who),
  };
}

/** What the cast has shown before the player came: a title, a medal, a sword and a pet. */
export function pastShows(player: Player): Shown[] {
  const show = (who: number, Type: ShowType, Param1: number, details: Sent<S2CGetShowInfo>) =>
    shownBy(player, CAST[who], { Type, Param1, ChannelType: CCType.CCT_Cross }, details);
  const [IId] = CAST[0].pets;
  const { Type = 1, Quality = 1 } = tables.Cfg_Pet2_D[IId] ?? {};
  const [sword] = gearOf(CAST[2]).Items;
  state(player).past ??= [
    show(6, ShowType.title, TITLE.novice + 3, { SkinTitleId: TITLE.novice + 3, SkinTitleLevel: 2 }),
    show(3, ShowType.medal, 1, { MedalId: 1 }),
    show(2, ShowType.equipment, sword.IId, { ItemInfo: sword }),
    show(0, ShowType.pet, IId, {
      PetInfo: settled(
        new Msg.Pet2({ ...formulas.perfect({ IId, PetType: Type, Q: Quality, L: 60, R: 0 }), Id: 'shown' }),
      ),
    }),
  ];
  return state(player).past ?? [];
}
