import { WorldStrFormat } from '#m/uts/texts';
import { ShenYM } from '../../../ShenYM';

interface OfASide {
  Camp: number;
  XianzongName: string;
  WorldName: string;
}

/** The camp in the inner domain, else the sect, with its world if there is room. */
export const sideName = ({ Camp, XianzongName, WorldName }: OfASide, withWorld = false): string =>
  ShenYM.I.isNYStage() ? ShenYM.I.getCampName(Camp) : (withWorld ? WorldStrFormat(WorldName) : '') + XianzongName;
