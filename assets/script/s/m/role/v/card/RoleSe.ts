import { Label, type Node, type ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, RoleMD } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { AttrName, attrKey } from '#s/com/attr/attrKinds';
import { rebirthText } from '../../levelText';
import { PERCENT_TYPES, SHEET } from './sheetLines';

/** The attribute sheet: every fight attribute of a role, the own or another's. */
export class RoleSe extends CmpBse {
  /** Without a user id the role is the own. */
  static Show(record: RoleAttrs, role: RoleM, userId?: number): void {
    UIMgr.I.showPrefab('p/m/role/RoleSe', GmMgr.I.topUI, (node) => {
      const sheet = node.need('', RoleSe);
      const fill = () => sheet.fill(record, role, userId);
      if (role === RoleM.I) E.I.addE(EId.On_RoleAttr_Change, fill, sheet);
      fill();
    });
  }

  txt1!: Label;
  /** In the order of `SHEET`. */
  lines: Node[] = [];
  expNode!: Node;
  expBar!: ProgressBar;
  explbl!: Label;

  private fill(record: RoleAttrs, role: RoleM, userId?: number): void {
    this.txt1.string = `等级：${role.getLevel()}级 ${rebirthText(role)}`;
    for (const [index, type] of Object.values(SHEET).flat().entries()) {
      const field = RoleMD.AttrType[type];
      const value = Number(field && record[field]) || 0;
      const amount = this.lines[index].need('value', Label);
      this.lines[index].need('name', Label).string = `${AttrName[attrKey(type)]}：`;
      amount.string = PERCENT_TYPES.includes(type) ? `${value / 100}%` : String(value);
      amount.node.color = value ? this.color_g : '#a87a4c';
    }
    const { UserId, Exp } = RoleM.I.d;
    const needed = Config.I.Cfg_RoleLevel_Data[RoleM.I.getLevel()]?.Exp;
    this.expNode.active = !userId || userId === UserId;
    this.expBar.progress = needed ? Math.min(1, Exp / needed) : 1;
    this.explbl.string = needed ? `${ConvertNum(Exp)}/${ConvertNum(needed)}` : '已满级';
  }
}
