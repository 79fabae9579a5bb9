/** What the client knows of altars. */
import { isAltar } from '#s/m/newAct/shenYu/gridTypes';
import { type Player, secondsOf } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { altarAt, campAt, landOf, prayerAt, typeAt } from './land';
import { member } from './member';
import { showOf } from './people';

export function buildOf(player: Player, block: number) {
  const land = landOf(player);
  const { holder = 0, heldUntil = 0 } = isAltar(typeAt(land, block)) ? altarAt(land, block) : {};
  const { miner = 0, until = 0 } = prayerAt(land, block, secondsOf(player)) ?? {};
  const shown = holder || miner ? showOf(player, miner || holder) : undefined;
  return {
    Block: block,
    Camp: campAt(land, block),
    UserId: holder,
    MinerId: miner,
    MineTime: until,
    DropTime: heldUntil,
    Head: miner ? shown?.Head : 0,
    HeadFrame: miner ? shown?.HeadFrame : 0,
    Nick: shown?.Nick,
    WorldName: shown?.WorldName,
    Xianzong: shown?.Xianzong,
  };
}

export function tellBuildings(player: Player, blocks: readonly number[]): void {
  if (!member(player).isInside) return;
  player.send(ProtoId.J2CSZBuildings_ID, { Buildings: blocks.map((block) => buildOf(player, block)) });
}
