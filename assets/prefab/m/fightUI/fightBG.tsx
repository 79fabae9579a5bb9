/** Dims the ground behind a field fight. Larger than any screen, because it trails the view by a tick. */
export default <sprite name="fightBG" src="i/com/kit/white" size={[1200, 1840]} color="#0b1420" opacity={45} />;
