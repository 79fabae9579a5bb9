import type { Node } from '#engine';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { Msg } from '#types/proto';

/** The skin's figure in the light that it has at that step. */
export function showFigureAt(holder: Node, skin: SInfo, { GCGrade: Grade, GCLevel: Level }: ExtRow): void {
  const FuncId = FuncType.FairyBoy;
  const goldCInfo = new Msg.SkinsExtData({ Id: skin.id, FuncId, Status: 1, Grade, Level });
  showSkinFigure(holder, FuncId, { id: skin.id, aId: skin.aId, goldCInfo });
}
