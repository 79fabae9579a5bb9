/*
 * Builds the whole table once on load, with a row for each configured breeding star. A row holds
 * the cooldown cut and then the chance gains that starGains returns for that star.
 */
import type { Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { inLime } from '#m/uts/tints';
import { starGains } from '../../figures';
import { HSM } from '../../HSM';
import { heading, showTable } from './sheet';

const NOTHING = '无加成';

/** What each breeding star takes off the cooldown and adds to the chance of the best eggs. */
export class HsEggTips extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/rahi/huanShou/com/HsEggTips', GmMgr.I.topUI);
  }

  nLines!: Node;

  override onLoad(): void {
    // These headings are matched to the gains by position alone, so the config's keys and the
    // results of starGains must run in the same order.
    const groups = Object.keys(Config.I.Cfg_HS_FanZhiQuality).map((rarity) => `${HSM.I.HSRarityMap[rarity]}繁殖`);
    const lines = rowsOf(Config.I.Cfg_HS_FanZhiStar).map(({ Star, ReduceTime }) => [
      `${Star}星`,
      ReduceTime ? inLime(`-${ReduceTime / 100}%`) : NOTHING,
      ...starGains(Star).map(({ eggId, gain: points }) => {
        const { Name = '', Quality = 0 } = Config.I.GetCfgItem(eggId) ?? {};
        return points ? `${getRainBowStrQ(Name, Quality)}\n${inLime(`+${points}%`)}` : NOTHING;
      }),
    ]);
    showTable(this.nLines, [['星级', '冷却', ...groups].map(heading), ...lines]);
  }
}
