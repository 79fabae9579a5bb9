import { Node, Skeleton, SkeletonData, type SkeletonJson, type Texture } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { SktCpt } from '#m/cmp/SktCpt';
import { ResMgr } from '#m/mgr/ResMgr';

const addressOf = (path: string, ending: string) => GmCfg.I.getResURL2(`/${path}${ending}`);

/** Adds a looping skeleton whose three files come from the resource host. It stops when the parent has gone. */
export function ShowRemoteSpine(
  parent: Node,
  folder: string,
  name: string,
  animation: string,
  onReady: ((skeleton: Skeleton) => void) | null = null,
): void {
  const node = new Node('newSpine');
  const skeleton = node.addComponent(Skeleton);
  const files = node.addComponent(SktCpt);
  parent.addChild(node);
  files.textureUrl = addressOf(folder + name, '.png');
  files.atlasUrl = addressOf(folder + name, '.atlas');
  files.jsonUrl = addressOf(folder + name, '.json');

  const play = (texture: Texture, atlas: string) => (json: SkeletonJson) => {
    files.useCount();
    skeleton.skeletonData = new SkeletonData(texture, atlas, json);
    skeleton.setAnimation(animation, true);
    onReady?.(skeleton);
  };
  const loadTexts = (texture: Texture) =>
    ResMgr.I.getRemoteAtlas(
      files.atlasUrl,
      ({ text }) => ResMgr.I.getJson(files.jsonUrl, play(texture, text), node),
      node,
    );
  ResMgr.I.getTexture(files.textureUrl, loadTexts, node);
}
