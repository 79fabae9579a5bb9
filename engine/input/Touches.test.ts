/*
 * Sends taps through the real `touches` into a small scene and checks which nodes hear how they
 * ended. `listening` makes boxes that write their name and the event into the shared `heard`. The
 * expectations compare that whole list, so a second delivery fails a test as surely as a wrong
 * winner. The two tables alter one scene in different ways before a single tap.
 */
import { afterEach, expect, it } from 'vitest';
import { Button, Mask, type Node, Sprite, stage, touches } from '#engine';
import { box } from '../testing';

const CENTRE = { x: 360, y: 640 };
let heard: string[] = [];

function listening(name: string, parent?: Node): Node {
  const node = box(name, 100, 100, parent);
  for (const type of ['touchend', 'touchcancel'] as const) node.on(type, () => heard.push(`${name} ${type}`));
  return node;
}

// Nodes left on the stage could take the taps of the next row. The listeners read `heard` when
// they fire, so a new array is enough.
afterEach(() => {
  stage.clear();
  heard = [];
});

it.each<[string, (front: Node) => void, string]>([
  ['is plain', () => {}, 'front'],
  ['is transparent', (front) => (front.opacity = 0), 'front'],
  ['has its sprite off', (front) => (front.addComponent(Sprite).enabled = false), 'front'],
  ['is mirrored', (front) => (front.scaleX = -1), 'front'],
  ['is hidden', (front) => (front.active = false), 'back'],
  ['is destroyed', (front) => front.destroy(), 'back'],
  ['has no size', (front) => front.setContentSize(0, 0), 'back'],
  ['has a lower z-order', (front) => (front.zIndex = -1), 'back'],
  ['does not listen', (front) => front.targetOff(undefined), 'back'],
  [
    'is cut off by a round mask',
    (front) => {
      // The two shifts cancel out and the front node stays under the tap. The tap meets the port
      // at (-45, -45), some 64 from its origin, so only the round mask can turn it away.
      front.parent = Object.assign(box('port'), { x: 45, y: 45 });
      front.parent.addComponent(Mask).type = 'ellipse';
      front.setPosition(-45, -45);
    },
    'back',
  ],
])('when the node in front %s', (_, change, winner) => {
  listening('back');
  change(listening('front'));
  touches.tap(CENTRE);
  expect(heard).toEqual([`${winner} touchend`]);
});

/**
 * The other box starts at 86 - 50 = 36 and the control ends at 20. A tap at 28 is 8 from both, so
 * the ring of 9 finds two controls and the exact button is not alone.
 */
function besideAnother(_ground: Node, button: Button): void {
  button.isExact = true;
  const other = listening('other');
  other.x = 86;
  other.takesTaps = true;
}

// The numbers are the control's size and the tap's distance from its middle. Size 40 at 32 misses
// by 32 - 20 = 12, which the ring of 18 reaches but that of 9 does not; at 45 the miss is 25,
// beyond both.
it.each<[string, number, number, string, ((ground: Node, button: Button) => void)?]>([
  ['beside a small control reaches it', 40, 32, 'control'],
  ['on the name under an entrance reaches that', 88, 54, 'control'],
  ['beside a large one does not', 100, 62, 'ground'],
  ['further away does not', 40, 45, 'ground'],
  ['on something that takes taps itself does not', 40, 32, 'ground', (ground) => (ground.takesTaps = true)],
  ['close beside one that may cost something reaches it', 40, 28, 'control', (_, button) => (button.isExact = true)],
  ['further beside that does not', 40, 32, 'ground', (_, button) => (button.isExact = true)],
  ['between that and another control does not', 40, 28, 'ground', besideAnother],
])('a tap %s', (_, size, away, winner, change) => {
  const ground = listening('ground');
  ground.setContentSize(400, 400);
  const control = listening('control');
  control.setContentSize(size, size);
  const button = control.addComponent(Button);
  change?.(ground, button);
  touches.tap({ x: CENTRE.x + away, y: CENTRE.y });
  expect(heard).toEqual([`${winner} touchend`]);
});

it('a tap at the edge of a window does not reach round it, to a control that sticks out of the screen behind', () => {
  const control = listening('control');
  control.setContentSize(60, 60);
  control.x = 350;
  control.addComponent(Button);
  listening('window').setContentSize(stage.size.width, stage.size.height);
  // Probes to the right land up to 14 past the screen's edge, where the window ends and the
  // control goes on. `hitTest` finds nothing out there, so the window keeps the tap.
  touches.tap({ x: stage.size.width - 4, y: CENTRE.y });
  expect(heard).toEqual(['window touchend']);
});

it('bubbles until stopped, and cancels a touch lifted outside its node', () => {
  const child = listening('child', listening('parent'));
  touches.begin(CENTRE);
  touches.end({ x: 0, y: 0 });
  // Added after the recording listener, so the child's own entry is still written and only the
  // parent's is missing.
  child.on('touchend', (event) => event.stopPropagation());
  touches.tap(CENTRE);
  expect(heard).toEqual(['child touchcancel', 'parent touchcancel', 'child touchend']);
});
