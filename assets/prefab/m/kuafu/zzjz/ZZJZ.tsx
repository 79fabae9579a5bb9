import {
  art,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  place,
  Rich,
  Row,
  Tabs,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { Countdown, Help } from '#prefab/com/widgets';
import { PROVINCES_RULES } from '#s/m/kuaFu/zzjz/ids';
import { ZZJZ } from '#s/m/kuaFu/zzjz/v/ZZJZ';
import { ZZJZBx } from '#s/m/kuaFu/zzjz/v/ZZJZBx';
import { ZZJZCp } from '#s/m/kuaFu/zzjz/v/ZZJZCp';
import Chest from './com/ZZJZBx';

const THREE = [0, 1, 2];

const checkPoint = view(ZZJZCp, (self) => (
  <node name="ZZJZCp" size={[630, 172]}>
    <sprite src={art('line-upright')} size={[6, 184]} />
    {tappable(
      <Picture name="card" node={self.card} ref={self.picture} size={[370, 166]}>
        <Text ref={self.nameLab} role="title" x={-112} y={42} />
        <Plate size={[126, 42]} x={-108} y={-50}>
          {THREE.map((at) => (
            <sprite ref={self.stars[at]} size={[32, 32]} x={(at - 1) * 36} />
          ))}
        </Plate>
        <sprite node={self.lock} src={art('lock')} x={-112} y={-6} />
      </Picture>,
      { onTap: self.open },
    )}
    <Btn name="fight" node={self.fightMark} text="征战" width={140} onTap={self.open} />
  </node>
));

export default view(ZZJZ, (self) => (
  <BigPage name="ZZJZ" grows="board/list" most={320}>
    <node size={[652, 54]}>
      <Tabs
        name="regions"
        texts={['凡界', '灵界', '仙界']}
        tabWidth={160}
        refs={THREE.map((at) => self.tabs[at])}
        onChange={self.onTab}
      />
      {THREE.map((at) => (
        <sprite node={self.locks[at]} src={art('lock')} size={[26, 30]} x={(at - 1) * 168 - 52} active={false} />
      ))}
      <Help msgId={PROVINCES_RULES} x={296} />
    </node>
    <Picture name="board" src="i/com/vista/desert" size={[652, 780]}>
      <VirtualList ref={self.list} render={self.renderRow} item={checkPoint} size={[634, 760]} />
      <Plate solid node={self.resetPanel} size={[560, 130]} active={false}>
        <Text role="title" fontSize={34} text="九州重整中" y={26} />
        <Countdown ref={self.resetTime} role="count" color={COLOR.gold} fontSize={26} prefix="重置倒计时 " y={-26} />
      </Plate>
      <Plate solid node={self.lockTip} size={[560, 130]} active={false}>
        <Rich name="lab" ref={self.lockLab} role="light" fontSize={25} width={510} />
      </Plate>
      <Plate solid node={self.freshTip} size={[560, 130]} active={false}>
        <Text role="title" fontSize={34} text="烽烟再起，新一轮征战开始" y={24} />
        <Text ref={self.freshLab} role="light" y={-28} />
      </Plate>
    </Picture>
    <Card size={[652, 140]}>
      <sprite src={art('star-on')} size={[52, 52]} x={-262} y={20} />
      <Text ref={self.starLab} role="number" fontSize={40} align="left" x={-226} y={18} />
      <Text ref={self.passLab} role="caption" fontSize={20} x={-226} y={-34} />
      <Row node={self.chests} x={85} gap={12}>
        {place(Chest, { with: [use(ZZJZBx)], active: false })}
      </Row>
    </Card>
  </BigPage>
));
