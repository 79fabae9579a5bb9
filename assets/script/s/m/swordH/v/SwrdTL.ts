import { Label, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { showRainBowStr } from '#m/uts/rainbow';
import { metOrNot } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { stepRow } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { drawStars, SwdTLI } from './SwdTLI';

/** The catalogue page: spare souls raise their kind by stars and grades. */
export class SwrdTL extends CmpBse {
  power!: ZhanLiNode;
  list!: List;
  cell!: BgItem;
  title!: Label;
  stars!: Node;
  attrs!: AttrBlock;
  NodeNoFull!: Node;
  needCell!: BgItem;
  num!: RichText;
  BtnUp!: Node;
  SpriteFull!: Node;
  BtnMaster!: Node;
  LabelLv!: Label;

  private show_ids: number[] = [];
  private select_id = 0;

  override start(): void {
    const model = SwordM.I;
    const steps = [EId.On_S2CSwordSoulStarUp, EId.On_S2CSwordSoulStarDown, EId.On_S2CSwordSoulStrength];
    this.addEach(steps, () => model.updateAttrInfo());
    const changes = [EId.On_Bag_Item_Change, EId.On_S2CSwordSoulEquip, EId.On_SwordSoul_GetAttr];
    this.addEach([...steps, ...changes], this.updateSelectInfo);
    this.addE(EId.On_S2CSwordSoulStarUp, ({ ItemIId }) => this.tellStep(ItemIId));
    RedDot.Add(RId.SwdTL_BtnMaster, this.BtnMaster);
    this.show_ids = model.catalogueIds();
    const first = Math.max(
      0,
      this.show_ids.findIndex((id) => model.canStarUp(id)),
    );
    this.select_id = this.show_ids[first] ?? 0;
    this.updateSelectInfo();
    this.list.scrollTo(first, 0);
    model.updateAttrInfo();
  }

  renderKind(cell: Node, index: number): void {
    const id = this.show_ids[index];
    const choose = () => {
      this.select_id = id;
      this.updateSelectInfo();
    };
    cell.name = `kind${id}`;
    cell.need('', SwdTLI).updateShow(id, id === this.select_id);
    setTap(cell, choose);
  }

  onUp(): void {
    if (SwordM.I.canStarUp(this.select_id)) SwordN.I.c_C2SSwordSoulStarUp(this.select_id);
    else Views.ItemSourcePanel.Show(this.select_id);
  }

  on_down_clicked(): void {
    if (SwordM.I.getTlLevelId(this.select_id) > 0) Views.SwrdCJ.Show(this.select_id);
    else MsgToast.Show('当前剑魂不可拆解');
  }

  onMaster(): void {
    Views.SwrdMst.Show();
  }

  private tellStep(soulId: number): void {
    MsgToast.Show(SwordM.I.getTlStarByTlId(SwordM.I.getTlLevelId(soulId)) === 0 ? '升阶成功' : '升星成功');
  }

  private updateSelectInfo(): void {
    const model = SwordM.I;
    const IId = this.select_id;
    const step = model.getTlLevelId(this.select_id);
    const Level = model.getTlLevelByTlId(step);
    const Star = model.getTlStarByTlId(step);
    const { NeedItem = 0 } = stepRow(step) ?? {};
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(IId) ?? {};
    const isFull = model.isTlFullById(step);
    const canUp = model.canStarUp(IId);
    const btnCallFunc = () =>
      model.getTlsByLevelId(1).length
        ? Views.SwAddP.Show([...model.getTuluGuaJiAttrs(), ...model.getServerTuluAttrs()], true)
        : MsgToast.Show('请先提升剑魂等阶');
    this.power.init({ numFP: model.serverTuluFV, btnCallFunc });
    this.list.numItems = this.show_ids.length;
    this.LabelLv.string = `${model.getTlStrengthLv()}阶`;
    for (const cell of [this.cell, this.needCell]) cell.fill({ IId }, BARE);
    showRainBowStr(`${Name} ${Level}阶`, this.title, Quality);
    drawStars(this.stars, Star);
    this.attrs.show(model.getTlAttr(IId, step), isFull ? null : model.getTlAttr(IId, step + 1));
    this.NodeNoFull.active = !isFull;
    this.SpriteFull.active = isFull;
    this.num.string = `${metOrNot(model.spareCount(IId), canUp)}/${NeedItem}`;
    this.BtnUp.need('Label', Label).string = Star === model.getMaxStar() ? '升阶' : '升星';
    this.BtnUp.need('red').active = canUp;
  }
}
