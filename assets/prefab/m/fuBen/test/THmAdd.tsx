import { art, Btn, Card, DialogPage, Ribbon, Rich, Text, tappable, view } from '#kit';
import { BONUS_COINS } from '#s/m/fuBen/ids';
import { COINS, THmAdd } from '#s/m/fuBen/test/v/scene/THmAdd';

export default view(THmAdd, (self) => (
  <DialogPage name="THmAdd" size={[650, 540]}>
    <Ribbon size={[420, 72]} label={{ ref: self.SHDes }} />
    {COINS.map((coin, row) => (
      <Card name={coin} size={[590, 136]}>
        <sprite src={`i/m/bag/itIcon/${BONUS_COINS[coin]}`} x={-226} />
        <node node={self.effects[row]} x={-226} />
        <Rich ref={self.prices[row]} fontSize={25} align="left" x={-156} y={28} />
        {tappable(
          <node name="auto" node={self.toggles[row]} size={[220, 52]} x={-52} y={-24}>
            <sprite src={art('check-box')} x={-86} />
            <sprite name="checkmark" src={art('check-mark')} x={-86} />
            <Text text="自动加成至上限" align="left" x={-60} />
          </node>,
        )}
        <Btn name="buy" node={self.buttons[row]} text="加成" tone={row ? 'jade' : 'amber'} width={156} x={194} />
      </Card>
    ))}
    <Text ref={self.STipD} role="caption" fontSize={21} />
  </DialogPage>
));
