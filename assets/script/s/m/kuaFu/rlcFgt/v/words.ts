import { WorldStrFormat } from '#m/uts/texts';
import { RlcFgtM } from '../RlcFgtM';

const LONGEST_NAME = 7;

/** A name of more than seven letters keeps only so many. */
export function shortName({ World, Nick }: { World: string; Nick: string }, kept = LONGEST_NAME): string {
  const name = WorldStrFormat(World) + Nick;
  return name.length > LONGEST_NAME ? `${name.slice(0, kept)}...` : name;
}

export function holderOf(areaId: number): string {
  const area = RlcFgtM.I.getRlcInfoById(areaId);
  return area?.OccupiedSectName ? WorldStrFormat(area.World) + area.OccupiedSectName : '虚位以待';
}
