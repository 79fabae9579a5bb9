import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { GradeM } from '#s/m/grade/GradeM';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { type Companion, GhostM } from '../GhostM';
import { COMPANIONS } from '../ids';

/** One companion's head in the header. */
export class GhtItm extends CmpBse {
  bg!: Sprite;
  icon!: Sprite;
  lv!: Label;
  /** What only an active companion shows. */
  unlock!: Node;
  inBattle!: Node;
  sel!: Node;
  redot!: Node;
  LabelName!: Label;

  setData({ Zorvan }: Companion, row: Row<'Cfg_Zorvan_Data'>, id: number): void {
    const worn = Config.I.Cfg_Skin_Data[GradeM.I.gSkinId(ZORVAN_SKINS[id - 1])];
    const skin = worn?.UnlockItem ? worn : undefined;
    setSprite(this.icon, `i/m/role/ghost/head_zorvan/tx_zvfang/zvtx_${skin ? id + COMPANIONS.length : id}`);
    setSprite(this.bg, getBorderImg(1));
    for (const sprite of [this.icon, this.bg]) setState(sprite, !Zorvan.Unlock);
    this.LabelName.string = (skin ?? row).Name;
    this.lv.string = `Lv.${Zorvan.Level}`;
    this.unlock.active = Zorvan.Unlock > 0;
    this.inBattle.active = GhostM.I.zvNetData.BattleId === id;
    this.sel.active = GhostM.I.currIdx === id - 1;
  }
}
