/** Draws what a direct gift advertises, by the kind that its record names. */
import { act, isValid, loader, Node, type Sprite, type Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config, type Keyed } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { gtSkId } from '#m/uts/pictures';
import { clearSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { serverPath, showServerPicture } from '#s/m/activy/serverPicture';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { getSkinOffsetYById } from '#s/m/grade/gradeSkins';
import { RahiForm } from '#s/m/rahi/ids';
import { RahiView } from '#s/m/rahi/RahiView';
import { loopOn } from '#s/uts/loopingSheet';

interface Place {
  sprite: Sprite;
  holder: Node;
  resource: string;
  offsetY: number;
}

const PICTURES = 'i/m/newAct/gftAct/thmGft/';
const SHEETS = 'e/newAct/gftAct/thmGft/';
const HOLD = 3;
const FADE = 1;
const BOB = 0.8;
const SWAYS_AT = { x: -146, low: 13, high: 43 };

/** What was there before the first prize was drawn. */
const rests = new WeakMap<Node, Vec2>();

const picture =
  (folder: string) =>
  ({ sprite, resource }: Place) => {
    sprite.node.active = true;
    showServerPicture(sprite, folder, resource);
  };

/** The resource is a skin, or else the figure itself. */
const figure =
  (type?: FuncType) =>
  ({ holder, resource }: Place) => {
    const skin = Config.I.Cfg_Skin_Data[resource];
    const look = skin ? gtSkId(skin.AnimId) : resource;
    const offsetY = skin ? getSkinOffsetYById(skin.Id) : 0;
    if (skin || type) GradUI.getAvatar(holder, type ?? skin?.FuncType ?? 0, look, { isOne: true, offsetY });
  };

const actor =
  (kind: ACTION_RES_TYPE, y: number) =>
  ({ holder, resource }: Place) => {
    holder.clearChildren();
    holder.addChild(Object.assign(new AiaCom(Number(resource), kind), { y }));
  };

function prefab(holder: Node, path: string): void {
  if (!path || !loader.has('prefab', path)) return;
  // It stands before the layout is in, so that a late one has nowhere to go.
  const slot = new Node('prefab');
  holder.addChild(slot);
  UIMgr.I.createUi({ prefabName: path, parent: slot });
}

/** Each picture in turn, while the whole bobs. */
function carousel({ sprite, resource }: Place): void {
  const names = resource.split('|');
  const { node } = sprite;
  let shown = 0;
  const show = () => isValid(sprite) && showServerPicture(sprite, PICTURES, names[shown]);
  const turn = () => {
    shown = (shown + 1) % names.length;
    show();
  };
  node.active = true;
  show();
  node.setPosition(SWAYS_AT.x, SWAYS_AT.low);
  const bob = [SWAYS_AT.high, SWAYS_AT.low].map((y) => act.moveTo(BOB, SWAYS_AT.x, y));
  node.runAction(act.repeatForever(act.sequence(...bob)));
  if (names.length < 2) return;
  const steps = [act.wait(HOLD), act.fadeOut(FADE), act.call(turn), act.fadeIn(FADE)];
  node.runAction(act.repeatForever(act.sequence(...steps)));
}

const DISPLAYS: Keyed<(place: Place) => void> = {
  0: picture(PICTURES),
  1({ sprite, holder, resource }) {
    const path = serverPath(SHEETS, resource);
    if (!path) return;
    const slot = new Node('sheet');
    slot.setPosition(sprite.node.x - holder.x, sprite.node.y - holder.y);
    holder.addChild(slot);
    loopOn(slot, path);
  },
  2: figure(FuncType.RoleEquip),
  3: figure(FuncType.WarriorPet),
  4: figure(FuncType.Wing),
  5: figure(FuncType.Weapon),
  6: figure(FuncType.Precious),
  7: figure(FuncType.Warrior),
  8: ({ holder, resource }) => GradUI.getAvatar(holder, FuncType.Pet, resource),
  11: picture('i/m/roleHead/'),
  12: picture('i/m/bag/itIcon/'),
  13({ holder, resource }) {
    const slot = new Node('slot');
    holder.addChild(slot);
    BgItem.fillSlot(slot, { IId: Number(resource), N: 0 }, { needNum: false, needName: false });
  },
  14({ holder, resource, offsetY }) {
    holder.y = -offsetY;
    prefab(holder, serverPath('e/prefab/beast/', `${resource}/${resource}`));
  },
  15: actor(ACTION_RES_TYPE.TAOISM, 50),
  16: actor(ACTION_RES_TYPE.WING, 300),
  17: figure(),
  18: ({ holder, resource }) => RahiView.I.showAvatar(Number(resource), RahiForm.cute, holder),
  19: carousel,
  20({ holder, resource }) {
    holder.clearChildren();
    prefab(holder, serverPath('', resource));
  },
  21: figure(FuncType.DrgTrain),
  22: ({ holder, resource }) => RahiView.I.ShowHSAvatar(Number(resource), holder),
};

/** Into an empty holder, or the sprite beside it. Either rests where it was at first, `offsetY` higher. */
export function setPrize(sprite: Sprite, holder: Node, resource: string, kind: number, scale: number, offsetY = 0) {
  if (!resource || holder.childrenCount) return;
  for (const node of [sprite.node, holder]) {
    const rest = rests.get(node) ?? { x: node.x, y: node.y };
    rests.set(node, rest);
    node.stopAllActions();
    node.setScale(scale);
    node.setPosition(rest.x, rest.y + offsetY);
  }
  clearSprite(sprite);
  sprite.node.active = false;
  sprite.node.opacity = 255;
  DISPLAYS[kind]?.({ sprite, holder, resource, offsetY });
}
