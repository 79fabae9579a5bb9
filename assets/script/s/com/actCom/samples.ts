import { createUi } from '#m/ui/createUi';
import type { Samples, Unopened } from '#m/ui/samples';
import { RwdPev } from '#s/com/v/RwdPev';
import { WinBB } from '#s/com/v/WinBB';
import { ActComM } from './ActComM';
import type { ActTabData } from './records';

function tab(ActId: number, title: string, prefabName: string, mark = ''): ActTabData {
  return { ActId, title, mark, onFunc: (parent) => parent.childrenCount || createUi({ prefabName, parent }) };
}

const tabs = () => [
  tab(104_300, '积分豪礼', 'p/dev/ActivityTasks'),
  tab(104_301, '沧海寻珍', 'p/dev/ActivityDraw', 'hot'),
];

const prizes = () =>
  ActComM.I.getCfg(104_300)
    .slice(1, 3)
    .map(({ Items }) => Items);

export default {
  WinBB: { query: { veteran: 1 }, open: () => WinBB.Show(104_300, tabs()) },
  WinBB_draw: { query: { veteran: 1 }, open: () => WinBB.Show(104_300, tabs(), 1) },
  RwdPev: {
    needs: 'game',
    open: () => RwdPev.Show(-1, prizes().join('|'), false, '积分达到<color=#12a710>300</c>即可领取'),
  },
} satisfies Samples;

export const unopened: Unopened = {
  'p/com/widget/ActTaskItem1': 'the task row at the width of a dialog, which the reward row shows',
  'p/com/widget/ActTaskItem4': 'the same',
};
