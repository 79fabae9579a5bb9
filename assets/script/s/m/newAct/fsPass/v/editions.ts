import { UIACTTYPE } from '../kinds';

/** How an edition looks, and what it calls its things. */
export interface Edition {
  title: string;
  /** What it counts by. */
  period: string;
  scenery: string;
  /** Beside the level, and on the rows of free and paid prizes. */
  emblem: string;
  free: string;
  paid: string;
  activate: string;
  activation: string;
  grandPrize: string;
  effect: string;
}

const SEASON = 'i/m/newAct/fsPass/';
const STAGE = 'i/m/newAct/zscs/zsbz/';

const EDITIONS: Record<UIACTTYPE, Edition> = {
  [UIACTTYPE.FSL]: {
    title: '封神金令',
    period: '赛季',
    activate: '激活金令',
    activation: '激活金令',
    grandPrize: '赛季大奖',
    scenery: `${SEASON}bg`,
    emblem: `${SEASON}img_deng`,
    effect: 'e/newAct/fsPass/ui_8154',
    free: `${SEASON}img_lingpai`,
    paid: `${SEASON}img_jinlingpai`,
  },
  [UIACTTYPE.ZSBZ]: {
    title: '荣耀宝藏',
    period: '阶段',
    activate: '激活荣耀',
    activation: '激活荣耀版',
    grandPrize: '宝藏大奖',
    scenery: `${STAGE}bg`,
    emblem: `${STAGE}img_dengji_s`,
    effect: 'e/newAct/fsPass/ui_8119',
    free: `${STAGE}img_ptbz`,
    paid: `${STAGE}img_rybz`,
  },
};

export const editionOf = (kind: number) => EDITIONS[kind as UIACTTYPE] ?? EDITIONS[UIACTTYPE.ZSBZ];
