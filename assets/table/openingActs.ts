import { titleItem } from './title';

const NEWLY_WED = titleItem(300_105);

export const Cfg_ActCfg = [{ CfgKey: 'OpnAct_Title', CfgValue: NEWLY_WED }];
