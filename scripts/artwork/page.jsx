/*
 * Draws pictures, loaders and the sheet into one React root in the browser, and offers this to
 * Node through functions on `window`. Each drawing replaces the one before, so a caller must
 * capture it before asking for the next. Loaders are drawn frame by frame and encoded as a GIF
 * here, where a canvas is at hand.
 */
import { GIFEncoder, applyPalette, quantize } from 'gifenc';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

import { Images } from '@/theme/images';

import { loaders } from './loaders';
import { appIcons, Frame, pictures } from './pictures';

/* What `draw.mjs` calls in the browser. */

const root = createRoot(document.getElementById('root'));
/**
 * React would otherwise draw later, and the caller would capture the previous picture.
 */
const show = (node) => flushSync(() => root.render(node));

window.names = { appIcons: Object.keys(appIcons), pictures: Object.keys(pictures) };
window.showPicture = (name) => {
  const picture = appIcons[name] ?? pictures[name];
  show(<Frame {...picture} />);
  return picture.width;
};

/**
 * Light pictures get a dark tile. `searchWhite` matches the first pattern, but the second takes it
 * out again.
 */
const isLight = (name) =>
  /white|rightTick|Quantity$|autocomplete|addToCart|^sms$/i.test(name) &&
  !/whiteDrow|searchWhite|whiteExcl|postorderWhite|CircleWhite/i.test(name);

const Tile = ({ name, isLarge }) => {
  const Source = Images[name];
  return (
    <figure className={`${isLight(name) ? 'dark' : ''} ${isLarge ? 'large' : ''}`}>
      <div>
        {typeof Source === 'function' ? <Source /> : <img src={Source} />}
        {typeof Source === 'function' && !isLarge && <Source width={24} height={24} />}
      </div>
      <figcaption>{name}</figcaption>
    </figure>
  );
};

/** All pictures beside their look as a 24-point sign, or only some of them, large. */
window.showSheet = (names) =>
  show(
    <div className="sheet">
      {(names.length > 0 ? names : Object.keys(Images)).map((name) => (
        <Tile key={name} name={name} isLarge={names.length > 0} />
      ))}
    </div>,
  );

window.loaderNames = Object.keys(loaders);
window.encodeLoader = async (name) => {
  const { size, frames, delay, frame } = loaders[name];
  const canvas = new OffscreenCanvas(size, size);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  const gif = GIFEncoder();
  // The moment never reaches 1, which would repeat the first frame: 16 frames end at 0.9375.
  for (let index = 0; index < frames; index += 1) {
    show(<Frame width={size} height={size} art={frame(index / frames)} />);
    const svg = new XMLSerializer().serializeToString(document.querySelector('svg'));
    const image = new Image();
    image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
    // The canvas can draw the image only once it is decoded.
    await image.decode();
    context.clearRect(0, 0, size, size);
    context.drawImage(image, 0, 0);
    const { data } = context.getImageData(0, 0, size, size);
    // A GIF pixel is either opaque or fully transparent, hence one bit of alpha.
    const palette = quantize(data, 16, { format: 'rgba4444', oneBitAlpha: true });
    const transparentIndex = palette.findIndex((color) => color[3] === 0);
    // Disposal 2 clears each frame before the next, so moving shapes leave no trail through the
    // transparent parts.
    gif.writeFrame(applyPalette(data, palette, 'rgba4444'), size, size, {
      palette,
      delay,
      transparent: transparentIndex >= 0,
      transparentIndex,
      dispose: 2,
    });
  }
  gif.finish();
  return btoa(String.fromCharCode(...gif.bytes()));
};
