import { Layout, Sprite } from '#engine';
import {
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  Cell,
  Check,
  COLOR,
  Column,
  Plate,
  picture,
  place,
  Row,
  Text,
  use,
  view,
} from '#kit';
import { Attrs, Cost, NeedCell } from '#prefab/com/growth';
import { EqpSteel } from '#s/m/eqpDev/v/refine/EqpSteel';
import { Anvil, Arrow, Emblem } from './parts';

export default view(EqpSteel, (self) => (
  <BigPage grows="picture" gap={10}>
    <Anvil self={self} top="refine" light="#ffe0a0" rules={20045}>
      <Emblem name="suit" src="i/m/eqpDev/steel-suit" text="炼器套装" x={-152} onTap={self.showSuit} />
      <Emblem
        name="runes"
        node={self.btnRunes}
        src="i/m/bag/itIcon/107316"
        text="神符合成"
        x={152}
        onTap={self.showRunes}
      />
      <Plate solid size={[350, 44]} y={-222}>
        <Row node={self.moons} gap={2} height={30}>
          <sprite size={[30, 30]} />
        </Row>
      </Plate>
    </Anvil>
    <Row name="tiers" height={44} gap={14}>
      <Text ref={self.oldTier} role="heading" fontSize={34} />
      <Row node={self.nextSection} height={44} gap={14}>
        <Arrow scale={0.6} />
        <Text ref={self.nextTier} role="heading" fontSize={34} color={COLOR.green} />
        <Text text="　成功率" />
        <Text name="chance" ref={self.chance} role="number" fontSize={28} />
      </Row>
    </Row>
    {place(<Attrs ref={self.attrs} columns={3} />, { with: [use(Layout, { justify: 'center' })] })}
    <Card deep size={[BIG.width, 150]}>
      <node node={self.materials}>
        <NeedCell ref={self.aid} x={-170} />
        <Cell node={self.noAid} side={92} x={-170}>
          <sprite src={art('round-plus')} size={[40, 40]} opacity={110} />
        </Cell>
        <Column x={80} gap={6} width={320} align="start">
          <Check name="useLuck" ref={self.luckBox} text="幸运符：成功率提高" onChange={self.onLuck} />
          <Check name="useRune" ref={self.runeBox} text="神符：必定炼器成功" onChange={self.onRune} />
        </Column>
      </node>
      <Text ref={self.warning} color={COLOR.red} fontSize={25} />
    </Card>
    <Cost ref={self.cost} saveFlag="EqpSteel" />
    <Row name="foot" gap={16}>
      <node size={[170, 62]}>
        <Btn name="target" tone="paper" width={170} label={{ ref: self.targetText }} onTap={self.toggleTargets} />
        <Column
          name="targets"
          node={self.targetList}
          anchor={[0.5, 0]}
          y={36}
          gap={2}
          width={176}
          padding={8}
          active={false}
          with={[use(Sprite, { sizeMode: 'custom', spriteFrame: picture(art('frame-card')) })]}
        >
          {[0, 1, 2, 3].map((at) => (
            <Btn name={`target${at}`} tone="jade" form="s" width={160} />
          ))}
        </Column>
      </node>
      <Btn name="auto" form="l" tone="jade" width={216} label={{ ref: self.autoText }} onTap={self.toggleRun} />
      <Btn name="refine" form="l" width={216} text="炼器" onTap={self.refine} />
    </Row>
  </BigPage>
));
