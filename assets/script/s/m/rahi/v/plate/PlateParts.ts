import { Label, type Node, Sprite, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { PlateWork } from '../../ids';
import { RahiM } from '../../RahiM';
import { piecePicture } from '../RahLit';

/** Plus the quality. */
const GLOW_SHEETS = 8213;
const DOT_AT = { x: 44, y: 26 };

/** A name plate in large. Each piece says how far it is in the chosen kind of work, and can be picked. */
export class PlateParts extends CmpBse {
  pieces: Node[] = [];
  iEdge!: Sprite;
  nGlow!: Node;

  show(plateId: number, work: PlateWork, chosen: number): void {
    const model = RahiM.I;
    const quality = Config.I.Cfg_MP[plateId]?.Quality ?? 0;
    setSprite(this.iEdge, `i/m/rahi/mp_bd_${quality}`);
    for (const [at, piece] of this.pieces.entries()) {
      const position = at + 1;
      const part = model.gMPPartInfo(plateId, position);
      const isReady = !part?.Wear && model.isOwnMPPart(plateId, position);
      const progress = {
        [PlateWork.suit]: '',
        [PlateWork.strengthen]: `+${part?.SL}`,
        [PlateWork.star]: `${part?.Star || 1}星`,
      };
      setSprite(piece.need('image', Sprite), piecePicture(plateId, position));
      piece.need('mark', Label).string = part?.Wear ? progress[work] : isReady ? '可镶嵌' : '';
      piece.need('chosen').active = work !== PlateWork.suit && position === chosen;
      RedDot.add1(piece, DOT_AT, work === PlateWork.star && model.rStarPart(plateId, position));
    }
    if (model.gMPCount(plateId) >= this.pieces.length) loopOn(this.nGlow, `e/rahi/ui_${GLOW_SHEETS + quality}`);
    else emptyHolder(this.nGlow);
  }

  onPiece({ currentTarget }: TouchEvent): void {
    E.I.onE(EId.On_MP_Part_Select, this.pieces.indexOf(currentTarget as Node) + 1);
  }
}
