import { art, Card, DialogPage, Picture, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { AreRst } from '#s/m/match/jjc/v/AreRst';

export default view(AreRst, (self) => (
  <DialogPage name="AreRst" size={[700, 520]} buttons>
    <Picture src="i/com/top/festival" size={[620, 130]}>
      <sprite ref={self.outcome} />
    </Picture>
    <Card deep size={[620, 116]}>
      <ItemRow node={self.items} side={92} x={-110} />
      <sprite src="i/m/bag/itIcon/2" size={[56, 56]} x={90} />
      <Text ref={self.ingots} role="number" fontSize={28} align="left" x={128} />
    </Card>
    <Row height={44}>
      <Text text="原排名" />
      <Text ref={self.before} role="number" />
      <Text text="　现排名" />
      <Text ref={self.now} role="number" />
      <Text text="　变化" />
      <sprite node={self.arrow} src={art('arrow-up')} />
      <Text ref={self.change} role="number" />
    </Row>
  </DialogPage>
));
