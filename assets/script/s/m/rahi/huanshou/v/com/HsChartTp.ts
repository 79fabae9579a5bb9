/*
 * Opens a tip that shows a beast's abilities twice: as a radar chart and as a table that splits
 * each one into its parts. Without a beast the same tip describes the kind alone.
 */
import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { inLime } from '#m/uts/tints';
import type { HSData } from '#types/proto';
import { abilityParts } from '../../figures';
import { HSM } from '../../HSM';
import type { Radar } from './Radar';
import { heading, showTable } from './sheet';

/** The abilities of a beast in their parts. */
export class HsChartTp extends CmpBse {
  static Show(kind: number, beast?: HSData): void {
    UIMgr.I.showPrefab('p/m/rahi/huanShou/com/HsChartTp', GmMgr.I.topUI, (node) =>
      node.need('', HsChartTp).init(kind, beast),
    );
  }

  radar!: Radar;
  nLines!: Node;
  rDesc!: RichText;

  init(kind: number, beast?: HSData): void {
    const { SuperEvolutionLock, AbilityType = 0 } = HSM.I.gHSCfg(kind) ?? {};
    this.radar.show(kind, beast);
    // An empty heading must stay empty instead of being wrapped in a colour tag, because showTable
    // drops the columns whose heading is empty. With no beast and no SuperEvolutionLock, just the
    // name and base columns remain.
    showTable(this.nLines, [
      ['能力', '基础', beast ? '天赋' : '', SuperEvolutionLock ? '超进化' : ''].map((text) => text && heading(text)),
      ...abilityParts(kind, beast).map(({ nick, born, gift, evolved }) => [
        `【${nick}】`,
        `${born}`,
        inLime(`+${gift}`),
        inLime(`+${evolved}`),
      ]),
    ]);
    this.rDesc.string = Config.I.Cfg_HS_SkillGroup[AbilityType]?.Desc ?? '';
  }
}
