import { readFileSync } from 'node:fs';

import { emojiFile } from '../emojiFile';

/*
 * Every dish is drawn in a square of 256 units, in the manner of the openly licensed set beside it:
 * plain shapes that one light makes round.
 */

/** Shade at the lower right, light at the upper left; what lies on a dish also throws a shadow. */
const round = (name: string, depth: number, shade: string, shadow = 0) => `
  <filter id="${name}" x="-20%" y="-20%" width="140%" height="150%" color-interpolation-filters="sRGB">
    <feMorphology in="SourceGraphic" operator="dilate" radius="1.5" result="wide"/>
    <feMerge result="flat"><feMergeNode in="wide"/><feMergeNode in="SourceGraphic"/></feMerge>
    <feOffset in="SourceAlpha" dx="${-depth * 0.7}" dy="${-depth}"/>
    <feGaussianBlur stdDeviation="${depth}" result="lit"/>
    <feFlood flood-color="${shade}"/>
    <feComposite in2="lit" operator="out" result="edge"/>
    <feBlend in="flat" in2="edge" mode="multiply" result="shaded"/>
    <feOffset in="SourceAlpha" dx="${depth * 0.5}" dy="${depth * 0.8}"/>
    <feGaussianBlur stdDeviation="${depth * 0.7}" result="dim"/>
    <feFlood flood-color="#FFFFFF" flood-opacity="0.55"/>
    <feComposite in2="dim" operator="out" result="light"/>
    <feMerge result="both"><feMergeNode in="shaded"/><feMergeNode in="light"/></feMerge>
    <feComposite in="both" in2="SourceAlpha" operator="in" result="round"/>
    ${
      shadow &&
      `<feOffset in="SourceAlpha" dy="${shadow}"/>
       <feGaussianBlur stdDeviation="${shadow}"/>
       <feColorMatrix values="0 0 0 0 0.35 0 0 0 0 0.06 0 0 0 0 0.19 0 0 0 0.35 0" result="under"/>
       <feMerge><feMergeNode in="under"/><feMergeNode in="round"/></feMerge>`
    }
  </filter>`;

const WARM = '#DA7A98';
const COOL = '#BBA8E8';

const filters = {
  /** Cut small. */
  bit: round('bit', 3, WARM, 1.6),
  /** Fills a hand. */
  piece: round('piece', 6, WARM, 2.5),
  /** The same in white: rice, egg, cream. */
  pale: round('pale', 6, COOL, 2.5),
  /** What holds the dish. */
  body: round('body', 12, WARM),
  china: round('china', 12, COOL),
};

/** Flakes and furrows, from noise that pushes the outline about and lies in the light. */
const CRUST = `<filter id="crust" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">
  <feTurbulence type="fractalNoise" baseFrequency="0.036" numOctaves="3" seed="7" result="flakes"/>
  <feDisplacementMap in="SourceGraphic" in2="flakes" scale="22" xChannelSelector="R" yChannelSelector="G" result="rough"/>
  <feDiffuseLighting in="flakes" surfaceScale="15" diffuseConstant="1.3" lighting-color="#FFFFFF" result="grey">
    <feDistantLight azimuth="235" elevation="55"/>
  </feDiffuseLighting>
  <feComponentTransfer in="grey" result="lit">
    <feFuncR type="linear" slope="0.45" intercept="0.6"/>
    <feFuncG type="linear" slope="0.8" intercept="0.22"/>
    <feFuncB type="linear" slope="1" intercept="0.05"/>
  </feComponentTransfer>
  <feBlend in="rough" in2="lit" mode="multiply" result="flaky"/>
  <feComposite in="flaky" in2="rough" operator="in"/>
</filter>`;

/** Golden shapes as they come out of a fryer. */
export const crisp = (shapes: string) => `<g filter="url(#crust)">${shapes}</g>`;

/** Makes flat shapes round. */
export const clay = (matter: keyof typeof filters, shapes: string) =>
  `<g filter="url(#${matter})">${shapes}</g>`;

export const shape = (path: string, fill: string, more = '') =>
  `<path d="${path}" fill="${fill}" ${more}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;

export const slab = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const line = (path: string, colour: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const put = (drawing: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

/** A drawing of the set, by its name in `emoji.ts`, around its middle. */
export const fromSet = (name: string, x: number, y: number, size: number, turn = 0) =>
  `<image x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" href="data:image/webp;base64,${readFileSync(emojiFile(name)).toString('base64')}" transform="rotate(${turn} ${x} ${y})"/>`;

/** Takes away what shadow falls beside the dish: a soft edge is a third of a picture's weight. */
const OUTLINE = `<filter id="outline" x="0" y="0" width="256" height="256" filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB">
  <feComponentTransfer><feFuncA type="linear" slope="2" intercept="-0.8"/></feComponentTransfer>
</filter>`;

/** In pixels: a dish's page shows it 240 points high, on phones with two or three pixels a point. */
export const dishSize = 512;

/** The dish as a whole picture. */
export const framed = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${dishSize}" height="${dishSize}" viewBox="0 0 256 256"><defs>${Object.values(filters).join('')}${CRUST}${OUTLINE}</defs><g filter="url(#outline)">${drawing}</g></svg>`;
