import { audio, Component, componentClass, loader, registerComponents, stage, webSource } from '#engine';
import { startEngine } from '#engine/render/startEngine';
import { GmCfg } from '#m/cfg/GmCfg';
import { GameStart } from '#m/lgn/GameStart';
import { ResMgr } from '#m/mgr/ResMgr';
import { isWeChatGame } from '#m/sdk/host';
import { viewSource } from '#m/ui/Views';
import { loadDescriptor } from '#types/ProroConfig';
import { BlobPipe } from './BlobPipe';
import { openFirstScene } from './firstScene';
import { sayWhenSlow } from './gameRun';
import { PAGE_BACKGROUND } from './hashedNames';
import { IndexGlobal, sendButton } from './IndexGlobal';
import { offerDatabase } from './MPQDB';
import { extGetJson, useGameEntries } from './packedJson';
import { type PackRegistry, Packs } from './packs';
import { page } from './page';
import { ResMD5 } from './ResMD5';

declare const __client: PackRegistry;

/** Makes the component classes among these modules' exports known by name. Every script does so when it has run. */
export function registerModules(modules: Record<string, Record<string, unknown>>): void {
  for (const [path, exported] of Object.entries(modules)) {
    for (const [name, value] of Object.entries(exported)) {
      if (typeof value !== 'function' || !(value.prototype instanceof Component)) continue;
      const known = componentClass(name);
      if (known && known !== value) console.error(`${path}: another component is already called ${name}`);
      else registerComponents({ [name]: value });
    }
  }
}

/** Tells the page that the engine script is there. */
export function installBoot(): void {
  page.boot = boot;
  page.getAudioContext = () => audio.audioContext;
}

/** A browser gives lost graphics back soon, or never; but those of a hidden page only once it is shown. */
function watchGraphics(canvas: HTMLCanvasElement): void {
  let isBack: (() => void) | undefined;
  const wait = () => {
    isBack?.();
    isBack = sayWhenSlow('画面无法显示，请重新加载');
  };
  canvas.addEventListener('webglcontextlost', wait);
  canvas.addEventListener('webglcontextrestored', () => {
    isBack?.();
    isBack = undefined;
  });
  document.addEventListener('visibilitychange', () => isBack && wait());
}

async function boot(): Promise<void> {
  const { b7, b8, b9, b10 } = IndexGlobal.buttonId;
  if (!isWeChatGame()) void loadDescriptor();
  const canvas = document.getElementById('game') as HTMLCanvasElement;
  watchGraphics(canvas);
  await Promise.all([new Promise<void>((done) => BlobPipe.init(done)), offerDatabase(), startEngine({ canvas })]);
  audio.attach(document);
  useGameEntries(() => ResMgr.I.resFileData);
  loader.addPipe(BlobPipe);
  const packs = new Packs(__client);
  viewSource.load = (name) => packs.view(name);
  const source = webSource({ root: GmCfg.I.ResPath, rename: ResMD5.rename, getJson: extGetJson });
  await loader.start({ ...source, layout: (path) => packs.layout(path) });
  // The game starts without its background rather than not at all.
  page.__bgSpriteFrame__ = await loader.loadAsync('spriteFrame', PAGE_BACKGROUND).catch(() => undefined);
  sendButton(b10);

  openFirstScene();
  IndexGlobal.mainSceneInited = true;
  sendButton(b7);
  sendButton(GameStart.instance ? b8 : b9);
  stage.once('frame-end', () => {
    canvas.hidden = false;
    document.getElementById('splash')?.setAttribute('hidden', '');
  });
}
