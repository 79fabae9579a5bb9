import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { Activity } from '#types/proto';

/** A group of the pet master; `comp` once it is cleared. */
export interface PetGroup {
  cfg_D: Row<'Cfg_PetMaster_Data'>;
  comp: boolean;
}

/** The groups of the pet master, and which of them are cleared. */
export class PetMsM extends ModBse {
  static get I(): PetMsM {
    return single(PetMsM);
  }

  /** All groups, whether they are open or not. A group opens when the one before it is cleared. */
  upToplistData(open: readonly Activity[]): PetGroup[] {
    const current = open[open.length - 1]?.ActId ?? 0;
    return Config.I.Cfg_PetMaster_Data.map((cfg_D) => ({ cfg_D, comp: cfg_D.ActId < current }));
  }
}
