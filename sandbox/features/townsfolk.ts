/*
 * Shows the townsfolk to a player who enters the town and has each of them greet him while he is
 * close. Entering builds a separate list of people for that visit, and lookAround then reschedules
 * itself every second with that list until the player's visit number moves on.
 */
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { feature, type Player, slice } from '#sandbox/feature';
import { terrainOf, whereIs } from '#sandbox/features/map';
import { cellsApart, roomNear } from '#sandbox/world/places';
import { TOWN } from '#table/map';
import { ProtoId } from '#types/proto';

const EARSHOT_CELLS = 3;
const LISTEN_MS = 1000;
/** How many times a townsman looks around before somebody who is still near hears the greeting again. */
const PAUSE = 5;

/** The template is also the unit's id. */
const TOWNSFOLK: [template: number, x: number, y: number, greeting: string][] = [
  [6001, 64, 42, '修行之路，贵在持之以恒。'],
  [6002, 55, 47, '少侠，今日的桃花开得真好！'],
  [6003, 68, 56, '剑要常练，不可偷懒。'],
  [6004, 28, 32, '心静则万物静。'],
  [6005, 51, 58, '客官，小店童叟无欺。'],
  [6006, 64, 28, '仙缘已至，莫负韶华。'],
  [6007, 33, 67, '丹炉的火候还差一点点。'],
  [6008, 64, 78, '镇外妖物横行，多加小心。'],
  [6009, 84, 48, '江湖路远，后会有期。'],
  [6010, 94, 66, '嘻嘻，你看得见我的尾巴吗？'],
];

const visits = slice(() => ({ count: 0 }));

function placed() {
  const terrain = terrainOf(TOWN);
  return TOWNSFOLK.map(([Id, x, y, Text]) => ({ Id, Text, cell: roomNear(terrain, { x, y }), pause: 0 }));
}

function lookAround(player: Player, people: ReturnType<typeof placed>, visit: number): void {
  if (visits(player).count !== visit) return;
  for (const person of people) {
    // The pause counts looks made within earshot, so greetings fall on looks 0, 5, 10 and so on,
    // about five seconds apart. Stepping beyond three cells resets it, and whoever comes back is
    // greeted at the next look.
    if (cellsApart(person.cell, whereIs(player)) > EARSHOT_CELLS) person.pause = 0;
    else if (person.pause++ % PAUSE === 0) player.send(ProtoId.S2CMonsterTalk_ID, person);
  }
  player.after(LISTEN_MS, () => lookAround(player, people, visit));
}

/** The town's NPCs, who greet whoever comes near. */
export default feature({
  onMap(player, { MapId }) {
    // The count rises on every map entry, before the town check, so a loop from an earlier visit
    // finds an outdated number and stops.
    const visit = ++visits(player).count;
    if (MapId !== TOWN) return;
    const people = placed();
    for (const { Id, cell } of people) {
      const Fx = cell.x > terrainOf(TOWN).start.x ? ACTION_DIRECT.LEFT_DOWN : ACTION_DIRECT.RIGHT_DOWN;
      player.send(ProtoId.S2CMonsterEnterMap_ID, { Id, IID: Id, X: cell.x, Y: cell.y, Fx });
    }
    lookAround(player, people, visit);
  },
});
