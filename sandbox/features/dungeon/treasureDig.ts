import type { Vec2 } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Row } from '#m/cfg/Config';
import { HOUR } from '#m/uts/timeUnits';
import { DIG_SCENES, Dig_Type, DigLogType, DungeonCounter, DungeonFn, digMapOf } from '#s/m/fuBen/ids';
import { Outcome } from '#s/m/result/kinds';
import { terrainOf } from '#sandbox/features/map';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { WAITS_SECONDS } from '#sandbox/features/scenes';
import {
  type Amount,
  amountsOf,
  attrs,
  type Combatant,
  count,
  countOf,
  dayOf,
  draw,
  feature,
  grant,
  grantOrMail,
  isBagFull,
  isFighting,
  isOpen,
  levelOf,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  postMail,
  type Random,
  randomFor,
  reportPrize,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { cellsApart, roomNear, roomyCells } from '#sandbox/world/places';
import { SPADES } from '#table/dungeon';
import { BOSS_IDS } from '#table/monsters';
import { ProtoId } from '#types/proto';
import { mightAt, monster, showMonster } from './shared';

type Scene = Row<'Cfg_FairyTreasure_Data'>;

const CHANCES = { [Dig_Type.Dig_Null]: 15, [Dig_Type.Dig_Com]: 55, [Dig_Type.Dig_Sp]: 15, [Dig_Type.Dig_Monster]: 15 };
const SPECIAL_PRIZES = 2;
/** By scene, of what the role's level can beat: every scene is open to all, and the dig is paid for. */
const GUARDIAN_SHARE = [0.7, 0.9, 1.1];
const WALK_CELLS = { least: 5, most: 10 };
const MOST_LOGS = 20;
const TEN_FOLD = 10;

const state = slice(() => ({
  point: undefined as Vec2 | undefined,
  /** `paid` is what its dig has cost. */
  guardian: undefined as { id: number; fighter: Combatant; paid: Amount } | undefined,
  lastUnit: 0,
  leftAt: 0,
  /** Newest first. */
  finds: [] as { Time: number; User: { Nick: string }; FairyTreasureId: number; Item: Amount[] }[],
  /** What the next digs will bring, for whoever wants to see each. */
  omens: [] as Dig_Type[],
}));

const isInside = (player: Player) => DIG_SCENES.map(digMapOf).includes(whereIs(player).mapId);
const sceneHere = (player: Player, id: number) =>
  whereIs(player).mapId === digMapOf(id) ? tables.Cfg_FairyTreasure_Data[id] : undefined;

function prizeOf(random: Random, scene: Scene, kind: Dig_Type): Amount[] {
  const prizes = amountsOf(scene.ShowPrize);
  if (kind === Dig_Type.Dig_Null) return [];
  return [draw(random, kind === Dig_Type.Dig_Com ? prizes.slice(SPECIAL_PRIZES) : prizes.slice(0, SPECIAL_PRIZES))];
}

function nextKind(player: Player): Dig_Type {
  const kinds = Object.keys(CHANCES).map(Number) as Dig_Type[];
  return state(player).omens.shift() ?? draw(luck(player, 'digs'), kinds, (kind) => CHANCES[kind]);
}

/** Special prizes, and those of a guardian, go into the records. */
function find(player: Player, scene: Scene, kind: Dig_Type): Amount[] {
  const Item = prizeOf(luck(player, 'digs'), scene, kind);
  const entry = { Time: secondsOf(player), User: { Nick: attrs(player).Nick }, FairyTreasureId: scene.Id, Item };
  if (kind >= Dig_Type.Dig_Sp) state(player).finds = [entry, ...state(player).finds].slice(0, MOST_LOGS);
  return Item;
}

function spend(player: Player, scene: Scene | undefined, times: number): number {
  if (!scene || !isOpen(player, DungeonFn.dig)) return TAG.closed;
  if (isBagFull(player, scene.ShowPrize)) return TAG.bagFull;
  const tag = pay(player, { IId: scene.NeedItemId, N: scene.NeedNum }, { times });
  if (!tag) count(player, DungeonCounter.digs, times);
  return tag;
}

function dismissGuardian(player: Player): void {
  const { guardian } = state(player);
  if (guardian) player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: guardian.id });
  state(player).guardian = undefined;
}

/** What it guards is paid for, so whoever goes without a fight or loses it gets his spade back. */
function giveUpGuardian(player: Player, text = '你离开时守宝妖兽遁入地底，挖宝道具已退还，请查收。'): void {
  const { guardian } = state(player);
  if (!guardian) return;
  dismissGuardian(player);
  postMail(player, { title: '守宝妖兽已遁走', text, goods: guardian.paid });
}

function wakeGuardian(player: Player, scene: Scene, { x, y }: Vec2): void {
  const id = ++state(player).lastUnit;
  const might = mightAt(levelOf(player)) * GUARDIAN_SHARE[scene.Id - 1];
  const fighter = monster(draw(luck(player, 'digs'), BOSS_IDS), might);
  state(player).guardian = { id, fighter, paid: { IId: scene.NeedItemId, N: scene.NeedNum } };
  showMonster(player, id, fighter, roomNear(terrainOf(digMapOf(scene.Id)), { x: x + 3, y: y - 2 }));
}

/** Whoever was cut off for a moment digs on where he was. */
function comeBack(player: Player): void {
  const Id = DIG_SCENES.find((id) => digMapOf(id) === whereIs(player).mapId);
  if (!Id) return;
  if (secondsOf(player) - state(player).leftAt < WAITS_SECONDS) player.send(ProtoId.S2CFairyTreasureEnter_ID, { Id });
  else leaveScene(player);
}

function findsOfOthers(player: Player) {
  const random = randomFor(`digs ${dayOf(player)}`);
  return NEIGHBOURS.slice(0, MOST_LOGS).flatMap(({ Nick }, at) => {
    const scene = tables.Cfg_FairyTreasure_Data[draw(random, DIG_SCENES)];
    const Time = secondsOf(player) - 3 * HOUR * (at + 1);
    return scene
      ? { Time, User: { Nick }, FairyTreasureId: scene.Id, Item: prizeOf(random, scene, Dig_Type.Dig_Sp) }
      : [];
  });
}

/** The treasure dig. The page's `?digs=1234` names what the next digs bring. */
export default feature({
  client: 's/m/fuBen',
  onVeteran: (player) =>
    grant(
      player,
      SPADES.map((IId) => ({ IId, N: 30 })),
    ),
  visits: [{ title: 'Treasure dig: nothing, a prize, a special prize, a monster', query: { veteran: 1, digs: 1234 } }],
  onVisit(player, { digs = '' }) {
    state(player).omens = [...digs].map(Number).filter((kind) => kind in CHANCES);
  },
  onLeave(player) {
    giveUpGuardian(player);
    state(player).leftAt = secondsOf(player);
  },
  onEnter: comeBack,
  answers: {
    C2SFairyTreasureEnter(player, { Id }, respond) {
      const hindrance = isFighting(player) ? TAG.fighting : TAG.done;
      const Tag = DIG_SCENES.includes(Id) && isOpen(player, DungeonFn.dig) ? hindrance : TAG.closed;
      respond({ Tag, Id });
      if (Tag) return;
      giveUpGuardian(player);
      state(player).point = undefined;
      enterScene(player, digMapOf(Id));
    },
    C2SFairyTreasureLeave(player, _, respond) {
      giveUpGuardian(player);
      respond({ Tag: TAG.done });
      if (isInside(player)) leaveScene(player);
    },
    C2SGetDigTreasurePoint(player, { Id }, respond) {
      const isNear = (cell: Vec2) => {
        const gap = cellsApart(cell, whereIs(player));
        return gap >= WALK_CELLS.least && gap <= WALK_CELLS.most;
      };
      const cells = sceneHere(player, Id) ? roomyCells(terrainOf(digMapOf(Id))).filter(isNear) : [];
      const point = cells.length ? draw(luck(player, 'dig points'), cells) : undefined;
      state(player).point = point;
      giveUpGuardian(player);
      respond({ Tag: point ? TAG.done : TAG.failed, X: point?.x, Y: point?.y });
    },
    C2SDigTreasure(player, { Id, X, Y }, respond) {
      const scene = sceneHere(player, Id);
      const { point } = state(player);
      const Tag = point?.x === X && point.y === Y ? spend(player, scene, 1) : TAG.failed;
      if (Tag || !scene || !point) {
        respond({ Tag });
        return;
      }
      state(player).point = undefined;
      const DigType = nextKind(player);
      const Data = DigType === Dig_Type.Dig_Monster ? [] : find(player, scene, DigType);
      grant(player, Data);
      respond({ Id, DigType, Data });
      if (DigType === Dig_Type.Dig_Monster) wakeGuardian(player, scene, point);
    },
    C2SDigTreasureFight(player, { Id, BossId }, respond) {
      const scene = sceneHere(player, Id);
      const { guardian } = state(player);
      let Data: Amount[] = [];
      const outcome =
        scene && guardian?.id === BossId
          ? startFight(player, {
              kind: BATTLE_TYPE.FB_Treasure,
              enemies: [guardian.fighter],
              onEnd({ won, report }) {
                if (won) dismissGuardian(player);
                else giveUpGuardian(player, '你未能击败守宝妖兽，挖宝道具已退还，请查收。');
                reportPrize(
                  player,
                  { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx },
                  Data,
                );
              },
            })
          : null;
      if (scene && outcome?.won) Data = find(player, scene, Dig_Type.Dig_Monster);
      respond({ Tag: outcome ? TAG.done : TAG.failed, Id, Data });
    },
    C2SGetDigTreasureLog(player, { Type }, respond) {
      const Logs = [...state(player).finds, ...(Type === DigLogType.all ? findsOfOthers(player) : [])];
      respond({
        Type,
        Logs: Logs.sort((a, b) => b.Time - a.Time).slice(0, MOST_LOGS),
      });
    },
    C2SDigTreasure10Times(player, { Id }, respond) {
      const scene = tables.Cfg_FairyTreasure_Data[Id];
      const held = scene ? Math.floor(countOf(player, scene.NeedItemId) / scene.NeedNum) : 0;
      const Times = Math.max(1, Math.min(TEN_FOLD, held));
      const Tag = spend(player, scene, Times);
      // A guardian gives way without a fight.
      const digs = scene && !Tag ? Array.from({ length: Times }, () => find(player, scene, nextKind(player))) : [];
      const Data = amountsOf(digs.flat());
      grantOrMail(player, Data);
      respond({ Tag, Times: digs.length, Data });
    },
  },
});
