import { Color, Component, Graphics, Label, Node } from '#engine';
import { Taps } from './Taps';

const PLATE = { width: 380, height: 84 };

/** Stands in for a page that would not load, and asks for it again at a tap or when its tab is opened anew. */
export class LoadAgain extends Component {
  /** For a holder that has nothing else to show. */
  static offer(holder: Node, load: () => void): void {
    if (!holder.children.some(({ active }) => active)) holder.addChild(drawOffer(load));
  }

  load = () => {};
  private wasShown = false;

  override onEnable(): void {
    if (this.wasShown) this.again();
    this.wasShown = true;
  }

  again(): void {
    this.node.destroy();
    this.load();
  }
}

/** Of shapes and text alone: pictures may be missing too. */
function drawOffer(load: () => void): Node {
  const [offer, words] = ['loadAgain', 'words'].map((name) => new Node(name));
  offer.setContentSize(PLATE.width, PLATE.height);
  const plate = offer.addComponent(Graphics);
  plate.fillColor = new Color(18, 34, 38, 220);
  plate.strokeColor = new Color(214, 178, 104, 255);
  plate.lineWidth = 3;
  plate
    .rect(-PLATE.width / 2, -PLATE.height / 2, PLATE.width, PLATE.height)
    .fill()
    .stroke();
  Object.assign(words.addComponent(Label), { fontSize: 26, string: '加载失败，点击重试' });
  words.color = new Color(246, 232, 200, 255);
  offer.addChild(words);
  const view = offer.addComponent(LoadAgain);
  view.load = load;
  Taps.I.clk(offer, view.again, view);
  return offer;
}
