import type { Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { shownKids } from '../partnerKinds';
import { TePtM } from '../TePtM';
import { faceOf } from './cardFaces';
import { TmPtI1 } from './TmPtI1';

/** The card of the fairy boys, who go as one unit: the boy's card with the girl's head on it. */
export class TmPtI2 extends TmPtI1 {
  girl!: Node;
  girlFrame!: Sprite;
  girlIcon!: Sprite;

  override init(): void {
    super.init({}, FuncType.FairyBoy);
    const id = shownKids().at(1)?.id;
    const face = id ? faceOf(FuncType.FairyBoy, { id }) : undefined;
    this.girl.active = Boolean(face);
    if (!face) return;
    TePtM.I.PosCfg.set(String(id), { name: face.name, qua: face.quality });
    setSprite(this.girlFrame, face.frame);
    setSprite(this.girlIcon, face.icon);
  }
}
