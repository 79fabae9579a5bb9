import { art, BIG, BigPage, COLOR, Grid, Picture, Plate, place, Text, tappable, view } from '#kit';
import { SYSupI } from '#s/m/newAct/shenYu/activity/v/SYSupI';
import { SYSupp } from '#s/m/newAct/shenYu/activity/v/SYSupp';

const SIZE = [196, 246] as const;

const day = view(SYSupI, (self) =>
  tappable(
    <node name="day" size={SIZE}>
      <sprite name="bg" ref={self.bgSprite} size={SIZE} pin="parent" />
      <node name="band" node={self.band} size={[SIZE[0], 52]} pin={{ top: 0 }}>
        <Text name="dayLabel" ref={self.dayLabel} role="heading" fontSize={26} />
      </node>
      <sprite src={art('glow')} color="#ffe9b0" size={[170, 150]} y={10} />
      <sprite name="icon" ref={self.iconSprite} size={[92, 92]} y={14} />
      <Text name="count" ref={self.countLabel} role="count" fontSize={22} y={-44} />
      <sprite
        name="mask"
        node={self.maskNode}
        src={art('white')}
        color={COLOR.veil}
        opacity={90}
        size={[SIZE[0] - 16, 150]}
        pin={{ top: 44, bottom: 52 }}
      >
        <sprite src={art('check-mark')} scale={2} />
      </sprite>
      <node name="foot" size={[SIZE[0], 54]} pin={{ bottom: 0 }}>
        <Text name="status" ref={self.statusLabel} role="heading" fontSize={25} />
      </node>
    </node>,
    { onTap: self.press },
  ),
);

export default view(SYSupp, (self) => (
  <BigPage name="SYSupp" gap={5} grows="calendar">
    <Picture src="i/m/newAct/shenYu/signIn" height={200}>
      <Plate solid name="total" size={[250, 40]} pin={{ left: 14, top: 10 }}>
        <Text name="count" ref={self.count} role="light" fontSize={20} />
      </Plate>
    </Picture>
    <Grid
      name="calendar"
      node={self.days}
      size={[BIG.width, 766]}
      gap={14}
      padding={[0, 10]}
      justify="center"
      align="stretch"
    />
    <Text role="caption" text="每日登录即可签到，赛季结束后重新开始" />
    {place(day, { node: self.template, active: false })}
  </BigPage>
));
