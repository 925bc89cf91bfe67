// node make.mjs [words]      draws the pictures whose names contain one of the words (without words: all) and those missing in png/, then packs everything (pack.py)
// A picture: name: [width, height, SVG, { scale, pad, borders, jpg, page }], in layout pixels; two picture pixels for each unless scale says otherwise.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { draw } from '../parts/draw.mjs';

const here = new URL('.', import.meta.url).pathname,
    words = process.argv.slice(2);
const rooms = ['light', 'gates', 'cards', 'meals', 'mail', 'seven', 'fair', 'seats', 'signs', 'grounds'],
    table = {},
    jobs = [];
for (const room of rooms) {
    const { default: pictures } = await import(`./${room}.mjs`);
    for (const [name, [w, h, inner, more = {}]] of Object.entries(pictures)) {
        const { page = room, scale = 2, pad = 0, borders = null, jpg = false, view = `0 0 ${w} ${h}` } = more;
        const file = `${here}png/${name}.png`;
        table[name] = { page, scale, pad, borders, jpg };
        if (!words.length || words.some(word => name.includes(word)) || !existsSync(file))
            jobs.push({
                svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${w * scale}" height="${h * scale}" viewBox="${view}">${inner}</svg>`,
                w,
                h,
                scale,
                file,
            });
    }
}
mkdirSync(here + 'png', { recursive: true });
for (let i = 0; i < jobs.length; i += 20) draw(jobs.slice(i, i + 20));
writeFileSync(here + 'png/table.json', JSON.stringify(table));
execFileSync('/usr/bin/python3', [here + 'pack.py'], { stdio: 'inherit' });
