import { art, Card, COLOR, DialogPage, Picture, Rich, Row, Strip, Text, turning, VirtualList, view } from '#kit';
import { CBRkOv } from '#s/m/xinFCB/v/end/CBRkOv';

const line = (
  <Strip size={[540, 40]}>
    <Rich name="line" align="left" x={-160} />
  </Strip>
);

export default view(CBRkOv, (self) => (
  <DialogPage name="CBRkOv" size={[640, 790]}>
    <Picture src="i/com/vista/festival" size={[580, 170]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[160, 160]} x={-170} with={[turning(20)]} />
      <sprite src="i/com/tier/8" x={-170} />
      <Row gap={12} x={70} height={60}>
        <Text role="title" text="我的排名" />
        <Text name="rankLb" ref={self.rankLb} role="title" fontSize={48} />
      </Row>
    </Picture>
    <Rich name="tLb" ref={self.tLb} fontSize={25} />
    <VirtualList
      ref={self.list}
      render={self.renderLine}
      item={line}
      size={[580, 464]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
