import { art, BigPage, Btn, Card, Check, Heading, Plate, RoundBtn, Row, Text, tappable, VirtualList, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Edge } from '#prefab/com/skinParts';
import { HSDan } from '#s/m/rahi/huanshou/v/HSDan';
import { BeastHead, Vista } from '../parts';

const STAGE = 480;

export default view(HSDan, (self) => (
  <BigPage name="HSDan" grows="picture">
    <Vista mood="spring" height={STAGE}>
      <Row node={self.nEggs} height={300} gap={6} y={-30}>
        {tappable(
          <node size={[200, 300]}>
            <sprite name="chosen" src={art('rays')} size={[300, 300]} color="#ffd877" y={46} />
            <sprite src={art('pedestal')} scale={0.5} y={-34} />
            <sprite name="image" anchor={[0.5, 0.1]} y={-22} />
            <Plate solid size={[150, 72]} y={-110} />
            <Text name="name" role="title" fontSize={28} y={-95} />
            <Text name="count" role="count" y={-127} />
          </node>,
          { onTap: self.onEgg },
        )}
      </Row>
      <Edge side="top" height={STAGE}>
        <Plate solid size={[230, 40]} y={204}>
          <Text name="tRoom" ref={self.tRoom} role="light" />
        </Plate>
        <Btn name="bOdds" form="s" tone="paper" text="概率" x={-250} y={204} onTap={self.onOdds} />
        <RoundBtn kind="help" x={286} y={204} onTap={self.onHelp} />
      </Edge>
    </Vista>
    <Row height={80} gap={16}>
      <Check name="skip" text="跳过展示" ref={self.skip} onChange={self.onSkip} />
      <Btn name="bHatch" node={self.bHatch} form="l" text="孵化" label={{ ref: self.tHatch }} onTap={self.onHatch} />
      <Btn name="bHatchMany" tone="jade" text="孵化十次" onTap={self.onHatchMany} />
    </Row>
    <Card height={410}>
      <Heading text="幻兽繁殖" line={100} y={170} />
      <Btn name="bStars" form="s" tone="paper" text="星级加成" x={248} y={168} onTap={self.onStars} />
      <VirtualList
        horizontal
        ref={self.list}
        render={self.renderBeast}
        item={<BeastHead />}
        size={[620, 136]}
        gap={0}
        inset={6}
        ground={<Card deep />}
        y={68}
      >
        <Text node={self.nNoBeasts} role="caption" fontSize={22} text="孵化出两只幻兽后即可繁殖" />
      </VirtualList>
      <Text name="tPair" ref={self.tPair} role="number" fontSize={24} y={-32} />
      <Text name="tOdds" ref={self.tOdds} y={-72} />
      <Cost ref={self.cost} x={-120} y={-146} />
      <Btn
        name="bBreed"
        tone="jade"
        width={200}
        text="繁殖"
        label={{ ref: self.tBreed }}
        x={196}
        y={-146}
        onTap={self.onBreed}
      />
    </Card>
  </BigPage>
));
