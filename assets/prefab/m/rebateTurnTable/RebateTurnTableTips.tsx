/*
 * Shows the log of prizes in a popup that closes on a tap anywhere; `RebateTurnTableLog` renders
 * the entries of its list.
 */
import { Strip, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { RebateTurnTableLog } from '#s/m/newAct/gftAct/v/rebate/RebateTurnTableLog';

/**
 * Built outside the view, so it has no access to `self`. The nickname ends at x 44, clear of the
 * icon that starts at 94.
 */
const entry = (
  <Strip name="ItemNode" size={[480, 48]}>
    <Text name="nick" align="left" size={[260, 34]} x={-216} />
    <sprite src="i/m/bag/itIcon/1_h" size={[32, 32]} x={110} />
    <Text name="num" role="number" fontSize={24} align="right" x={216} />
  </Strip>
);

export default view(RebateTurnTableLog, (self) => (
  <Popup self={self} name="RebateTurnTableLog" size={[550, 660]} title="获奖记录" closesAnywhere>
    <VirtualList ref={self.Content} render={self.renderEntry} item={entry} size={[480, 570]} />
  </Popup>
));
