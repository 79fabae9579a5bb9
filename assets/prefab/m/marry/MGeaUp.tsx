import { art, DialogPage, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { MGeaUp } from '#s/m/marry/v/tips/MGeaUp';

export default view(MGeaUp, (self) => (
  <DialogPage name="MGeaUp" size={[650, 500]} buttons gap={16}>
    <Text text="获得了更高品阶的缘戒，是否更换？" fontSize={24} />
    <Row gap={40}>
      <ItemCell ref={self.cells[0]} side={104} named />
      <sprite src={art('arrow')} />
      <ItemCell ref={self.cells[1]} side={104} named />
    </Row>
    <Text name="gain" ref={self.gain} role="name" fontSize={28} />
    <Text role="caption" text="等级与技能保留，换下的缘戒可用于共鸣" />
  </DialogPage>
));
