import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/AttrModel';
import { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { FuncType } from '#s/m/grade/FuncType';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';

export interface Heading {
  level: number;
  fightValue: number;
  quality: number;
  name: string;
  grade?: number;
  stars?: number;
}

/** Base of the pages of one partner kind: the figure under its heading, and the skills of a skin beside it. */
export abstract class PartnerPage extends CmpBse {
  aniNod!: Node;
  batNod!: ZhanLiNode;
  quaSp!: Sprite;
  namLbl!: Label;
  lvLbl1!: Label;
  jieLbl!: Label;
  staLbl!: Label;
  /** The awakening or talent skill. */
  nSkinSkill!: Node;
  awakeSkl!: SkItem;
  awakeNam!: Label;
  xianSp!: Node;
  /** The skill that a skin's extension grants. */
  singleSkill!: Node;

  /** Follows every reply about its kind. */
  abstract follow(): void;

  /** Breaks the fight value down. */
  abstract shwTip(): void;

  refInf({ level, fightValue, quality, name, grade = -1, stars = 0 }: Heading, hasDetails = true): void {
    const facts = [
      [this.lvLbl1, level > 0 && `Lv.${level}`],
      [this.jieLbl, grade > -1 && `${grade}阶`],
      [this.staLbl, stars > 0 && `${stars}星`],
    ] as const;
    for (const [label, text] of facts) Object.assign(label, { string: text || '' }).node.active = Boolean(text);
    this.batNod.show(fightValue, hasDetails && fightValue > 0 && (() => this.shwTip()));
    this.quaSp.node.active = quality > 0;
    if (quality > 0) this.showBadge(quality);
    showRainBowStr(name, this.namLbl, quality);
    if (!quality) this.namLbl.node.color = '#f3f049';
  }

  protected showBadge(quality: number): void {
    setSprite(this.quaSp, gSkinR(quality));
  }

  upSXSkl(skin: SInfo | undefined, type: number): void {
    const skill = skin?.goldCInfo && SkinM.I.gFairyMarsNorSkill(skin.goldCInfo, type);
    this.singleSkill.active = Boolean(skill?.curIcon);
    if (!skin || !skill) return;
    this.singleSkill.need('skill/SkItem', SkItem).fill({ Icon: skill.curIcon, Quality: skill.qua, Lock: !skill.state });
    setTap(this.singleSkill, () => Views.FextSkt.Show(skill, skin, type));
  }

  protected showSets(sets: Record<string, Attribute | null | undefined>): void {
    Views.AttrDetail.Show(Object.values(sets), '为角色加成属性', Object.keys(sets));
  }

  /** The reply opens the line's window. */
  protected askLine(type: FuncType): void {
    PInfoN.I.C2SOtherInfoGradeInfo(PInfoM.I.userId, type);
  }
}
