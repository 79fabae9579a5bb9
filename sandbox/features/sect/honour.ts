/** The strongest family with its five positions, and the champion of the sect war. */

import { toAttrLists } from '#m/mgr/RoleMD';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { CHAMPION_KIND, HONOUR_TITLES, HonourAct } from '#s/m/sect/honrFm/ids';
import { FamilyPos, SectFn } from '#s/m/sect/ids';
import {
  activity,
  attrs,
  daily,
  dayOf,
  FAMILIES,
  feature,
  GROUP,
  isInGame,
  type Player,
  prizes,
  setAttrs,
  shownAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { faceOf, ownId, whoIs } from '#sandbox/services/people';
import { FAMILY_TAG } from '#table/family';
import { HONOUR_TAG } from '#table/honour';
import { ProtoId } from '#types/proto';
import { families, familyOf, masterOf, sects, VETERAN_FAMILY } from './roster';

const HOSTED = { Type: Enum_ActivityType.HonorFamily, container: GROUP.contests, functionId: SectFn.family };

/** The wars name their winners here. `mandates` is by position, until the leader first changes it. */
export const honours = slice((player) => ({
  familyId: FAMILIES[0].id,
  sectId: sects(player)[1].Id,
  mandates: null as number[] | null,
  praises: [326, 158, 141, 97, 88],
  championPraises: 512,
}));
/** Whose pages the player has opened: they follow the wars. */
const shown = slice(() => ({ familyId: undefined as string | undefined, sectId: undefined as number | undefined }));
const praisedToday = daily(() => new Set<number>());

const honoured = (player: Player) => families(player).find(({ Id }) => Id === honours(player).familyId);

/** By position; 0 where it is free. */
function holders(player: Player): number[] {
  const members = honoured(player)?.members ?? [];
  const head = members.find(({ Pos }) => Pos === FamilyPos.head)?.Id ?? 0;
  const kin = members.map(({ Id }) => Id).filter((id) => id !== head);
  const given = honours(player).mandates ?? [head, ...kin];
  return HONOUR_TITLES.map((_, at) => (at ? (kin.find((id) => id === given[at]) ?? 0) : head));
}

function tellHolders(player: Player): void {
  shown(player).familyId = honours(player).familyId;
  const Players = holders(player).flatMap((UserId, Pos) => {
    if (!UserId) return [];
    const who = whoIs(player, UserId);
    const lists = toAttrLists({ ...shownAttrs(who), FamilyId: who.FamilyId, FamilyName: who.FamilyName });
    return { UserId, Pos, Praise: honours(player).praises[Pos], ...lists };
  });
  player.send(ProtoId.S2CGetSectHonorPlayer_ID, { Players, FamilyId: honoured(player)?.Id });
}

function mandate(player: Player, pos: number, userId: number): number {
  const now = holders(player);
  if (now[0] !== ownId(player) || pos < 1 || pos >= now.length) return FAMILY_TAG.noRight;
  if (userId && familyOf(player, userId) !== honoured(player)) return FAMILY_TAG.gone;
  if (userId && (now[pos] || now.includes(userId))) return HONOUR_TAG.held;
  honours(player).mandates = now.with(pos, userId);
  return TAG.done;
}

function praise(player: Player, pos: number): number {
  if (!holders(player)[pos]) return TAG.failed;
  if (praisedToday(player).has(pos)) return HONOUR_TAG.praised;
  praisedToday(player).add(pos);
  honours(player).praises[pos]++;
  return TAG.done;
}

const isHonoured = (player: Player) => familyOf(player) !== undefined && familyOf(player) === honoured(player);

const salary = prizes({
  name: '荣耀家族俸禄',
  period: dayOf,
  isOpen: isHonoured,
  reached: () => [{ Id: 1 }],
  goods: () => String(tables.Cfg_Config_Data.SectHonorPrize),
  flag: 'SectHonorPrizeOpp',
});

function champion(player: Player) {
  const sect = sects(player).find(({ Id }) => Id === honours(player).sectId);
  if (!sect || !masterOf(sect)) return {};
  const who = whoIs(player, masterOf(sect));
  return {
    ...faceOf(who),
    PlayerId: who.UserId,
    SectNick: sect.Name,
    SWorld: sect.World,
    Realm: who.RealmLevel,
    RoleId: who.RoleId,
    FV: who.FightValue,
    Praise: honours(player).championPraises,
  };
}

function tellChampion(player: Player): void {
  shown(player).sectId = honours(player).sectId;
  player.send(ProtoId.S2CGetSectWarLastWinLeader_ID, champion(player));
}

export default feature({
  client: 's/m/sect/honrFm',
  claims: [salary],
  activities: [
    activity({ ActId: HonourAct.family, Name: '荣耀家族', ...HOSTED }),
    activity({ ActId: HonourAct.champion, Name: '最强仙宗', ...HOSTED, Type: CHAMPION_KIND }),
  ],
  visits: [
    { title: 'Honours: leader of the strongest family', query: { veteran: 1, family: 'head', honour: 'own' } },
    { title: 'Honours: nobody holds them', query: { veteran: 1, honour: 'none' } },
  ],
  onVisit(player, { honour }) {
    if (honour === 'own')
      Object.assign(honours(player), { familyId: VETERAN_FAMILY, mandates: honours(player).mandates ?? [] });
    if (honour === 'none') Object.assign(honours(player), { familyId: '', sectId: 0 });
  },
  onNewDay: (player) => setAttrs(player, { SectWarTodayPraise: 0 }),
  afterChange(player) {
    const { familyId, sectId } = shown(player);
    if (!isInGame(player)) return;
    if (familyId !== undefined && familyId !== honours(player).familyId) tellHolders(player);
    if (sectId !== undefined && sectId !== honours(player).sectId) tellChampion(player);
  },
  answers: {
    C2SGetSectHonorPlayer: tellHolders,
    C2SGetSectWarLastWinLeader: tellChampion,
    C2SSectHonorGetPrize: (player, _, respond) =>
      respond({
        Tag: isHonoured(player) ? salary.claim(player, 1) : HONOUR_TAG.notHonoured,
      }),
    C2SSectHonorMandate(player, { Pos, UserId }, respond) {
      const Tag = mandate(player, Pos, UserId);
      // The client has marked the position already.
      tellHolders(player);
      respond({ Tag, Pos, UserId });
    },
    C2SSectHonorPraise: (player, { Pos }, respond) =>
      respond({
        Tag: praise(player, Pos),
        Pos,
        Praise: honours(player).praises[Pos],
      }),
    C2SSectHonorMandatePlayerList(player, _, respond) {
      const Players = (honoured(player)?.members ?? []).map(({ Id, Pos, Exp }) => {
        const who = whoIs(player, Id);
        return {
          ...faceOf(who),
          UserId: Id,
          FightValue: who.FightValue,
          Territory: Math.round(Exp / 10),
          Pos,
          State: Number(holders(player).includes(Id)),
        };
      });
      respond({ Players });
    },
    C2SPraiseSectWarLastWinLeader(player, _, respond) {
      const Tag = attrs(player).SectWarTodayPraise ? HONOUR_TAG.praised : TAG.done;
      if (!Tag) honours(player).championPraises++;
      setAttrs(player, { SectWarTodayPraise: 1 });
      respond({ Tag, Praise: honours(player).championPraises });
    },
  },
});
