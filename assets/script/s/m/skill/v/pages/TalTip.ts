import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { CostRow } from '#s/com/v/CostRow';
import type { SkItem } from '#s/com/v/SkItem';
import { flash } from '#s/uts/flash';
import { type TalentRecord, TaletM } from '../../talent/TaletM';
import { TaletN } from '../../talent/TaletN';

/** One talent: what it gives now and next, and its learning or raising. */
export class TalTip extends CmpBse {
  static Show(talent: TalentRecord): void {
    UIMgr.I.showPrefab('p/m/skill/talent/TalTip', GmMgr.I.topUI, (node) => node.need('', TalTip).stData(talent));
  }

  icon!: SkItem;
  aniNd!: Node;
  nameLb!: Label;
  level!: Label;
  now!: Label;
  next!: Label;
  cost!: CostRow;
  button!: Node;
  buttonText!: Label;
  reason!: Label;

  private talentId = 0;

  override onLoad(): void {
    this.addE(EId.On_Role_Talent_Change, () => this.stData(TaletM.I.talent(this.talentId)));
  }

  stData(talent?: TalentRecord): void {
    if (!talent) {
      this.colse();
      return;
    }
    const { Id, Name, Quality, Level, Active, Lock, Desc, NeedLevel, next } = talent;
    const mayRise = !Lock && next !== undefined;
    this.talentId = Id;
    this.icon.fill({ ...talent, Level: 0, Active: true, Lock: false });
    showDarkRainBow(Name, this.nameLb, Quality);
    this.level.string = Active ? `等级：${Level}` : '尚未领悟';
    this.now.string = Active ? Desc : '无';
    this.next.string = next?.Desc ?? '无';
    this.cost.node.active = this.button.active = mayRise;
    this.reason.node.active = !mayRise;
    this.reason.string = Lock ? `天赋等级达到${NeedLevel}级开启` : '已达到最高等级';
    this.buttonText.string = Active ? '升级' : '领悟';
    if (next) this.cost.setData(next.cost.id, next.cost.num);
  }

  raise(): void {
    if (this.cost.ensure()) TaletN.I.cTalentUp(this.talentId, () => this.isValid && flash(this.aniNd, 'e/com/ui_8006'));
  }
}
