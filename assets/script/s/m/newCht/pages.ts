/** Which pages the chat window has, and in which order, while the two cross-server events come and go. */
import { CCType } from './kinds';

export enum ChtState {
  chtState1 = 1,
  chtState2,
  chtState3,
  chtState4,
  chtState5,
  chtState6,
  chtState7,
  chtState8,
  chtState9,
}

export interface Situation {
  /** The divine domain's stage; "inner" also after its season. */
  domain: 'closed' | 'outer' | 'inner';
  inDomain: boolean;
  gateOpen: boolean;
  atGate: boolean;
}

export const BLACKLIST = '黑名单';

export const PAGE_NAMES: Partial<Record<number, string>> = {
  [CCType.CCT_Cross]: '跨服',
  [CCType.CCT_Sect]: '仙宗',
  [CCType.CCT_Fam]: '家族',
  [CCType.CCT_MiYu]: '蜜语',
  [CCType.CCT_Sys]: '系统',
  [CCType.CCT_SY_ZY]: '神域阵营',
  [CCType.CCT_SY_World]: '神域',
  [CCType.CCT_YM_ZY]: '异界阵营',
  [CCType.CCT_YM_World]: '万妖殿',
};

const HOME = [CCType.CCT_Cross, CCType.CCT_Sect, CCType.CCT_Fam];
const OUTER = [CCType.CCT_SY_ZY];
const INNER = [CCType.CCT_SY_ZY, CCType.CCT_SY_World];
const GATE = [CCType.CCT_YM_ZY, CCType.CCT_YM_World];

const pages = (...groups: CCType[][]) => [...groups.flat(), CCType.CCT_MiYu, CCType.CCT_Sys];

/** The channels by page. The blacklist page follows them in every layout. */
export const LAYOUTS: Record<ChtState, readonly CCType[]> = {
  [ChtState.chtState1]: pages(HOME),
  [ChtState.chtState2]: pages(HOME, OUTER),
  [ChtState.chtState3]: pages(HOME, OUTER, GATE),
  [ChtState.chtState4]: pages(OUTER, HOME),
  [ChtState.chtState5]: pages(HOME, INNER),
  [ChtState.chtState6]: pages(HOME, INNER, GATE),
  [ChtState.chtState7]: pages(INNER, HOME),
  [ChtState.chtState8]: pages(GATE, HOME),
  [ChtState.chtState9]: pages(HOME, GATE),
};

export function layoutFor({ domain, inDomain, gateOpen, atGate }: Situation): ChtState {
  const isOuter = domain === 'outer';
  if (domain !== 'closed' && inDomain) return isOuter ? ChtState.chtState4 : ChtState.chtState7;
  if (gateOpen && atGate) return ChtState.chtState8;
  if (domain === 'closed') return gateOpen ? ChtState.chtState9 : ChtState.chtState1;
  if (isOuter) return gateOpen ? ChtState.chtState3 : ChtState.chtState2;
  return gateOpen ? ChtState.chtState6 : ChtState.chtState5;
}
