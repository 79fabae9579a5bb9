import type { Bindings } from '#engine/markup';
import { Card, Check, DialogPage, Rich, Row, Text } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ItemCell } from '#prefab/com/bag/BgItem';
import type { BuyQuestion } from '#s/com/v/BuyQuestion';

type Parts = Pick<Bindings<BuyQuestion>, 'richTxt' | 'ItemIcon' | 'Currency' | 'priceNum' | 'onTog'>;

export const BUY_FRAME = { title: '购买提示', btnType: MsgBoxBtnType.Cancel_Confirm };

export function BuyPage({ self, price }: { self: Parts; price: string }) {
  return (
    <DialogPage size={[650, 500]} buttons gap={10}>
      <Rich name="question" ref={self.richTxt} fontSize={25} width={570} />
      <Card deep size={[570, 190]}>
        <ItemCell ref={self.ItemIcon} side={104} y={26} />
        <Row name="price" y={-60} height={36}>
          <Text text={price} />
          <sprite name="currency" ref={self.Currency} size={[34, 34]} />
          <Text name="amount" ref={self.priceNum} role="number" fontSize={25} />
        </Row>
      </Card>
      <Check name="tog" text="本次登录不再提示" onChange={self.onTog} />
    </DialogPage>
  );
}
