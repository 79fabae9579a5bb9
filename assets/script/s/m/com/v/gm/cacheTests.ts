/** Two probes of the resource cache, with the divine domain's pictures. */
import { loader, Node, Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { setSprite } from '#m/uts/sprites';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';

const DOMAIN = 'shenYu';
const PICTURES = ['font_qwsy', ...[5101, 5102, 5103, 5104, 5105].map((id) => `build/${id}`)];
const HELD_MS = 2000;

const ofDomain = (keys: Iterable<string>) => [...keys].filter((key) => key.includes(DOMAIN));

export function logCaches(): void {
  const resources = ResMgr.I.uses.getResCount();
  const frames = ResMgr.I.uses.getSfUseCount();
  for (const key of ofDomain(resources.keys())) Tool.I.log('====resCount===', key);
  for (const key of ofDomain(frames.keys())) Tool.I.log('====sfUseCount===', key);
  Tool.I.log('ResMgr==缓存的相关资源==', resources.size + frames.size);
  ResMgr.I.sweep.releaseAllUnusedRes();
  const cached = [...loader.assets()].map(({ id }) => id);
  Tool.I.log('====getResCount===', ResMgr.I.uses.getResCount().size);
  Tool.I.log('====all_cache===', cached.length);
  for (const [index, key] of ofDomain(cached).entries()) Tool.I.log(index + 1, key);
}

export function loadAndDropPictures(): void {
  for (const name of PICTURES) {
    const node = new Node(name);
    setSprite(node.addComponent(Sprite), `i/m/newAct/${DOMAIN}/${name}`);
    TaskQueue.I.setTimeout(() => node.destroy(), HELD_MS);
  }
  Tool.I.log('测试加载相关资源====================');
}
