import { WorldStrFormat } from '#m/uts/texts';
import { ShenYM } from '../../../ShenYM';

interface OfASide {
  Camp: number;
  XianzongName: string;
  WorldName: string;
  LoginMergeAreaId: number;
  MergeWorldName: string;
}

/** The camp in the inner domain, else the sect, with its world if there is room. */
export function sideName(side: OfASide, withWorld = false): string {
  if (ShenYM.I.isNYStage()) return ShenYM.I.getCampName(side.Camp);
  const { WorldName, LoginMergeAreaId, MergeWorldName, XianzongName } = side;
  return (withWorld ? WorldStrFormat(WorldName, LoginMergeAreaId, MergeWorldName) : '') + XianzongName;
}
