import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import type { Companion } from '#s/m/role/ghost/GhostM';
import { COMPANIONS } from '#s/m/role/ghost/ids';
import { PInfoM } from '../../PInfoM';

/** The head of one of another player's spirit companions. */
export class PGhItm extends CmpBse {
  bg!: Sprite;
  icon!: Sprite;
  lv!: Label;
  /** What only an unlocked companion shows. */
  unlock!: Node;
  sel!: Node;
  LabelName!: Label;

  setData({ Zorvan }: Companion, row: Row<'Cfg_Zorvan_Data'>, id: number): void {
    const skin = Config.I.Cfg_Skin_Data[PInfoM.I.gSkinId(ZORVAN_SKINS[id - 1])];
    const [head, { Name }] = skin?.UnlockItem ? [id + COMPANIONS.length, skin] : [id, row];
    setSprite(this.icon, `i/m/role/ghost/head_zorvan/tx_zvfang/zvtx_${head}`);
    setSprite(this.bg, getBorderImg(1));
    this.LabelName.string = Name;
    this.lv.string = `Lv.${Zorvan.Level}`;
    this.unlock.active = Zorvan.Unlock > 0;
    for (const sprite of [this.icon, this.bg]) setState(sprite, !this.unlock.active);
  }
}
