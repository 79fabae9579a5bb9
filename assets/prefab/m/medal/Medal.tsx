/*
 * Lays out the medal page: a banner with power and tally, three tabs and one virtual list for each
 * tab. Honour, star and task medals have separate row classes but share one card frame for picture
 * and name. The tabs, their refs and the lists are matched by index alone, and every list is
 * filled through the same renderCell of the page's class.
 */
import type { Label } from '#engine';
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import { art, BigPage, Btn, Card, Picture, Plate, Rich, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { StarRow } from '#prefab/m/title/parts';
import { HeMdlt } from '#s/m/medal/v/HeMdlt';
import { HnMdIt } from '#s/m/medal/v/HnMdIt';
import type { MedalCell } from '#s/m/medal/v/MedalCell';
import { MedalUI } from '#s/m/medal/v/MedalUI';
import { SpMdIt } from '#s/m/medal/v/SpMdIt';

/**
 * Left edge of the text column. The medal is 126 wide around -246 and so ends at -183, which
 * leaves a gap of 19.
 */
const TEXT_X = -164;
/**
 * Also the full height of a task card, which has no attribute block below.
 */
const HEAD = 146;
/**
 * With the anchor at the left middle, a picture or row of any width starts at TEXT_X instead of
 * being centred on it.
 */
const leftAligned = { anchor: [0, 0.5], x: TEXT_X } as const;

/**
 * Only the three members that the frame uses are asked for, so any row class that offers them
 * fits, whatever else it binds.
 */
type CellProps = NodeProps & { self: Pick<Bindings<MedalCell>, 'icon' | 'namePicture' | 'showTip'>; height: number };

/** The medal and its name lie in the top `HEAD` of the card; what is more is for attributes. */
function MedalCard({ self, children, height }: CellProps) {
  // Moves the middle of the head up from the middle of the card. A height of 232 gives 43, so the
  // head spans 116 down to -30; a height of 146 gives 0.
  const y = (height - HEAD) / 2;
  return (
    <Card height={height}>
      <sprite src={art('glow')} size={[170, HEAD]} y={y} color="#ffd877" opacity={150} x={-246} />
      {tappable(<sprite name="medal" ref={self.icon} size={[126, 126]} x={-246} y={y} />, { onTap: self.showTip })}
      <sprite name="name" ref={self.namePicture} {...leftAligned} y={height / 2 - 34} />
      {children}
    </Card>
  );
}

/**
 * The value ref goes to the label inside, while the remaining props land on the plate, so callers
 * can bind the node and set the position together.
 */
function Battle({ value, ...props }: NodeProps & { value: Settings<Label>['ref'] }) {
  return (
    <Plate solid name="NodeBattle" size={[136, 36]} {...props}>
      <sprite src="i/com/attr/power" size={[26, 26]} x={-46} />
      <Text ref={value} role="count" color="#ffe6a0" x={12} />
    </Plate>
  );
}

/**
 * The not-owned picture and the show button have centres only 24 apart, so they would overlap if
 * both were active; HnMdIt holds both nodes to switch them.
 */
const honour = view(HnMdIt, (self) => (
  <MedalCard self={self} height={232}>
    <sprite name="verse" ref={self.verse} {...leftAligned} y={26} />
    <Attrs ref={self.attrs} width={612} y={-64} />
    <Battle node={self.battle} value={self.fightValue} x={240} y={78} />
    <sprite name="SpriteBgNo" node={self.notOwned} src="i/m/medal/not-owned" x={240} y={46} />
    <Btn
      name="BtnShow"
      node={self.btnShow}
      form="s"
      width={108}
      tone="jade"
      text="展示"
      x={240}
      y={22}
      onTap={self.showInChat}
    />
  </MedalCard>
));

/**
 * The goal, condition and count labels sit in a row, so a longer goal pushes the others along
 * instead of running into them. The power plate and the inactive text share the top right corner.
 */
const star = view(SpMdIt, (self) => (
  <MedalCard self={self} height={232}>
    <StarRow node={self.stars} side={26} x={70} y={78} />
    <Battle node={self.battle} value={self.fightValue} x={240} y={78} />
    <Text name="SpriteNo" node={self.notActive} role="caption" fontSize={22} text="未激活" x={262} y={78} />
    <Row {...leftAligned} y={26}>
      <Text name="LabelTJ" ref={self.goal} role="caption" fontSize={20} />
      <Text name="LabelCondition" ref={self.condition} fontSize={20} />
      <Text name="LabelCount" ref={self.count} role="number" fontSize={20} />
    </Row>
    <Attrs ref={self.attrs} width={612} y={-64} />
    <sprite name="SpriteFull" node={self.full} src="i/m/medal/full" x={240} y={-86} />
  </MedalCard>
));

/**
 * The claim button and the state picture are both centred at x 250, so the picture takes the
 * button's place when one is swapped for the other.
 */
const task = view(HeMdlt, (self) => (
  <MedalCard self={self} height={HEAD}>
    <Rich name="condition" ref={self.condition} align="left" x={TEXT_X} y={-4} />
    <sprite name="verse" ref={self.verse} {...leftAligned} y={-42} />
    <ItemCell ref={self.prize} side={84} x={128} />
    <Btn name="BtnGain" node={self.btnGain} width={124} text="领取" x={250} onTap={self.claim} />
    <sprite name="state" ref={self.seal} x={250} />
  </MedalCard>
));

/**
 * The order honour, star, task must match the order of the tab texts and the indexes of tabs and
 * lists in MedalUI; a change to one needs the same change in the others. The lists fill the same
 * box, one over the other.
 */
export default view(MedalUI, (self) => (
  <BigPage name="Medal" grows="lists" gap={10}>
    <Picture src="i/m/medal/top" height={210}>
      <Power ref={self.power} x={-130} y={-66} />
      <Plate size={[170, 38]} x={220} y={-72}>
        <Text name="tally" ref={self.tally} role="light" />
      </Plate>
    </Picture>
    <Tabs
      texts={['荣誉勋章', '星级勋章', '勋章任务']}
      tabWidth={208}
      refs={[0, 1, 2].map((page) => self.tabs[page])}
      onChange={self.onTab}
    />
    <node name="lists" size={[652, 718]}>
      {[honour, star, task].map((item, page) => (
        <VirtualList ref={self.lists[page]} render={self.renderCell} item={item} size={[652, 718]} pin="parent" />
      ))}
    </node>
  </BigPage>
));
