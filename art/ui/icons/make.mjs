// npm install (one folder up), then node make.mjs [words]      draws the icons whose names contain one of the words (without words: all) into png/
// 128 px, shown at 64 and below at 1x. The recipes are icons.txt (one by one), skills.txt and devices.txt (in rows), and the series below.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { draw } from '../parts/draw.mjs';

const here = new URL('.', import.meta.url).pathname;
const shapes = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json');

const box = 'M7 32H121V48H115V124H13V48H7Z';
const bow = 'M64 32C46 32 34 24 36 13C38 3 55 5 64 25C73 5 90 3 92 13C94 24 82 32 64 32Z';
const shield = 'M14 10H114V70C114 94 90 112 64 122C38 112 14 94 14 70Z';
const drop = 'M64 4C84 32 108 50 108 78A44 44 0 0 1 20 78C20 50 44 32 64 4Z';
const hexagon = 'M64 8L113 36V92L64 120L15 92V36Z';
const disc = 'M64 10A54 54 0 1 1 63.9 10Z';

// The background's outline and colour show the kind of item; the quality is shown only by the cell.
const kinds = {
    money: { colour: '#ffd35a', size: 104 },
    book: { colour: '#ffd35a', size: 82, ground: 'M22 14H100L106 20V114H30L22 106Z', spine: 'M34 14V106' },
    material: { colour: '#7fe6e0', size: 84, ground: disc },
    gem: { colour: '#7fe6e0', size: 112 },
    card: { colour: '#7cc4ff', size: 74, ground: 'M38 8H102V106L90 120H26V20Z' },
    cardface: { colour: '#7cc4ff', size: 74, ground: 'M34 3H110V110L94 125H18V18Z' },
    world: { colour: '#a9bcff', size: 84, ground: disc },
    device: { colour: '#b8c9ff', size: 82, ground: hexagon },
    slot: { colour: '#6d83c9', size: 74, ground: hexagon, hollow: true },
    gear: { colour: '#c9d5f7', size: 86, ground: 'M30 10H118V98L98 118H10V30Z' },
    rune: { colour: '#ff9a86', size: 70, ground: 'M64 5L123 64L64 123L5 64Z' },
    capsule: {
        colour: '#9af5b5',
        size: 64,
        ground: 'M64 6A32 32 0 0 1 96 38V90A32 32 0 0 1 32 90V38A32 32 0 0 1 64 6Z',
        spine: 'M32 97H96',
    },
    gene: { colour: '#ff9ad2', size: 76, ground: drop, down: 12 },
    relic: { colour: '#ffd98a', size: 78, ground: 'M16 120V58A48 48 0 0 1 112 58V120H88V112H40V120Z', down: -2 },
    node: { colour: '#ffd98a', size: 56, beads: true },
    ticket: {
        colour: '#ffb36a',
        size: 76,
        ground: 'M5 24H123V51A13 13 0 0 0 123 77V104H5V77A13 13 0 0 0 5 51Z',
        spine: 'M24 30V98',
        right: 6,
    },
    gift: { colour: '#ffd35a', size: 104 },
    pack: { colour: '#ffd35a', size: 72, ground: box, bow, down: 22, spine: 'M8 48H120' },
    rank: { colour: '#ffd35a', size: 84, ground: shield, down: -2, chevrons: true },
    point: { colour: '#8ed0ff', size: 84, ground: disc, spokes: true },
    energy: { colour: '#7df0a0', size: 84, ground: 'M10 30H104V50H118V86H104V106H10Z', down: 4 },
    badge: { colour: '#ffd35a', size: 74, ground: 'M24 8H104L120 36L64 122L8 36Z', down: -14 },
    good: { colour: '#9af5b5', size: 76, ground: 'M64 6L118 50V118H10V50Z', down: 16 },
    bad: { colour: '#ff8f8a', size: 76, ground: 'M10 10H118V78L64 122L10 78Z', down: -14 },
    skill: { colour: '#ffffff', size: 112, tone: '#b9caff' },
    power: { colour: '#ffffff', size: 84, round: true },
    menu: { colour: '#ffffff', size: 108, tone: '#a9bcff' },
    stat: { colour: '#ffffff', size: 104 },
};

// Saira's digits as outlines, 0 to 9, 45 high, each with its width.
const digits = existsSync(here + 'digits.json') ? JSON.parse(readFileSync(here + 'digits.json', 'utf8')) : [];

/** Mixes a colour with a share of another. */
export const mix = (a, b, k) =>
    '#' +
    [1, 3, 5]
        .map(i =>
            Math.round(parseInt(a.slice(i, i + 2), 16) * (1 - k) + parseInt(b.slice(i, i + 2), 16) * k)
                .toString(16)
                .padStart(2, '0'),
        )
        .join('');
const around = (n, r, turn = 0, x = 64, y = 64) =>
    Array.from({ length: n }, (_, i) => (((i / n) * 360 + turn - 90) * Math.PI) / 180).map(a => [x + r * Math.cos(a), y + r * Math.sin(a)]);
const dots = (points, r, fill, line = '#070b22') =>
    points
        .map(([x, y]) => `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r}" fill="${fill}" stroke="${line}" stroke-width="3"/>`)
        .join('');

function number(n, x, y, high, fill) {
    const signs = [...String(n)].map(d => digits[+d]),
        k = high / 45,
        wide = signs.reduce((sum, s) => sum + s.w, 0) * k;
    let at = x - wide / 2;
    const path = signs
        .map(s => {
            const p = `<path transform="translate(${at} ${y + high / 2}) scale(${k})" d="${s.d}"/>`;
            at += s.w * k;
            return p;
        })
        .join('');
    return `<g stroke="#070b22" stroke-width="${11 / k}" stroke-linejoin="round" fill="#070b22">${path}</g><g fill="${fill}">${path}</g>`;
}

// Ornaments around a device's hexagon, richer with each tier: studs, double lines, fins, gems, spikes, wings, crown.
function ornament(tier, tint) {
    const pale = mix(tint, '#ffffff', 0.5),
        dark = '#070b22',
        corner = around(6, 57);
    const spike = (turn, from, to, half, fill = pale) =>
        `<path transform="rotate(${turn} 64 64)" d="M${64 - half} ${64 - from}L64 ${64 - to}L${64 + half} ${64 - from}Z" fill="${fill}" stroke="${dark}" stroke-width="3" stroke-linejoin="round"/>`;
    const inner = `<path d="M64 17L105 41V87L64 111L23 87V41Z" fill="none" stroke="${tint}" stroke-width="2.4"/>`;
    const gem = ([x, y], r) =>
        `<path d="M${x} ${y - r}L${x + r} ${y}L${x} ${y + r}L${x - r} ${y}Z" fill="${pale}" stroke="${dark}" stroke-width="3"/>`;
    const side = [90, 270];
    return [
        { over: '' },
        { over: dots([corner[1], corner[2], corner[4], corner[5]], 5.5, pale) },
        { over: inner },
        { under: side.map(a => spike(a, 44, 63, 18, tint)).join('') },
        { over: inner + gem([64, 11], 10) + gem([64, 117], 10) },
        { under: [60, 120, 240, 300].map(a => spike(a, 50, 66, 12, tint)).join(''), over: gem([64, 11], 10) },
        {
            under: side.map(a => spike(a - 22, 40, 66, 13, tint) + spike(a + 22, 40, 66, 13, tint) + spike(a, 40, 65, 12)).join(''),
            over: inner,
        },
        { under: [0, 60, 120, 180, 240, 300].map(a => spike(a, 48, 64, 13, tint)).join(''), over: inner + dots(around(6, 49), 4.5, pale) },
        {
            under:
                [-34, -17, 0, 17, 34].map(a => spike(a, 46, 65 - Math.abs(a) * 0.06, 9, a ? tint : pale)).join('') +
                [150, 210].map(a => spike(a, 46, 65, 16, tint)).join(''),
            over: inner + gem([64, 117], 9),
        },
        {
            under: Array.from({ length: 18 }, (_, i) => spike(i * 20, 44, i % 3 ? 59 : 66, 8, i % 3 ? tint : pale)).join(''),
            over: inner + dots(around(6, 56), 5, '#ffffff'),
        },
    ][tier];
}

export function icon({ kind, shape, colour, ground: own, tier, digit, pips, face, lit, rim, name }) {
    const look = kinds[kind],
        tint = colour === '-' ? look.colour : colour,
        body = shapes.icons[shape]?.body;
    if (!body && !face) throw new Error(`${name}: no such shape: ${shape}`);
    const drawn = fill => (body ?? '').replaceAll('currentColor', fill);
    const size = rim === 'ray' ? look.size - 8 : look.size,
        scale = size / 512,
        left = 64 - size / 2,
        x = left + (look.right ?? 0),
        y = left + (look.down ?? 0);
    const trim = tier == null ? {} : ornament(+tier, tint);
    const base = own ?? tint,
        ground = look.ground;
    const parts = [];
    const reach = rim === 'ray' ? 49 : 55;
    if (look.round) {
        // a hero's skill: a disc in the hero's colours; the rim shows whether it is active, passive (five) or the finisher (six)
        parts.push(
            rim === 'ray'
                ? `<g fill="${colour}" stroke="#070b22" stroke-width="3">${Array.from({ length: 16 }, (_, i) => `<path transform="rotate(${i * 22.5} 64 64)" d="M56 18L64 ${i % 2 ? 7 : 1}L72 18Z"/>`).join('')}</g>`
                : '',
            `<circle cx="64" cy="64" r="${reach}" fill="url(#disc)" stroke="#050819" stroke-width="9"/><circle cx="64" cy="64" r="${reach}" fill="none" stroke="${rim === 'gift' ? mix(own, '#ffffff', 0.35) : colour}" stroke-width="4.6" ${rim === 'gift' ? 'stroke-dasharray="20 8.8"' : ''}/>`,
        );
    }
    if (look.beads)
        parts.push(
            `<circle cx="64" cy="64" r="50" fill="none" stroke="#050819" stroke-width="11"/><circle cx="64" cy="64" r="50" fill="url(#ground)" stroke="${mix(tint, '#0b1034', 0.55)}" stroke-width="4"/>`,
            around(10, 50)
                .map((p, i) => (i === +lit ? dots([p], 11, '#ffffff') : dots([p], 6, i < +lit ? tint : mix(tint, '#0b1034', 0.78))))
                .join(''),
        );
    if (trim.under) parts.push(trim.under, '<g transform="translate(7 7) scale(.89)">'); // scaled down to leave room for the spikes
    if (look.spokes)
        parts.push(
            around(8, 58)
                .map(
                    ([a, b], i) =>
                        `<path transform="rotate(${i * 45} ${a} ${b})" d="M${a - 9} ${b + 6}L${a} ${b - 6}L${a + 9} ${b + 6}Z" fill="${tint}" stroke="#070b22" stroke-width="3"/>`,
                )
                .join(''),
        );
    if (look.bow)
        parts.push(
            `<path d="${look.bow}" fill="${mix(tint, '#1a2266', 0.25)}" stroke="#050819" stroke-width="9" stroke-linejoin="round"/><path d="${look.bow}" fill="${mix(tint, '#1a2266', 0.25)}" stroke="${mix(tint, '#ffffff', 0.25)}" stroke-width="4"/>`,
        );
    if (ground)
        parts.push(
            `<path d="${ground}" fill="url(#ground)" stroke="#050819" stroke-width="9" stroke-linejoin="round"/><path d="${ground}" fill="none" stroke="${look.hollow ? tint : mix(tint, '#ffffff', 0.25)}" stroke-width="4.4" ${look.hollow ? 'stroke-dasharray="11 7"' : ''}/>`,
        );
    if (look.spine)
        parts.push(
            `<path d="${look.spine}" stroke="${tint}" stroke-width="3" stroke-opacity=".7" stroke-dasharray="${kind === 'ticket' ? '5 5' : 'none'}"/>`,
        );
    if (trim.over) parts.push(trim.over);
    if (face) {
        // a portrait inside the background's outline
        const file =
            { cardface: `../../../content/Sprites/Faces/${face}.jpg`, world: `../../../content/Sprites/Places/${face}.jpg` }[kind] ??
            `png/hero_${face}.png`;
        const picture = `data:image/${file.endsWith('jpg') ? 'jpeg' : 'png'};base64,${readFileSync(here + file).toString('base64')}`;
        const [fx, fy, size, high = size] = {
            cardface: [8, -16, 112, 157.5],
            world: [8, 8, 112],
            pack: [12, 26, 104],
            gene: [18, 26, 92],
            rank: [14, 6, 100],
            point: [14, 16, 100],
            energy: [8, 22, 92],
        }[kind];
        parts.push(`<clipPath id="edge"><path d="${kind === 'pack' ? 'M15 0H113V122H15Z' : ground}"/></clipPath><g clip-path="url(#edge)"><image href="${picture}" x="${fx}" y="${fy}" width="${size}" height="${high}"/></g>
      ${kind === 'pack' ? '' : `<path d="${ground}" fill="none" stroke="${mix(tint, '#ffffff', 0.25)}" stroke-width="4.4"/>`}`);
        if (look.chevrons)
            parts.push(
                `<path d="M34 92L64 106L94 92M34 80L64 94L94 80" fill="none" stroke="#070b22" stroke-width="13"/><path d="M34 92L64 106L94 92M34 80L64 94L94 80" fill="none" stroke="${tint}" stroke-width="6.5"/>`,
            );
        if (kind === 'energy')
            parts.push(
                `<path d="M96 60L78 92H92L84 118L114 82H98L108 60Z" fill="${tint}" stroke="#070b22" stroke-width="5" stroke-linejoin="round"/>`,
            );
        if (kind === 'point')
            parts.push(
                `<path d="M98 74L104.500 90L121 91L108 102L112.500 118L98 109L83.500 118L88 102L75 91L91.500 90Z" fill="${tint}" stroke="#070b22" stroke-width="5" stroke-linejoin="round"/>`,
            );
        if (kind === 'gene')
            parts.push(
                `<path d="M82 82C112 90 82 108 112 116M112 82C82 90 112 108 82 116" fill="none" stroke="#070b22" stroke-width="12" stroke-linecap="round"/><path d="M82 82C112 90 82 108 112 116M112 82C82 90 112 108 82 116M88 88H106M88 110H106" fill="none" stroke="${tint}" stroke-width="5.500" stroke-linecap="round"/>`,
            );
    } else {
        const line = (ground || look.round || look.beads ? 3.6 : 6) / scale;
        if (look.round) parts.push(`<clipPath id="rim"><circle cx="64" cy="64" r="${reach - 2}"/></clipPath>`);
        parts.push(`<g ${look.round ? 'clip-path="url(#rim)"' : ''}><g transform="translate(${x} ${y}) scale(${scale})" ${look.hollow ? 'opacity=".75"' : ''}>
      <g stroke="#070b22" stroke-width="${line}" stroke-linejoin="round">${drawn('#070b22')}</g>${drawn('url(#lit)')}
      <path clip-path="url(#shape)" d="M512 120L120 512H512Z" fill="${look.round ? mix(colour, own, 0.38) : (look.tone ?? mix(tint, '#3a1560', 0.42))}" fill-opacity=".8"/></g></g>`);
    }
    if (trim.under) parts.push('</g>');
    if (pips)
        parts.push(
            dots(
                Array.from({ length: +pips }, (_, i) => [64 + (i - (pips - 1) / 2) * 17, kind === 'card' ? 104 : 106]),
                7,
                '#fff3cc',
            ),
        );
    if (digit)
        parts.push(
            number(
                digit,
                ...(kind === 'node' ? [64, 97, 26] : kind === 'badge' ? [64, 92, 34] : kind === 'pack' ? [96, 106, 30] : [92, 98, 40]),
                '#ffffff',
            ),
        );
    const lit2 = look.round ? [mix(colour, '#ffffff', 0.8), mix(colour, '#ffffff', 0.3)] : [mix(tint, '#ffffff', 0.45), tint];
    return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 128 128"><defs>
    <linearGradient id="lit" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${lit2[0]}"/><stop offset="1" stop-color="${lit2[1]}"/></linearGradient>
    <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(base, '#1a2266', 0.62)}"/><stop offset="1" stop-color="${mix(base, '#0b1034', 0.86)}"/></linearGradient>
    <radialGradient id="disc" cx=".42" cy=".3" r=".85"><stop offset="0" stop-color="${mix(base, '#ffffff', 0.08)}"/><stop offset=".55" stop-color="${mix(base, '#0b1034', 0.28)}"/><stop offset="1" stop-color="${mix(base, '#0b1034', 0.72)}"/></radialGradient>
    <clipPath id="shape">${drawn('#000')}</clipPath></defs>${parts.join('\n')}</svg>`;
}

const lines = file =>
    readFileSync(here + file, 'utf8')
        .split('\n')
        .filter(line => line.trim() && !line.startsWith('#'))
        .map(line => line.trim().split(/\s+/));

export function icons() {
    const list = lines('icons.txt').map(([name, kind, quality, shape, colour, chinese, english, ...more]) => ({
        name,
        kind,
        quality: +quality,
        shape,
        colour,
        chinese,
        english: english.replaceAll('_', ' '),
        ...Object.fromEntries(more.map(word => word.split(/:(.*)/).slice(0, 2))),
    }));
    const add = (...items) => list.push(...items);

    const heroes = lines('skills.txt').map(([id, chinese, english, ground, glow, ...six]) => ({
        id,
        chinese,
        english: english.replaceAll('_', ' '),
        ground,
        glow,
        six,
    }));
    for (const { id, chinese, english, ground, glow, six } of heroes) {
        six.forEach((shape, i) =>
            add({
                name: `skill_${id}_${i}`,
                kind: 'power',
                quality: 0,
                shape,
                colour: glow,
                ground,
                rim: +id ? ['', '', '', '', 'gift', 'ray'][i] : '',
                chinese: chinese + (i + 1),
                english: `${english} ${i + 1}`,
            }),
        );
        for (const [kind, word, en] of [
            ['rank', '阶级', 'rank'],
            ['point', '节点', 'points'],
            ['gene', '基因', 'gene'],
            ['energy', '体力', 'energy'],
        ])
            if (+id && (kind !== 'energy' || (id >= 499 && id <= 506)))
                add({
                    name: `${kind}_${id}`,
                    kind,
                    quality: 4,
                    colour: '-',
                    face: id,
                    ground,
                    chinese: chinese + word,
                    english: `${english} ${en}`,
                });
    }
    const [tiers, ...slots] = lines('devices.txt');
    slots.forEach(([chinese, english, ...row], slot) =>
        tiers
            .slice(1)
            .forEach((colour, tier) =>
                row.forEach((shape, grade) =>
                    add({
                        name: `device_${700 + 50 * slot + 5 * tier + grade}`,
                        kind: 'device',
                        quality: grade + 1,
                        shape,
                        colour,
                        tier,
                        chinese: `${chinese}${tier + 1}`,
                        english: `${english} ${tier + 1}`,
                    }),
                ),
            ),
    );
    for (const relic of list.filter(item => item.kind === 'relic' && item.nodes))
        for (let k = 0; k < 10; k++)
            add({
                name: `node_${relic.nodes}_${k}`,
                kind: 'node',
                quality: 0,
                shape: relic.shape,
                colour: relic.colour,
                lit: k,
                digit: k + 1,
                chinese: `${relic.chinese}${k + 1}`,
                english: `${relic.english} ${k + 1}`,
            });
    const cards = here + '../../cards/cards.txt';
    for (const [id, chinese, english] of (existsSync(cards) ? readFileSync(cards, 'utf8') : '')
        .split('\n')
        .filter(line => /^\d/.test(line))
        .map(line => line.split(' | '))) {
        const stars = [
            [113, 1],
            [129, 2],
            [145, 3],
            [161, 4],
            [172, 5],
            [180, 2],
            [188, 3],
            [194, 4],
            [196, 5],
        ].find(([last]) => id <= last)[1];
        add({
            name: 'card_' + id,
            kind: 'cardface',
            quality: stars,
            colour: ['#d5def2', '#3fdc8c', '#45a5ff', '#d6a2ff', '#ffa436'][stars - 1],
            face: id,
            chinese,
            english,
        });
    }
    return list;
}

if (process.argv[1] === new URL(import.meta.url).pathname) {
    const words = process.argv.slice(2),
        todo = icons().filter(item => !words.length || words.some(word => item.name.includes(word)));
    for (let i = 0; i < todo.length; i += 100)
        draw(todo.slice(i, i + 100).map(item => ({ svg: icon(item), w: 128, h: 128, scale: 1, file: `${here}png/${item.name}.png` })));
    try {
        // reduces the files to a third of their size; needs Pillow
        execFileSync('/usr/bin/python3', [here + 'slim.py', ...todo.map(item => `${here}png/${item.name}.png`)], { stdio: 'inherit' });
    } catch {
        console.error('not slimmed: Pillow with libimagequant is missing');
    }
}
