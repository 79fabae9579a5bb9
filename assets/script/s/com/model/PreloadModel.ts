/*
 * Turns a fixed list of layouts per function into a list per opening level, which a loader can ask
 * for by a range of levels. `init` joins the list with the function table and must run before
 * `getPrefabsByLv`, which finds nothing until then.
 */
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { single } from '#m/uts/single';

/**
 * `under('role/skill', 'Skill SklOrd')` gives `p/m/role/skill/Skill` and `p/m/role/skill/SklOrd`.
 */
const under = (folder: string, names: string) => names.split(' ').map((name) => `p/m/${folder}/${name}`);

/** The layouts of the functions that open at each level, for a loader that fetches ahead. */
export class PreloadModel {
  static I(): PreloadModel {
    return single(PreloadModel);
  }

  readonly funcId2PrefabArray: Readonly<Record<number, readonly string[] | undefined>> = {
    7: under('role', 'TabEqp'),
    8: under('role/skill', 'Skill SklOrd'),
    9: under('grade', 'GradUI GSkin ShXiDn GraSki GSkin GZhLiD'),
    11: under('role/sheZhu', 'BHItem BHItem GonMin IfGdEp JueXin SheZhI SheZhu TbBiHu TbCuLi TbTaZh TbZhuL'),
    85: under('role/sheHun', 'ShenHunPanel ShenHunTips ShenHunZhanLiDetail'),
    91: under('role/peiYua', 'PeiYua'),
    94: under('role/faBao', 'FBNoIt FBNoIt FaBao InfFB TuJian'),
    110: under('dailyT', 'MasDet MasTsk'),
    441: under('redBag', 'RecRed RedBag RedBgS SenRed'),
  };
  readonly lv2PrefabArray = new Map<number, string[]>();

  init(): void {
    for (const { FuncId, LimitLv } of rowsOf(Config.I.Cfg_Client_Func_Data)) {
      const paths = this.funcId2PrefabArray[FuncId];
      // Functions can share a level, so paths are added to those already there; a plain `set`
      // would keep only the last function's. Functions without a list are passed over.
      if (paths) this.lv2PrefabArray.set(LimitLv, [...(this.lv2PrefabArray.get(LimitLv) ?? []), ...paths]);
    }
  }

  /** Both levels included; the lower levels first. */
  getPrefabsByLv(from: number, to: number): string[] {
    // The map keeps levels in the order in which the table first names them, hence the sort.
    return [...this.lv2PrefabArray]
      .filter(([level]) => from <= level && level <= to)
      .sort(([a], [b]) => a - b)
      .flatMap(([, paths]) => paths);
  }
}
