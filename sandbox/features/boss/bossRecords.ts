/*
 * Keeps two lists for each player, notable drops and defeats by others, and answers the client's
 * requests for them. Entries come in through the two exported functions, which push to the end, so
 * both lists run from oldest to newest. The drop list starts filled with made-up finds, the list
 * of defeats empty. Stored entries are not trimmed here; the answers cut out the newest.
 */
import { HOUR } from '#m/uts/timeUnits';
import { addEnemy } from '#sandbox/features/chat/friends';
import {
  type Amount,
  attrs,
  CAST,
  feature,
  type Person,
  type Player,
  secondsOf,
  setAttrs,
  slice,
  tables,
} from '#sandbox/services';
import { gearId, ITEM } from '#table/items';
import { BOSS_IDS } from '#table/monsters';
import type { EnemyRecord, GoodDrop } from '#types/proto';

const KEPT = { drops: 20, deaths: 30 };
const NOTABLE_QUALITY = 5;
const FINDS = [
  ITEM.goldPill,
  gearId(2, 1, 5),
  ITEM.goldChest,
  ITEM.trueFire,
  gearId(2, 7, 5),
  ITEM.phoenixFeather,
  ITEM.lotus,
];

const nameOf = (monsterId: number) => tables.Cfg_Monster_Data[monsterId]?.Name ?? '';

function earlierDrops(player: Player): GoodDrop[] {
  return Array.from({ length: KEPT.drops }, (_, index) => {
    const { Nick, WorldName: World } = CAST[(index * 7) % CAST.length];
    // The added shift is less than one HOUR, so times still rise with the index and the last lies
    // before now. Real drops can thus be pushed behind these without sorting.
    const Time = secondsOf(player) - (KEPT.drops - index) * HOUR + ((index * 977) % HOUR);
    return {
      Time,
      Nick,
      World,
      IT: nameOf(BOSS_IDS[(index * 3) % BOSS_IDS.length]),
      Item: FINDS[index % FINDS.length],
    };
  });
}

const drops = slice(earlierDrops);
const deaths = slice((): EnemyRecord[] => []);

/** Puts what is notable among the role's gains on the drop list. */
export function recordDrops(player: Player, monsterId: number, gains: readonly Amount[]): void {
  const { Nick, WorldName: World } = attrs(player);
  for (const { IId: Item } of gains) {
    // Ids up to that of experience never count, whatever their quality. An item missing from the
    // table has quality 0: 4 is too low, 5 is enough.
    const isNotable = Item > ITEM.experience && (tables.Cfg_Item_Data[Item]?.Quality ?? 0) >= NOTABLE_QUALITY;
    if (isNotable) drops(player).push({ Time: secondsOf(player), IT: nameOf(monsterId), Nick, World, Item });
  }
}

export function recordDeath(player: Player, { UserId, Nick, WorldName: World }: Person, InstanceType: number): void {
  deaths(player).push({ Time: secondsOf(player), InstanceType, Nick, World });
  addEnemy(player, UserId);
}

/** What all boss kinds share: the drop list, the enemy record and the player's settings. */
export default feature({
  client: 's/m/boss',
  visits: [{ title: 'Bosses: killed three times', query: { veteran: 1, enemies: 1 } }],
  onVisit(player, { enemies }) {
    // Place 2 comes twice, which gives three entries about two people.
    if (enemies) for (const place of [2, 5, 2]) recordDeath(player, CAST[place], place === 2 ? 34 : 61);
  },
  answers: {
    C2SGetBossGoodDrop: (player, _, respond) => respond({ Items: drops(player).slice(-KEPT.drops) }),
    C2SEnemyRecord: (player, _, respond) => respond({ N: deaths(player).slice(-KEPT.deaths) }),
    C2SBossSettings: (player, { Home, Json }) =>
      setAttrs(player, Home ? { BossHome_Cfg: Json } : { MultiBoss_Cfg: Json }),
  },
});
