/*
 * Lists how to bring up the windows of the login one at a time: the state the game must be in, the
 * query to open the page with, and the call that shows the window. `early` and `signedIn` supply
 * the first two for windows over the account screen and the start screen.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import { NetMgr } from '#m/net/NetMgr';
import type { Sample, Samples } from '#m/ui/samples';
import { LoginMsgBox } from './LoginMsgBox';
import { LoginNotice } from './LoginNotice';
import { LoginNotice2 } from './LoginNotice2';
import { LoginXieyi } from './LoginXieyi';
import { LoginXieyi2 } from './LoginXieyi2';
import { ServerChose } from './ServerChose';
import { Welcom } from './Welcom';

/** Over the account screen of a page without a platform kit. */
const early = (open: () => unknown): Sample => ({ needs: 'login', query: { kit: 0 }, open });

/** Over the start screen, with its notice put away. */
const signedIn = (open: () => unknown): Sample => ({
  needs: 'login',
  query: { kit: 0, player: 'guest', code: 'code-guest' },
  // The notice would lie over the sample. Without a login screen or a notice there is nothing to
  // remove.
  open() {
    GmMgr.I.loginUI?.getChildByName('LogInNotice')?.destroy();
    open();
  },
});

/**
 * Entries with an empty `open` show a screen that the query alone brings up; `look` names its
 * node.
 */
export default {
  accountLogin: { ...early(() => {}), look: ['accountLogin'] },
  startGame: { ...signedIn(() => {}), look: ['startGame'] },
  serverChose: signedIn(() => ServerChose.show(() => {})),
  CreateRole: { needs: 'login', query: { new: 1 }, open() {}, look: ['CreateRole'] },
  LogInNotice: early(() => LoginNotice.show('诸位道友：\n仙门已开，灵气正盛。')),
  loginNotice2: {
    ...early(LoginNotice2.show),
    except: [{ kind: 'dead', at: 'BtnJump', because: 'only a mini game has a successor to go to' }],
  },
  loginXieyi: early(() => LoginXieyi.show()),
  loginXieyi2: early(LoginXieyi2.show),
  LoginMsgBox: early(() => LoginMsgBox.show('无法连接服务器,点击确定重新登录')),
  Welcom: { needs: 'game', open: Welcom.arrange, look: ['Welcom'] },
  HearBeatTip: { needs: 'game', open: () => NetMgr.I.lose('a sample'), look: ['HearBeatTip'] },
} satisfies Samples;
