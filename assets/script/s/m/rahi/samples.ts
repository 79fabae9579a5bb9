import type { Samples } from '#m/ui/samples';
import { HSM } from './huanshou/HSM';
import { HSTJUp } from './huanshou/v/codex/HSTJUp';
import { HSDGet } from './huanshou/v/com/HSDGet';
import { HSLhTip } from './huanshou/v/com/HSLhTip';
import { HsChartTp } from './huanshou/v/com/HsChartTp';
import { HsEggTips } from './huanshou/v/com/HsEggTips';
import { HsQuatp } from './huanshou/v/com/HsQuatp';
import { HsSktp } from './huanshou/v/com/HsSktp';
import { HSSKHui } from './huanshou/v/study/HSSKHui';
import { HSSkStudy } from './huanshou/v/study/HSSkStudy';
import { HSLine, HSSkillType, RahiTab } from './ids';
import { RahMst } from './v/plate/RahMst';
import { RSkillTips } from './v/plate/RSkillTips';
import { RAward } from './v/RAward';
import { RahiMn } from './v/RahiMn';

const grown = (open: () => void) => ({ query: { veteran: 1, beasts: 1 }, open });
const first = () => HSM.I.sorted[0];

export default {
  Rahi: grown(() => RahiMn.Show(RahiTab.beast, 0, 1)),
  RahiNew: grown(() => RahiMn.Show(RahiTab.beast, 0, 3)),
  RahChp: grown(() => RahiMn.Show(RahiTab.plate, 0, 3)),
  RahChpStrengthen: grown(() => RahiMn.Show(RahiTab.plate, 1)),
  RahChpStar: grown(() => RahiMn.Show(RahiTab.plate, 2)),
  RahMst: grown(() => RahMst.Show(1)),
  RSkillTips: grown(() => RSkillTips.Show(111_309, 1)),
  RAward: grown(() => RAward.Show(1)),
  HSMain: grown(() => RahiMn.Show(RahiTab.illusion)),
  HSMainEmpty: { query: { veteran: 1 }, open: () => RahiMn.Show(RahiTab.illusion) },
  HSJHCm: grown(() => RahiMn.Show(RahiTab.illusion, HSLine.evolution)),
  HSJHCmSuper: grown(() => RahiMn.Show(RahiTab.illusion, HSLine.superEvolution)),
  HSDan: grown(() => RahiMn.Show(RahiTab.eggs)),
  HSTuJan: grown(() => RahiMn.Show(RahiTab.codex)),
  HSTJUp: grown(() => HSTJUp.Show(4)),
  HSSkStudy: grown(() => HSSkStudy.Show(first().Id)),
  HSSKHui: grown(HSSKHui.Show),
  HSLhTip: grown(HSLhTip.Show),
  HSDGet: grown(() => HSDGet.Show({ data: first(), num: 3 })),
  HsSktp: grown(() => HsSktp.Show(HSSkillType.active, 111_355, 3, first())),
  HsChartTp: grown(() => HsChartTp.Show(first().IId, first())),
  HsQuatp: grown(() => HsQuatp.Show(HSM.I.gQuaAddVal(first()))),
  HsEggTips: grown(HsEggTips.Show),
} satisfies Samples;
