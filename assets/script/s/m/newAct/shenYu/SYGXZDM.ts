import { MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { ShenYM } from './ShenYM';
import { SYFB_TYPE, SYFBStage } from './stages';

const OPEN: Record<SYFB_TYPE, SYFBStage[]> = {
  [SYFB_TYPE.GQ]: [SYFBStage.GQ_PREPARE, SYFBStage.GQ],
  [SYFB_TYPE.TG]: [SYFBStage.TG_PREPARE, SYFBStage.TG],
};

/** The two dungeons as their entrance shows them. */
export class SYGXZDM {
  static get I(): SYGXZDM {
    return single(SYGXZDM);
  }

  init(): void {}

  /** The dungeon's entrance on the map can be used. */
  isShowGoBtn = (kind: SYFB_TYPE) => OPEN[kind].includes(ShenYM.I.getSYFBStage());
  isShowGoBtnRed = (kind: SYFB_TYPE) => this.isShowGoBtn(kind);
}

export const sayWhyShut = (isOuter: boolean) => MsgToast.Show(isOuter ? '活动未开启' : '活动已结束');
