import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { SkItem } from '#s/com/v/SkItem';
import { BeastM } from '../BeastM';
import { BeastN } from '../BeastN';
import { skillCost } from '../kinds';

/** Raises the skill of one of a beast's parts. */
export class BsSkUp extends WinSm<WinFS1> {
  static Show(beastId: number, part: number): void {
    UIMgr.I.showWinFSmall1<BsSkUp>({ prefabName: 'p/m/role/BsSkUp', title: '凶兽技能' }, beastId, part);
  }

  cell!: SkItem;
  tName!: Label;
  tEffect!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  bUp!: Node;
  nFull!: Node;

  private beastId = 0;
  private part = 0;

  private get pieceName(): string {
    return Config.I.GetCfgItemName(BeastM.I.gPartEquip(this.beastId, this.part));
  }

  override onShow([beastId, part]: number[]): void {
    [this.beastId, this.part] = [beastId, part];
    this.addE(EId.On_Beast, this.draw);
    this.draw();
  }

  raise(): void {
    const skill = BeastM.I.gSkillPart(this.beastId, this.part);
    if (!BeastM.I.gPartEquiped(this.beastId, this.part)) MsgToast.Show(`穿戴${this.pieceName}后可升级`);
    else if (skill && this.cost.ensure()) BeastN.I.cSkillUp(this.beastId, skill.SkillId);
  }

  private draw(): void {
    const model = BeastM.I;
    const skill = model.gSkillPart(this.beastId, this.part);
    if (!skill) return;
    const { Level, MaxLevel, Quality } = skill;
    const isFull = Level >= MaxLevel;
    this.cell.fill({ Icon: skill.IconID, Quality, Level: 0, Active: true });
    showDarkRainBow(`${skill.SkillName}  Lv.${Level}/${MaxLevel}`, this.tName, Quality);
    this.tEffect.string = `提升${this.pieceName}的属性`;
    this.attrs.show(model.gSkillAdd(skill), isFull ? undefined : model.gSkillAdd({ ...skill, Level: Level + 1 }));
    this.nFull.active = isFull;
    this.bUp.active = !isFull;
    this.cost.node.active = !isFull;
    this.cost.setData(skill.NeedItem, skillCost(skill, Level));
  }
}
