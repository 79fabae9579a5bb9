/*
 * Lays out a dialog that can explain a parting in two ways: a card with two conditions or a card
 * saying that none apply. Both cards have the same size, and the component holds both nodes to
 * choose between them.
 */
import { art, Btn, Card, DialogPage, Heading, Picture, Rich, Row, Text, view } from '#kit';
import { MarOvr } from '#s/m/marry/v/home/MarOvr';

/**
 * Each y carries its index into ticks and lines: 16 is condition 0, -60 is condition 1. The box is
 * plain decoration, and only the tick above it is bound.
 */
export default view(MarOvr, (self) => (
  <DialogPage name="MarOvr" size={[650, 752]} gap={16}>
    <Picture src="i/com/vista/frost" size={[590, 240]}>
      <sprite src="i/m/marry/heart" size={[120, 120]} color="#8c96b4" angle={14} />
    </Picture>
    <Card deep name="conditions" node={self.conditions} size={[590, 230]}>
      <Heading text="满足任一条件即可" line={140} y={80} />
      {[16, -60].map((y, at) => (
        <node name={`condition${at}`} y={y}>
          <sprite src={art('check-box')} x={-250} />
          <sprite name="tick" node={self.ticks[at]} src={art('check-mark')} x={-250} />
          <Rich name="words" ref={self.lines[at]} align="left" width={480} x={-216} />
        </node>
      ))}
    </Card>
    <Card deep name="free" node={self.freePanel} size={[590, 230]}>
      <Heading text="缘分尚浅" line={170} y={60} />
      <Text text={'结缘未满一日，\n此时斩断仙缘无需任何条件。'} fontSize={24} lineHeight={38} y={-24} />
    </Card>
    <Row name="times" node={self.times}>
      <Text text="今日剩余结缘次数：" />
      <Text name="left" ref={self.timesLeft} role="number" />
    </Row>
    <Btn name="part" form="l" tone="red" text="斩断仙缘" onTap={self.dissolve} />
  </DialogPage>
));
