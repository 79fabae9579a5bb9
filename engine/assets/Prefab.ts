import { buildTemplate } from '../prefab/buildTemplate';
import type { AssetValue, PrefabData } from '../prefab/format';
import type { Node } from '../scene/Node';
import { Asset } from './Asset';

/** A layout from which `instantiate` makes node trees. */
export class Prefab extends Asset {
  private template: Node | null = null;

  /** @param assetOf answers each of `document.needs` with the loaded asset, or with null when it is missing */
  constructor(
    private readonly document: PrefabData,
    private readonly assetOf: (need: AssetValue) => Asset | null,
  ) {
    super();
  }

  /** Names the prefab on every instance's root node. */
  get fileId(): string {
    return this.document.fileId;
  }

  /** Something that it was handed out without has come: later instances get it. */
  renew(): void {
    this.template = null;
  }

  /** The tree that instances are copied from. It can be walked, but never goes on the scene. */
  get data(): Node {
    if (!this.template) {
      this.template = buildTemplate(this.document.root, this.assetOf);
      this.template.prefabInfo = { assetId: this.id, fileId: this.fileId };
    }
    return this.template;
  }
}
