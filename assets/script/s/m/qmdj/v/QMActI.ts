/*
 * Draws one position on the formation diagram from its table row and its state. `QMDJ` fills it on
 * each redraw and calls `playOpening` only when a successful opening is reported. The two effects
 * have a node each, so neither has to replace the other.
 */
import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { GradeM } from '#s/m/grade/GradeM';
import { flash } from '#s/uts/flash';
import { PositionState } from '../ids';
import { QMDJM } from '../QMDJM';

/** A position of a formation: the companion whom it asks for, and whether it is locked, can be opened or is open. */
export class QMActI extends CmpBse {
  frame!: Sprite;
  head!: Sprite;
  LabelName!: Label;
  noActive!: Node;
  canActive!: Node;
  eff!: Node;
  eff1!: Node;

  setFightPosObj({ PType, PId, Color }: Row<'Cfg_QMDJ_ZhenWei_Data'>, state: PositionState): void {
    const { Name, funcType } = QMDJM.I.getHasFightPosObj(PType, PId);
    const isLocked = state === PositionState.locked;
    GradeM.I.setPartnerHead(funcType, PId, null, this.head);
    setSprite(this.frame, getBorderImg(Color));
    setState(this.head, isLocked);
    this.LabelName.string = Name;
    this.noActive.active = isLocked;
    this.canActive.active = state === PositionState.canOpen;
    // A position that can be opened has the same looping effect as an open one. Only the
    // `canActive` mark tells them apart.
    this.eff.active = !isLocked;
    if (!isLocked) AiaCfg.I.showEffect('e/qmdj/ui_6301', this.eff, 'loop');
  }

  playOpening(): void {
    flash(this.eff1, 'e/qmdj/ui_6050');
  }
}
