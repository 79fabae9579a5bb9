import { instantiate, Label, type Node, type Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { payFor } from '#s/m/exChag/payFor';
import { CHANNEL_RULES } from '#s/m/pt/ids';
import { RedPkgM } from '#s/m/pt/RedPkgM';

const BADGED = [5, 10];

/** The recharges that bring a red packet. */
export class QQRedPkg extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/pt/redBag/RedBag', GmMgr.I.topUI);
  }

  tierBox!: Node;
  template!: Node;
  needLb!: Label;
  packetLb!: Label;
  leastLb!: Label;
  multiple!: Sprite;
  private tier?: Row<'Cfg_QQRedPkg'>;

  override start(): void {
    this.addE(EId.On_S2CRedBag, this.buildTiers);
    this.buildTiers();
  }

  uptUI(id = 1): void {
    const tier = Config.I.Cfg_QQRedPkg[id];
    if (!tier) return;
    this.tier = tier;
    for (const toggle of this.tierBox.children) toggle.need('checkmark').active = toggle.name === String(id);
    this.needLb.string = String(tier.NeedRMB);
    this.packetLb.string = `${tier.RedPkgRMB}元`;
    this.leastLb.string = `${Math.floor(tier.MinGetRMB / 10) / 10}元`;
    this.multiple.node.active = BADGED.includes(tier.Multiple);
    if (this.multiple.node.active) setSprite(this.multiple, `i/m/pt/redBag/img_${tier.Multiple}bei`);
  }

  buy(): void {
    if (this.tier) payFor(this.tier.GoodsId);
  }

  showRules(): void {
    if (this.tier) Views.Resume.Show(Config.I.getMsgC(CHANNEL_RULES.redBag, this.tier.NeedRMB));
  }

  private buildTiers(): void {
    const tiers = RedPkgM.I.redBagDt.flatMap((id) => Config.I.Cfg_QQRedPkg[id] ?? []);
    this.tierBox.clearChildren();
    for (const { Id, NeedRMB } of tiers) {
      const toggle = instantiate(this.template);
      toggle.name = String(Id);
      toggle.active = true;
      for (const face of ['Background', 'checkmark']) toggle.need(`${face}/Label`, Label).string = `${NeedRMB}元红包`;
      this.tierBox.addChild(toggle);
      UIMgr.I.clk(toggle, () => this.uptUI(Id), this);
    }
    this.tier = tiers.find(({ Id }) => Id === this.tier?.Id) ?? tiers[0];
    if (this.tier) this.uptUI(this.tier.Id);
  }
}
