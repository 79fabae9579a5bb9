import { type Label, type Node, type Sprite, v2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { SetGrey, setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';

const EFFECT = 'e/eqpDev/ui_8064';
/** The cell has its first star in the corner. */
const ABOVE_STARS = v2(52, 53);

/** One part of a holy mark: the relic in it, and how far the part is strengthened. */
export class SWSlot extends CmpBse {
  cell!: BgItem;
  iEmpty!: Sprite;
  nAdd!: Node;
  nLevel!: Node;
  tLevel!: Label;
  tStrength!: Label;
  nCap!: Node;
  tName!: Label;
  nEffect!: Node;

  private markId = 0;
  private part = 0;

  /** `isCapped`: only a better relic lets it grow further. */
  fill(markId: number, part: number, isCapped: boolean): void {
    const model = ShengWM.I;
    [this.markId, this.part] = [markId, part];
    const { Name = '', PicID = '' } = model.getShengWPosInfo(part) ?? {};
    const relic = model.wornIn(markId, part);
    const spare = model.getShengWBagByPart(part).length > 0;
    this.cell.fill(relic?.itemData, { ...BARE, needLink: false });
    this.iEmpty.node.active = !relic;
    if (!relic) setSprite(this.iEmpty, `i/m/bag/itIcon/${PicID}`);
    SetGrey(this.iEmpty.node, true);
    this.nAdd.active = !relic && spare;
    this.nLevel.active = !!relic;
    this.tLevel.string = `${relic?.cfg_Item.Level ?? 0}阶`;
    this.tStrength.string = relic ? `+${model.getData(markId)?.equipMap[part]?.SL ?? 0}` : '';
    this.nCap.active = !!relic && isCapped;
    this.tName.string = Name;
    RedDot.Add(RId.ShengW_Frame_Pos1 + part - 1, this.node, ABOVE_STARS);
  }

  shine(): void {
    AiaCfg.I.showEffect(EFFECT, this.nEffect);
  }

  onTap(): void {
    const model = ShengWM.I;
    const { markId, part } = this;
    const worn = model.wornIn(markId, part);
    const best = model.getMaxShengWByPart(part);
    if (worn) Views.InfEqpG.Show(worn, 0, null);
    else if (!best) showSources(model.getShengWPosInfo(part)?.Id ?? 0);
    else if (!model.isActiveShengH(markId)) MsgToast.ShowWithColor('圣痕未激活');
    else ShengWN.I.c_WearShengW(best.itemData.Id, markId, part);
  }
}
