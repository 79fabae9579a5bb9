import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { getQualityName } from '#m/uts/colors';
import { SetGrey } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { CostRow } from '#s/com/v/CostRow';
import type { FoldTree } from '#s/com/v/FoldTree';
import { ensure } from '#s/m/bag/costs';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { costsIn, levelOf } from '../soulCosts';
import { linesOf, nameSoul } from './words';

const RESOLVES_FROM = 5;

/** The synthesis page: two souls and a material make a better soul. */
export class SwdHHC extends CmpBse {
  tree!: FoldTree;
  result!: Node;
  holders!: Node;
  cost!: CostRow;
  BtnComb!: Node;
  btn_CJ!: Node;

  private select_id = 0;
  /** Souls of syntheses that wait for their reply, so that the next tap takes others. */
  private readonly spent = new Set<string>();

  override start(): void {
    const model = SwordM.I;
    this.tree.onChoose = (id) => this.updateNeedItem(id);
    this.tree.prefer = ([quality]) => {
      const ids = model.getHeCheng().find((group) => group.quality === quality)?.ids ?? [];
      if (ids.includes(this.select_id)) return this.select_id;
      return model.isUnlockById(ids[0]) ? ids[0] : null;
    };
    this.tree.drawLeaf = (row, id) => SetGrey(row.need('off'), !model.isUnlockById(id));
    this.addEach([EId.On_Bag_Item_Change, EId.On_S2CSwordSoulEquip], () => this.updateNeedItem(this.select_id));
    for (const [at, holder] of this.holders.children.entries()) {
      UIMgr.I.clk(
        holder.need('SpriteAdd'),
        () => Views.ItemSourcePanel.Show(model.recipeSouls(this.select_id)[at].id),
        this,
      );
    }
    this.updateNeedItem(this.findCanSynth(), true);
  }

  on_synth_clicked(): void {
    const model = SwordM.I;
    const parts = model.recipeSouls(this.select_id, this.spent);
    const ids = parts.flatMap(({ soul }) => soul?.itemData.Id ?? []);
    if (!this.select_id) MsgToast.Show('请选择需要合成的圣魂');
    else if (ids.length < parts.length) MsgToast.Show('合成所需剑魂不足');
    else if (!this.cost.node.active || ensure(this.cost.amount, showSources)) {
      for (const id of ids) this.spent.add(id);
      SwordN.I.c_C2SSwordSoulHeCheng(this.select_id, ids, () => {
        for (const id of ids) this.spent.delete(id);
      });
    }
  }

  onResolve(): void {
    Views.SwrdFJ.Show();
  }

  /** The soul to open on: the first that can be made, else the first of all. */
  private findCanSynth(): number {
    const ids = SwordM.I.getHeCheng().flatMap((group) => group.ids);
    return ids.find((id) => SwordM.I.getCanSynthById(id)) ?? ids[0] ?? 0;
  }

  private updateNeedItem(soulId: number, unfolds = false): void {
    const model = SwordM.I;
    const twigs = model.getHeCheng().map(({ quality, ids }) => {
      const children = ids.map((id) => ({
        id,
        text: Config.I.GetCfgItem(id)?.Name ?? '',
        marked: model.getCanSynthById(id),
      }));
      return {
        id: quality,
        text: `${getQualityName(quality)}品`,
        children,
        marked: children.some(({ marked }) => marked),
      };
    });
    this.select_id = soulId;
    this.tree.show(twigs, unfolds ? soulId : undefined);
    const recipe = Config.I.Cfg_SwordSoul_HeCheng_Data[soulId];
    if (!recipe) return;
    const [material] = costsIn(recipe.Qualit);
    this.cost.node.active = !!material;
    if (material) this.cost.setData(material.id, material.num);
    this.drawSoul(this.result, soulId, model.getSyncLev(soulId));
    showEach(this.holders, model.recipeSouls(soulId).slice(0, this.holders.childrenCount), (holder, { id, soul }) => {
      this.drawSoul(holder, id, soul ? levelOf(soul.itemData) : 1);
      SetGrey(holder.need('cell'), !soul);
      holder.need('SpriteAdd').active = !soul;
      holder.need('inlaid').active = !!soul && model.isInlaid(soul);
    });
    this.BtnComb.need('red').active = model.getCanSynthById(soulId);
    this.btn_CJ.active = (Config.I.GetCfgItem(soulId)?.Quality ?? 0) >= RESOLVES_FROM;
  }

  private drawSoul(node: Node, IId: number, level: number): void {
    BgItem.of(node.need('cell'))?.fill({ IId }, BARE);
    nameSoul(node.need('card/name', Label), IId, ` Lv.${level}`);
    node.need('card/attrs', Label).string = linesOf(SwordM.I.getSwordSoulAttr(IId, level));
  }
}
