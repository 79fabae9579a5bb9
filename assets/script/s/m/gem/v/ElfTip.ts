import { act, type Label, type Node, type RichText } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { CardFn } from '#s/m/pgCard/ids';
import { GemM } from '../GemM';
import { askToRenewGuard, mayRenewGuard } from '../renewal';
import { attrLine, showOnTop } from './tips';

const EXPIRED = 1;
const SECONDS_A_TURN = 5;

/** Presents the guard spirit when it is given, and offers its renewal when it has run out. */
export class ElfTip extends CmpBse {
  static Show(hasRunOut: boolean): void {
    showOnTop('p/m/gem/com/ElfTip', ElfTip, (tip) => tip.setd(hasRunOut ? EXPIRED : 0));
  }

  rays!: Node;
  figure!: Node;
  cell!: BgItem;
  Ric_Cnt!: RichText;
  term!: Label;
  buttonText!: Label;

  private type = 0;

  setd(type: number): void {
    const hasRunOut = type === EXPIRED;
    this.type = type;
    this.term.string = hasRunOut ? '已过期' : '7天有效期';
    this.term.node.color = hasRunOut ? '#ff3e40' : '#46ff69';
    this.buttonText.string = hasRunOut && !Game.I.paymentsAreOff ? '续费精灵' : '获取精灵';
  }

  override start(): void {
    const { id } = GemM.I.gGuard();
    const { attrs } = AttrModel.GetAttribute(Config.I.GetCfgItem(id)?.AttrId ?? 0);
    this.cell.fill({ IId: id }, BARE);
    this.Ric_Cnt.string = attrs.map((attr) => attrLine(attr, '#f3f049')).join('\n');
    this.rays.runAction(act.repeatForever(act.rotateBy(SECONDS_A_TURN, -360)));
    AiaCfg.I.showEffect('e/gem/gadElf/ui_6430', this.figure, 'loop');
  }

  take(): void {
    if (this.type === EXPIRED && mayRenewGuard()) {
      askToRenewGuard(() => this.isValid && this.colse());
      return;
    }
    if (this.type === EXPIRED) Link.I.To(CardFn.week);
    else Views.FayGet.Show(Number(Config.I.Cfg_Config_Data.GuardAnim), 1);
    this.colse();
  }
}
