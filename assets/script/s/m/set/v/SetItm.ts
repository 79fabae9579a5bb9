import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import { SetM } from '../SetM';

/** A cell of the collections of heads and frames. */
export class SetItm extends CmpBse {
  selBg!: Node;
  tx!: BgItem;
  title!: Label;
  xxnde!: Node;
  used!: Node;
  sd!: Node;
  dot!: Node;

  private onPick: (() => void) | null = null;

  setIfo(skin: Row<'Cfg_Skin_Data'>, isChosen: boolean, onPick: () => void): void {
    const owned = RoleM.I.UserSkinMap[skin.Id];
    this.onPick = onPick;
    this.node.name = `skin${skin.Id}`;
    this.selBg.active = isChosen;
    this.title.string = skin.Name;
    this.dot.active = SetM.I.canRaise(skin);
    this.xxnde.active = Boolean(owned);
    this.used.active = owned?.W === 1;
    this.sd.active = !owned;
    SetM.I.stSBL(owned?.L ?? 0, this.xxnde);
    this.tx.fill({ IId: skin.UnlockItem, N: 1 }, { needLink: false, needName: false, needNum: false });
  }

  pick(): void {
    this.onPick?.();
  }
}
