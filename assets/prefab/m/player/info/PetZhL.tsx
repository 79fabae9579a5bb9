import { Card, DialogPage, Picture, Row, Text, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { PetZhL } from '#s/m/player/info/v/lines/PetZhL';

export default view(PetZhL, (self) => (
  <DialogPage name="PetZhL" size={[650, 505]}>
    <Picture src="i/m/grade/soul" size={[590, 280]}>
      <Text name="ZLlv" ref={self.ZLlv} role="title" fontSize={38} y={108} />
      <Power ref={self.zlnd} y={-106} />
    </Picture>
    <Row>
      {(
        [
          ['攻击', self.cur_G],
          ['防御', self.cur_F],
          ['生命', self.cur_S],
        ] as const
      ).map(([name, value]) => (
        <Card size={[191, 100]}>
          <Text role="heading" text={name} y={20} />
          <Text ref={value} role="number" fontSize={25} y={-20} />
        </Card>
      ))}
    </Row>
  </DialogPage>
));
