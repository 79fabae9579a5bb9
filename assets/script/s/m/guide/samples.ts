import { Config } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import { GuideM } from './GuideM';

export default {
  GuideUI: { needs: 'game', open: (index = 0) => GuideM.I.begin(Config.I.Cfg_Guide_Data[index]) },
} satisfies Samples;
