import type { NodeProps } from '#engine/markup';
import { art, BigPage, Card, Column, Picture, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Tree } from '#prefab/com/foldTree';
import { Cost } from '#prefab/com/growth';
import { MainBtn, StageBtn } from '#prefab/com/skinParts';
import { Help } from '#prefab/com/widgets';
import { SWORD_RULES } from '#s/m/swordH/ids';
import { SwdHHC } from '#s/m/swordH/v/SwdHHC';

function Soul({ side, children, ...props }: NodeProps & { side: number }) {
  return (
    <node {...props}>
      <ItemCell side={side} />
      <Card name="card" size={[2 * side + 14, 104]} y={-side / 2 - 60}>
        <Text name="name" role="name" fontSize={21} y={30} />
        <Text name="attrs" fontSize={19} size={[2 * side, 56]} y={-16} />
      </Card>
      {children}
    </node>
  );
}

export default view(SwdHHC, (self) => (
  <BigPage name="SwdHHC" grows="room">
    <node name="room" size={[652, 1000]}>
      <Tree ref={self.tree} size={[200, 1000]} x={-226} pin={{ top: 0, bottom: 0 }} />
      <Picture src="i/m/role/swordH/top" size={[444, 850]} x={104} pin={{ top: 0, bottom: 150 }}>
        <sprite src={art('rays')} size={[380, 380]} color="#ffe6a0" y={220} />
        <Soul name="result" node={self.result} side={120} y={220} />
        <sprite src={art('arrow-up')} scale={2} y={-22} />
        <node name="holders" node={self.holders}>
          {[-106, 106].map((x, at) => (
            <Soul name={`NodeProp${at + 1}`} side={92} x={x} y={-140}>
              <sprite name="inlaid" src={art('tag')} size={[68, 26]} x={-14} y={34}>
                <Text role="count" fontSize={16} text="镶嵌中" />
              </sprite>
              <node name="SpriteAdd" size={[92, 92]}>
                <sprite src={art('round-plus')} />
              </node>
            </Soul>
          ))}
        </node>
        <Help name="BtnHelp" msgId={SWORD_RULES.synthesis} x={184} pin={{ top: 6 }} />
        <StageBtn
          name="btn_CJ"
          node={self.btn_CJ}
          src="i/m/role/swordH/btn_fj"
          text="分解"
          onTap={self.onResolve}
          x={-166}
          pin={{ top: 14 }}
        />
      </Picture>
      <Column size={[444, 138]} x={104} pin={{ bottom: 0 }}>
        <Cost ref={self.cost} />
        <MainBtn name="BtnComb" node={self.BtnComb} text="合成" onTap={self.on_synth_clicked} />
      </Column>
    </node>
  </BigPage>
));
