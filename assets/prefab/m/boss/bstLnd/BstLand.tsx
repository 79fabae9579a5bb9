import { prefab } from '#engine/markup';
import { Badge, Btn, Check, COLOR, Picture, Plate, place, RoundBtn, Row, Stars, Tabs, Text, use, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { BEAST_LAND_RULES } from '#s/m/boss/bstLnd/ids';
import { BstLand } from '#s/m/boss/v/bstLnd/BstLand';
import { BtLdIt } from '#s/m/boss/v/bstLnd/BtLdIt';
import { BossName, Dais, RewardCard } from '../com/stage';
import { SubPage } from '../parts';
import head from './com/BtLdIt';

const ISLANDS = ['凶灵岛', '凶兽岛', '凶魔岛'];
const SLOTS = [0, 1, 2, 3, 4];

export default view(
  BstLand,
  (self) => (
    <node name="BstLand">
      <SubPage grows="picture">
        <Picture src="i/m/boss/bstLnd/top" height={400}>
          <node name="ground" height={400} pin={{ bottom: 0 }}>
            <Dais figure={self.figure} y={-122} />
          </node>
          <node name="sky" height={400} pin={{ top: 0 }}>
            <BossName ref={self.bossName} x={-304} y={158} />
            <Plate name="growth" size={[230, 38]} x={-194} y={106}>
              <Stars node={self.starBox} lit={0} of={10} x={-38} />
              <Text name="starLab" ref={self.starLab} role="light" fontSize={20} color={COLOR.gold} x={70} />
            </Plate>
            <Help msgId={BEAST_LAND_RULES} x={288} y={160} />
          </node>
        </Picture>
        <Tabs
          name="islands"
          texts={ISLANDS}
          tabWidth={200}
          height={56}
          refs={ISLANDS.map((_, index) => self.tabArr[index])}
          onChange={self.onTab}
        />
        <Row name="heads" height={154} gap={6}>
          {SLOTS.map((at) => place(head, { name: `head${at + 1}`, with: [use(BtLdIt, { ref: self.bosArr[at] })] }))}
        </Row>
        <RewardCard title="掉落奖励" cells={self.rwdBox} />
        <node name="times" size={[652, 56]}>
          <Row gap={4} x={-110}>
            <Text ref={self.useLab} role="name" color={COLOR.text} />
            <Text name="timeLab" ref={self.timeLab} role="number" />
            <RoundBtn name="addTmsBtn" node={self.addTmsBtn} kind="plus" onTap={self.addTms} />
          </Row>
          <Check name="revTog" ref={self.revTog} text="复活提醒" x={130} onChange={self.revTogUpt} />
        </node>
        <Row name="foot" height={96} gap={20}>
          <Btn name="btnDele" node={self.btnDele} tone="paper" text="委 托" width={160} onTap={self.dele}>
            <Badge node={self.RDDele} x={68} y={22} />
          </Btn>
          <Btn name="btnFgt" node={self.btnFgt} form="l" label={{ ref: self.btnFgtTxt }} onTap={self.challenge}>
            <Badge node={self.RDFgt} x={104} y={28} />
          </Btn>
          <Btn name="btnSwp" node={self.btnSwp} tone="jade" text="扫 荡" width={160} onTap={self.sweep}>
            <Badge node={self.RDSwp} x={68} y={22} />
          </Btn>
        </Row>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
