import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { getDarkNamecolor } from '#m/uts/colors';
import { setSprite } from '#m/uts/sprites';
import { PetM } from '#s/m/pet/PetM';
import type { PetGroup } from '../PetMsM';

/** A group in the strip. */
export class PetMIt extends CmpBse {
  n_noSel!: Node;
  n_Sel!: Node;
  n_comp!: Node;
  t_Name!: Label;
  t_skill!: Label;
  bg_icon!: Sprite;
  n_icon!: Sprite;

  private group: PetGroup | null = null;
  private previous = '';
  private current = 0;

  setData(group: PetGroup, previous: string, current: number): void {
    this.group = group;
    this.previous = previous;
    this.current = current;
    const { ActId, GroupName, GroupIcon, QulityColor, PrizeText } = group.cfg_D;
    this.n_comp.active = group.comp;
    this.n_Sel.active = ActId === current;
    this.n_noSel.active = ActId !== current;
    this.t_Name.string = GroupName;
    this.t_skill.string = PrizeText;
    this.t_skill.node.color = getDarkNamecolor(QulityColor);
    setSprite(this.bg_icon, `i/com/b/${PetM.I.qlBySK(QulityColor, 0)}`);
    setSprite(this.n_icon, `i/m/pHdIcn/${GroupIcon}`);
  }

  tap(): void {
    const { ActId = 0, GroupName = '' } = this.group?.cfg_D ?? {};
    if (ActId < this.current) MsgToast.Show(`${GroupName} 任务全部完成`);
    else if (ActId > this.current) MsgToast.Show(`完成 ${this.previous} 任务解锁`);
  }
}
