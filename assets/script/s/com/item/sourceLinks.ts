import { Button, type Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { currentWish, goOnWith } from '#m/ui/wishes';
import { setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { BagM } from '#s/m/bag/BagM';
import { type ItemSource, withRunningActivity } from '#s/m/bag/itemSources';
import { DomainFn } from '#s/m/newAct/shenYu/ids';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ChatLinkFn } from '#s/m/newCht/ids';

declare module '#engine/scene/Node' {
  interface Node {
    /** Of a source link: about how wide its text will be. */
    preWidth?: number;
  }
}

/** Hears whether the tapped source has opened a feature. */
type OnResult = ((opened: boolean) => void) | null;

/** These functions only tell where an item comes from. */
export const TOLD_ONLY = [3, 101, 73];
/** Opens over the window that asked. */
const KEEPS_WINDOWS = 116;
const JADE_EXCHANGE = 300;
const ON_DARK = 1;
const LINK_SIZE = 26;

const linkText = (text: string, style = ON_DARK) =>
  `<color=${style === ON_DARK ? '#46ff69' : '#02AE00'}><u>${text}</u></c>`;

/** Closes the item information popups. */
export function closeTipsPan(): void {
  E.I.onE(EId.On_ItemTips_Close);
}

/** Whether a jump must first leave the divine domain. Its own functions need not. */
export function isLimitLinkTo(functionId = 0): boolean {
  return !(functionId in ChatLinkFn || functionId in DomainFn) && ShenYM.I.isShow;
}

/** Asks whether to leave the divine domain, and runs `go` when it has been left. */
export function limitLinkToHandler(go: () => void, targetName = ''): false {
  const domain = ShenYM.I;
  if (!domain.isShow) return false;
  if (RoleM.I.isFighting) {
    MsgToast.ShowWithColor('战斗中，请稍候');
    return false;
  }
  const leave = () => {
    const asked = currentWish();
    const afterLeaving = () => {
      E.I.remE(EId.On_SY_LoadingClose, afterLeaving, domain);
      goOnWith(asked, go);
    };
    // Not before the server has let the player go: after a refusal, the jump would come with some later loading screen.
    domain.sureExitShenYu(() => E.I.addE(EId.On_SY_LoadingClose, afterLeaving, domain));
  };
  const question = `<color=#8D5D2C>您当前在${inGreen('神域')}中，是否退出前往${inGreen(targetName)}？</color>`;
  MsgBox.Ask(question, leave, { cross: true });
  return false;
}

/** Goes where the source leads. True when a feature has opened. */
export function ToItemSource({ FuncId, FuncParam, Desc, Desc2, RMB }: ItemSource): boolean {
  if (RMB && Game.I.paymentsAreOff) return false;
  if (TOLD_ONLY.includes(FuncId)) {
    MsgToast.ShowWithColor(Desc2);
    return false;
  }
  const go = () => {
    E.I.onE(EId.On_ToItemSourceLink, FuncId, FuncParam);
    return Link.I.To(FuncId, FuncParam);
  };
  if (isLimitLinkTo(FuncId)) return limitLinkToHandler(go, Desc);
  if (FuncId === KEEPS_WINDOWS) return go();
  E.I.onE(EId.On_HideFirstPannel);
  return go();
}

/** Makes a rich text the link to one source. */
export function ShowSourceFromId(sourceId: number | string, text: RichText, onResult: OnResult = null): void {
  const source = Config.I.Cfg_ItemSource_Data[sourceId];
  text.string = source ? linkText(source.Desc) : '';
  text.node.getOrAddComponent(Button);
  UIMgr.I.removeNodeClick(text.node);
  if (!source) return;
  const follow = () => {
    const current = withRunningActivity(source);
    text.string = linkText(current.Desc);
    const opened = ToItemSource(current);
    onResult?.(opened);
  };
  UIMgr.I.clk(text.node, follow, text);
}

function textLink({ Desc }: ItemSource, style: number, fontSize: number): Node {
  const node = new Node('source');
  Object.assign(node.addComponent(RichText), { fontSize, string: linkText(Desc, style) });
  // A line of text is thinner than a thumb.
  node.addComponent(Button);
  node.preWidth = Desc.length * fontSize;
  node.active = Desc !== '';
  return node;
}

function exchangeButton(): Node {
  const node = new Node('exchange');
  node.setContentSize(105, 91);
  setSprite(node.addComponent(Sprite), 'i/com/g/btn_xianyuduihuan');
  return node;
}

function addLink(holder: Node, link: Node, source: ItemSource, onResult: OnResult): void {
  const follow = () => {
    const opened = ToItemSource(source);
    onResult?.(opened);
  };
  holder.addChild(link);
  UIMgr.I.clk(link, follow, link);
}

function addLinks(sources: ItemSource[], holder: Node, onResult: OnResult, style: number): void {
  const report = (opened: boolean) => {
    onResult?.(opened);
    if (onResult && opened) closeTipsPan();
  };
  for (const source of sources) {
    const isExchange = source.Id === JADE_EXCHANGE && !Game.I.paymentsAreOff;
    addLink(holder, isExchange ? exchangeButton() : textLink(source, style, LINK_SIZE), source, report);
  }
}

/** Adds a link for each source of the item. Style 1 is for a dark ground, any other for paper. */
export function ShowSourceItemMulti(itemId: number, holder: Node, onResult: OnResult = null, style = ON_DARK): void {
  addLinks(BagM.I.rules.getItemSourceInfo(itemId), holder, onResult, style);
}

/** Of a window's own sources. */
export function ShowSourceItemMultiByFromID(
  ids: string,
  holder: Node,
  onResult: OnResult = null,
  style = ON_DARK,
): void {
  addLinks(BagM.I.rules.getItemSourceInfoByFromid(ids) ?? [], holder, onResult, style);
}

/** Smaller links, for the popups of equipment. */
export function EqpSrcItm(itemId: number, holder: Node, onResult: OnResult = null, style = ON_DARK): void {
  for (const source of BagM.I.rules.getItemSourceInfo(itemId))
    addLink(holder, textLink(source, style, 24), source, onResult);
}

/** Names the sources in a plain label. */
export function ShowSourceItem(itemId: number, label: Label): void {
  label.string = BagM.I.rules
    .getItemSourceInfo(itemId)
    .map(({ Desc }) => Desc)
    .join('、');
}
