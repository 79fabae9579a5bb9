import { prefab } from '#engine/markup';
import { art, Btn, COLOR, DialogPage, Heading, Picture, RoundBtn, Row, Text, view } from '#kit';
import { BosFMO } from '#s/m/boss/v/realm/BosFMO';

export default view(
  BosFMO,
  (self) => (
    <DialogPage name="BosFMO" size={[650, 600]} gap={8}>
      <Picture src="i/m/boss/realm" size={[590, 190]}>
        <sprite src={art('rays')} size={[190, 190]} color={COLOR.gold} />
        <sprite src="i/m/boss/box" />
        <Text ref={self.clock} role="light" align="right" x={280} y={70} />
      </Picture>
      <Heading text="可能获得" label={{ ref: self.heading }} />
      <Row node={self.rewards} height={90} gap={16} />
      <Row height={48} gap={0}>
        <Text ref={self.times} />
        <RoundBtn name="timesTip" kind="help" onTap={self.showTimesTip} />
      </Row>
      <Btn name="open" form="l" text="开启" label={{ ref: self.action }} onTap={self.open} />
      <Text ref={self.price} role="caption" />
    </DialogPage>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
