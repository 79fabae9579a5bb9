import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import type { SkillRecord } from '../../SkillM';

/** The mode that shows the demon king's addition in place of the level. */
const DEMON_GATE = 1;
const USUAL_DOMAIN_BONUS = 5;

/** What a buff does. */
export class BuffTp extends CmpBse {
  static Show(buff: SkillRecord | null | undefined, mode = 0): void {
    UIMgr.I.showPrefab('p/m/skill/buff/BuffTp', GmMgr.I.topUI, (node) => node.need('', BuffTp).stData(buff, mode));
  }

  iconNd!: SkItem;
  nameLb!: Label;
  lab_lvName!: Label;
  levLb!: Label;
  descLb!: Label;

  stData(buff: SkillRecord | null | undefined, mode = 0): void {
    if (!buff) {
      this.colse();
      return;
    }
    const isOfGate = mode === DEMON_GATE;
    this.iconNd.fill({ ...buff, Level: 0 });
    showDarkRainBow(buff.Name, this.nameLb, buff.Quality);
    this.lab_lvName.string = isOfGate ? '当前：' : '等级：';
    this.levLb.string = String(isOfGate ? YMBatM.I.gYWAddition() : buff.Level);
    this.descLb.string = buff.Desc.replaceAll('{0}', String(ShenYM.I.buffs.gFightBuffValue() || USUAL_DOMAIN_BONUS));
  }
}
