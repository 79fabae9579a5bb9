/** The divine domain's map: its cells, its altars and their income, and the camps' beasts. */
import { gidToCfgId, isAltar, isBoss, isGrass } from '#s/m/newAct/shenYu/gridTypes';
import { DOMAIN_ITEM, DOMAIN_TAG } from '#s/m/newAct/shenYu/ids';
import { blockOf, cellOf } from '#s/m/newAct/shenYu/main/domainMap';
import { attrs, feature, grant, type Player, secondsOf, TAG } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { beastOf, claimAward, takeAwards, tellAwards, weaken } from './beast';
import { buildOf, tellBuildings } from './buildings';
import { guardFor, guardOf } from './guards';
import { collect, lastIncome, tellOutput, waitingIncome } from './income';
import {
  altarAt,
  campAt,
  type Land,
  landOf,
  occupyOf,
  ownAltars,
  peopleOf,
  prayersOf,
  sectionOf,
  settleCell,
  takeCell,
  typeAt,
} from './land';
import { ownCamp } from './member';
import { occupy } from './occupy';
import { showOf, standing } from './people';
import { payPrayers, pray } from './prayers';
import { raid } from './rivals';

/** The square that a client is told of, in cells. */
const SIDE = 21;
const CITY_PEOPLE = 15;

const isOpenAt = ({ map }: Land, block: number) => map.isOpen(cellOf(block).x, cellOf(block).y);

/** A square that lies wholly on the map. */
function areaAround(player: Player, center: number) {
  const land = landOf(player);
  const half = Math.floor(SIDE / 2);
  const within = (at: number, size: number) => Math.max(half, Math.min(size - 1 - half, at));
  const asked = cellOf(center);
  const middle = { x: within(asked.x, land.map.width), y: within(asked.y, land.map.height) };
  const blocks = Array.from({ length: SIDE * SIDE }, (_, at) =>
    blockOf({ x: middle.x - half + (at % SIDE), y: middle.y - half + Math.floor(at / SIDE) }),
  );
  return { center: blockOf(middle), blocks };
}

function tellArea(player: Player, center: number): void {
  const land = landOf(player);
  const area = areaAround(player, center);
  const now = secondsOf(player);
  player.send(ProtoId.J2CSZBlocks_ID, {
    Center: area.center,
    Blocks: area.blocks.map((block) => campAt(land, block)),
    // Those under protection, and the player's own.
    Occupys: area.blocks
      .filter((block) => (land.shields.get(block) ?? 0) > now || land.owners.get(block) === attrs(player).UserId)
      .map((block) => occupyOf(land, block)),
    Players: standing(player),
  });
}

function tellBuilding(player: Player, block: number): void {
  const land = landOf(player);
  const type = typeAt(land, block);
  const Block = buildOf(player, block);
  if (isBoss(type)) {
    const { hp, most, attacks } = beastOf(player);
    player.send(ProtoId.J2CSZBuilding_ID, {
      Block: { ...Block, Hp: hp, Attacked: attacks },
      Monster: guardOf(type),
      MaxHp: most,
    });
    return;
  }
  const altar = isAltar(type) ? altarAt(land, block) : undefined;
  const isHurt = (altar?.healsAt ?? 0) > secondsOf(player);
  if (altar && !isHurt) altar.wound = 0;
  const MaxHp = altar ? Math.round(guardFor(player, type).hp) : 0;
  player.send(ProtoId.J2CSZBuilding_ID, {
    Block,
    Garrison: sectionOf(type)?.Garrison,
    MaxHp,
    Hp: Math.round(MaxHp * (1 - (altar?.wound ?? 0))),
    RecoverTime: altar?.healsAt,
    Attacked: Number(isHurt),
    ...(altar?.holder ? { show: showOf(player, altar.holder) } : { Monster: guardOf(type) }),
  });
}

function tellAltars(player: Player): void {
  const camp = ownCamp(player);
  const land = landOf(player);
  const altars = [...land.altars].filter(([block]) => campAt(land, block) === camp);
  player.send(ProtoId.J2CSZOwnBuildings_ID, {
    Buildings: altars.map(([Block, { holder, heldUntil }]) => ({ Block, DropTime: heldUntil, UserId: holder })),
  });
}

function giveUp(player: Player, block: number): number {
  const land = landOf(player);
  if (!isAltar(typeAt(land, block)) || altarAt(land, block).holder !== attrs(player).UserId) return DOMAIN_TAG.notHeld;
  settleCell(land, block, 0, 0, secondsOf(player));
  payPrayers(player);
  return TAG.done;
}

const blocksOf = ({ map: { width, height } }: Land) =>
  Array.from({ length: width * height }, (_, at) => blockOf({ x: at % width, y: Math.floor(at / width) }));

/** The land that camps can take, and how much of it is the own camp's. */
function fieldsOf(player: Player, land: Land): { all: number; own: number } {
  const fields = blocksOf(land).filter((block) => isGrass(typeAt(land, block)) && isOpenAt(land, block));
  return { all: fields.length, own: fields.filter((block) => campAt(land, block) === ownCamp(player)).length };
}

/** How much of a stage's map the own camp holds. */
function tellSummary(player: Player, State: number): void {
  const land = landOf(player, State || undefined);
  const blocks = blocksOf(land);
  const isOwn = (block: number) => campAt(land, block) === ownCamp(player);
  const fields = fieldsOf(player, land);
  const built = [
    ...blocks.filter((block) => isAltar(typeAt(land, block))),
    ...land.map.buildings.flatMap(({ cells }) => cells.slice(0, 1).map(blockOf)),
  ];
  const tally = (chosen: number[]) => {
    const counts = new Map<number, number>();
    for (const section of chosen.flatMap((block) => gidToCfgId(typeAt(land, block)) ?? [])) {
      counts.set(section, (counts.get(section) ?? 0) + 1);
    }
    return [...counts].map(([k, v]) => ({ k, v }));
  };
  player.send(ProtoId.J2CSZMap_ID, {
    State: land.stage,
    Blocks: blocks.map((block) => campAt(land, block)),
    BlockNumber: fields.all,
    OccupyBlockNumber: fields.own,
    BuildingNumber: tally(built.filter(isOwn)),
    OccupyBuildingNumber: tally(built),
  });
}

function tellCity(player: Player): void {
  const Camp = ownCamp(player);
  const land = landOf(player);
  const people = peopleOf(Camp);
  const fields = fieldsOf(player, land);
  player.send(ProtoId.J2CSZMainCity_ID, {
    Camp,
    PlayerNumber: people.length + 1,
    XianzongNumber: new Set(people.map(({ SectId }) => SectId)).size,
    BlockNumber: fields.own,
    TotalBlockNumber: fields.all,
    show: [attrs(player).UserId, ...people.slice(0, CITY_PEOPLE).map(({ UserId }) => UserId)].map((userId) =>
      showOf(player, userId),
    ),
  });
}

const prizeOf = (essence: number) => (essence ? [{ ItemId: DOMAIN_ITEM.essence, ItemNum: essence }] : []);

export default feature({
  client: 's/m/newAct/shenYu',
  onDomain(player) {
    tellAltars(player);
    tellAwards(player);
  },
  commands: {
    /** An enemy takes the altar that the player has held longest. */
    raid: (player) => ownAltars(player)[0] && raid(player, ownAltars(player)[0].block),
    /** Leaves the camp beast this percentage of its health. */
    beast: weaken,
    /** Gives the player a cell. */
    land: (player, x, y) => takeCell(player, blockOf({ x, y }), ownCamp(player), attrs(player).UserId),
  },
  seasonPrizes: (player) => [lastIncome(player), takeAwards(player)],
  answers: {
    C2JSZBlocks: (player, { Center }) => tellArea(player, Center),
    C2JSZBuildings: (player, { Blocks }) => tellBuildings(player, Blocks),
    C2JSZBuilding: (player, { Block }) => tellBuilding(player, Block),
    C2JSZPlayerMapShow: (player, { UserIds }, respond) =>
      respond({ Shows: UserIds.map((userId) => showOf(player, userId)) }),
    C2JSZOccupyBlock: (player, { Block }) => occupy(player, Block),
    C2JSZMap: (player, { State }) => tellSummary(player, State),
    C2JSZMainCity: tellCity,
    C2SSZMine(player, { Block, PartnerId, PartnerType }, respond) {
      const Tag = pray(player, Block, PartnerId, PartnerType);
      respond({ Tag, Block, PartnerType });
      if (Tag) return;
      tellBuildings(player, [Block]);
      tellOutput(player);
    },
    C2JSZPet: (player, _, respond) =>
      respond({
        Pets: prayersOf(player)
          .filter(({ partner }) => partner.id)
          .map(({ block, partner }) => ({ PartnerId: partner.id, PartnerType: partner.type, Block: block })),
      }),
    C2JSZGiveUpBlock(player, { Block }, respond) {
      const Tag = giveUp(player, Block);
      respond({ Tag, Block });
      if (!Tag) tellOutput(player);
    },
    C2JSZMineInfo: tellOutput,
    C2JSZSettlement: (_player, _, respond) => respond({}),
    C2JSZMineRewardInfo: (player, _, respond) => respond({ Prize: prizeOf(waitingIncome(player)) }),
    C2JSZMineReceiveReward(player, _, respond) {
      const essence = collect(player);
      grant(player, { IId: DOMAIN_ITEM.essence, N: essence });
      const Tag = essence ? TAG.done : TAG.taken;
      respond({ Tag, Prize: prizeOf(essence), Time: secondsOf(player) });
    },
    C2JSZShenshouRewardInfo: tellAwards,
    C2JSZShenshouReward: (player, { AwardId }, respond) => respond(claimAward(player, AwardId)),
  },
});
