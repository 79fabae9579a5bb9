import { art, Btn, COLOR, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { BHGet } from '#s/m/newAct/bhtm/v/BHGet';

export default view(BHGet, (self) => (
  <Popup self={self} name="BHGet" size={[520, 460]} title="终极大奖" gap={18}>
    <Text role="heading" text="恭喜仙友寻得本层大奖" />
    <ItemCell ref={self.prize} side={120} named>
      <sprite src={art('rays')} color={COLOR.gold} size={[260, 260]} zIndex={-1} opacity={120} />
    </ItemCell>
    <Btn name="confirm" label={{ ref: self.confirm }} onTap={self.colse} />
  </Popup>
));
