import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { MailFn } from './ids';
import { MailM, needsAttention } from './MailM';
import { MNet } from './MNet';

const MAIL_TAB = 1;

/** Mail. */
export default {
  packets: () => MNet.I(),
  badges: () => [{ id: RId.Mail_Btn, when: () => MailM.I.list().some(needsAttention), on: [EId.On_Mail_Change] }],
  routes: { [MailFn.mail]: () => openBig({ prefabName: UI_PH.BagUI, selectedIndex: MAIL_TAB }, MAIL_TAB) },
} satisfies Feature;
