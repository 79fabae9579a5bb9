import { Label, type Node, type RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { SkillInfo } from '#s/m/fairy/records';
import { FuncType } from '#s/m/grade/FuncType';
import { gSkinExtCurCfg } from '#s/m/skin/extensions';
import { SkinM } from '#s/m/skin/SkinM';
import type { SkinsExtData } from '#types/proto';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { hasReached, saintRows, saintStep } from '../../saints';

/** A hero's active skill, with all that his saint adds to his skills. */
export class SntSTp extends CmpBse {
  static Show(skill: SkillInfo, other = 0): void {
    UIMgr.I.showPrefab('p/m/hero/SntSTp', GmMgr.I.topUI, (node) => node.need('', SntSTp).upUi(skill, other));
  }

  sName!: Label;
  lev!: Label;
  sIcon!: Sprite;
  sknExtIcon!: Sprite;
  proDesc!: RichText;
  baseDesc!: RichText;
  addList!: Node;
  /** The holders of `baseDesc` and `addList`. */
  saintBlocks: Node[] = [];

  private saint?: SkinsExtData;
  private other = 0;

  private get heroId(): number {
    return Config.I.Cfg_Skin_Data[this.saint?.Id ?? 0]?.BelongToId ?? 0;
  }

  override onLoad(): void {
    this.addE(EId.On_Hero_SaintSkillLev, ({ HeroId }) => HeroId === this.heroId && this.drawSkills());
  }

  upUi({ iconId, name, level, Desc, skinExtInfo }: SkillInfo, other = 0): void {
    const saint = skinExtInfo?.Status ? skinExtInfo : undefined;
    this.saint = saint;
    this.other = other;
    setSprite(this.sIcon, `i/m/sklIcn/sklIcn/${iconId}`);
    this.sName.string = name;
    this.lev.string = `${level}`;
    this.proDesc.string = Desc;
    for (const node of [...this.saintBlocks, this.sknExtIcon.node]) node.active = Boolean(saint);
    if (!saint) return;
    SkinM.I.skinExtIcon(this.sknExtIcon, saint.Grade, FuncType.HeroSknExt);
    const steps = saintRows(saint.Id).filter(({ ShowSkilDesc }) => ShowSkilDesc);
    showEach(this.addList, steps, (cell, row) => {
      const line = Object.assign(cell, { color: hasReached(saint, row) ? '#46ff69' : '#a9b4b4' });
      line.need('', Label).string = `[${saintStep(row.GCGrade, row.GCLevel)}] ${row.ShowSkilDesc.split('|')[0]}`;
    });
    this.drawSkills();
    if (!other) HeroN.I.sBondSkill(this.heroId);
  }

  private drawSkills(): void {
    const { heroId: HeroId, other, saint } = this;
    const row = saint && gSkinExtCurCfg(saint);
    const known = other ? HeroM.I.viewed.heroOf(HeroId) : HeroM.I.bondSkillMap.get(HeroId);
    const text = row && HeroM.I.gHeroSaintSkill({ HeroId, Skills: known?.Skills ?? [] }, row, other);
    this.baseDesc.string = text?.trimEnd() ?? '提升武圣等级后获得加成';
  }
}
