import type { Vec2 } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { BossCounter, BossFn } from '#s/m/boss/ids';
import { RealmBadge } from '#s/m/boss/realm/ids';
import { payWithFirstBlow } from '#sandbox/features/fight';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { isFoe, perStay } from '#sandbox/scene/Scene';
import {
  type Amount,
  amountsOf,
  appoint,
  attrs,
  count,
  feature,
  grant,
  healthOf,
  isOpen,
  lackOf,
  levelOf,
  type Player,
  pay,
  rowsOf,
  sceneOf,
  secondsOf,
  setAttrs,
  setBadge,
  slice,
  store,
  storedIn,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { Cfg_MiJing_Boss_Layer, LAIR_ITEM, LAIR_TAG, REALM_BOX, REALM_STORE } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { type MiJingBox, type MiJingFocus, ProtoId } from '#types/proto';
import { type Boss, rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene, damageList, ownerOf } from './bossScene';
import { bossAt, bossesOn, healthRecord, leaveFrom, mayStay, paysForKill, refusalAt } from './stamina';

const ENEMY_KIND = 114_300;
const KINDS = { fights: BATTLE_TYPE.Boss_Jd_PVE, duels: BATTLE_TYPE.Boss_Jd_PVP };
const LASTS_FIGHTS = 1.6;
const SECONDS = { returns: 300, box: 120, shield: 8 };
/** The share of its health below which a boss shields itself, once in a life. */
const SHIELD_BELOW = 0.5;
const INGOTS_A_TIME = 50;
const MAPS = Cfg_MiJing_Boss_Layer.map(({ MapId }) => MapId);

type Box = Omit<MiJingBox, 'LeftTimes' | 'Price'> & { cell: Vec2 };

const realm = slice(() => ({
  follows: new Map<string, MiJingFocus>(),
  boxes: [] as Box[],
  /** Boxes are numbered from here on, above the ids of the bosses. */
  lastBoxId: 100,
  /** The boss whose ranking the client shows. */
  target: 0,
  hadStored: false,
}));
const stay = perStay(() => ({ hasBegun: false }));

const layerOn = (mapId: number) => MAPS.indexOf(mapId) + 1;
const layerOf = (player: Player) => layerOn(sceneOf(player)?.mapId ?? 0);
const rowsOn = (LayerId: number) => rowsOf(tables.Cfg_MiJing_Boss_Data[LayerId]);
const boxesHere = (player: Player) => realm(player).boxes.filter(({ LayerId }) => LayerId === layerOf(player));
const tellLeft = (player: Player) => (Tag: number) => player.send(ProtoId.S2CBossMiJingLeaveScene_ID, { Tag });

function recordOf(player: Player, { cell: _, ...box }: Box): MiJingBox {
  const times = 1 + (tables.Cfg_MiJing_Box_Vip_Data[attrs(player).VipLevel]?.ExtOpenTimes ?? 0);
  return { ...box, LeftTimes: times - box.OpenTimes, Price: box.OpenTimes * INGOTS_A_TIME };
}

function tellLayers(player: Player, layers = MAPS.map(layerOn)): void {
  const scene = sceneOf(player);
  const Items = layers.flatMap(rowsOn).map(({ LayerId, BossId }) => {
    const boss = bossAt(player, MAPS[LayerId - 1], BossId);
    const owner = boss && healthOf(boss) && scene?.foes.includes(boss) ? ownerOf(scene, boss) : undefined;
    const until = boss?.shieldedUntil ?? 0;
    const BossLockBloodTime = until > secondsOf(player) ? until : 0;
    const BossOwner = owner && { User: owner, Hp: owner.Hp };
    return { LayerId, BossId, ...healthRecord(player, boss), BossLockBloodTime, BossOwner };
  });
  player.send(ProtoId.S2CMiJingBossInfo_ID, { Items, Boxes: boxesHere(player).map((box) => recordOf(player, box)) });
}

function tellRank(player: Player): void {
  const LayerId = layerOf(player);
  const boss = bossAt(player, MAPS[LayerId - 1], realm(player).target);
  const Items = boss ? damageList(player, boss).map(({ Damage, ...User }) => ({ User, Damage })) : [];
  // The client marks the first as the owner.
  Items.sort((a, b) => Number(b.User.UserId === boss?.ownerId) - Number(a.User.UserId === boss?.ownerId));
  player.send(ProtoId.S2CMiJingBossDamageRank_ID, boss && healthOf(boss) ? { LayerId, BossId: boss.id, Items } : {});
}

function tellFollows(player: Player): void {
  player.send(ProtoId.S2CMiJingBossFocusInfo_ID, { Items: [...realm(player).follows.values()] });
}

function showBox(player: Player, { BoxId, cell }: Box): void {
  player.send(ProtoId.S2CMonsterEnterMap_ID, { Id: BoxId, IID: REALM_BOX, X: cell.x, Y: cell.y });
}

function removeBox(player: Player, box: Box): void {
  if (boxesHere(player).includes(box)) player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: box.BoxId });
  realm(player).boxes = realm(player).boxes.filter((other) => other !== box);
}

/** The opening that costs nothing is its owner's, whether he came for it or not. */
function expire(player: Player, box: Box): void {
  const { LayerId, BossId, BoxUserId, OpenTimes } = box;
  const isOwed = BoxUserId === attrs(player).UserId && !OpenTimes && realm(player).boxes.includes(box);
  removeBox(player, box);
  if (!isOwed) return;
  const { MonsterId, ShowPrize4 } = rowsOn(LayerId)[BossId - 1];
  collect(player, MonsterId, ShowPrize4);
}

function leaveBox(player: Player, LayerId: number, { id: BossId, ownerId: BoxUserId, cell }: Boss): void {
  const BoxExpireTimestamp = secondsOf(player) + SECONDS.box;
  const box = { BoxId: ++realm(player).lastBoxId, LayerId, BossId, BoxUserId, BoxExpireTimestamp, OpenTimes: 0, cell };
  realm(player).boxes.push(box);
  showBox(player, box);
  appoint(player, SECONDS.box, () => expire(player, box));
}

function collect(player: Player, monsterId: number, prize: string): Amount[] {
  const gains = rollPrize(player, prize);
  recordDrops(player, monsterId, gains);
  store(player, REALM_STORE, gains);
  return gains;
}

function openBox(player: Player, BoxId: number): { Tag: number; Items?: Amount[] } {
  const box = boxesHere(player).find((other) => other.BoxId === BoxId);
  if (!box) return { Tag: LAIR_TAG.boxGone };
  if (box.BoxUserId !== attrs(player).UserId) return { Tag: TAG.failed };
  const { Price, LeftTimes } = recordOf(player, box);
  const Tag = Price ? pay(player, { IId: ITEM.ingot, N: Price }) : TAG.done;
  if (Tag) return { Tag };
  const { MonsterId, ShowPrize4 } = rowsOn(box.LayerId)[box.BossId - 1];
  box.OpenTimes++;
  player.send(ProtoId.S2CMiJingBossBoxInfo_ID, { Box: recordOf(player, box) });
  if (LeftTimes <= 1) removeBox(player, box);
  return { Tag, Items: collect(player, MonsterId, ShowPrize4) };
}

function join(player: Player, LayerId: number): number {
  const layer = tables.Cfg_MiJing_Boss_Layer_Data[LayerId];
  if (!layer || !isOpen(player, BossFn.realm)) return TAG.closed;
  const isFree = attrs(player).VipLevel >= layer.JoinVipLevel;
  const Tag =
    refusalAt(player, layer.RebornLevel) || (isFree ? TAG.done : lackOf(player, amountsOf(layer.JoinPayItem)));
  if (Tag) return Tag;
  enterScene(player, layer.MapId);
  if (!isFree) payWithFirstBlow(player, layer.MapId, Object.values(KINDS), () => takePass(player, layer.JoinPayItem));
  return TAG.done;
}

/** Whoever has sold his pass meanwhile is put out. */
function takePass(player: Player, pass: string): number {
  const Tag = pay(player, pass);
  if (Tag) {
    leaveScene(player);
    tellLeft(player)(TAG.done);
  }
  return Tag;
}

const scene = bossScene({
  maps: MAPS,
  ...KINDS,
  enemyKind: ENEMY_KIND,
  rivals: 3,
  othersDeal: 0.03,
  bosses(player, mapId) {
    const monsters = rowsOn(layerOn(mapId)).map(({ MonsterId }) => MonsterId);
    return bossesOn(player, mapId, monsters, LASTS_FIGHTS, SECONDS.returns);
  },
  admits: (current, target) => !isFoe(target) || mayStay(current, tellLeft(current.player)),
  onHit({ player }, attacker, foe, damage) {
    const boss = foe as Boss;
    const until = boss.shieldedUntil;
    if (until && until > secondsOf(player)) {
      boss.wounds = (boss.wounds ?? 0) - damage;
      boss.hurt.set(attacker.id, (boss.hurt.get(attacker.id) ?? 0) - damage);
    } else if (!until && healthOf(boss) < boss.fighter.hp * SHIELD_BELOW) {
      boss.shieldedUntil = secondsOf(player) + SECONDS.shield;
    }
  },
  onSlain(current, _, boss) {
    const { player, role, mapId } = current;
    const { LayerId, MonsterId, ShowPrize2 } = rowsOn(layerOn(mapId))[boss.id - 1];
    // Above its level a layer drops nothing, and takes nothing.
    const earns = levelOf(player) <= Cfg_MiJing_Boss_Layer[LayerId - 1].LimitLevel && paysForKill(current, boss);
    boss.shieldedUntil = undefined;
    appoint(player, (boss.backAt ?? 0) - secondsOf(player), () => tellLayers(player, [LayerId]));
    if (boss.ownerId && (earns || boss.ownerId !== role.id)) leaveBox(player, LayerId, boss);
    if (earns) collect(player, MonsterId, ShowPrize2);
    if (!boss.hurt.has(role.id)) return;
    count(player, BossCounter.realm);
    // The owner of a box stays until he goes for the next boss.
    if (!earns || boss.ownerId !== role.id) mayStay(current, tellLeft(player));
  },
  // The last warning has gone with the line. Here, too, the owner of a box may stay.
  onStart(current) {
    const { player, role } = current;
    if (!boxesHere(player).some(({ BoxUserId }) => BoxUserId === role.id)) mayStay(current, tellLeft(player));
  },
  onChange(current) {
    const { player, mapId } = current;
    if (!stay(current).hasBegun) for (const box of boxesHere(player)) showBox(player, box);
    stay(current).hasBegun = true;
    tellLayers(player, [layerOn(mapId)]);
    tellRank(player);
    followStore(player);
  },
});

function followStore(player: Player): void {
  const hasStored = storedIn(player, REALM_STORE).length > 0;
  if (hasStored !== realm(player).hadStored) setBadge(player, RealmBadge.Red_BOSS_MJ_Store, Number(hasStored));
  realm(player).hadStored = hasStored;
}

/** The secret realm. `?realmBox=1` lays a box of the role's at the entrance of its layer. */
export default feature({
  client: 's/m/boss/realm',
  scenes: [scene],
  visits: [{ title: 'Secret realm: a box waits', query: { veteran: 1, map: MAPS[1], realmBox: 1 } }],
  onVeteran: (player) => grant(player, `${LAIR_ITEM.realmPass}:20`),
  // After the map of the visit is set.
  step: 'last',
  onVisit(player, { realmBox }) {
    const { mapId, x, y } = whereIs(player);
    const slain = { id: 1, ownerId: attrs(player).UserId, cell: { x: x + 2, y: y + 4 } } as Boss;
    if (realmBox && layerOn(mapId)) player.quietly(() => leaveBox(player, layerOn(mapId), slain));
  },
  onLogin(player) {
    const LayerId = layerOn(whereIs(player).mapId);
    if (LayerId) player.send(ProtoId.S2CBossMiJingJoinScene_ID, { LayerId });
    if (!realm(player).follows.size) return;
    tellFollows(player);
    tellLayers(player);
  },
  afterChange: followStore,
  answers: {
    C2SMiJingBossInfo: (player) => tellLayers(player),
    C2SMiJingBossFocusInfo: tellFollows,
    C2SMiJingFocusBoss(player, flag, respond) {
      const Tag = tables.Cfg_MiJing_Boss_Data[flag.LayerId]?.[flag.BossId] ? TAG.done : TAG.failed;
      if (!Tag) realm(player).follows.set(`${flag.LayerId}:${flag.BossId}`, flag);
      respond({ ...flag, Tag });
    },
    C2SBossMiJingJoinScene: (player, { LayerId }, respond) => respond({ LayerId, Tag: join(player, LayerId) }),
    C2SBossMiJingLeaveScene: (player) => tellLeft(player)(leaveFrom(player, MAPS)),
    C2SMiJingBossDamageRank(player, { BossId }) {
      realm(player).target = BossId;
      tellRank(player);
    },
    C2SMiJingBossBoxInfo(player, { BoxId }, respond) {
      const box = boxesHere(player).find((other) => other.BoxId === BoxId);
      respond(box ? { Box: recordOf(player, box) } : { Tag: LAIR_TAG.boxGone });
    },
    C2SMiJingOpenBox: (player, { BoxId }, respond) => respond(openBox(player, BoxId)),
    C2SMiJingAutoFight: (player, { State }) =>
      setAttrs(player, { MiJingBoss_AutoFight: State === 1 && attrs(player).LifeCard ? 1 : 0 }),
  },
});
