import { type Node, type TouchEvent, v2 } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { RedDot } from '#s/m/redDot/RedDot';
import { GradeM } from '../../GradeM';
import { DeEqIt } from '../cells/DeEqIt';
import { DeSkIt } from '../cells/DeSkIt';

/** A piece above this level and quality can be refined, and carries the badge for that. */
const REFINED_ABOVE = { level: 9, quality: 4 };

/** The four skills and the four pieces of any line. It redraws itself and opens their windows. */
export class LineSlots extends CmpBse {
  btn_skills: Node[] = [];
  btn_equips: Node[] = [];

  FuncType = 0;

  override onLoad(): void {
    this.addEach([EId.On_UserGrade, EId.On_Bag_Item_Change], this.updateSkill);
    this.addEach([EId.On_Bag_Equip_Change, EId.On_OneWearEquip], this.updateEquip);
  }

  stData(type: number): void {
    this.FuncType = type;
    this.updateSkill();
    this.updateEquip();
  }

  onSkill({ currentTarget }: TouchEvent): void {
    const index = this.btn_skills.indexOf(currentTarget);
    Views.DegSkl.Show({ type: this.FuncType }, index);
  }

  onEquip({ currentTarget }: TouchEvent): void {
    const slot = this.btn_equips.indexOf(currentTarget);
    Views.DegEqp.Show({ type: this.FuncType }, slot);
  }

  private updateSkill(): void {
    const model = GradeM.T(this.FuncType);
    const line = model.gGUpData();
    const skills = model.gSkilInf();
    for (const [index, button] of this.btn_skills.entries()) {
      button.active = index in skills;
      if (line && skills[index]) button.need('DeSkIt', DeSkIt).stData(skills[index], line);
    }
  }

  private updateEquip(): void {
    const model = GradeM.T(this.FuncType);
    for (const [index, piece] of model.gEquipInf().entries()) {
      const button = this.btn_equips[index];
      button.need('DeEqIt', DeEqIt).stData(piece, model.gGUpData(), index + 1);
      const { Level = 0, Quality = 0, ObjType } = piece?.cfg_Item ?? {};
      const badge = Level > REFINED_ABOVE.level && Quality > REFINED_ABOVE.quality && model.funcToRedDot(ObjType);
      if (badge) RedDot.Add(badge, button, v2(30, 30));
      else RedDot.Rm(button);
    }
  }
}
