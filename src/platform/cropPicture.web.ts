import Cropper, { type CropperSelection } from 'cropperjs';

import { enterLayer } from './layers.web';

interface CropOptions {
  url: string;
  mime: string;
  width?: number;
  height?: number;
  title: string;
  choose: string;
  cancel: string;
}

/** Nobody sees more of an avatar, and some browsers draw no larger ones. */
const largestSide = 2160;

const template = `
<cropper-canvas style="flex: 1; min-height: 0; margin: 0 16px; overflow: visible; touch-action: none">
  <cropper-image initial-center-size="contain"></cropper-image>
  <cropper-shade theme-color="rgba(0, 0, 0, 0.6)"></cropper-shade>
  <cropper-selection movable resizable outlined precise theme-color="#fff">
    <cropper-grid role="grid" covered theme-color="rgba(255, 255, 255, 0.4)"></cropper-grid>
    <cropper-handle action="move" theme-color="transparent"></cropper-handle>
    ${['nw', 'ne', 'sw', 'se'].map((corner) => `<cropper-handle action="${corner}-resize" theme-color="#fff"></cropper-handle>`).join('')}
  </cropper-selection>
</cropper-canvas>`;

/** The shade around the frame is wider than the picture. */
const aboveShade = 'position: relative; z-index: 1';

function button(text: string, onPress: () => void) {
  const element = document.createElement('button');
  element.textContent = text;
  element.style.cssText =
    'min-width: 88px; min-height: 44px; padding: 0 16px; border: 0; background: none; color: #fff; font: 600 16px Inter, sans-serif; cursor: pointer';
  element.addEventListener('click', onPress);
  return element;
}

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The largest frame of a shape that a picture holds, in its middle. */
function largestWithin(area: Area, ratio = area.width / area.height): Area {
  const width = Math.min(area.width, area.height * ratio);
  const height = width / ratio;
  return { x: area.x + (area.width - width) / 2, y: area.y + (area.height - height) / 2, width, height };
}

const isWithin = (inner: Area, outer: Area) =>
  inner.x >= outer.x - 1 &&
  inner.y >= outer.y - 1 &&
  inner.x + inner.width <= outer.x + outer.width + 1 &&
  inner.y + inner.height <= outer.y + outer.height + 1;

/** Puts the frame onto the picture and holds it there. Returns how much smaller the picture is drawn. */
async function frame(cropper: Cropper, selection: CropperSelection, ratio?: number) {
  const image = cropper.getCropperImage()!;
  const { naturalWidth } = await image.$ready();
  const canvas = cropper.getCropperCanvas()!.getBoundingClientRect();
  const { left, top, width, height } = image.getBoundingClientRect();
  const picture = { x: left - canvas.left, y: top - canvas.top, width, height };
  if (ratio) selection.aspectRatio = ratio;
  const first = largestWithin(picture, ratio);
  selection.$change(first.x, first.y, first.width, first.height);
  selection.addEventListener('change', (event) => {
    if (!isWithin((event as CustomEvent<Area>).detail, picture)) event.preventDefault();
  });
  return width / naturalWidth;
}

/** Lets the member choose a part of a picture. Rejects when they don't. */
export const cropPicture = ({ url, mime, width, height, title, choose, cancel }: CropOptions) =>
  new Promise<Blob>((resolve, reject) => {
    const dialog = document.createElement('div');
    dialog.role = 'dialog';
    dialog.ariaLabel = title;
    dialog.style.cssText =
      'position: fixed; inset: 0; z-index: 1000; display: flex; flex-direction: column; background: #000; color: #fff';
    const heading = document.createElement('div');
    heading.textContent = title;
    heading.style.cssText = `${aboveShade}; padding: 16px; text-align: center; font: 600 16px Inter, sans-serif`;
    const picture = document.createElement('img');
    picture.src = url;
    const buttons = document.createElement('div');
    buttons.style.cssText = `${aboveShade}; display: flex; justify-content: space-between; padding: 8px 8px 16px`;
    dialog.append(heading, buttons);
    document.body.append(dialog);

    const cropper = new Cropper(picture, { container: dialog, template });
    dialog.append(buttons);
    const selection = cropper.getCropperSelection()!;
    const ready = frame(cropper, selection, width && height ? width / height : undefined);

    const close = () => {
      leave();
      dialog.remove();
    };
    const refuse = (error: unknown) => {
      close();
      reject(error as Error);
    };
    const giveUp = () => refuse(new Error('The member has cancelled'));
    ready.catch(refuse);
    const take = async () => {
      const scale = await ready;
      const side = Math.max(selection.width, selection.height) / scale;
      const free = selection.width / scale / Math.max(1, side / largestSide);
      const canvas = await selection.$toCanvas(width && height ? { width, height } : { width: free });
      const type = mime === 'image/png' ? mime : 'image/jpeg';
      canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('This is no picture'))), type, 0.9);
      close();
    };
    buttons.append(
      button(cancel, giveUp),
      button(choose, () => void take().catch(refuse)),
    );
    const leave = enterLayer({ level: 1000, modal: true, close: giveUp, element: dialog });
  });
