import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { MailFn } from './ids';
import { MailM } from './MailM';
import { showSparringLog } from './showSparringLog';
import { MalDtl } from './v/MalDtl';
import { MalQIt } from './v/MalQIt';

const sparring = () => ({ FightTimestamp: Now(), Win: true, User2Nick: '凌波仙子', UserId1: 1, UserId2: 200_001 });

export default {
  MailPg: { needs: 'game', open: () => Link.I.To(MailFn.mail) },
  SparringLog: { query: { veteran: 1 }, open: showSparringLog },
  MalDtl: { needs: 'game', open: () => MalDtl.Show(MailM.I.list()[0]) },
  MalQIt: {
    needs: 'game',
    open: () => UIMgr.I.showPrefab('p/m/mail/MalQIt', GmMgr.I.topUI, (row) => row.need('', MalQIt).setdat(sparring())),
    except: [{ kind: 'stale', at: 'MalQIt/Label', because: 'the sample is written when it opens' }],
  },
} satisfies Samples;
