/** The sect's god beast, and its trial. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { WHOLE } from '#m/uts/numbers';
import { Outcome } from '#s/m/result/kinds';
import { TRIAL_ACT, TRIAL_BOSS } from '#s/m/sect/beast/ids';
import { weakeningOf } from '#s/m/sect/beast/rules';
import { SectFn } from '#s/m/sect/ids';
import { runsUntil, takePart } from '#sandbox/features/calendar';
import { mightAt, monster, showMonster } from '#sandbox/features/dungeon/shared';
import { terrainOf } from '#sandbox/features/map';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { withCompanions } from '#sandbox/fight/Bout';
import {
  amountsOf,
  attrs,
  dayOf,
  feature,
  isFighting,
  ownTeam,
  type Player,
  pay,
  person,
  postMail,
  renewed,
  reportPrize,
  rowsOf,
  secondsOf,
  serverAge,
  setAttrs,
  slice,
  startFight,
  startOfDay,
  TAG,
  tables,
  teamOf,
  timetable,
  whereIs,
} from '#sandbox/services';
import { faceOf, ownId, recordOf, type Who } from '#sandbox/services/people';
import { roomNear } from '#sandbox/world/places';
import { BEAST_SKILLS, TRIAL_HOURS, TRIAL_TAG } from '#table/godBeast';
import { SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { membersOf, refusalOf } from './roster';

/** How many of the others have passed each layer. The upper ones are left to the player. */
const PASSED_BY = [12, 9, 6, 4, 2, 1];
const ALLIES = 2;
const FIRST_LEVEL = 5;
/** In cells from the entrance: the panel of the layer hides what stands further right. */
const LAIR = { x: -1, y: -6 };

const hours = timetable({
  title: 'God-beast trial',
  repeats: 7,
  phases: {
    first: `2 ${TRIAL_HOURS[0]}`,
    rest: `2 ${TRIAL_HOURS[1]}`,
    second: `5 ${TRIAL_HOURS[0]}`,
    over: `5 ${TRIAL_HOURS[1]}`,
  },
  onPhase(player) {
    setAttrs(player, { SectGodAnimalChallenge: trial(player).passed });
    if (!isRunning(player)) giveAlliesBack(player);
    if (isInside(player) && !isRunning(player)) leaveScene(player);
  },
});
const isSecond = (player: Player) => ['second', 'over'].includes(hours.at(player).phase);

const beast = slice(() => ({ level: FIRST_LEVEL, growsAt: 0 }));
/** What was reached in a trial, and who was first, stands until the next one begins. */
export const trial = renewed(
  (player) => 2 * hours.at(player).round + Number(isSecond(player)),
  () => ({ passed: 0, allies: [] as Who[], haveFought: false }),
);

/** A new server has had no trial yet. */
function wasHeld(player: Player): boolean {
  const { starts } = hours.at(player);
  const opened = startOfDay(dayOf(player) + 1 - serverAge(player).ServerOpenAge);
  return (isSecond(player) ? starts.second : starts.first) >= opened;
}

const layerCount = () => rowsOf(tables.Cfg_SectGodAnimalRefresh_Data).length;
const isRunning = (player: Player) => runsUntil(player, TRIAL_ACT) > 0;
const isInside = (player: Player) => whereIs(player).mapId === MapID.SSSLT;
const isDone = (player: Player) => trial(player).passed >= layerCount();
const ownLayer = (player: Player) => Math.min(trial(player).passed + 1, layerCount());
const others = (player: Player) =>
  membersOf(player)
    .filter(({ UserId }) => UserId !== ownId(player))
    .sort((a, b) => b.FightValue - a.FightValue);

function layerOf(player: Player, Num: number) {
  const byOthers = wasHeld(player) ? (PASSED_BY[Num - 1] ?? 0) : 0;
  const byPlayer = Num <= trial(player).passed;
  const first = byOthers ? others(player)[byOthers - 1] : byPlayer && attrs(player);
  const holder = first && {
    ...faceOf(first),
    UserId: first.UserId,
    RaceId: first.RoleId,
    Sid: first.SectId,
    Fv: first.FightValue,
  };
  return { Num, PassNum: byOthers + Number(byPlayer), ...holder };
}

const records = (player: Player) =>
  rowsOf(tables.Cfg_SectGodAnimalRefresh_Data)
    .map(({ Id }) => layerOf(player, Id))
    .filter(({ PassNum }) => PassNum);

function levelOf(player: Player): number {
  const own = beast(player);
  const top = Math.max(...tables.Cfg_SectGodAnimalSkill_Data.map(({ Level }) => Level));
  if (own.growsAt && own.growsAt <= secondsOf(player)) {
    own.level = Math.min(top, own.level + 1);
    own.growsAt = 0;
  }
  return own.level;
}

const skillsOf = (player: Player) =>
  BEAST_SKILLS.map((skill) => ({
    ...skill,
    grade: tables.Cfg_SectGodAnimalSkill_Data.filter(
      ({ SkillId, Level }) => SkillId === skill.SkillId && Level <= levelOf(player),
    ).length,
  })).filter(({ grade }) => grade);

function foeOf(player: Player) {
  const { Num, PassNum } = layerOf(player, ownLayer(player));
  return monster(TRIAL_BOSS, mightAt(30 + 8 * Num) * (1 - (weakeningOf(tables, PassNum) ?? 0) / WHOLE));
}

const tellLayer = (player: Player) =>
  player.send(ProtoId.S2CGodAnimalPlayerData_ID, { Layer: layerOf(player, ownLayer(player)) });
const tellAllies = (player: Player) =>
  player.send(ProtoId.S2CSectGodAnimalData_ID, { Allies: trial(player).allies.map((who) => recordOf(who)) });

function setStage(player: Player): void {
  setAttrs(player, { SectGodAnimalChallenge: trial(player).passed });
  tellLayer(player);
  tellAllies(player);
  if (!isInside(player) || isDone(player)) return;
  const terrain = terrainOf(MapID.SSSLT);
  const lair = roomNear(terrain, { x: terrain.start.x + LAIR.x, y: terrain.start.y + LAIR.y });
  showMonster(player, ownLayer(player), foeOf(player), lair);
}

function challenge(player: Player): void {
  if (!isInside(player) || !isRunning(player) || isDone(player)) return;
  const own = trial(player);
  const { Num, PassNum } = layerOf(player, ownLayer(player));
  const end = runsUntil(player, TRIAL_ACT);
  const row = tables.Cfg_SectGodAnimalRefresh_Data[Num];
  const [role, ...companions] = ownTeam(player);
  const helpers = own.allies.map(({ UserId }) => teamOf(person(UserId))[0]);
  own.haveFought = true;
  takePart(player, TRIAL_ACT);
  startFight(player, {
    kind: BATTLE_TYPE.godTest,
    enemies: [foeOf(player)],
    allies: withCompanions([role, ...helpers], companions),
    onEnd({ won, report }) {
      const prize = won ? amountsOf((PassNum ? row?.ShowPrize : row?.ShowFirstPrize) ?? '') : [];
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.godTest, Idx: report.Idx }, [
        ...prize,
      ]);
      if (!won) return;
      own.passed = Num;
      own.allies = [];
      if (isDone(player)) beast(player).growsAt = end;
      if (isInside(player)) player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: Num });
      setStage(player);
    },
  });
}

/** They are paid for a fight, and it was none. */
function giveAlliesBack(player: Player): void {
  const { allies, haveFought } = trial(player);
  trial(player).allies = [];
  if (!allies.length || haveFought) return;
  const text = '神兽试炼结束时，你召集的同门尚未出战，费用已退还，请查收。';
  postMail(player, { title: '同门助战费用退还', text, goods: invitation() });
}

const invitation = () => String(tables.Cfg_Config_Sect_Data.GodAnimalInviteNeedNum);

function summon(player: Player): number {
  if (!isInside(player) || !isRunning(player) || isDone(player)) return SECT_TAG.notNow;
  if (!layerOf(player, ownLayer(player)).PassNum) return TRIAL_TAG.unpassed;
  if (trial(player).allies.length) return TRIAL_TAG.summoned;
  // They join the next fight.
  if (isFighting(player)) return TAG.fighting;
  const Tag = pay(player, invitation());
  if (!Tag) Object.assign(trial(player), { allies: others(player).slice(0, ALLIES), haveFought: false });
  return Tag;
}

export default feature({
  client: 's/m/sect/beast',
  strength: (player) =>
    refusalOf(player, SectFn.godBeast)
      ? []
      : skillsOf(player).map(({ attr, step, grade }) => ({ [attr]: step * grade })),
  timetables: [hours],
  partIn: [TRIAL_ACT],
  timedActivities: {
    [TRIAL_ACT]: {
      round(player) {
        const { from, until, starts } = hours.at(player);
        const Start = isRunning(player) ? from : until;
        return { Start, End: Start + starts.rest - starts.first };
      },
    },
  },
  onMap(player, { MapId }) {
    if (MapId !== MapID.SSSLT) return;
    // Whoever was away when it ended comes too late.
    if (isRunning(player)) setStage(player);
    else player.after(1000, () => isInside(player) && leaveScene(player));
  },
  answers: {
    C2SGodAnimalPlayerData: tellLayer,
    C2SChallengeGodAnimal: challenge,
    C2SGodAnimalPassRecord: (player, _, respond) => respond({ Records: records(player) }),
    C2SSectOutAct: (player) => isInside(player) && leaveScene(player),
    C2SSectGodAnimalInfo: (player, _, respond) =>
      respond({
        Tag: refusalOf(player, SectFn.godBeast),
        level: levelOf(player),
        Num: isRunning(player) ? records(player).length : 0,
        PassiveSkills: skillsOf(player).map(({ SkillId, grade }) => `${SkillId}:${grade}`),
      }),
    C2SGodAnimalEnter(player, _, respond) {
      const hindrance = isFighting(player) ? SECT_TAG.fighting : TAG.done;
      const Tag = refusalOf(player, SectFn.trial) || (isRunning(player) ? hindrance : SECT_TAG.notNow);
      respond({ Tag });
      if (!Tag && !isInside(player)) enterScene(player, MapID.SSSLT);
    },
    C2SGodAnimalInvite(player, _, respond) {
      const Tag = summon(player);
      if (Tag) respond({ Tag });
      else tellAllies(player);
    },
  },
});
