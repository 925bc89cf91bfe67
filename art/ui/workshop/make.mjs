// npm install (one folder up), then node make.mjs [words]      draws the pictures whose names contain one of the words into png/
import { mkdirSync, writeFileSync } from 'node:fs';
import { draw } from '../parts/draw.mjs';
import { pictures } from './rooms.mjs';
import './empty.mjs';

const out = new URL('png/', import.meta.url).pathname,
    words = process.argv.slice(2);
const wanted = Object.entries(pictures).filter(([name]) => !words.length || words.some(word => name.includes(word)));
for (let i = 0; i < wanted.length; i += 40) {
    draw(
        wanted.slice(i, i + 40).map(([name, { w, h, inner, pad }]) => {
            const [wide, high] = [w + 2 * pad, h + 2 * pad];
            return {
                svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="${-pad} ${-pad} ${wide} ${high}">${inner}</svg>`,
                w: wide,
                h: high,
                scale: 2,
                file: `${out}${name}.png`,
            };
        }),
    );
}
mkdirSync(out, { recursive: true });
writeFileSync(
    out + 'rooms.json',
    JSON.stringify(Object.fromEntries(Object.entries(pictures).map(([name, { inner, ...rest }]) => [name, rest]))),
);
