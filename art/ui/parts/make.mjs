// node make.mjs          draws every line of skin.txt into png/, two pixels for each layout pixel
import { readFileSync } from 'node:fs';
import { draw } from './draw.mjs';

const here = new URL('.', import.meta.url).pathname;

export function skin() {
    return readFileSync(here + 'skin.txt', 'utf8')
        .split('\n')
        .filter(line => line.trim() && !line.startsWith('#'))
        .map(line => {
            const [values, use = ''] = line.split(/\s;\s/);
            const [name, source, size, slice, pad, ...colours] = values.trim().split(/\s+/);
            const [w, h] = size.split('x').map(Number);
            return { name, source, w, h, slice: slice === '-' ? null : slice.split(',').map(Number), pad: +pad, colours, use };
        });
}

if (process.argv[1] === new URL(import.meta.url).pathname) {
    draw(
        skin().map(part => ({
            svg: readFileSync(`${here}svg/${part.source}.svg`, 'utf8').replace(
                '<svg ',
                `<svg style="${part.colours.map(c => '--' + c.replace('=', ':')).join(';')}" `,
            ),
            w: part.w,
            h: part.h,
            scale: 2,
            file: `${here}png/${part.name}.png`,
        })),
    );
}
