import { type Label, Layout, type Node, type RichText } from '#engine';
import type { Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { AttrModel } from '#s/com/attr/AttrModel';
import { HeroM } from '#s/m/hero/HeroM';
import type { HeroRecord } from '#s/m/hero/rules';
import { SkillM } from '#s/m/skill/SkillM';
import type { SkinsExtData } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import type { PHrPSk } from './PHrPSk';

/** The tip of a passive skill of another player's hero. */
export class CSkTp4 extends CmpBse {
  static Show(...skill: Parameters<CSkTp4['setData']>): void {
    UIMgr.I.showPrefab('p/m/player/info/CSkTp4', GmMgr.I.topUI, (node) => node.need('', CSkTp4).setData(...skill));
  }

  panel!: Node;
  nameLb!: Label;
  levLb!: Label;
  skilNd!: PHrPSk;
  pryNod!: Node;
  pryRich!: RichText;
  currEffRich!: RichText;
  actNod!: Node;
  actRich!: RichText;

  override onLoad(): void {
    popIn(this.panel);
  }

  setData(row: Row<'Cfg_HeroSkill'>, hero: HeroRecord | undefined, part: number, sknExtD?: SkinsExtData): void {
    const { HeroId, SkillId, AttrId, NeedHeroLevel } = row;
    const level = PInfoM.I.gPSkillLv(HeroId, SkillId);
    const isOpen = Boolean(hero && hero.Lev >= NeedHeroLevel);
    this.nameLb.string = row.SkillName;
    this.levLb.string = String(level || 1);
    this.pryRich.string = AttrModel.GetStr(AttrModel.GetAttribute(AttrId + (level || 1) - 1), 1, '\n');
    this.currEffRich.string = SkillM.I.gDesc(
      SkillId,
      1,
      isOpen && level > 0 ? HeroM.I.gSaintSkAdd(sknExtD, SkillId) : [],
    );
    this.actRich.string = `${PInfoM.I.gHeroCfg(HeroId)?.Name ?? ''}达到${NeedHeroLevel}级`;
    this.actNod.active = !isOpen;
    this.pryNod.active = isOpen;
    this.skilNd.setData(row, hero, part, false, sknExtD);
    Layout.updateTree(this.panel);
  }
}
