import type { Label, Node, ProgressBar, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { inGreen, inRed } from '#m/uts/tints';
import { AttrModel } from '#s/com/attr/AttrModel';
import { shareOf } from '#s/com/PrgBase';
import type { CostRow } from '#s/com/v/CostRow';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensureOne } from '#s/m/bag/costs';
import { flash } from '#s/uts/flash';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { masterCalls, skillCalls } from '../../badges';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { linesOf } from '../../texts';
import { SklMst } from './SklMst';
import type { TugItm } from './TugItm';

/** The sect's skills: a ring of slots, the chosen one's next level, and the master grade. */
export class SXianS extends CmpBse {
  cells: TugItm[] = [];
  marker!: Node;
  effect!: Node;
  power!: ZhanLiNode;
  title!: RichText;
  desc!: Label;
  /** Now and next, for a skill that can rise. */
  steps!: Node;
  curLevel!: Label;
  curAttrs!: Label;
  nextLevel!: Label;
  nextAttrs!: Label;
  /** In its place for any other. */
  preview!: Node;
  lockNote!: Label;
  previewAttrs!: Label;
  hint!: RichText;
  cost!: CostRow;
  btnUp!: Node;
  btnLearn!: Node;
  masterGrade!: Label;
  masterBar!: ProgressBar;
  masterText!: Label;
  masterLight!: Node;

  curSkillId = 1;

  override onLoad(): void {
    for (const [at, { node }] of this.cells.entries()) UIMgr.I.clk(node, () => this.choose(at + 1), this);
    this.addEach(
      [EId.On_LevelSectSkill, EId.On_LevelSectSkillMaster, EId.On_Bag_Item_Change, EId.On_SectInfo],
      this.refreshUI,
    );
    this.addE(EId.On_LevelSectSkill, this.pUpAnim);
  }

  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    this.upSectS();
    this.upCenUi();
    this.upSSM();
  }

  learn(): void {
    SectN.I.c2sLSS(this.curSkillId);
  }

  raise(): void {
    const { Id, num } = SectM.I.getSSLC(SectM.I.getSSD(this.curSkillId) + 1);
    if (ensureOne({ id: Id, num })) this.learn();
  }

  openMaster(): void {
    SklMst.Show();
  }

  private choose(skillId: number): void {
    this.curSkillId = skillId;
    this.upCenUi();
  }

  private upSectS(): void {
    const skills = SectM.I.skills.slice(0, this.cells.length);
    for (const [at, skill] of skills.entries()) this.cells[at].setData(skill);
    const powerOf = (id: number) => AttrModel.GetAttribute(SectM.I.getSCD(id)?.SkillIncId ?? 0).fightValue;
    const numFP = skills.reduce((sum, { I, L }) => sum + powerOf(I) * L, 0);
    this.power.init({ numFP, showType: E_ZhanLiShowType.e_hideBtn + E_ZhanLiShowType.e_hideFpTip });
  }

  private upCenUi(): void {
    const model = SectM.I;
    const row = model.getSCD(this.curSkillId);
    const level = model.getSSD(this.curSkillId);
    if (!row) return;
    const slot = this.cells[this.curSkillId - 1].node;
    this.marker.setPosition(slot.x, slot.y);
    const isTop = level >= row.Max_Level;
    const canRise = level > 0 && !isTop;
    const attrsAt = (times: number, separator?: string) =>
      linesOf(AttrModel.GetAttributeTimes(row.SkillBeginId, times), separator);
    this.title.string = level ? `${row.Name} ${inGreen(level)}级` : row.Name;
    this.desc.string = row.Desc;
    this.steps.active = this.cost.node.active = this.btnUp.active = canRise;
    this.preview.active = this.hint.node.active = !canRise;
    this.btnLearn.active = !level;
    for (const button of [this.btnUp, this.btnLearn]) button.need('red').active = skillCalls(row.Id);
    this.lockNote.string = isTop ? '已满级' : '未解锁';
    this.hint.string = isTop ? inRed('已满级') : `仙宗${inGreen(row.Sect_level)}级可解锁`;
    this.previewAttrs.string = attrsAt(isTop ? level : level + 1, '　');
    if (!canRise) return;
    const { Id, num } = model.getSSLC(level + 1);
    this.cost.setData(Id, num);
    this.curLevel.string = `${level}级`;
    this.nextLevel.string = `${level + 1}级`;
    this.curAttrs.string = attrsAt(level);
    this.nextAttrs.string = attrsAt(level + 1);
  }

  private upSSM(): void {
    const grade = RoleM.I.d.SectSkillMaster;
    const sum = SectM.I.getSML();
    const needed = Config.I.Cfg_SectMasterLevel_Data[grade + 1]?.Sect_Min_level;
    this.masterGrade.string = `${grade}阶`;
    this.masterBar.node.active = this.masterText.node.active = needed !== undefined;
    this.masterBar.progress = shareOf(sum, needed ?? 0);
    this.masterText.string = `(${sum}/${needed})`;
    this.masterText.node.color = masterCalls() ? '#46ff69' : '#ff6b62';
    if (masterCalls()) loopOn(this.masterLight, 'e/sect/ui_6404');
    else emptyHolder(this.masterLight);
  }

  private pUpAnim(): void {
    this.effect.setPosition(this.marker.x, this.marker.y);
    flash(this.effect, 'e/com/ui_8006');
  }
}
