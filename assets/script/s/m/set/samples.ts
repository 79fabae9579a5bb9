import type { Samples } from '#m/ui/samples';
import { PortraitSkin } from './PortraitSkin';
import { SetN } from './SetN';
import { BatDtl } from './v/BatDtl';
import { GamAst } from './v/hosting/GamAst';
import { GamAuLog } from './v/hosting/GamAuLog';
import { ChaNam } from './v/naming/ChaNam';
import { ChaRol } from './v/naming/ChaRol';
import { Set as SetWindow } from './v/Set';

const copying = { kind: 'dead', at: 'Bt_FZ', because: 'it answers when the clipboard has' } as const;
const query = { veteran: 1 };
const worship = { Id: 501, FuncId: 106, Name: '本服膜拜', CfgParam: [], Status: 1 };

export default {
  Set: { query, open: () => SetWindow.Show(), except: [copying] },
  SetHeads: { query, open: () => SetWindow.Show(1), except: [copying] },
  SetChatFrames: { query, open: () => SetWindow.Show(3), except: [copying] },
  BatDtl: { query, open: () => BatDtl.Show(PortraitSkin.Head) },
  ChaNam: { query, open: ChaNam.Show },
  ChaRol: { query, open: () => ChaRol.Show() },
  GamAst: { query, open: GamAst.Show },
  GamAuLog: { query: { ...query, hosted: 1 }, open: GamAuLog.Show },
  LobAst: { query, open: () => SetN.I.s_StartHelper([worship]), look: ['LobAst'] },
} satisfies Samples;
