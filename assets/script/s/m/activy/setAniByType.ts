import { act, Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { ShowLoop } from '#s/m/rahi/ShowLoop';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';

type Draw = (holder: Node, value: string, large: boolean) => void;
type Pose = readonly [scale: number, y?: number, x?: number];

const PAIR = '14';
/** No value may lead out of its folder. */
const PLAIN_VALUE = /^[\w|-]+$/;
const BOB = 30;

function childOf(holder: Node, x = 0): Node {
  const child = new Node('display');
  child.x = x;
  holder.addChild(child);
  return child;
}

const actor =
  (type: ACTION_RES_TYPE, direction?: number, x = 0): Draw =>
  (holder, value) =>
    childOf(holder, x).addChild(new AiaCom(value, type, direction));

const sheet =
  (stem: string, x = 0): Draw =>
  (holder, value) =>
    loopOn(childOf(holder, x), stem + value);

const picture =
  (pathOf: (value: string, large: boolean) => string, bobsWhenSmall = false): Draw =>
  (holder, value, large) => {
    const node = childOf(holder);
    const bob = () => node.runAction(act.repeatForever(act.sequence(act.moveTo(1, 0, BOB), act.moveTo(1, 0, 0))));
    setSprite(node.addComponent(Sprite), pathOf(value, large), large || bobsWhenSmall ? bob : null);
  };

const { WEAPON, HORSE, ROLE, WING, PET, TRUMP, TAOISM } = ACTION_RES_TYPE;
const { SHOW, SHOW_ALONE } = ACTION_DIRECT;

const wingAndSuit: Draw = (holder, value) => {
  const [wing, suit] = value.split('|');
  if (!suit) return;
  holder.addChild(new AiaCom(wing, WING));
  holder.addChild(new AiaCom(suit, TAOISM));
};

const DISPLAYS: Partial<Record<string, readonly [draw: Draw, small: Pose, large: Pose]>> = {
  1: [actor(WEAPON, SHOW_ALONE), [0.36, -10, 50], [1.4, -10, 50]],
  2: [actor(HORSE), [0.4, -10], [1.4, -10]],
  3: [actor(ROLE), [0.4, -10], [1.2, -10]],
  4: [actor(WING), [0.4], [1.2]],
  5: [actor(PET), [0.6], [1.4]],
  6: [sheet('i/m/player/title/'), [0.6, 20], [1.6, 90]],
  7: [sheet('e/main/gkRwd/ui_', -20), [0.4, 30], [1.3, 70]],
  8: [picture((id) => `i/m/bag/itIcon/${id}`, true), [1.3, 30], [1.3, 30]],
  9: [actor(PET), [0.4], [1.3]],
  10: [actor(HORSE, SHOW), [0.4, 36], [1.3, 80]],
  11: [actor(TRUMP, SHOW_ALONE), [0.4], [1.3]],
  12: [picture((id, large) => `i/m/main/gkRwd/${large ? '' : 'img_'}chuzhanwei${id}`), [1, 18, 44], [1, 30]],
  13: [picture((id, large) => `i/m/funOpn/${id}${large ? '' : '1'}`), [1, 18, 44], [1.3, 30]],
  [PAIR]: [wingAndSuit, [0.2, 0], [1.4, 0]],
  15: [(holder, id) => ShowLoop.play(holder, Config.I.Cfg_Alien[id]?.AnimId), [0.4, 0], [1, -50]],
  16: [actor(PET, undefined, 20), [0.4], [1.4]],
};

/** Fills a node with what a display code, "kind:value", stands for. */
export function setAniByType(code: string, node: Node, large = false): void {
  if (!code) return;
  node.scale = 1;
  node.y = large ? -75 : -13;
  if (!large) node.x = 47;
  emptyHolder(node);
  const [kind, value = ''] = code.split(':');
  const display = DISPLAYS[kind];
  if (!display || !PLAIN_VALUE.test(value)) return;
  const [scale, y = node.y, x = node.x] = display[large ? 2 : 1];
  display[0](node, kind === PAIR ? value : gtSkId(value), large);
  node.scale = scale;
  node.position = { x, y };
}
