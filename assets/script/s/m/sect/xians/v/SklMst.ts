import { Label, type Node, RichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { metOrNot } from '#m/uts/tints';
import { AttrModel } from '#s/com/attr/AttrModel';
import { masterCalls } from '../../badges';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { linesOf } from '../../texts';

/** Attack, defence, HP. */
const ORDER = [2, 3, 1];

function drawGrade(block: Node, row: Row<'Cfg_SectMasterLevel_Data'> | undefined, state: string): void {
  block.active = Boolean(row);
  if (!row) return;
  block.need('need', RichText).string = `全身功法+${row.Sect_Min_level}${state}`;
  const set = AttrModel.GetAttribute(row.Skill_Inc_Id);
  set.attrs.sort((a, b) => ORDER.indexOf(a.attrType) - ORDER.indexOf(b.attrType));
  block.need('attrs', Label).string = linesOf(set, '　');
}

/** The master grade: what all the skills together give. */
export class SklMst extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SklMst>({ prefabName: 'p/m/sect/SklMst', title: '功法大师' });
  }

  grade!: Label;
  fight!: Label;
  current!: Node;
  next!: Node;
  btnUp!: Node;
  atTop!: Node;

  override onShow(): void {
    this.addE(EId.On_LevelSectSkillMaster, this.updtUi);
    this.updtUi();
  }

  raise(): void {
    SectN.I.c2sLSSM();
  }

  private updtUi(): void {
    const grade = RoleM.I.d.SectSkillMaster;
    const [now, next] = [grade, grade + 1].map((each) => Config.I.Cfg_SectMasterLevel_Data[each]);
    this.grade.string = `${grade}阶`;
    this.fight.string = `+${AttrModel.GetAttribute(now?.Skill_Inc_Id ?? 0).fightValue}`;
    drawGrade(this.current, now, metOrNot('(已激活)', true));
    drawGrade(this.next, next, metOrNot(`(${SectM.I.getSML()}/${next?.Sect_Min_level})`, masterCalls()));
    this.btnUp.active = Boolean(next);
    this.btnUp.need('red').active = masterCalls();
    this.atTop.active = !next;
  }
}
