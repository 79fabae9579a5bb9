/*
 * Builds the mount's psychic page: the riding track and level browser on a picture, an attribute
 * card, and a feeding card. Riding and Levels bring their own components, RidingLoop and
 * LevelBrowser, which DePsychic reaches through self.ride and self.browser. The feeding card has
 * two states, N_NoFull with the cell and buttons, and the N_Full ribbon, which AtTop creates
 * inactive.
 */
import { BIG, BigPage, Btn, Card, COLOR, Heading, Picture, Rich, Row, Strip, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Power } from '#prefab/com/widgets';
import { DePsychic } from '#s/m/grade/v/psychic/DePsychic';
import { Levels } from './advance';
import { AtTop, ButtonBadge } from './marks';
import { Riding } from './riding';

/**
 * BT_TS and N_Grade stand on the same spot, x 180 and y 24, and N_Tips and N_Tips1 share y -62, so
 * of each pair one should show at a time. The two button badges have no binding of their own and
 * appear and vanish with their buttons. In the picture, ground is pinned to the bottom and Power
 * to the top, so each keeps to its edge when the height changes.
 */
export default view(
  DePsychic,
  (self) => (
    <BigPage name="DePsychic" grows="picture" most={280}>
      <Picture src="i/m/grade/top_psychic" height={620}>
        <node name="ground" pin={{ bottom: 110 }}>
          <Riding ref={self.ride} y={70} />
          <Levels ref={self.browser} y={-74} />
          <Btn
            name="btn_huanHua"
            node={self.btn_huanHua}
            form="s"
            tone="jade"
            text="幻化"
            x={252}
            y={-4}
            onTap={self.wear}
          />
        </node>
        <Power ref={self.nde_fgtV} pin={{ top: 14 }} />
      </Picture>
      <Card name="attrs" size={[BIG.width, 156]}>
        <Heading text="通灵属性" y={48} />
        <Row y={2}>
          {[self.Atr_G, self.Atr_F, self.Atr_H].map((ref) => (
            <Strip size={[198, 38]}>
              <Rich ref={ref} />
            </Strip>
          ))}
        </Row>
        <Text name="grade_add" ref={self.grade_add} role="number" fontSize={23} y={-45} />
      </Card>
      <Card name="feeding" size={[BIG.width, 200]}>
        <node name="N_NoFull" node={self.N_NoFull}>
          <ItemCell ref={self.cell} x={-248} y={24} />
          <Text name="ItmName" ref={self.ItmName} role="name" fontSize={26} align="left" x={-184} y={48} />
          <Text text="已吞噬：" align="left" x={-184} y={4} />
          <Rich name="Ric_TS" ref={self.Ric_TS} align="left" x={-94} y={4} />
          <Btn name="BT_TS" node={self.BT_TS} form="l" text="吞噬" x={180} y={24} onTap={self.on_ts_clicked}>
            <ButtonBadge on={236} />
          </Btn>
          <Btn name="N_Grade" node={self.N_Grade} form="l" text="进阶" x={180} y={24} onTap={self.beginNextLevel}>
            <ButtonBadge on={236} />
          </Btn>
          <Text name="N_Tips" node={self.N_Tips} color={COLOR.caption} text="吞噬至上限，即可获得本阶足迹" y={-62} />
          <Text name="N_Tips1" node={self.N_Tips1} color={COLOR.green} text="本阶已圆满，进阶后可继续吞噬" y={-62} />
        </node>
        <AtTop node={self.N_Full} text="通灵圆满" />
      </Card>
    </BigPage>
  ),
  { defultTitle: '坐骑通灵', dontChangeTitleByBtn: true },
);
