import { Layout } from '#engine';
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import {
  art,
  Btn,
  Card,
  COLOR,
  Column,
  Heading,
  CloseHint as HintPlate,
  Paper,
  place,
  Rich,
  Row,
  Text,
  tappable,
  turning,
  use,
  Veil,
} from '#kit';
import type { MedalIcon } from '#look/icons/functions.list';
import { Tap } from '#m/cmp/Tap';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { SetbackPanel } from '#s/m/result/v/SetbackPanel';

/** Where the ribbon lies, above the middle of the screen. */
export const TITLE_Y = 250;
const PAPER_WIDTH = 660;

export function Rays() {
  const look = { src: art('rays'), size: [760, 760], color: COLOR.gold, opacity: 170 } as const;
  return <sprite name="rays" {...look} y={TITLE_Y} with={[turning(24)]} />;
}

export function Banner({ text, lost, ...props }: NodeProps & { text: string; lost?: boolean }) {
  return (
    <node name="title" {...props}>
      <sprite src={art('crest')} y={60} grey={lost} />
      <sprite src={`i/m/com/settle/bg_jiesuan${lost ? 2 : 1}`} grey={lost} />
      <Text role="title" text={text} fontSize={54} outline={[COLOR.ink, 3]} letterSpacing={4} y={6} grey={lost} />
    </node>
  );
}

/** Paper that hangs from the ribbon and is as long as what is shown on it. */
export function Sheet({ layout, ...props }: NodeProps & { layout?: Settings<Layout>['ref'] }) {
  const rules = { type: 'vertical', resizeMode: 'container', align: 'center', spacingY: 14, ref: layout } as const;
  return place(<Paper name="paper" width={PAPER_WIDTH} {...props} />, {
    with: [use(Layout, { ...rules, paddingTop: 66, paddingBottom: 40 })],
  });
}

/** Stacks the sheet and what stands under it, from the ribbon down. */
export function Hanging(props: NodeProps) {
  return <Column name="sheet" anchor={[0.5, 1]} y={TITLE_Y} gap={22} {...props} />;
}

/** The well of a result's item cells; `node` takes the cells. */
export function Rewards({ node, children }: Pick<NodeProps, 'node' | 'children'>) {
  const rules = {
    type: 'vertical',
    resizeMode: 'container',
    align: 'center',
    paddingTop: 18,
    paddingBottom: 12,
  } as const;
  return (
    <Card name="rewards" deep width={590} with={[use(Layout, rules)]}>
      <ItemRow node={node} wrap width={560} side={96} gap={16} />
      {children}
    </Card>
  );
}

export function TapVeil({ onTap }: { onTap: Settings<Tap>['handler'] }) {
  return <Veil name="close" with={[use(Tap, { handler: onTap })]} />;
}

/** A text that is written at run time may carry a countdown, and gets room for it. */
export const CloseHint = ({
  text = '点击任意区域关闭',
  ref,
}: {
  text?: string;
  ref?: Parameters<typeof Text>[0]['ref'];
}) => <HintPlate text={text} label={{ ref }} size={[ref ? 340 : 220, 40]} />;

type Self = Bindings<SetbackPanel>;

function Shortcut({ name, icon, text, onTap }: { name: string; icon: MedalIcon; text: string; onTap: Self['toPets'] }) {
  return tappable(
    <node name={name} size={[128, 124]}>
      <sprite src={`i/com/medal/${icon}`} scale={1.15} y={16} />
      <Text role="heading" text={text} fontSize={25} y={-46} />
    </node>,
    { onTap },
  );
}

/** A panel after a lost fight. The children stand on the paper, above the ways to grow stronger. */
export function Setback({ self, title, children }: { self: Self; title: NodeProps['children'] } & NodeProps) {
  return (
    <node>
      <TapVeil onTap={self.close} />
      <node name="panel" node={self.panel}>
        <Hanging>
          <Sheet layout={self.bgLayout} with={[use(Tap, { handler: self.close })]}>
            <Text name="failTip1" ref={self.failTip1} color={COLOR.red} fontSize={24} active={false} />
            {children}
            <Column name="node_1" node={self.node_1} gap={10}>
              <Heading text="我要变强" line={190} />
              <Rich
                width={560}
                lineHeight={32}
                text={`穿上<color=${COLOR.green}>背包</c>里更好的装备，或领取<color=${COLOR.green}>挂机收益</c>提升等级，\n战力提高后再来挑战吧！`}
              />
            </Column>
            <Card name="node_2" node={self.node_2} deep size={[590, 152]}>
              <Row gap={12}>
                <Shortcut name="btnDuanZao" icon="forge" text="锻造" onTap={self.toForging} />
                <Shortcut name="btnZhuanS" icon="realm" text="转生" onTap={self.toRebirth} />
                <Shortcut name="btnZhuangB" icon="boss" text="获取装备" onTap={self.toEquipment} />
                <Shortcut name="btnChongW" icon="pet" text="宠物" onTap={self.toPets} />
              </Row>
            </Card>
            <Btn name="frNode" node={self.frNode} text="首充变强" onTap={self.toFirstRecharge} active={false}>
              <node name="goAniNode" node={self.goAniNode} />
            </Btn>
          </Sheet>
          <Text
            name="failTip2"
            ref={self.failTip2}
            role="light"
            fontSize={24}
            size={[600, 130]}
            verticalAlign="bottom"
            active={false}
          />
          <Row name="btnBox" node={self.btnBox} gap={48} active={false}>
            <Btn name="exitTmBtn" node={self.exitTmBtn} form="l" tone="red" text="退出队伍" onTap={self.leaveParty} />
            <Btn name="nextGKBtn" node={self.nextGKBtn} form="l" label={{ ref: self.btnLbl }} onTap={self.goOn} />
          </Row>
          <CloseHint ref={self.TimeLabeTips} />
        </Hanging>
        {title}
      </node>
    </node>
  );
}
