/*
 * Gathers the sample windows under short names, each with an `open` function that tests can call
 * too. Most entries just hand a prefab name to the window manager. The message box is more
 * involved, as it keeps a countdown of its own.
 */
import { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import type { Samples, Unopened } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSe } from '#m/ui/WinSe';
import { SampleBig } from './SampleBig';

const LOG_LINES = [
  '<color=#12a710>云游子</c>加入了仙盟',
  '<color=#12a710>青衣客</c>在秘境深处击败了<color=#ff3e40>九尾妖狐</c>，获得<color=#f0801a>青霜剑</c>，同门无不称羡，纷纷前来道贺。',
];

/** A box with a tick box, whose cancel button counts down and presses itself. */
function askWithCountdown(seconds = 60): void {
  let left = seconds;
  const count = ({ WFS }: MsgBox) => {
    // The label is written before the count drops, so starting from 8 it shows 8 down to 0, and
    // the call that shows 0 also cancels.
    WFS.cancelBtnNode.need('Label', Label).string = `拒绝(${left})`;
    if (left-- === 0) WFS.onCancel();
  };
  MsgBox.Show(
    '<color=#12a710>青衣客</c>邀请你加入队伍，是否同意？',
    {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '同意' },
      btnCancel: { func: () => MsgToast.Show('已拒绝邀请') },
      hasCheck: (toggle) => MsgToast.Show(toggle.isChecked ? '今日不再提示' : '恢复提示'),
    },
    '加入后将离开当前队伍',
    (box) => {
      // Called once at the start, so that the full number shows before the first tick.
      count(box);
      box.uptPerS = () => count(box);
    },
  );
}

/**
 * `satisfies` checks the shape but keeps the exact types, so `msgBox.open(8)` still knows its
 * parameter.
 */
export default {
  big: { open: SampleBig.Show },
  middle: {
    // Six copies of the pair, flattened, make twelve lines that alternate between short and long.
    open: () => UIMgr.I.showWindowFrameMiddle({ prefabName: 'p/dev/SampleMiddle' }, Array(6).fill(LOG_LINES).flat()),
  },
  small: { open: () => UIMgr.I.showWindowFrameSmall({ prefabName: 'p/dev/SampleSmall' }) },
  form: { open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/dev/SampleForm' }) },
  result: { open: (isSucc = 1) => WinSe.S({ prefabName: 'p/dev/SampleResult', isSucc }) },
  NoLayout: { open: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/com/NoLayout' }) },
  msgBox: { open: askWithCountdown },
  pass: { open: () => UIMgr.I.showPrefab('p/dev/PassSheet', GmMgr.I.defaultUI) },
  toasts: {
    // Three kinds of toast are requested in a row, without waiting in between.
    open() {
      MsgToast.ShowWithColor('暂未开启');
      MsgToast.ShowWarn('背包已满');
      MsgToast.ShowItem('获得 <color=#46ff69>聚灵丹x12</c>');
    },
  },
} satisfies Samples;

export const unopened: Unopened = { 'p/dev/KitSheet': 'a catalogue to look at, whose buttons are bound to nothing' };
