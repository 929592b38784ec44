/** Width by height, up to which a picture counts as tall. */
const ASPECT_RATIO = 0.9;
/** As above, very tall. */
const DOUBLE_RATIO = 0.5;
const SQUARE_RATIO = 1;
export const SPACING_IMAGE = 4;

interface Picture {
  width?: number;
  height?: number;
}

const ratioOf = ({ width, height }: Picture = {}) => (width || 1) / (height || 1);

/** How one to four pictures share a box. Nothing for none. */
export function initLayoutImages(images: Picture[] | undefined, width: number, windowHeight: number) {
  if (!images?.length) return undefined;
  const count = images.length;
  const [first, second] = [ratioOf(images[0]), ratioOf(images[1])];
  const [isTall, isSecondTall] = [first <= ASPECT_RATIO, second <= ASPECT_RATIO];
  const isSecondSquare = second === SQUARE_RATIO;
  const isSquare = first === SQUARE_RATIO;
  const isPair = count === 2;
  const isSideBySide =
    isPair && (isTall !== isSecondTall || (!isTall && isSecondSquare) || (isSquare && !isSecondTall));
  const isOnlyOneLongImage = count === 1 && first <= DOUBLE_RATIO;
  const isRow = isTall || isSideBySide;

  const rest = width - SPACING_IMAGE;
  const height =
    count === 1
      ? isOnlyOneLongImage
        ? 0.7 * windowHeight
        : width / first
      : isSideBySide
        ? width / 2
        : width;
  const largeWidth = isOnlyOneLongImage
    ? 0.78 * width
    : !isRow || count === 1
      ? width
      : isPair
        ? rest / 2
        : (rest * 2) / 3;
  return {
    width,
    height,
    isOnlyOneLongImage,
    largeWidth,
    direction: isRow ? ('row' as const) : ('column' as const),
    smallDirection: isTall ? ('column' as const) : ('row' as const),
  };
}
