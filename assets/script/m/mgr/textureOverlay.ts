import { type Asset, Color, Label, Layout, Mask, Node, ScrollView, Sprite, SpriteFrame, stage, Texture } from '#engine';

const ABOVE_EVERYTHING = 100_000;
const OVERLAY_SCALE = 0.5;

/** For developers: a scrolling column of textures under their captions, above the whole game. */
export function showTextureOverlay(
  rows: [caption: string, texture: Asset | undefined][],
  x = stage.size.width / 2,
): Node {
  const { width, height } = stage.size;
  const overlay = new Node('DYNAMIC_ATLAS_DEBUG_NODE');
  overlay.setContentSize(width, height);
  overlay.setPosition(x, height / 2);
  overlay.scale = OVERLAY_SCALE;

  const view = new Node('view');
  view.setContentSize(width, height);
  view.addComponent(Mask);
  overlay.addChild(view);

  const content = new Node('CONTENT');
  content.setAnchorPoint(0, 1);
  content.setPosition(-width / 2, height / 2);
  view.addChild(content);
  const addRow = (name: string) => {
    const row = new Node(name);
    row.anchorX = 0;
    content.addChild(row);
    return row;
  };
  for (const [caption, texture] of rows) {
    const title = addRow('ATLASNAME');
    title.color = Color.RED;
    title.addComponent(Label).string = caption;
    if (texture instanceof Texture) addRow('ATLAS').addComponent(Sprite).spriteFrame = new SpriteFrame(texture);
  }
  content.width = Math.max(width, ...content.children.map((row) => row.width));
  const layout = content.addComponent(Layout);
  layout.type = 'vertical';
  layout.resizeMode = 'container';

  const scroller = overlay.addComponent(ScrollView);
  scroller.content = content;
  scroller.horizontal = scroller.vertical = true;
  stage.scene.addChild(overlay, ABOVE_EVERYTHING);
  return overlay;
}
