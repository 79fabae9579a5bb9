import {
  Animation,
  type Component,
  type EngineHooks,
  hooks,
  Label,
  Node,
  reportError,
  Skeleton,
  Sprite,
  typefaces,
} from '#engine';
import { distrust } from '#engine/assets/freshness';
import { GmCfg } from '#m/cfg/GmCfg';
import { DAM } from '#m/mgr/DAM';
import { ResMgr } from '#m/mgr/ResMgr';
import { HtpReq } from '#m/net/HtpReq';
import { retry } from '#m/uts/retry';
import { lasting } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { decodeEntry, type Entry, type EntryMap } from '#page/container';
import { page } from '#page/page';
import { ResMD5 } from '#page/ResMD5';
import { RenderImg } from './RenderImg';
import { TextQueue } from './TextQueue';

declare module '#engine/scene/Node' {
  interface Node {
    /** An actor gives back its sheets here. It is called when the node has been destroyed, and must bear a repeat. */
    release?(): void;
  }
}

declare module '#engine/graphics/Sprite' {
  interface Sprite {
    /** The sprite of an actor part, which counts its whole sheets: single frames are not counted again. */
    isAnima?: boolean;
  }
}

declare module '#page/page' {
  interface PageGlobals {
    getMachineTypeDataCallBack?: (value: unknown) => void;
  }
}

const READING_TYPEFACE = 'text';
const CONTAINER_RETRY_MS = 50;

/** The client's side of the engine's hooks: text pictures, use counts and atlas packing. */
export class GmPcy extends TextQueue {
  static get I(): GmPcy {
    return lasting(GmPcy);
  }

  /** The memory figure that the platform kit last reported. */
  autoLookMemory = 0;

  init(): void {
    typefaces.defaultFamily = READING_TYPEFACE;
    page.getMemoryDataCallBack = (value) => {
      this.autoLookMemory = Number(value);
    };
    page.getMachineTypeDataCallBack = () => {};
    Object.assign(hooks, {
      labelStringCheck: (label) => this.labelStringCheck(label),
      labelString: (label) => this.labelToImg(label),
      richTextStringCheck: (richText) => this.richTextStringCheck(richText),
      richTextString: (richText, value) => this.richText2Img(richText, value),
      extInstantiate: (_source, copy) => {
        this.refreshNode(copy);
        this.findComponent(copy);
      },
      extDestroyImmediate: giveBack,
      extSpriteframeChanged: (old, next, sprite) => sprite.isAnima || ResMgr.I.uses.spriteFrameChange(old, next),
      extFontChanged: (old, next, label) => ResMgr.I.uses.bmFontChange(old, next, label),
      SURD: (component) => component instanceof Sprite && DAM.I().Add(component),
      extTexture2D: (source, texture) => texture.fill(source),
      extTry: (work, context, ...values) => work.call(context, values),
      extDeserializeObject: () => {},
    } satisfies Required<EngineHooks>);
    if (GmCfg.I.os_IOS_Native) keepScreenOn();
  }

  /** Called once a frame, after all updates. */
  lateUpdate(): void {
    ResMgr.I.sweep.update();
    this.drawWaitingTexts();
    RenderImg.instance.checkCache();
    DAM.I().update();
    this.addSpareNode();
  }

  /**
   * Counts what one node of a new copy holds. An instance nested in the copy counts for its own prefab too, since it
   * gives that use back when it goes. Texts have asked for their pictures by themselves.
   */
  refreshNode(node: Node): void {
    if (!node.isValid) return;
    const resources = ResMgr.I;
    resources.uses.useNode(node);
    for (const component of node.components) {
      if (component instanceof Sprite) resources.uses.spriteFrameChange(null, component.spriteFrame, component);
      else if (component instanceof Label) resources.uses.bmFontChange(null, component.font, component);
      else if (component instanceof Skeleton) resources.uses.useSpineData(component);
    }
  }

  /** `refreshNode` for everything below a node. */
  findComponent(node: Node): void {
    for (const child of node.children) {
      // Made by a component of the copy, which the change hooks have counted.
      if (child.transient) continue;
      this.refreshNode(child);
      this.findComponent(child);
    }
  }

  isAnimaRes(node: Node): boolean {
    return [node, node.parent, node.parent?.parent].some((candidate) => candidate?.getComponent(Animation));
  }

  /** Calls a handler; an error in it is logged and goes no further. */
  catchErr<Context, Values extends unknown[]>(
    work: (this: Context, ...values: Values) => unknown,
    context: Context,
    ...values: Values
  ): void {
    try {
      work.apply(context, values);
    } catch (error) {
      reportError('handler', error);
    }
  }

  /** Downloads a container and indexes it into `entries`, trying until a whole one has come. */
  loadZipRes(name: string, entries: EntryMap, done: () => void, context?: unknown): void {
    const address = GmCfg.I.projectResURL + name;
    retry(CONTAINER_RETRY_MS, (again) => {
      const fail = () => {
        const message = `${name}载入失败,50毫秒后重试:${name}`;
        console.log(message);
        Tool.I.error(message);
        again();
      };
      const index = (bytes: ArrayBuffer) => {
        try {
          ResMgr.I.getMPQData(bytes, entries);
        } catch {
          distrust(ResMD5.rename(address));
          return fail();
        }
        done.call(context);
      };
      HtpReq.I.getMpq(address, index, fail);
    });
  }

  /** The document of a container's entry; the browser's database keeps it for the next visit. */
  parseMPQBuf(entry: Entry, key: string): unknown {
    if (entry.jsonObj !== undefined) return entry.jsonObj;
    const document = decodeEntry(entry);
    page.MPQDB?.pJson.put({ id: key, val: entry });
    return document;
  }
}

function giveBack(object: Node | Component): void {
  if (object instanceof Node) {
    object.release?.();
    ResMgr.I.uses.destroyNode(object);
  } else if (object instanceof Sprite || object instanceof Label) {
    ResMgr.I.uses.destroyComponent(object);
  } else if (object instanceof Skeleton) {
    ResMgr.I.uses.destroySpineData(object);
  }
}

/** The browser takes the lock away whenever the page is hidden. */
function keepScreenOn(): void {
  const ask = () => {
    if (globalThis.document?.hidden) return;
    globalThis.navigator?.wakeLock?.request().catch((error) => Tool.I.warn('the screen may dim:', error));
  };
  globalThis.document?.addEventListener('visibilitychange', ask);
  ask();
}
