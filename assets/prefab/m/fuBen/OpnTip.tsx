import { art, Card, DialogPage, Row, Text, view } from '#kit';
import { OpnTip } from '#s/m/fuBen/v/tip/OpnTip';

export default view(OpnTip, (self) => {
  const side = (at: number) => (
    <Card node={self.sides[at]} size={[220, 250]}>
      <node node={self.marks[at]} y={86} />
      <sprite src="i/m/fuBen/chest" size={[86, 86]} y={8} />
      <Text role="caption" text="额外开启" y={-54} />
      <Text ref={self.counts[at]} role="number" fontSize={30} y={-90} />
    </Card>
  );
  return (
    <DialogPage name="OpnTip" size={[650, 430]} gap={24}>
      <Row gap={28}>
        {side(0)}
        <sprite node={self.arrow} src={art('arrow')} />
        {side(1)}
      </Row>
      <Text ref={self.description} fontSize={24} />
    </DialogPage>
  );
});
