import { type Label, LabelOutline, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { StringFormat } from '#m/uts/placeholders';
import { setSprite } from '#m/uts/sprites';
import { RHead } from '#s/com/RHead';
import { VACANT } from '#s/m/activy/rankPrizes';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { ViewBlock } from '#s/uts/ViewBlock';

export interface PrizeRank {
  rank: number;
  uId?: number;
  head?: number;
  headFrame?: number;
  name?: string;
  /** The holder's value, and what stands before it. */
  fv?: number;
  PrizeContent?: string;
  /** In place of the value while nobody holds the rank; "{0}" is `RankLimit`. */
  PrizeTitle?: string;
  RankLimit?: number;
  bPrize: string;
}

const PLAIN_OUTLINE = '#E64B7C';
const LOOKS: Partial<Record<number, { ground: string; ink?: string; outline: string }>> = {
  1: { ground: 'paimingdi5', ink: '#fef4df', outline: '#4a0d0a' },
  2: { ground: 'paimingdi2', outline: '#d152e6' },
  3: { ground: 'paimingdi3', outline: '#4dbc43' },
};

/** A rank with its holder and its prizes. */
export class BJYSQI extends CmpBse {
  ground!: Sprite;
  rankLb!: Label;
  nameLb!: Label;
  head!: Node;
  vacant!: Node;
  caption!: Label;
  value!: Label;
  prizes!: Node;

  init(data: PrizeRank): void {
    const { rank, uId = 0, head = 0, headFrame = 0 } = data;
    const { ground, ink = '#ffffff', outline } = LOOKS[rank] ?? { ground: 'paimingdi5', outline: PLAIN_OUTLINE };
    setSprite(this.ground, `i/com/g/${ground}`);
    this.rankLb.string = `第 ${rank} 名奖励`;
    this.rankLb.node.color = ink;
    this.rankLb.node.getOrAddComponent(LabelOutline).color = outline;
    const isHeld = uId > 0 && head > 0;
    this.head.active = isHeld;
    this.vacant.active = !isHeld;
    setTap(this.head, isHeld && (() => showPlayer(uId)));
    if (isHeld) RHead.show(this.head, head, headFrame);
    this.nameLb.string = isHeld ? (data.name ?? '') : VACANT;
    this.value.string = isHeld ? String(data.fv ?? 0) : '';
    this.caption.string = isHeld
      ? `${data.PrizeContent ?? ''} `
      : StringFormat(data.PrizeTitle ?? '', data.RankLimit ?? 0);
    ViewBlock.ShowItems(this.prizes, data.bPrize);
  }
}
