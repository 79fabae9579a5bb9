import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { ActM } from '#s/m/activy/ActM';
import { GENERAL_RULES } from '#s/m/activy/kinds';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';
import { Msg } from '#types/proto';
import { ActHead } from './v/ActHead';

const ACT_ID = 19_999;

function listActivity(): void {
  const times = { StartTime: Now() - 2 * DAY, EndTime: Now() + 4.5 * DAY };
  ActM.I().setActiveData([new Msg.Activity({ ActId: ACT_ID, Name: '仙缘盛典', HelpId: GENERAL_RULES, ...times })]);
}

export default {
  ActHead: {
    needs: 'game',
    open() {
      listActivity();
      const callFunc = (node: Node) => node.getComponent(ActHead)?.show(ACT_ID);
      UIMgr.I.createUi({ prefabName: 'p/m/newAct/com/ActHead', parent: GmMgr.I.defaultUI, callFunc });
    },
  },
  ActTmTip: {
    needs: 'game',
    open() {
      listActivity();
      ActTmTip.Show(ACT_ID, 0, Now() + 5 * DAY);
    },
  },
} satisfies Samples;
