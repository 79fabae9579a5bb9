import type { NodeProps } from '#engine/markup';
import { art, Plate, RoundBtn, Text, type TextProps, tappable, view } from '#kit';
import { Top1 } from '#s/m/main/Top1';
import { Edge } from './parts';

const ROW_Y = 606;
const SLOT_X = [8, 148, 288];
const CENTRED_X = [-150, 0, 150];
const ICON = {
  silver: 'i/m/main/com/img_jinbi',
  jade: 'i/com/g/img_jinyuanbao',
  ingot: 'i/m/main/com/img_bangdingyuanbao',
};

type CounterProps = NodeProps & {
  icon: string;
  iconName?: string;
  iconRef?: Parameters<typeof Plate>[0]['ref'];
  value: TextProps['ref'];
  plus?: NodeProps['node'];
  plusName?: string;
};

function Counter({ icon, iconName = 'icon', iconRef, value, plus, plusName, ...props }: CounterProps) {
  return (
    <node size={[136, 44]} {...props}>
      <Plate size={[118, 34]} />
      <Plate size={[118, 34]} opacity={120} />
      <sprite name={iconName} ref={iconRef} src={icon} size={[38, 38]} x={-52} />
      <Text name="value" ref={value} role="count" text="0" size={[plus ? 70 : 86, 28]} x={plus ? 2 : 10} />
      {plus && <RoundBtn kind="plus" name={plusName} node={plus} x={52} scale={0.74} />}
    </node>
  );
}

export default view(Top1, (self) => {
  const currencies = (row: 1 | 2, xs: number[]) => [
    <Counter
      name="nodeSilver"
      x={xs[0]}
      icon={ICON.silver}
      iconName="img_yinyuanbao"
      iconRef={row === 1 ? self.sp_Silver : self.sp_Silver2}
      value={self[`txtSilver${row}`]}
      plus={self[`nodeAddSilver${row}`]}
      plusName="nodeAddSilver"
    />,
    <Counter
      name="nodeYuanbao"
      x={xs[1]}
      icon={ICON.ingot}
      iconName="imgYuanBao"
      value={self[`txtYuanBao${row}`]}
      plus={self[`nodeAddYuanBao${row}`]}
      plusName="nodeAddYuanBao"
    />,
    <Counter
      name="nodeXianyu"
      x={xs[2]}
      icon={ICON.jade}
      iconName="imgXianyu"
      value={self[`txtXianYu${row}`]}
      plus={self[`nodeAddXianYu${row}`]}
      plusName="nodeAddXianYu"
    />,
  ];
  const nameBox = { role: 'count', fontSize: 22, size: [156, 30], align: 'left', x: -64 } as const;
  return (
    <node name="Top1">
      <Edge side="top" name="centre">
        <sprite
          name="wechatMode"
          node={self.wechatMode}
          src={art('fade')}
          color="#082632"
          size={[960, 200]}
          y={540}
          opacity={140}
          active={false}
        />
        <node name="normalMode" node={self.normalMode} y={ROW_Y} active={false}>
          {currencies(2, CENTRED_X)}
        </node>
        <Plate solid name="tipsBubble" node={self.tipsBubble} size={[420, 60]} y={380} active={false}>
          <Text role="light" size={[360, 48]} x={-14} />
          <RoundBtn kind="close" name="close" x={204} y={22} scale={0.64} />
        </Plate>
      </Edge>
      <Edge side="topLeft" name="headArea" node={self.headArea}>
        <Plate name="namePlate" size={[212, 36]} x={-180} y={ROW_Y}>
          <Plate size={[212, 36]} opacity={120} />
          <Text name="txtName" ref={self.txtName} {...nameBox} />
          <Text name="textReborn" ref={self.textReborn} {...nameBox} color="#ffd98a" active={false} />
        </Plate>
        {tappable(
          <node name="head" size={[100, 100]} x={-300} y={574}>
            <sprite name="uHead" ref={self.uHead} src="i/com/g/role_moren" size={[84, 84]} />
            <sprite name="uHeadk" ref={self.uHeadk} src="i/m/roleHead/3112001" size={[96, 96]} />
            <node name="level" x={-30} y={-38}>
              <sprite src={art('medal-teal')} size={[38, 38]} />
              <Text name="txtLevel" ref={self.txtLevel} role="count" fontSize={18} size={[32, 24]} />
            </node>
            <node name="HeadKRed" node={self.HeadKRed} x={-16} y={-15} />
          </node>,
        )}
      </Edge>
      <Edge side="topRight" name="top">
        <node name="MainMode" node={self.MainMode} y={ROW_Y}>
          {currencies(1, SLOT_X)}
        </node>
        <node name="ShenYuNode" node={self.shenyuModel} y={ROW_Y} active={false}>
          <node name="NodeXing" x={SLOT_X[0]}>
            <Counter name="xdz_di" icon="i/m/bag/itIcon/18110" value={self.xdz_value} />
          </node>
          <node name="NodeZhan" x={SLOT_X[1]}>
            <Counter name="zg_di" icon="i/m/player/guwu_3" value={self.zg_value} />
          </node>
          <node name="NodeSheng" x={SLOT_X[2]}>
            <Counter name="swjh_di" icon="i/m/bag/itIcon/2501002" value={self.swjh_value} />
          </node>
          <Plate solid name="qipaoNode" node={self.qipaoNode} size={[250, 48]} x={SLOT_X[0]} y={-54} active={false}>
            <Text role="light" text="点击查看行动值" x={-10} />
            <RoundBtn kind="close" node={self.qpClose} x={120} y={16} scale={0.56} />
          </Plate>
        </node>
        <node name="YJYMModel" node={self.YJYMModel} y={ROW_Y} active={false}>
          <node name="keys" node={self.YM_keyNode}>
            {([1, 2, 3] as const).map((rank) => (
              <Counter
                name={`key${rank}`}
                x={SLOT_X[rank - 1]}
                icon={`i/com/g/paiming${rank}`}
                value={self[`key_value${rank}`]}
              />
            ))}
          </node>
          <node name="money" node={self.YM_MoneyNode} active={false}>
            <Counter name="silver" x={SLOT_X[0]} icon={ICON.silver} value={self.money_value3} />
            <Counter name="ingots" x={SLOT_X[1]} icon={ICON.ingot} value={self.money_value2} />
            <Counter name="jade" x={SLOT_X[2]} icon={ICON.jade} value={self.money_value1} />
          </node>
        </node>
      </Edge>
    </node>
  );
});
