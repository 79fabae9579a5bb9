import { Animation, BlockTouches } from '#engine';
import { type Children, clip, type NodeProps, type SpriteProps } from '#engine/markup';
import {
  art,
  Card,
  COLOR,
  Paper,
  Rich,
  type RichProps,
  RoundBtn,
  Scroll,
  type Size2,
  type Tappable,
  Text,
  type TextProps,
  TitlePlate,
  use,
  Veil,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { RichAgreement } from '#m/login/RichAgreement';

/** As large as the largest root, so that every screen is cut from it and none is stretched. */
export function Backdrop(props: SpriteProps) {
  return <sprite name="BgSp" size={[960, 1600]} with={[use(BlockTouches)]} {...props} />;
}

/** Calms the water at the foot of the screen, where the bars and the small print stand. */
export function FootShade({ height = 420 }: { height?: number }) {
  const pin = { left: 0, right: 0, bottom: 0 };
  return (
    <sprite name="shade" src={art('fade')} color={COLOR.veil} opacity={200} height={height} scaleY={-1} pin={pin} />
  );
}

export function Logo(props: SpriteProps) {
  const float = clip({
    name: 'float',
    wrapMode: 'loop',
    nodes: {
      picture: {
        y: [
          [0, 0],
          [2, 8, 'sineInOut'],
          [4, 0, 'sineInOut'],
        ],
      },
    },
  });
  return (
    <node name="logo" y={400} with={[use(Animation, { playOnLoad: true, clips: [float] })]}>
      <sprite name="picture" src="i/m/login/loginView/logo" {...props} />
    </node>
  );
}

export function HealthAdvice() {
  const line = (text: string, y: number) => <Text role="light" fontSize={17} text={text} y={y} opacity={215} />;
  return (
    <node name="advice" height={48} pin={{ bottom: 22 }}>
      {line('抵制不良游戏　拒绝盗版游戏　注意自我保护　谨防受骗上当', 12)}
      {line('适度游戏益脑　沉迷游戏伤身　合理安排时间　享受健康生活', -12)}
    </node>
  );
}

/** A text in which "{}" stands for the links to the two agreements. */
export function Agreements({
  text = '进入游戏即表示同意{}',
  link = COLOR.gold,
  ...props
}: RichProps & { link?: string }) {
  const to = (handler: string, title: string) => `<color=${link} click='${handler}'>《${title}》</color>`;
  const links = `${to('toUserAgreement', '用户协议')}和${to('toPrivacyAgreement', '隐私政策')}`;
  return (
    <Rich name="agreements" role="light" text={text.replace('{}', links)} with={[use(RichAgreement)]} {...props} />
  );
}

type SheetProps = {
  name: string;
  size: Size2;
  title: TextProps;
  tone?: 'teal' | 'red';
  /** The field for a close button on the corner. */
  close?: NodeProps['node'];
  /** What a tap beside it does. */
  leave?: Tappable['onTap'];
  children?: Children;
};

/** A dialog that needs nothing of the merged data, so that it can be shown before that is loaded. */
export function Sheet({ name, size, title, tone, close, leave, children }: SheetProps) {
  const pop = clip({
    name: 'pop',
    nodes: {
      panel: {
        scale: [
          [0, 0.85],
          [0.2, 1, 'backOut'],
        ],
      },
    },
  });
  const [width, height] = size;
  return (
    <node name={name} with={[use(Animation, { playOnLoad: true, clips: [pop] })]}>
      <Veil with={leave ? [use(Tap, { handler: leave })] : []} />
      <Paper name="panel" size={size}>
        <TitlePlate tone={tone} width={300} y={height / 2 + 5} label={title} />
        {children}
        {close && <RoundBtn kind="close" node={close} x={width / 2 - 18} y={height / 2 - 9} />}
      </Paper>
    </node>
  );
}

/** A long text in a well that scrolls. */
export function Reading({ size, y, ref }: { size: Size2; y: number; ref: RichProps['ref'] }) {
  return (
    <Scroll size={size} y={y} ground={<Card deep />} inset={8} padding={16}>
      <Rich ref={ref} align="left" anchor={[0.5, 0.5]} width={size[0] - 56} lineHeight={34} fontSize={23} />
    </Scroll>
  );
}
