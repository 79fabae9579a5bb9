import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Outcome } from '#s/m/result/kinds';
import { announce } from '#sandbox/features/chat/talk';
import { terrainOf } from '#sandbox/features/map';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import {
  amountsOf,
  attrs,
  type Foe,
  feature,
  isFighting,
  isInGame,
  ownTeam,
  type Player,
  reportPrize,
  sceneOf,
  slice,
  startFight,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { roomNear } from '#sandbox/world/places';
import { SKILL } from '#table/battle';
import { NOTICE } from '#table/chat';
import { Cfg_Instance_ActLuck as ENCOUNTERS } from '#table/qYuan';
import { ProtoId } from '#types/proto';

/** Every so many stages, clearing one opens an encounter. */
const EVERY_STAGES = 15;
const WELCOME_MS = 1500;
const GUARDIAN_FROM_START = { x: 5, y: -4 };

/** `open` names an encounter once for each time that it has opened: whoever leaves them for later loses none. */
const own = slice(() => ({ open: [] as number[], stage: 0 }));

const encounterOn = (mapId: number) => ENCOUNTERS.find(({ MapId }) => MapId === mapId);
const tellOpen = (player: Player) => player.send(ProtoId.S2CActLuckOpen_ID, { ActId: [...new Set(own(player).open)] });

/** A windfall: its guardian holds out for a few rounds, whatever the role's strength. */
function guardian(player: Player, mapId: number): Foe[] {
  const monster = tables.Cfg_Monster_Data[encounterOn(mapId)?.MonsterId ?? 0];
  if (!monster) return [];
  const [role] = ownTeam(player);
  const terrain = terrainOf(mapId);
  const cell = roomNear(terrain, {
    x: terrain.start.x + GUARDIAN_FROM_START.x,
    y: terrain.start.y + GUARDIAN_FROM_START.y,
  });
  const look = {
    name: monster.Name,
    look: monster.AnimId,
    templateId: monster.MonsterId,
    skills: [{ id: SKILL.claw }],
  };
  return [{ id: 1, cell, fighter: { ...look, hp: 4 * role.atk, atk: role.def + role.hp / 40, def: 0 } }];
}

function fight(player: Player): void {
  const encounter = encounterOn(whereIs(player).mapId);
  const foe = sceneOf(player)?.foes[0];
  if (isFighting(player)) return;
  if (!encounter || !foe || !own(player).open.includes(encounter.ActId)) {
    player.send(ProtoId.S2CActLuckFight_ID, { Tag: TAG.failed });
    return;
  }
  startFight(player, {
    kind: BATTLE_TYPE.TXQY,
    enemies: [foe.fighter],
    onEnd({ won, report }) {
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
      if (won) {
        const { open } = own(player);
        open.splice(open.indexOf(encounter.ActId), 1);
        player.send(ProtoId.S2CActLuckFight_ID, { Tag: TAG.done });
        player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: foe.id });
        tellOpen(player);
      }
      reportPrize(player, result, won ? amountsOf(encounter.ShowPrize) : []);
    },
  });
}

/** Answers whether a stage was cleared that opens an encounter. Its fight may have ended while the line was cut. */
function followStages(player: Player): boolean {
  const state = own(player);
  const { CurrStage } = attrs(player);
  const isDue = CurrStage === state.stage + 1 && CurrStage % EVERY_STAGES === 0;
  state.stage = CurrStage;
  if (isDue) state.open.push(ENCOUNTERS[(CurrStage / EVERY_STAGES - 1) % ENCOUNTERS.length].ActId);
  return isDue;
}

/** Luck encounters, which open along the stages. `?luck=2` opens the first two. */
export default feature({
  client: 's/m/qYuan',
  visits: [{ title: 'Luck encounters: three are open', query: { veteran: 1, luck: 3 } }],
  scenes: [{ maps: ENCOUNTERS.map(({ MapId }) => MapId), fights: BATTLE_TYPE.TXQY, foes: guardian }],
  onVisit(player, { luck }) {
    if (luck) own(player).open = ENCOUNTERS.slice(0, Number(luck)).map(({ ActId }) => ActId);
  },
  onLogin(player) {
    followStages(player);
    if (own(player).open.length) tellOpen(player);
  },
  onEnter(player) {
    const encounter = encounterOn(whereIs(player).mapId);
    // Its last fight was won while the line was cut, and the client had nobody left to lead back.
    if (encounter && !own(player).open.includes(encounter.ActId)) leaveScene(player);
  },
  afterChange(player) {
    if (followStages(player) && isInGame(player)) tellOpen(player);
  },
  answers: {
    C2SActLuckEnter(player, { ActId }, respond) {
      const encounter = own(player).open.includes(ActId) ? tables.Cfg_Instance_ActLuck_Data[ActId] : undefined;
      const hindrance = isFighting(player) ? TAG.fighting : TAG.done;
      const Tag = encounter ? hindrance : TAG.closed;
      respond({ Tag });
      if (!encounter || Tag) return;
      enterScene(player, encounter.MapId);
      player.after(WELCOME_MS, () =>
        announce(player, { Id: NOTICE.scene, U: [{ Nick: attrs(player).Nick }], P: [encounter.Name] }),
      );
    },
    C2SActLuckFight: fight,
    C2SActLuckLeave(player) {
      if (encounterOn(whereIs(player).mapId)) leaveScene(player);
    },
  },
});
