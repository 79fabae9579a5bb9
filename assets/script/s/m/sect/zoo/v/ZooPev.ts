import { instantiate, type Node, type ScrollView } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { WinBig } from '#m/ui/WinBig';
import { PetCdI } from '#s/com/pet/v/PetCdI';
import { SectM } from '../../SectM';

const TOP_GROUP = 7;
const PETS = ['', '普通宠物', '精英宠物', '史诗宠物', '传说宠物', '神话宠物', '', ''];
const DROPS = ['', '普通掉落', '高级掉落', '特殊掉落', '稀有掉落', '极品掉落', '仙品掉落', '神品掉落'];
const SCROLL_SECONDS = 0.5;

/** What a park yields: its pets by rarity, and its drops by quality. */
export class ZooPev extends WinBig {
  scroll!: ScrollView;
  content!: Node;

  private tab = 0;

  override init([tab]: [tab?: number]): void {
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.tab = tab;
    this.winframe.setTitle(SectM.I.park.isOwn ? '灵兽园产出' : '跨服灵兽园产出');
    for (const row of this.content.children) row.active = false;
    ResMgr.I.getPrefab(
      'p/m/com/PetCdI',
      (prefab) => {
        if (tab === this.tab) this.fill(tab, () => instantiate(prefab));
      },
      this,
    );
  }

  toBottom(): void {
    this.scroll.scrollToBottom(SCROLL_SECONDS);
  }

  private fill(tab: number, newRow: () => Node): void {
    const { park } = SectM.I;
    const [pets, drops] = [park.getPreviewPet(), park.getReviewItrem()];
    let used = 0;
    for (let group = TOP_GROUP; group > 0; group--) {
      if (!(tab ? drops : pets)[group]?.length) continue;
      if (used === this.content.childrenCount) this.content.addChild(newRow());
      const node = this.content.children[used++];
      const row = node.need('', PetCdI);
      node.active = true;
      row.reName((tab ? DROPS : PETS)[group]);
      if (tab) row.addBgItm(drops[group]);
      else row.addZPH(pets[group], true);
    }
  }
}
