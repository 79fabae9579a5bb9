import { afterEach, beforeAll, expect, it } from 'vitest';
import { instantiate, stage, touches } from '#engine';
import { prefabOf } from '#engine/markup';
import { DropDown } from '#kit';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadGameData } from '#tests/support/assets';
import { CombBox } from './CombBox';

function show(x: number, entries: number): CombBox {
  const box = instantiate(prefabOf(<DropDown x={x} y={300} />)).need('', CombBox);
  box.initList(Array.from({ length: entries }, (_, index) => ({ Title: `第${index}`, Quity: 1 })));
  stage.canvas.addChild(box.node);
  stage.step();
  return box;
}

function tap(node: CombBox['node']): void {
  touches.tap(node);
  stage.step();
}

beforeAll(loadGameData);
afterEach(() => stage.clear());

it('keeps one box open, and only that one takes a choice', () => {
  const boxes = [show(-150, 3), show(150, 20)];
  const open = () => boxes.map((box) => box.dropDown.node.active);
  const chosen: number[] = [];
  E.I.addE(EId.On_Comb_Info, (index) => chosen.push(index), boxes[0]);
  expect(boxes.map(({ dropDown }) => dropDown.node.height)).toEqual([3 * 48 + 10, 450]);

  tap(boxes[0].triangle);
  tap(boxes[1].triangle);
  expect(open()).toEqual([false, true]);
  tap(boxes[1].dropDown.getItemByListId(2)!);
  expect([open(), chosen, boxes.map((box) => box.curLabel.string)]).toEqual([[false, false], [2], ['第0', '第2']]);

  tap(boxes[0].triangle);
  stage.advance(1);
  tap(boxes[0].triangle);
  expect(open()).toEqual([false, false]);
});
