import { Text, tappable, view } from '#kit';
import { Dot } from '#prefab/m/redDot/RedDot';
import { DungeonBadge } from '#s/m/fuBen/ids';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { TowerPage } from '#s/m/fuBen/paTa/v/TowerPage';
import { Boss, storey, Tower } from '../parts';

export default view(
  TowerPage,
  (self) => (
    <Tower self={self} name="JianHunUI" backdrop="bg_moon" floor={storey('purple')} column={[350, 128]}>
      {tappable(
        <sprite name="dailyPrize" src="i/m/fuBen/chest" size={[96, 96]} x={-186} y={200}>
          <Text role="title" fontSize={28} text="每日奖励" y={-60} />
          <Dot id={DungeonBadge.FuBen_SwordPrize} x={42} y={38} />
        </sprite>,
        { onTap: self.openDailyPrize },
      )}
      <Boss self={self} x={-186} y={-280} />
    </Tower>
  ),
  { tower: TOWERTYPE.JIANHUN },
);
