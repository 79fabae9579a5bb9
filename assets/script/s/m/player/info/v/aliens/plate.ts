import type { Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setSprite } from '#m/uts/sprites';
import { PInfoM } from '../../PInfoM';

export interface PlatePieces {
  mpId: number;
  iPartList: Sprite[];
  iEageList: Sprite[];
}

/** Lights the pieces that the viewed player owns. */
export function drawPlate({ mpId, iPartList, iEageList }: PlatePieces): void {
  for (const [at, piece] of iPartList.entries())
    setSprite(piece, `i/m/rahi/rahi_${mpId}_${at + 1}${PInfoM.I.aliens.gMPPartInfo(mpId, at + 1)?.Wear ? '' : '_n'}`);
  for (const edge of iEageList) setSprite(edge, `i/m/rahi/mp_bd_${Config.I.Cfg_MP[mpId]?.Quality}`);
}
