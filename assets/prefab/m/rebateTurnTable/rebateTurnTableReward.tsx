/*
 * Shows the rebate won on the wheel in a popup, with a button that claims it through
 * `RebateTurnTableReward`.
 */
import { art, Btn, COLOR, Picture, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { RebateTurnTableReward } from '#s/m/newAct/gftAct/v/rebate/RebateTurnTableReward';

/**
 * The rays come before the items in the picture, so they shine from behind them.
 */
export default view(RebateTurnTableReward, (self) => (
  <Popup self={self} name="RebateTurnTableReward" size={[560, 450]} title="充值返利">
    <Picture src="i/com/top/festival" size={[500, 260]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[250, 250]} />
      <ItemRow node={self.Content} side={112} onDark />
    </Picture>
    <Btn name="BtnSure" form="l" text="领取" onTap={self.claim} />
  </Popup>
));
