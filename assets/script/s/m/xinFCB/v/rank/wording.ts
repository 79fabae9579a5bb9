import { ACTRankType } from '../../kinds';

export const thresholdWord = (kind: ACTRankType) => (kind === ACTRankType.ZDCB ? '上榜砸蛋值' : '上榜积分');
export const familyLine = (family: string) => `家族 ${family || '未加入'}`;
