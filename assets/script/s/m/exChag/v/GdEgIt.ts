import type { Label, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { isUnasked, setUnasked } from '#s/com/unasked';
import { PriceTag } from '#s/com/v/PriceTag';
import { ConstItem } from '#s/m/bag/BagM';
import { CrcyN } from '../CrcyN';

/** One exchange of jade for ingots. */
export class GdEgIt extends CmpBse {
  GodNm!: Label;
  GodSp!: Sprite;
  XYLab!: Label;

  private curdata!: Row<'Cfg_DH_D'>;

  /** `position` counts from 1. */
  setdat(row: Row<'Cfg_DH_D'>, position: number): void {
    this.curdata = row;
    this.GodNm.string = `${row.TargetNum}元宝`;
    PriceTag.Show(this.XYLab, ConstItem.Coin3, row.CurrentNum, `×${row.CurrentNum}`);
    setSprite(this.GodSp, `i/m/exChag/img_yuanbaoduihuan${position}`);
  }

  exchange(): void {
    const { Id } = this.curdata;
    const send = () => CrcyN.I.CSExchange(Id);
    const remember = (ticked: boolean) => setUnasked('GdEgIt', ticked);
    const forget = () => remember(false);
    const question = '<color=#8d4a2c>确定消耗</color><color=#ff3e40>仙玉</color><color=#8d4a2c>兑换元宝？</color>';
    if (isUnasked('GdEgIt')) send();
    else Views.RcdTip.Show({ str: question, togCall: remember }, send, forget, forget);
  }
}
