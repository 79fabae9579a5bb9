import type { Node } from '#engine';
import { ConsoleWindow } from '#m/battle/dev/ConsoleWindow';
import { CfgBuff } from './CfgBuff';
import { CfgModify } from './CfgModify';
import type { BuffRecord, SkillIds } from './CfgModM';
import { CfgSkill } from './CfgSkill';

export const CFG_TAB = { search: 0, skills: 1, buffs: 2, modify: 3, templates: 4 } as const;

type PageData = SkillIds | BuffRecord;

/** The battle console's configuration browser: finds skills and buffs in the tables. */
export class CusCfg extends ConsoleWindow<PageData> {
  declare static readonly I: CusCfg | null;

  protected override readonly pages = ['CfgSeach', 'CfgSkill', 'CfgBuff', 'CfgModify', 'CfgTemp'].map(
    (page) => `CusCfg/${page}`,
  );

  protected override handOver(page: Node, data: PageData | undefined): void {
    if (!data) return;
    if (typeof data === 'object' && 'Cfg_Buff' in data) {
      page.getComponent(CfgModify)?.BuffInfo(data);
    } else {
      page.getComponent(CfgSkill)?.SKillId(data);
      page.getComponent(CfgBuff)?.BuffId([data].flat());
    }
  }
}
