import { afterEach, beforeAll, expect, test } from 'vitest';
import { SampleBig } from '#dev/SampleBig';
import { type Node, stage } from '#engine';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { shareOut } from './TallPage';
import { WinFrm } from './WinFrm';

beforeAll(loadGameData);
afterEach(() => stage.setSize(720, 1280));

const topOf = (node: Node) => node.y + (1 - node.anchorY) * node.height;

test('paper and list take the height of a tall screen, on a page shown later too, and give it back', async () => {
  stage.setSize(720, 1558);
  const { defaultUI } = await showRoot();
  SampleBig.Show();
  await settle();
  const [frame] = defaultUI.getComponentsInChildren(WinFrm);
  const view = frame.content.children[0].need('', SampleBig);
  const look = (list: Node) => {
    stage.step();
    const gapAtTop = list.need('view').height / 2 - topOf(list.need('view/content'));
    return [frame.paper.node.height, list.height, Math.round(Math.abs(gapAtTop))];
  };
  expect(look(view.bag.node)).toEqual([1048 + 278, 430 + 278, 0]);
  view.changeTab(1);
  expect(look(view.tasks.node)).toEqual([1048 + 278, 1000 + 278, 0]);
  stage.setSize(720, 1280);
  expect(look(view.tasks.node)).toEqual([1048, 1000, 0]);
  view.changeTab(0);
  expect(look(view.bag.node)).toEqual([1048, 430, 0]);
  // Filled already, as a list is whose data the client has.
  stage.setSize(720, 1558);
  expect(look(view.bag.node)).toEqual([1048 + 278, 430 + 278, 0]);
  // As while the next page is on its way.
  view.node.active = false;
  expect(frame.paper.node.height).toBe(1048 + 278);
});

test('a screen that is turned to its side and back shows the first tabs again', async () => {
  const { defaultUI } = await showRoot();
  SampleBig.Show(2);
  await settle();
  const [{ tabRow }] = defaultUI.getComponentsInChildren(WinFrm);
  const before = tabRow.x;
  for (const width of [960, 720]) {
    stage.setSize(width, 1280);
    stage.step();
  }
  expect(tabRow.x).toBe(before);
});

test('where a little of the last tab would be cut, all tabs stand in the bar, and more of them scroll', async () => {
  const { defaultUI } = await showRoot();
  SampleBig.Show();
  await settle();
  const [frame] = defaultUI.getComponentsInChildren(WinFrm);
  const { node_SV: bar, tabRow } = frame;
  const addTab = () => frame.init(() => {}, [{ text: '法阵', value: 0, func() {}, selected: true, redDot: false }]);
  stage.setSize(960, 1280);
  while (tabRow.childrenCount < 6) addTab();
  stage.step();
  const beyond = () => Math.round(tabRow.getBoundingBoxToWorld().width - bar.width);
  expect([beyond(), frame.tabBar.right?.active]).toEqual([0, false]);
  addTab();
  stage.step();
  expect([beyond() > 100, frame.tabBar.left?.active]).toEqual([true, true]);
});

test.each([
  ['a picture takes its most and the list the rest', 278, [120, Number.MAX_SAFE_INTEGER], [120, 158]],
  ['two pictures share alike', 200, [190, 190], [100, 100]],
  ['what nobody may take is left for the gaps', 278, [60, 100], [60, 100]],
])('%s', (_, extra, limits, shares) => {
  expect(shareOut(extra, limits)).toEqual(shares);
});
