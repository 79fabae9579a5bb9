import type { Samples } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { ChtM } from './ChtM';
import { CCType } from './kinds';
import { Carsel } from './v/marquee/Carsel';
import { Danmu } from './v/marquee/Danmu';
import { NewCht } from './v/window/NewCht';

const query = { veteran: 1 };
const notice = () => new Msg.S2CNotice({ Id: 113_000, U: [{ Nick: '凌波仙子', World: 'S1' }], Pet: [7003] });
const except = [{ kind: 'outside', at: '', because: 'The text runs in from beyond the edge.' } as const];

export default {
  NewCht: { query, open: () => NewCht.Show() },
  ChatSystem: { query, open: () => NewCht.ShowChannel(CCType.CCT_Sys) },
  ChatBlacklist: { query, open: NewCht.ShowBlacklist },
  SysNot: { query, open: () => ChtM.I.setNoticeData(notice()), except },
  Carsel: { query, open: () => Carsel.Show(notice()), except },
  Danmu: { query, open: () => Danmu.Fly(ChtM.I.Msg_Cross[0]), except },
} satisfies Samples;
