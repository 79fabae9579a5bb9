/*
 * Shows the lower bracket round by round: tabs choose the round, a heading names the stage, and
 * the pairings fill a list. Two lists with different row views lie in the same area, and self
 * decides which of them is seen.
 */
import { BigPage, Card, Heading, Tabs, Text, VirtualList, view } from '#kit';
import { KnockTab, LOWER_ROUNDS } from '#s/m/newAct/zszz/ids';
import { ZSDZX1 } from '#s/m/newAct/zszz/v/knock/ZSDZX1';
import { RoundBar } from './knockParts';
import open from './ZSM32I';
import over from './ZSM32It';

/**
 * Index 0 of LOWER_ROUNDS is captioned as round 1 and tied to TogCon[0]. With chosen at -1 no tab
 * index matches at first.
 */
export default view(ZSDZX1, (self) => {
  // Shared by both lists, so renderRow has to cope with either row view.
  const list = { render: self.renderRow, size: [652, 770], gap: 6, inset: 8 } as const;
  return (
    <BigPage name="ZSDZX1" grows="lists" gap={10}>
      <RoundBar tab={KnockTab.lower} />
      <Tabs
        name="TogCon"
        texts={LOWER_ROUNDS.map((_, at) => `${at + 1}轮`)}
        refs={LOWER_ROUNDS.map((_, at) => self.TogCon[at])}
        chosen={-1}
        tabWidth={88}
        gap={6}
        onChange={self.onTog}
      />
      <Heading label={{ ref: self.LabStage }} />
      <node name="lists" size={[652, 770]}>
        <VirtualList name="NodeI" ref={self.SvListI} item={open} pin="parent" ground={<Card deep />} {...list} />
        <VirtualList name="NodeIt" ref={self.SvListIt} item={over} pin="parent" ground={<Card deep />} {...list} />
        <Text node={self.SpriteNo} role="heading" text="本轮对阵尚未产生" active={false} />
      </node>
    </BigPage>
  );
});
