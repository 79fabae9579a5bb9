import { prefab } from '#engine/markup';
import { Btn, Check, COLOR, Picture, Plate, Rich, Row, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { BossText } from '#s/m/boss/ids';
import { BosFbn } from '#s/m/boss/v/realm/BosFbn';
import { BossName, Dais, RewardCard } from '../com/stage';
import { StripOf } from '../com/strip';
import { SubPage } from '../parts';
import boss from './com/BosFnI';
import layer, { LAYER_SIZE } from './com/BosFnL';

const HEIGHT = 570;
/** The middle of what the list leaves free. */
const CENTRE = 92;

export default view(
  BosFbn,
  (self) => (
    <node name="BosFbn">
      <SubPage grows="picture">
        <Picture src="i/m/boss/realm" height={HEIGHT}>
          <VirtualList
            name="bosses"
            ref={self.leftList}
            render={self.renderBoss}
            item={boss}
            size={[172, 552]}
            gap={6}
            x={-230}
          />
          <node name="ground" height={HEIGHT} pin={{ bottom: 0 }}>
            <Dais figure={self.aniNode} x={CENTRE} y={-110}>
              <node node={self.bltFVNode} y={-70} />
            </Dais>
            <Plate size={[440, 44]} x={CENTRE} y={-250}>
              <Row gap={2}>
                <Rich ref={self.needLabel1} color={COLOR.light} fontSize={21} />
                <sprite ref={self.needIcon} size={[34, 34]} />
                <Rich ref={self.needLabel2} color={COLOR.light} fontSize={21} />
              </Row>
            </Plate>
          </node>
          <node name="sky" height={HEIGHT} pin={{ top: 0 }}>
            <BossName ref={self.bossName} x={-122} y={240} />
            <Help name="helpNode" msgId={BossText.realmRules} x={288} y={244} />
            <Plate size={[420, 36]} x={CENTRE} y={186} active={false}>
              <Text name="LabelTip" ref={self.LabelTip} role="light" color="#ff8a70" fontSize={20} />
            </Plate>
          </node>
        </Picture>
        <RewardCard title="珍稀掉落" cells={self.cellsNode} />
        <StripOf ref={self.bottomList} render={self.renderLayer} item={layer} itemSize={LAYER_SIZE} />
        <node name="foot" size={[652, 150]}>
          <Medal name="btnStore" node={self.btnStore} icon="bag" text="收益仓库" x={-250} onTap={self.showStore} />
          <Btn name="btnFight" node={self.btnFight} form="l" text="前往挑战" onTap={self.fight}>
            <node name="effect" node={self.effect} scale={1.1} />
          </Btn>
          <Check name="chkWatchNode" ref={self.chkWatchNode} text="关注首领" x={236} y={28} onChange={self.follow} />
          <Check name="chkAutoNode" ref={self.chkAutoNode} text="自动挑战" x={236} y={-28} onChange={self.switchAuto} />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
