import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { Msg } from '#types/proto';
import { ChtM } from './ChtM';
import { ChtN } from './ChtN';
import { BlockType, CCType } from './kinds';
import { ActTmTip } from './v/ActTmTip';
import { Carsel } from './v/marquee/Carsel';
import { Danmu } from './v/marquee/Danmu';
import { NewCht } from './v/window/NewCht';

const query = { veteran: 1 };
const notice = () => new Msg.S2CNotice({ Id: 113_000, U: [{ Nick: '凌波仙子', World: 'S1' }], Pet: [7003] });
function whenOpen(then: (window: NewCht) => void): void {
  UIMgr.I.showPrefab('p/m/newCht/NewCht', GmMgr.I.chatUI, (node) => {
    node.need('', NewCht).showDD(0);
    then(node.need('', NewCht));
  });
}
const except = [{ kind: 'outside', at: '', because: 'The text runs in from beyond the edge.' } as const];
const flying = [
  ...except,
  { kind: 'leak', at: '', because: 'Each line is gone when it has crossed the screen.' } as const,
];

export default {
  NewCht: { query, open: () => NewCht.Show() },
  ChatSystem: {
    query,
    open() {
      ChtM.I.setNoticeData(new Msg.S2CNotice({ ...notice(), Id: 113_001, Stage: [48] }));
      NewCht.ShowChannel(CCType.CCT_Sys);
    },
  },
  ChatEmoji: { query, open: () => whenOpen((window) => window.input.switchEmoji()) },
  ChatPopup: { query, open: () => whenOpen((window) => window.showAt(200_001, { x: -192, y: 60 })) },
  ChatBlacklist: {
    query,
    open() {
      ChtN.I.r_HatHnadle(200_008, BlockType.block);
      NewCht.ShowBlacklist();
    },
  },
  SysNot: { query, open: () => ChtM.I.setNoticeData(notice()), look: ['SysNot'], except },
  ActTimes: {
    query,
    open: () => ActTmTip.Show(Now() + 3 * DAY, Now() - DAY),
    except: [{ kind: 'stale', at: '年', because: 'the sample counts from now' }],
  },
  Carsel: { query, open: () => Carsel.Show(notice()), except },
  Danmu: { query, open: () => Danmu.Fly(ChtM.I.Msg_Cross[0]), look: ['Danmu'], except: flying },
} satisfies Samples;
