import { Column, DialogPage, Row, Text, tappable, view } from '#kit';
import { YQItem } from '#s/m/newAct/yqyl/v/YQItem';

const ART = 'i/m/newAct/yqyl/';

function way(name: string, text: string, onTap: NonNullable<Parameters<typeof tappable>[1]>['onTap']) {
  return tappable(
    <Column name={name} gap={10} size={[200, 230]} justify="center">
      <sprite src={`${ART}${name}`} size={[140, 140]} />
      <Text role="heading" text={text} />
    </Column>,
    { onTap },
  );
}

export default view(YQItem, (self) => (
  <DialogPage name="YQItem" size={[650, 441]}>
    <Row gap={50} height={240}>
      {way('B_WXFrid', '微信好友', self.toFriends)}
      {way('B_WXQuan', '朋友圈', self.toMoments)}
    </Row>
  </DialogPage>
));
