import { act, instantiate, type Node, type ScrollView, type Sprite, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { RDM } from '#s/m/redDot/RDM';
import type { PhotoInfo, S2CAttrInfo } from '#types/proto';
import { CODEX_ART, CodexBadge } from '../ids';
import { type Entry, SHSJTM } from '../SHSJTM';
import { SHSJTN } from '../SHSJTN';
import { type EntryPower, powerIn } from './entryPower';
import { SHZJCard } from './SHZJCard';
import { SHZJTab } from './SHZJTab';
import { SHZJTopTab } from './SHZJTopTab';

/** Front, middle and back. */
const SLOTS = [
  { x: -120, y: 300, scale: 1 },
  { x: 130, y: 420, scale: 0.6 },
  { x: 195, y: 620, scale: 0.5 },
];
const PASSED = { x: -620, y: -200, scale: 1 };
const COMING = { x: 695, y: 1120, scale: 0.5 };
const MOVE_SECONDS = 0.25;
const LEAST_DRAG = 60;
const STRIP = { afterMs: 100, seconds: 0.1 };

const slotAt = (behind: number) => SLOTS[behind] ?? (behind < 0 ? PASSED : COMING);

/** The codex's page: the chapters, one chapter's entries, and the carousel of their cards. */
export class SHZJ extends CmpBse {
  scenery!: Sprite;
  tabSv!: ScrollView;
  chapterBox!: Node;
  entryBox!: Node;
  aniBox!: Node;
  AniPfb!: Node;
  dragArea!: Node;

  private currTabId = 0;
  private entries: Entry[] = [];
  private TopTabSltIdx = -1;
  /** Both by entry id. */
  private readonly aniCptMap = new Map<number, SHZJCard>();
  private readonly FvDataMap = new Map<number, EntryPower>();
  private svTimer: TimerHandle | undefined;
  /** The touch that is under way has turned the carousel, so it is no tap. */
  private _isMoving = false;

  override start(): void {
    this.addE(EId.On_S2CAttrInfo, this.uptFv);
    this.addE(EId.On_S2CSHSJTDataOneGet, this.onRecord);
    this.addE(EId.On_S2CSHSJTDataAllGet, () => this.uptView(this.currTabId));
    this.addE(EId.On_Role_LevelUp, this.onLevelUp);
    this.dragArea.on('touchmove', this.onDrag, this);
    this.dragArea.on('touchstart', this.onPress, this);
    this.setTabJuan();
    if (!SHSJTN.I.hasRecords) SHSJTN.I.getAllData();
  }

  private setTabJuan(defaultId = 1): void {
    const chapters = Config.I.Cfg_ImgViewSub;
    // Like a hand scroll, the strip reads from the right.
    showEach(this.chapterBox, chapters.toReversed(), (tab, chapter) => {
      tab.need('', SHZJTab).setData(chapter, (id) => id !== this.currTabId && this.tabSltCall(id));
    });
    this.tabSltCall(chapters.find(({ Id }) => RDM.I.isRed(CodexBadge.SHSJT_SHTL_Tab + Id))?.Id ?? defaultId);
  }

  private tabSltCall(chapterId: number): void {
    const chosen = this.chapterBox.getChildByName(`chapter${chapterId}`);
    for (const node of this.chapterBox.children) node.need('', SHZJTab).setSlt(node === chosen);
    this.uptView(chapterId);
    this.cancel(this.svTimer);
    const centre = () =>
      this.tabSv.scrollToOffset({ x: (chosen?.x ?? 0) - this.tabSv.node.width / 2, y: 0 }, STRIP.seconds);
    this.svTimer = this.after(STRIP.afterMs, centre);
  }

  private uptView(chapterId: number): void {
    this.currTabId = chapterId;
    this.entries = SHSJTM.I.entriesOf(chapterId);
    this.TopTabSltIdx = -1;
    this.FvDataMap.clear();
    this.aniCptMap.clear();
    this.aniBox.clearChildren();
    setSprite(this.scenery, `${CODEX_ART}scene_${chapterId}`, null, 'jpg');
    showEach(this.entryBox, this.entries, (tab, entry, at) => {
      const record = SHSJTM.I.getTJDataById(entry.Id);
      tab.need('', SHZJTopTab).setData(entry, record, at, (index) => this.topTabSlt(index));
    });
    this.topTabSlt(
      Math.max(
        0,
        this.entries.findIndex((_, at) => this.tabAt(at).isShowRedDot()),
      ),
    );
    SHSJTN.I.getFv(chapterId);
  }

  private tabAt(index: number): SHZJTopTab {
    return this.entryBox.children[index].need('', SHZJTopTab);
  }

  /** The choice changes at once; the cards follow from where they are. */
  private topTabSlt(index: number): void {
    const before = this.TopTabSltIdx < 0 ? index : this.TopTabSltIdx;
    if (index === this.TopTabSltIdx || !this.entries[index]) return;
    this.TopTabSltIdx = index;
    for (const [at, { Id }] of this.entries.entries()) {
      const isShown = at - index in SLOTS;
      const card = this.aniCptMap.get(Id) ?? (isShown ? this.addAniNd(at, slotAt(at - before)) : undefined);
      this.tabAt(at).setSlt(at === index);
      if (!card) continue;
      const { x, y, scale } = slotAt(at - index);
      const move = act.parallel(act.moveTo(MOVE_SECONDS, x, y), act.scaleTo(MOVE_SECONDS, scale));
      card.controls.active = at === index;
      card.node.stopAllActions();
      card.node.runAction(isShown ? move : act.sequence(move, act.destroySelf()));
      if (!isShown) this.aniCptMap.delete(Id);
    }
  }

  private addAniNd(index: number, slot: typeof PASSED): SHZJCard {
    const entry = this.entries[index];
    const node = Object.assign(instantiate(this.AniPfb), { ...slot, name: `nd_${index}`, active: true });
    this.aniBox.addChild(node, this.entries.length - index);
    const card = node.need('', SHZJCard);
    // A button keeps the start of its touch from the carousel.
    for (const button of [node.need('touch'), card.infoBtn, card.rewardBtn])
      button.on('touchstart', this.onPress, this);
    card.setData(entry);
    card.setFv(this.FvDataMap.get(entry.Id));
    card.clkCall = () => {
      if (this._isMoving) return;
      if (index === this.TopTabSltIdx) card.showInfo();
      else this.topTabSlt(index);
    };
    this.aniCptMap.set(entry.Id, card);
    return card;
  }

  private onPress(): void {
    this._isMoving = false;
  }

  /** The cards run down to the left, and follow a drag that way or back. */
  private onDrag(touch: TouchEvent): void {
    const from = touch.getStartLocation();
    const to = touch.getLocation();
    const along = from.x - to.x + from.y - to.y;
    if (this._isMoving || Math.abs(along) < LEAST_DRAG) return;
    this._isMoving = true;
    this.topTabSlt(this.TopTabSltIdx + Math.sign(along));
  }

  /** Later chapters and the rewards open with a level. */
  private onLevelUp(): void {
    for (const tab of this.chapterBox.children) tab.need('', SHZJTab).drawLock();
    for (const [at, entry] of this.entries.entries()) {
      this.tabAt(at).uptData(SHSJTM.I.getTJDataById(entry.Id));
      this.aniCptMap.get(entry.Id)?.setData(entry);
    }
  }

  private onRecord(record: PhotoInfo): void {
    const isIt = ({ Id }: Entry) => Id === record.Id;
    const index = this.entries.findIndex(isIt);
    if (index < 0) {
      // A skin that was a secret until now.
      if (SHSJTM.I.entriesOf(this.currTabId).some(isIt)) this.uptView(this.currTabId);
      return;
    }
    this.tabAt(index).uptData(record);
    this.aniCptMap.get(record.Id)?.setData(this.entries[index]);
    SHSJTN.I.getFv(this.currTabId, record.Id);
  }

  private uptFv(report: S2CAttrInfo): void {
    for (const entry of this.entries) {
      const power = powerIn(report, entry);
      if (!power) continue;
      this.FvDataMap.set(entry.Id, power);
      this.aniCptMap.get(entry.Id)?.setFv(power);
    }
  }
}
