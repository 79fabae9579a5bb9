import type { Sample, Samples } from '#m/ui/samples';
import { BagInf } from '#s/m/bag/BagInf';
import { FuncType } from '#s/m/grade/FuncType';
import { EqDevM } from './EqDevM';
import { FORGE_TABS, ForgeTab } from './kinds';
import { EqpDaZTips } from './v/build/EqpDaZTips';
import { EqpDev } from './v/EqpDev';
import { GodRne } from './v/gems/GodRne';
import { EqpCSP } from './v/soul/EqpCSP';
import { EqpJLSuit } from './v/soul/EqpJLSuit';
import { SelEqp } from './v/starUp/SelEqp';
import { UpStaS } from './v/starUp/UpStaS';
import { EqpMaster } from './v/strength/EqpMaster';
import { AdLuck } from './v/wash/AdLuck';
import { RfnCfm } from './v/wash/RfnCfm';

const forged = (open: () => void): Sample => ({ query: { veteran: 1, forged: 1 }, open });
const spares = () => EqDevM.I.rise.gUpSInf(3, 2).nItems;

export default {
  ...Object.fromEntries(FORGE_TABS.map(({ page }, tab) => [page.split('/').at(-1), forged(() => EqpDev.Show(tab))])),
  GodRne: forged(GodRne.Show),
  EqpMaster: forged(EqpMaster.Show),
  AdLuck: forged(AdLuck.Show),
  RfnCfm: forged(() => RfnCfm.Show(() => {})),
  EqpCSP: forged(() => EqpCSP.Show(3)),
  EqpJLSuit: forged(EqpJLSuit.Show),
  SelEqp: forged(() => SelEqp.Show(spares(), { reborn: 3, star: 2 })),
  UpStaS: forged(() => UpStaS.Show(spares().slice(0, 1))),
  EqpDaZTips: forged(() => EqpDaZTips.Show(EqDevM.I.build.gTgtItm(FuncType.RoleEquip, 3, 1))),
  ForgedPiece: forged(() => BagInf.Show(EqDevM.I.wornOn(1)?.itemData ?? {}, 3, true, false)),
  EqpSDuanClosed: forged(() => EqpDev.Show(ForgeTab.divine, 0, 10)),
  EqpSDuanNew: forged(() => EqpDev.Show(ForgeTab.divine, 0, 5)),
  EqpDevBare: { query: { level: 12 }, open: () => EqpDev.Show() },
} satisfies Samples;
