import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import { FunOpnM } from '../../FunOpnM';
import { GiftState } from '../../kinds';

/** A function of the preview list, with the state of its gift. */
export class FunOIt extends CmpBse {
  title!: Label;
  icon!: Sprite;
  lingNd!: Node;
  noLing!: Node;
  canLig!: Node;
  redRNd!: Node;
  selNd!: Node;

  private funCfg!: Row<'Cfg_Client_Fn'>;

  stData(row: Row<'Cfg_Client_Fn'>, isChosen: boolean): void {
    const state = FunOpnM.I.gState(row.ID);
    this.funCfg = row;
    this.title.string = row.Decs;
    setSprite(this.icon, `i/m/funOpn/${row.PicId}`);
    setState(this.icon, state === GiftState.notReached);
    this.noLing.active = state === GiftState.notReached;
    this.canLig.active = this.redRNd.active = state === GiftState.claimable;
    this.lingNd.active = state === GiftState.claimed;
    this.selNd.active = isChosen;
  }

  onTap(): void {
    E.I.onE(EId.On_FunIconSel, this.funCfg);
  }
}
