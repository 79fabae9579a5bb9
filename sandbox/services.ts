/** All that a feature's file needs, in one import. The files named here import each other, never this one. */
export { rowsOf } from '#m/cfg/table';
export { activity, actPrizes, entryOf, isRunning, perRound } from './activity/activity';
export { GROUP } from './activity/groupIds';
export { feature, type Player, type Query, slice, type Visit } from './feature';
export { setBadge } from './features/badges';
export {
  countOf,
  exchangeSpares,
  findItems,
  grant,
  type Held,
  isBagFull,
  itemsOf,
  lackOf,
  pay,
  removeItems,
  tellItems,
} from './features/bag';
export { appoint } from './features/clock';
export { type Combatant, companionsOf, isFighting, ownTeam, startFight } from './features/fight';
export { levelOf } from './features/level';
export { isOpen } from './features/lobby';
export { serverAge } from './features/login';
export { grantOrMail, postMail } from './features/mail';
export { sendToMap, whereIs } from './features/map';
export { isPaid } from './features/payments';
export { reportPrize } from './features/prize';
export { type Contest, type Place, ranking, rankReply } from './features/rank';
export { attrs, isInGame, setAttrs, userData } from './features/role';
export { sceneOf } from './features/scenes';
export { type AttrSet, refreshStrength, type Share, strengthOf, sumOf } from './features/strength';
export { count, taskList, taskOf } from './features/task';
export { isVeteran } from './features/veteran';
export { store, storedIn } from './features/warehouse';
export { fightingWith, type Learnt, type Strength, scaled } from './fight/Combatant';
export { type Foe, healthOf, type Member } from './scene/plan';
export { type Amount, amountsOf, type Goods } from './services/amounts';
export { prizes } from './services/claims';
export { daily, dayOf, renewed, secondsOf, startOfDay, weekly, weekOf } from './services/days';
export { gaugesOf } from './services/gauges';
export { between, draw, drawApart, dropOf, luck, type Random, randomFor } from './services/luck';
export { raise } from './services/raise';
export { rewardOf, tables } from './services/tables';
export { TAG } from './services/tags';
export { type Moment, timetable } from './services/timetable';
export { CAST, FAMILIES, matchesFor, NEIGHBOURS, type Person, person, SERVERS, shownAttrs, teamOf } from './world/cast';
