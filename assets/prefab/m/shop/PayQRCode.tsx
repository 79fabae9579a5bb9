import { Card, DialogPage, Text, view } from '#kit';
import { PayQRCode } from '#s/m/shop/v/PayQRCode';

export default view(PayQRCode, (self) => (
  <DialogPage size={[650, 620]} gap={18}>
    <Card deep size={[380, 380]}>
      <Text text="请按平台提示完成支付" role="caption" fontSize={22} />
      <sprite name="QRCode" ref={self.QRCode} size={[340, 340]} active={false} />
    </Card>
    <Text
      text={'1. 截图保存二维码\n2. 扫一扫，从相册选取二维码\n3. 支付完成后返回游戏'}
      align="left"
      width={380}
      lineHeight={34}
    />
  </DialogPage>
));
