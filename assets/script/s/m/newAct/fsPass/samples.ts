import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { FESTIVAL_PASS } from '#table/festivalPass';
import { FSAct } from './v/FSAct';
import { FSActv } from './v/FSActv';
import { FSAtTp } from './v/FSAtTp';
import { FSLvUp } from './v/FSLvUp';
import { FSPsAl } from './v/FSPsAl';
import { PSBuyL } from './v/PSBuyL';
import { PSPRwd } from './v/PSPRwd';

const query = { veteran: 1, day: 92 };
const { season, stage } = FESTIVAL_PASS;

/** The popups tell of the pass whose page is open. */
function overPage(show: (actId: number) => void, actId = season.page): void {
  const context = {};
  const shown = () => {
    E.I.remE(EId.On_FsPassData, shown, context);
    show(actId);
  };
  E.I.addE(EId.On_FsPassData, shown, context);
  openActivity(actId);
}

export default {
  FSPass: { query, open: () => openActivity(season.page) },
  FSPass_stage: { query, open: () => openActivity(stage.page) },
  FSTask: { query, open: () => openActivity(season.tasks) },
  FSActv: { query, open: () => overPage(FSActv.Show) },
  FSAtTp: { query, open: () => overPage(FSAtTp.Show) },
  PSPRwd: { query, open: () => overPage(PSPRwd.Show) },
  PSBuyL: { query, open: () => overPage(PSBuyL.Show) },
  FSPsAl: { query, open: () => overPage(FSPsAl.Show) },
  FSAct: { query, open: () => overPage(FSAct.Show) },
  FSLvUp: { query, open: () => overPage(FSLvUp.Show, stage.page) },
} satisfies Samples;
