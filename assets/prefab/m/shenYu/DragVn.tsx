import {
  ArrowBtn,
  BigPage,
  Btn,
  COLOR,
  Picture,
  Plate,
  prefab,
  RoundBtn,
  Row,
  Scroll,
  Text,
  tappable,
  view,
} from '#kit';
import { DragVn } from '#s/m/newAct/shenYu/vein/v/DragVn';
import { Encourage } from '../newAct/shenYu/v/dragVn/encourage';

const LINES = ['妖魔', '精英', '妖魔奖励', '精英参与', '精英击败'];

export default view(
  DragVn,
  (self) => (
    <BigPage name="DragVn" grows="picture" most={320} gap={16}>
      <Picture src="i/m/newAct/shenYu/dragVn/path" height={880}>
        <Scroll
          name="ScrollView"
          ref={self.scrollview}
          content={self.content_bg}
          size={[640, 860]}
          pin={{ top: 10, bottom: 10 }}
          gap={0}
          padding={20}
        />
        <Plate name="Node1" node={self.Node1} solid size={[226, 262]} pin={{ left: 12, top: 12 }}>
          <Text name="LabelTime" ref={self.LabelTime} role="count" fontSize={24} color={COLOR.gold} y={102} />
          {LINES.map((line, at) => (
            <>
              <Text text={line} role="light" fontSize={19} align="left" x={-98} y={62 - 34 * at} />
              <Text
                name={`LabelLast${at + 1}`}
                ref={self.LabelLast[at]}
                role="count"
                align="right"
                x={98}
                y={62 - 34 * at}
              />
            </>
          ))}
          <ArrowBtn name="jt" to="left" scale={0.6} x={92} y={102} onTap={self.fold} />
        </Plate>
        {tappable(
          <Plate name="Node2" node={self.Node2} solid size={[64, 64]} pin={{ left: 12, top: 12 }} active={false}>
            <Text text="战况" role="light" fontSize={20} />
          </Plate>,
          { onTap: self.unfold },
        )}
        <RoundBtn kind="help" name="BtnHelp" pin={{ right: 10, top: 10 }} onTap={self.showRules} />
        <node name="BtnTop" node={self.BtnTop} pin={{ right: 14, top: 90 }} size={[64, 64]}>
          <ArrowBtn to="up" onTap={self.onTop} />
        </node>
        <node name="BtnBottom" node={self.BtnBottom} pin={{ right: 14, bottom: 20 }} size={[64, 64]}>
          <ArrowBtn to="down" onTap={self.onBottom} />
        </node>
      </Picture>
      <Row height={80} gap={40}>
        <Encourage name="Btn3" />
        <Btn name="BtnCall" form="l" text="呼唤同阵营" onTap={self.on_huhuan_clicked} />
      </Row>
    </BigPage>
  ),
  { item: prefab('p/m/newAct/shenYu/v/dragVn/com/DrgVnI') },
);
