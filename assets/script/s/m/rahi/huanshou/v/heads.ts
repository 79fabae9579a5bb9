/*
 * Draws a beast into a list cell, with its frame, icon, level, name and marks, and sets what a tap
 * does. The caller decides which beast is chosen and what picking means.
 */
import { Label, type Node, Sprite } from '#engine';
import { setTap } from '#m/ui/cells';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { HSData } from '#types/proto';
import { HSM } from '../HSM';

/** Draws a beast into a `BeastHead` of a list. */
export function showHead(cell: Node, beast: HSData, isChosen: boolean, onPick: () => void): void {
  const { Name = '', Quality = 0 } = HSM.I.gHSCfg(beast.IId) ?? {};
  cell.name = `beast${beast.Id}`;
  setSprite(cell.need('cell', Sprite), getBorderImg(Quality));
  setSprite(cell.need('cell/icon', Sprite), `i/m/pHdIcn/${HSM.I.figureOf(beast.IId, beast)}`);
  cell.need('cell/count', Label).string = `Lv.${beast.Lev}`;
  cell.need('cell/chosen').active = isChosen;
  // Compares object identity, so the mark needs the model's own object; a copy with equal data
  // would not match.
  cell.need('cell/attached').active = beast === HSM.I.attached;
  showDarkRainBow(beast.ELev ? `${Name}+${beast.ELev}` : Name, cell.need('name', Label), Quality);
  setTap(cell, onPick);
}
