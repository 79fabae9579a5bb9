import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import { flash } from '#s/uts/flash';
import type { BodyPart } from '../../body/SkBodM';

const FLASH_FRAME_RATE = 20;

/** The chart of a part of the body: its points, and the lines between them. */
export class LTPIt extends CmpBse {
  modSp!: Sprite;
  lineNd: Sprite[] = [];
  dianNd: Sprite[] = [];
  aniNd: Node[] = [];

  /** How many points were lit when it was last drawn. */
  private iPLD = 0;

  stData(part?: BodyPart, noEffect = false): void {
    this.node.active = part !== undefined;
    if (!part) return;
    const { Id, Active, CurrLevel, CurrMinLevel, MaxLevel } = part;
    const lit = CurrLevel >= MaxLevel ? this.dianNd.length : Active ? CurrMinLevel : 0;
    setSprite(this.modSp, `i/m/skill/lianti/${Config.I.Cfg_RoleBody[Id]?.ImgName ?? ''}`);
    for (const [index, line] of this.lineNd.entries()) setState(line, index >= lit - 1);
    for (const [index, point] of this.dianNd.entries())
      setSprite(point, `i/com/b/ui_kfbz_bm_dian0${index < lit ? 1 : 2}`);
    // A new stage begins with no point lit: then it was the last one.
    const newest = this.aniNd.at(CurrMinLevel - 1);
    if (!noEffect && CurrMinLevel !== this.iPLD && newest) flash(newest, 'e/eqpDev/ui_6052', FLASH_FRAME_RATE);
    this.iPLD = CurrMinLevel;
  }
}
