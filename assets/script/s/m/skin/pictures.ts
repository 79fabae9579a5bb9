/** The backdrops of the skin pages. */
import { FuncType } from '#s/m/grade/FuncType';

const OF_FAIRIES: number[] = [FuncType.FairyCx, FuncType.FairyBoy, FuncType.YanJa];

export function backdropOf(type: number): string {
  if (OF_FAIRIES.includes(type)) return 'i/m/fayBoy/bg_xiantongpifu';
  return type === FuncType.DrgTrain ? 'i/com/prev/bg_pifu1_banner2' : 'i/com/prev/bg_pifu1_banner';
}
