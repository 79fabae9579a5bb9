import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite, setState } from '#m/uts/sprites';
import type { PrefectWarItem, PrefectWarTab } from '#types/proto';
import { ART } from '../ids';
import { JZM } from '../JZM';
import { ZJZFIT } from './ZJZFIT';

const SWAY = 110;

/** A checkpoint on the board of the nine provinces. */
export class ZZJZCp extends CmpBse {
  card!: Node;
  picture!: Sprite;
  nameLab!: Label;
  stars: Sprite[] = [];
  fightMark!: Node;
  lock!: Node;

  private curId = 0;
  private refusal = '';

  upUi({ UnlockState, State, CurCpId }: PrefectWarTab, { CpId, Star }: PrefectWarItem, index: number): void {
    this.curId = CpId;
    this.node.name = `province${CpId}`;
    this.refusal = CpId > CurCpId + 1 ? '通关前一关卡后解锁' : '';
    if (State) this.refusal = '等待重置中';
    if (!UnlockState) this.refusal = '该区域尚未解锁';
    this.card.x = index % 2 ? SWAY : -SWAY;
    this.fightMark.x = -1.5 * this.card.x;
    this.lock.active = !Star && this.refusal !== '';
    this.fightMark.active = CpId === CurCpId + 1 && !this.refusal;
    this.nameLab.string = JZM.I.gStageDta(CpId)[0]?.Name ?? '';
    setSprite(this.picture, `${ART}zhou_${CpId}`);
    setState(this.picture, this.lock.active);
    for (const [at, star] of this.stars.entries()) setSprite(star, `i/com/kit/star-${at < Star ? 'on' : 'off'}`);
  }

  open(): void {
    if (this.refusal) MsgToast.ShowWithColor(this.refusal);
    else ZJZFIT.Show(this.curId, 0);
  }
}
