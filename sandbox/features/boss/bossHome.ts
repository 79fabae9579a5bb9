import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { BossCounter, BossFn } from '#s/m/boss/ids';
import { RId } from '#s/m/redDot/RId';
import { enterScene } from '#sandbox/features/sceneAids';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import {
  type Amount,
  amountsOf,
  appoint,
  count,
  feature,
  grant,
  healthOf,
  isBagFull,
  isOpen,
  type Player,
  rowsOf,
  sceneOf,
  secondsOf,
  setAttrs,
  setBadge,
  slice,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { Cfg_Boss_Home, LAIR_ITEM } from '#table/bossLairs';
import { ProtoId } from '#types/proto';
import { rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene, damageList, ownerOf } from './bossScene';
import {
  bossAt,
  bossesOn,
  healthRecord,
  leaveFrom,
  mayStay,
  paysForKill,
  refill,
  refusalAt,
  setUsesPills,
  usePill,
} from './stamina';

const ENEMY_KIND = 61;
const LASTS_FIGHTS = 1.8;
const RETURNS_AFTER = 180;
const MAPS = Cfg_Boss_Home.map(({ MapId }) => MapId);

/** `target` is the boss that the role has last gone for. */
const home = slice(() => ({ income: [] as Amount[], target: 0, isBegun: false }));

const floorOn = (mapId: number) => MAPS.indexOf(mapId) + 1;
const rowsOn = (HomeId: number) => rowsOf(tables.Cfg_Boss_Home_Boss_Data[HomeId]);
const tellLeft = (player: Player) => (Tag: number) => player.send(ProtoId.S2CBossHomeLeaveScene_ID, { Tag });

function tellFloors(player: Player, floors = MAPS.map(floorOn)): void {
  const scene = sceneOf(player);
  const Items = floors.flatMap(rowsOn).map(({ HomeId, BossId }) => {
    const boss = bossAt(player, MAPS[HomeId - 1], BossId);
    const BossOwner = boss && healthOf(boss) && scene?.foes.includes(boss) ? ownerOf(scene, boss) : undefined;
    return { HomeId, BossId, ...healthRecord(player, boss), BossOwner };
  });
  player.send(ProtoId.S2CHomeBossInfo_ID, { Items });
}

function tellRank({ player, mapId }: Scene): void {
  const boss = bossAt(player, mapId, home(player).target);
  const rank = boss && healthOf(boss) && { HomeId: floorOn(mapId), BossId: boss.id, Items: damageList(player, boss) };
  player.send(ProtoId.S2CHomeBossDamageRank_ID, rank || {});
}

function keep(player: Player, Items: Amount[]): void {
  home(player).income = amountsOf([home(player).income, Items]);
  player.send(ProtoId.S2CHomeBossTempBagAdd_ID, { Items });
  setBadge(player, RId.Boss_MulCurInc, 1);
}

function takeIncome(player: Player): number {
  const { income } = home(player);
  if (!income.length) return TAG.fewItems;
  if (isBagFull(player, income)) return TAG.bagFull;
  grant(player, income.splice(0));
  setBadge(player, RId.Boss_MulCurInc, 0);
  return TAG.done;
}

function join(player: Player, HomeId: number): number {
  const floor = tables.Cfg_Boss_Home_Data[HomeId];
  if (!floor || !isOpen(player, BossFn.home)) return TAG.closed;
  const Tag = refusalAt(player, floor.RebornLevel);
  if (Tag) return Tag;
  home(player).target = 0;
  enterScene(player, floor.MapId);
  return TAG.done;
}

/** The first stamina comes with the function. */
function begin(player: Player): void {
  if (!isOpen(player, BossFn.home)) return;
  if (!home(player).isBegun) refill(player);
  home(player).isBegun = true;
  tellFloors(player);
}

const scene = bossScene({
  maps: MAPS,
  fights: BATTLE_TYPE.homeBoss_PVE,
  duels: BATTLE_TYPE.homeBoss_PVP,
  enemyKind: ENEMY_KIND,
  rivals: 3,
  othersDeal: 0.03,
  bosses(player, mapId) {
    const monsters = rowsOn(floorOn(mapId)).map(({ MonsterId }) => MonsterId);
    return bossesOn(player, mapId, monsters, LASTS_FIGHTS, RETURNS_AFTER);
  },
  admits(current, target) {
    if (!isFoe(target)) return true;
    home(current.player).target = target.id;
    return mayStay(current, tellLeft(current.player));
  },
  onSlain(current, killer, boss) {
    const { player, role, mapId } = current;
    const row = rowsOn(floorOn(mapId))[boss.id - 1];
    appoint(player, (boss.backAt ?? 0) - secondsOf(player), () => tellFloors(player, [row.HomeId]));
    if (home(player).target === boss.id) home(player).target = 0;
    if (!paysForKill(current, boss)) return;
    const isOwner = boss.ownerId === role.id;
    // The boss drops twice as much for its owner.
    const earned = [
      row.ShowPrize3,
      isOwner && row.ShowPrize3,
      isOwner && row.ShowPrize1,
      killer === role && row.ShowPrize2,
    ];
    const gains = earned.flatMap((prize) => (prize ? rollPrize(player, prize) : []));
    recordDrops(player, row.MonsterId, gains);
    keep(player, gains);
    count(player, BossCounter.home);
    mayStay(current, tellLeft(player));
  },
  // The last warning has gone with the line.
  onStart: (current) => void mayStay(current, tellLeft(current.player)),
  onChange(current) {
    tellFloors(current.player, [floorOn(current.mapId)]);
    tellRank(current);
  },
});

/** The boss home, and the stamina that the secret realm shares. `?stamina=N` sets that. */
export default feature({
  client: 's/m/boss',
  scenes: [scene],
  visits: [{ title: 'Boss home: stamina for one kill', query: { veteran: 1, stamina: 10 } }],
  onVeteran: (player) => grant(player, `${LAIR_ITEM.staminaPill}:10`),
  onVisit(player, { stamina }) {
    if (stamina === undefined) return;
    home(player).isBegun = true;
    setAttrs(player, { BossHome_BodyPower: Number(stamina) || 0 });
  },
  onLogin(player) {
    begin(player);
    const HomeId = floorOn(whereIs(player).mapId);
    if (HomeId) player.send(ProtoId.S2CBossHomeJoinScene_ID, { HomeId });
  },
  onOpened: (player, functionId) => functionId === BossFn.home && begin(player),
  onNewDay: (player) => home(player).isBegun && refill(player),
  answers: {
    C2SBossHomeJoinScene: (player, { HomeId }, respond) => respond({ HomeId, Tag: join(player, HomeId) }),
    C2SBossHomeLeaveScene: (player) => tellLeft(player)(leaveFrom(player, MAPS)),
    C2SHomeBossGetTempBag: (player, _, respond) => respond({ Items: home(player).income }),
    C2SHomeBossReceiveTempBag: (player, _, respond) => respond({ Tag: takeIncome(player) }),
    C2SHomeBossIfUseBodyPower: (player, _, respond) => respond({ Tag: usePill(player) }),
    C2SHomeBossAutoBuy: (player, { State }) => setUsesPills(player, State === 1),
  },
});
