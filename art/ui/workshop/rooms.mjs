// The pictures of deck, cards, fusion, laboratory, devices and runes. Each is [width, height, drawing, reach, borders] in layout pixels; reach is how far the light extends beyond the widget on every side.
import { createRequire } from 'node:module';
import { icon as drawIcon, icons, mix } from '../icons/make.mjs';

const shapes = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json').icons;
const items = Object.fromEntries(icons().map(item => [item.name, item]));

const gold = '#ffe7a8',
    sun = '#ffb02e',
    haze = '#8ea5f0',
    night = '#0a0f2c';
const quality = ['#8ea5f0', '#d5def2', '#3fdc8c', '#45a5ff', '#d6a2ff', '#ffa436'];
const elements = {
    all: '#a9bcff',
    light: '#ffd98a',
    dark: '#b98aff',
    wind: '#54e08a',
    water: '#5cb4ff',
    fire: '#ff7a52',
    earth: '#dc9a5c',
};
const turn = (x, y, r, degrees) => {
    const a = ((degrees - 90) * Math.PI) / 180;
    return [x + r * Math.cos(a), y + r * Math.sin(a)].map(v => +v.toFixed(2));
};
/** The colour with its hue turned by some degrees, and the given saturation and lightness. */
const tone = (colour, degrees, strong, light) => {
    const [r, g, b] = [1, 3, 5].map(i => parseInt(colour.slice(i, i + 2), 16) / 255),
        high = Math.max(r, g, b),
        span = high - Math.min(r, g, b);
    const hue = span ? 60 * (high === r ? (g - b) / span : high === g ? 2 + (b - r) / span : 4 + (r - g) / span) : 225;
    return `hsl(${Math.round((hue + degrees + 360) % 360)} ${Math.round(100 * Math.min(1, (span / high) * 0.6 + strong))}% ${light}%)`;
};
const many = (n, make) => Array.from({ length: n }, (_, i) => make(i)).join('');
const stops = (...list) =>
    list.map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`).join('');
const down = (id, ...list) => `<linearGradient id="${id}" x2="0" y2="1">${stops(...list)}</linearGradient>`;
const round = (id, ...list) => `<radialGradient id="${id}">${stops(...list)}</radialGradient>`;
const blur = (id, by) =>
    `<filter id="${id}" filterUnits="userSpaceOnUse" x="-200" y="-200" width="2000" height="2000"><feGaussianBlur stdDeviation="${by}"/></filter>`;
/** One of the icons, as a vector picture. */
const sign = (name, x, y, size, more = '') =>
    `<image href="data:image/svg+xml;base64,${Buffer.from(drawIcon(items[name])).toString('base64')}" x="${x}" y="${y}" width="${size}" height="${size}" ${more}/>`;
/** A shape of the icons in a single colour. */
const shape = (name, x, y, size, fill, more = '') =>
    `<g transform="translate(${x} ${y}) scale(${size / 512})" ${more}>${shapes[name].body.replaceAll('currentColor', fill)}</g>`;
/** A glowing line. */
const lit = (path, wide = 3, colour = gold, glow = sun) =>
    `<path d="${path}" fill="none" stroke="${glow}" stroke-width="${wide * 2.6}" stroke-linecap="round" opacity=".75" filter="url(#glow)"/><path d="${path}" fill="none" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round"/>`;
const dim = (path, wide = 2.5) =>
    `<path d="${path}" fill="none" stroke="#060a20" stroke-width="${wide + 2.5}" stroke-linecap="round" opacity=".55"/><path d="${path}" fill="none" stroke="#7188d8" stroke-width="${wide}" stroke-linecap="round" opacity=".8"/>`;
const glow = blur('glow', 4);
const cut = (w, h, c, d = 0) => `M${c + d * 0.6} ${d}H${w - d}V${h - c - d * 0.6}L${w - c - d * 0.6} ${h - d}H${d}V${c + d * 0.6}Z`;
const diamond = (x, y, r, s = r) => `M${x} ${y - s}L${x + r} ${y}L${x} ${y + s}L${x - r} ${y}Z`;

const pictures = {};
const add = (room, list) =>
    Object.entries(list).forEach(([name, [w, h, inner, pad = 0, borders]]) => {
        pictures[name] = { room, w, h, inner, pad, borders };
    });

// ---- deck: places for a card (100 x 140), the link between cards
const face = cut(100, 140, 18, 2);
const place = (element, colour) => [
    100,
    140,
    `<defs>${down('g', [0, colour, 0.1], [1, colour, 0.3])}${round('m', [0, colour, 0.34], [1, colour, 0])}</defs>
  <path d="${face}" fill="#080d2c" fill-opacity=".9"/><path d="${face}" fill="url(#g)"/><circle cx="50" cy="62" r="42" fill="url(#m)"/>
  <path d="${face}" fill="none" stroke="${colour}" stroke-opacity=".85" stroke-width="2" stroke-dasharray="7 6"/>
  <path d="M2 40V19.200L19.200 2H40M98 100V120.800L80.800 138H60" fill="none" stroke="${mix(colour, '#ffffff', 0.45)}" stroke-width="3"/>
  ${sign('elem_' + element, 27, 39, 46, 'opacity=".62"')}`,
];
const placeOn = element => [
    100,
    140,
    `<defs>${glow}${blur('far', 9)}${down('g', [0, '#7a5210', 0.75], [1, '#3a2408', 0.9])}${round('m', [0, '#ffd36a', 0.85], [0.5, sun, 0.3], [1, sun, 0])}</defs>
  <path d="${face}" fill="none" stroke="${sun}" stroke-width="9" filter="url(#far)"/><path d="${face}" fill="none" stroke="#ffd36a" stroke-width="6" opacity=".8" filter="url(#glow)"/>
  <path d="${face}" fill="#140d08" fill-opacity=".85"/><path d="${face}" fill="url(#g)"/><circle cx="50" cy="62" r="48" fill="url(#m)"/>
  <path d="${face}" fill="none" stroke="#ffe08a" stroke-width="3.5"/><path d="${cut(100, 140, 18, 7)}" fill="none" stroke="${gold}" stroke-opacity=".5" stroke-width="1"/>
  ${sign('elem_' + element, 25, 37, 50)}`,
    22,
];
add(
    'Deck',
    Object.fromEntries(
        Object.entries(elements).flatMap(([e, colour]) => [
            [`deck_place_${e}`, place(e, colour)],
            [`deck_place_${e}_on`, placeOn(e)],
        ]),
    ),
);
add('Deck', {
    deck_place_lock: [
        100,
        140,
        `<path d="${face}" fill="#080d2c" fill-opacity=".86"/><path d="${face}" fill="none" stroke="${haze}" stroke-opacity=".45" stroke-width="2" stroke-dasharray="7 6"/>
    <path d="M40 62V52A10 10 0 0 1 60 52V62" fill="none" stroke="#a9b4dc" stroke-width="5"/><path d="M34 60H66V84H34Z" fill="#a9b4dc"/><circle cx="50" cy="70" r="3.6" fill="#1a2560"/><path d="M48.500 71H51.500V78H48.500Z" fill="#1a2560"/>`,
    ],
    // an arch between the centres of two cards; it stretches to any distance
    deck_link_on: [
        96,
        40,
        `<defs>${glow}</defs>${lit('M4 38C4 16 16 6 34 6H62C80 6 92 16 92 38', 4)}<circle cx="4" cy="37" r="5" fill="#fff"/><circle cx="92" cy="37" r="5" fill="#fff"/>`,
        14,
        [52, 54, 52, 14],
    ],
    deck_pointer: [
        32,
        40,
        `<path d="M2 3L28 20L2 37Z" fill="#1b2768"/><path d="M2 3L28 20L2 37" fill="none" stroke="#a9bcff" stroke-width="2"/>`,
    ],
});

// ---- card: strands of light from the materials to the card, marks for its levels, a segment of the luck bar
const strand = (
    from,
    to,
    w,
) => `<defs>${glow}${down('f', [0, sun, 0], [0.35, '#ffd36a', 0.55], [1, '#fff6d6', 0.95])}${down('g2', [0, sun, 0], [1, sun, 0.8])}</defs>
  ${[
      ['g2', 'filter="url(#glow)"'],
      ['f', ''],
  ]
      .map(
          ([fill, more]) =>
              `<path d="M${from - 14} 166C${from - 8} 112 ${to - 4} 112 ${to} 4C${to + 4} 112 ${from + 8} 112 ${from + 14} 166Z" fill="url(#${fill})" ${more}/>`,
      )
      .join('')}
  ${many(5, i => {
      const k = 0.2 + i * 0.16;
      return `<path d="${diamond(from * k + to * (1 - k) + (i % 2 ? 9 : -8), 20 + k * 130, 2.2, 3.6)}" fill="#fff3cc" opacity="${0.35 + i * 0.13}"/>`;
  })}`;
add('Deck', {
    card_feed_1: [40, 170, strand(20, 20), 8],
    card_feed_2: [80, 170, strand(20, 66), 8],
    card_feed_3: [126, 170, strand(20, 112), 8],
    card_mark: [12, 20, `<path d="${diamond(6, 10, 5, 9)}" fill="#7188d8" fill-opacity=".4"/>`, 6],
    card_mark_on: [
        12,
        20,
        `<defs>${blur('glow', 2.2)}</defs><path d="${diamond(6, 10, 5, 9)}" fill="${sun}" filter="url(#glow)"/><path d="${diamond(6, 10, 5, 9)}" fill="#ffe7a8"/><path d="M6 1L11 10H6Z" fill="#fff"/>`,
        6,
    ],
    ...Object.fromEntries(
        [
            ['card_marks', 0],
            ['card_marks_on', 1],
        ].map(([name, on]) => [
            name,
            [
                520,
                520,
                `<defs>${blur('glow', 3)}</defs>${on ? `<g filter="url(#glow)" fill="${sun}">${many(50, i => `<path transform="rotate(${(i + 0.5) * 7.2} 260 260)" d="${diamond(260, 14, 5.5, 10)}"/>`)}</g>` : ''}
    ${many(50, i => `<path transform="rotate(${(i + 0.5) * 7.2} 260 260)" d="${diamond(260, 14, 5, 9)}" fill="${on ? gold : '#7188d8'}" ${on ? '' : 'opacity=".38"'}/>`)}
    ${on ? '' : `<circle cx="260" cy="260" r="236" fill="none" stroke="${haze}" stroke-opacity=".35" stroke-width="1.5"/>`}`,
                4,
            ],
        ]),
    ),
    card_luck: [
        88,
        14,
        `<defs>${down('g', [0, '#fff'], [0.5, '#fff', 0.82], [1, '#fff', 0.62])}</defs><path d="M7 0H88L81 14H0Z" fill="url(#g)"/>`,
    ],
    card_page_1: [
        20,
        24,
        `<path d="M3 5L16 2L18 19L6 22Z" fill="#fff3cc"/><path d="M6.500 8L14.500 6M7 12L15 10M7.500 16L13 14.800" stroke="#d8a24a" stroke-width="1.3"/>`,
    ],
    card_page_2: [
        20,
        24,
        `<path d="M2 8C8 3 13 10 18 5L16 18C11 22 7 15 3 20Z" fill="#ffe7a8"/><path d="M5 11C9 8 12 13 15.500 10" fill="none" stroke="#d8a24a" stroke-width="1.3"/>`,
    ],
});

// ---- the back of an unknown card, 290 x 406: the dawn arc over a star
const back = (
    a,
    b,
    line,
    light,
    star,
) => `<defs>${down('g', [0, a], [1, b])}${round('m', [0, light, 0.55], [1, light, 0])}${round('warm', [0, '#ffc25a', 0.85], [0.45, '#ff9a3c', 0.35], [1, '#ff9a3c', 0])}${down('arc', [0, '#fffbe8'], [1, star])}<clipPath id="c"><path d="${cut(290, 406, 46, 8)}"/></clipPath>${blur('glow', 12)}</defs>
  <path d="${cut(290, 406, 46, 2)}" fill="${line}"/><path d="${cut(290, 406, 46, 2)}" fill="none" stroke="#060a20" stroke-width="3"/>
  <g clip-path="url(#c)"><path d="M0 0H290V406H0Z" fill="url(#g)"/>${many(18, i => `<path transform="rotate(${i * 20 + 4} 145 203)" d="M140 203L133 -60H157L150 203Z" fill="${light}" opacity="${i % 2 ? 0.07 : 0.14}"/>`)}
  <circle cx="145" cy="203" r="170" fill="url(#m)"/></g>
  <path d="${cut(290, 406, 46, 16)}" fill="none" stroke="${mix(line, '#ffffff', 0.2)}" stroke-opacity=".6" stroke-width="2"/>
  <circle cx="145" cy="203" r="122" fill="none" stroke="${line}" stroke-width="1.500" opacity=".8"/>${many(60, i => `<path transform="rotate(${i * 6} 145 203)" d="M144.200 72H145.800V${i % 5 ? 78 : 84}H144.200Z" fill="${line}"/>`)}
  <circle cx="145" cy="216" r="97" fill="${mix(b, '#000000', 0.4)}"/><circle cx="145" cy="208" r="88" fill="url(#warm)"/>
  <path d="M63 268A105 105 0 1 1 227 268A96 96 0 1 0 63 268Z" fill="url(#arc)"/>
  <path d="M145 128L157 191L220 203L157 215L145 278L133 215L70 203L133 191Z" fill="${star}" stroke="#060a20" stroke-width="7" stroke-linejoin="round" paint-order="stroke"/><path d="M145 128V203L133 191ZM220 203H145L157 191ZM145 278V203L157 215ZM70 203H145L133 215Z" fill="#fffbe8"/><circle cx="145" cy="203" r="10" fill="${mix(star, '#e0761a', 0.5)}"/>
  ${[0, 180].map(t => `<g transform="rotate(${t} 145 203)" fill="${star}"><path d="${diamond(145, 46, 7, 10)}"/><path d="${diamond(119, 50, 5, 8)}${diamond(171, 50, 5, 8)}" opacity=".7"/><path d="M46 2H92V11H50L11 50V92H2V46Z" fill="${mix(star, '#ffffff', 0.45)}"/></g>`).join('')}`;
add('Fusion', {
    // the fusion's result, still unknown: a card with one more star than the four
    fusion_unknown: [290, 406, back('#7a3ad0', '#250e5c', '#d6a2ff', '#c98aff', '#ffd36a')],
});

// ---- fusion: strands from the cards to the star's rim; the right half is the left one mirrored
const strands = (
    x,
    y,
    tx,
    ty,
    bend,
) => `<defs>${blur('glow', 5)}<linearGradient id="s" gradientUnits="userSpaceOnUse" x1="${x}" x2="${tx}">${stops([0, '#4fd3ff', 0], [0.65, '#a8ecff'], [1, '#fff'])}</linearGradient></defs>
  ${['opacity=".8" filter="url(#glow)"', '']
      .map(
          more =>
              `<g fill="none" stroke="url(#s)" ${more}>${many(7, i => {
                  const d = (i - 3) * 16;
                  return `<path d="M${x} ${y + d}C${(x + tx) / 2} ${y + d * 0.9 + bend} ${tx + (x - tx) * 0.2} ${ty + bend * 0.9} ${tx} ${ty + d * 0.12}" stroke-width="${[1.5, 2.5, 4, 6, 4, 2.5, 1.5][i]}"/>`;
              })}</g>`,
      )
      .join('')}`;
add('Fusion', {
    fusion_strand_1_on: [212, 170, strands(8, 102, 204, 108, -84), 8],
    fusion_strand_2_on: [308, 180, strands(8, 74, 300, 12, 84), 8],
});

// ---- codex: the element's sign, large and pale behind a card
add(
    'Workshop',
    Object.fromEntries(
        Object.keys(elements)
            .filter(e => e !== 'all')
            .map(e => ['codex_sign_' + e, [300, 300, shape(items['elem_' + e].shape, 6, 6, 288, '#ffffff')]]),
    ),
);

// ---- laboratory
const frame = on => [
    96,
    96,
    `<defs>${blur('glow', 5)}</defs><path d="M-1 -1H29L-1 29ZM97 97H67L97 67Z" fill="${night}"/>
  ${on ? `<path d="${cut(96, 96, 28, 1.5)}" fill="none" stroke="#4fd3ff" stroke-width="7" opacity=".7" filter="url(#glow)"/>` : ''}<path d="${cut(96, 96, 28, 1.5)}" fill="none" stroke="${on ? '#4fd3ff' : haze}" stroke-opacity="${on ? 1 : 0.55}" stroke-width="${on ? 3 : 2}"/>
  <path d="M1.500 44V28L28 1.500H44" fill="none" stroke="${on ? '#e2faff' : '#c9d6ff'}" stroke-width="3"/>`,
    14,
    [44, 44, 44, 44],
];
const ring = (size, wide, colour, alpha = 1) =>
    `<circle cx="${size / 2}" cy="${size / 2}" r="${(size - wide) / 2}" fill="none" stroke="${colour}" stroke-opacity="${alpha}" stroke-width="${wide}"/>`;
add('Laboratory', {
    lab_window: frame(0),
    lab_window_on: frame(1),
    lab_clock: [
        84,
        84,
        `<circle cx="42" cy="42" r="38" fill="${night}" fill-opacity=".6"/>${ring(84, 8, '#18224f', 0.95)}${many(12, i => `<path transform="rotate(${i * 30} 42 42)" d="M41 1H43V7H41Z" fill="${haze}" opacity=".5"/>`)}`,
    ],
    lab_clock_on: [
        84,
        84,
        `<defs>${blur('glow', 3)}</defs><g filter="url(#glow)" opacity=".7">${ring(84, 8, '#4fd3ff')}</g>${ring(84, 8, '#4fd3ff')}<circle cx="42" cy="42" r="40.500" fill="none" stroke="#c4f4ff" stroke-width="1.500"/>`,
        8,
    ],
    lab_empty: [
        160,
        160,
        `<circle cx="80" cy="80" r="77" fill="${night}" fill-opacity=".62"/><circle cx="80" cy="80" r="77" fill="none" stroke="${haze}" stroke-width="3" stroke-dasharray="9 7.130"/>
    <path d="M80 36C92 36 101 46 101 59C101 69 97 76 92 80C108 84 121 94 125 112A77 77 0 0 1 35 112C39 94 52 84 68 80C63 76 59 69 59 59C59 46 68 36 80 36Z" fill="#7188d8" opacity=".32"/><path d="M73 62H87V73H98V87H87V98H73V87H62V73H73Z" fill="#fff" stroke="#0a0f2c" stroke-width="4" paint-order="stroke"/>`,
        2,
    ],
});
// large capsules for their page: glass in the capsule's colour with its icon inside
const capsule = item => {
    // 280 x 360, of which the glass fills 60 to 220 and 12 to 348
    const colour = item.colour === '-' ? '#9af5b5' : item.colour,
        body = 'M140 12A80 80 0 0 1 220 92V268A80 80 0 0 1 60 268V92A80 80 0 0 1 140 12Z';
    return `<g transform="translate(-40 -10)"><defs>${blur('glow', 12)}${down('g', [0, tone(colour, 0, 0.42, 70)], [0.5, tone(colour, -12, 0.36, 50)], [1, tone(colour, -44, 0.3, 34)])}${down('l', [0, '#fffdf0'], [1, mix(colour, '#ffffff', 0.45)])}${down('s', [0, '#fff', 0.85], [1, '#fff', 0.05])}<clipPath id="c"><path d="${body}"/></clipPath></defs>
  <path d="${body}" fill="${colour}" opacity=".65" filter="url(#glow)"/><path d="${body}" fill="${night}" stroke="#060a20" stroke-width="17"/><path d="${body}" fill="url(#g)"/>
  <g clip-path="url(#c)"><path d="M50 246H230V360H50Z" fill="${tone(colour, -60, 0.3, 16)}" opacity=".55"/><path d="M50 246H230" stroke="${mix(colour, '#ffffff', 0.5)}" stroke-width="5"/><path d="M188 20V340H230V20Z" fill="#060a20" opacity=".18"/></g>
  <g stroke="#0b1034" stroke-width="20" stroke-linejoin="round">${shape(item.shape, 75, 96, 130, '#0b1034')}</g>${shape(item.shape, 75, 96, 130, 'url(#l)')}
  <path d="${body}" fill="none" stroke="${mix(colour, '#ffffff', 0.62)}" stroke-width="8"/><path d="M82 96A18 18 0 0 1 104 78V206A11 11 0 0 1 82 206Z" fill="url(#s)"/><circle cx="93" cy="234" r="8" fill="#fff" opacity=".55"/></g>`;
};
add(
    'Workshop',
    Object.fromEntries(
        Object.values(items)
            .filter(item => /^capsule_\d/.test(item.name))
            .map(item => ['lab_' + item.name, [200, 340, capsule(item), 12]]),
    ),
);

// ---- devices: the six slots, a thread from each to the body, the sets, strengthening, refining
const parts = {
    crown: [88, 108, 428, 96],
    chest: [88, 258, 425, 204],
    leg: [88, 408, 389, 470],
    cape: [672, 108, 506, 196],
    weapon: [672, 258, 527, 312],
    charm: [672, 408, 428, 300],
};
export const threads = Object.fromEntries(
    Object.entries(parts).map(([name, [x, y, tx, ty]]) => {
        const from = x < 400 ? x + 88 : x,
            mid = x < 400 ? from + 50 : from - 50,
            left = Math.min(from, tx) - 8,
            top = Math.min(y + 44, ty) - 8;
        const at = ([a, b]) => `${a - left} ${b - top}`;
        return [
            name,
            {
                x: left,
                y: top,
                w: Math.abs(from - tx) + 16,
                h: Math.abs(y + 44 - ty) + 16,
                path: `M${at([from, y + 44])}L${at([mid, y + 44])}L${at([tx, ty])}`,
                end: [tx - left, ty - top],
            },
        ];
    }),
);
const thread = ({ w, h, path, end: [x, y] }, on) => [
    w,
    h,
    `<defs>${blur('glow', 3.5)}</defs>${
        on
            ? lit(path, 3) +
              `<circle cx="${x}" cy="${y}" r="11" fill="${sun}" filter="url(#glow)"/><circle cx="${x}" cy="${y}" r="7" fill="#fff6d6"/>`
            : lit(path, 2, '#d6f4ff', '#4fd3ff').replace('opacity=".75"', 'opacity=".5"') +
              `<circle cx="${x}" cy="${y}" r="5" fill="#fff"/>`
    }`,
    10,
];
add(
    'Gear',
    Object.fromEntries(
        Object.entries(threads).flatMap(([name, t]) => [
            ['device_thread_' + name, thread(t, 0)],
            [`device_thread_${name}_on`, thread(t, 1)],
        ]),
    ),
);
const hex = (x, y, r) => 'M' + Array.from({ length: 6 }, (_, i) => turn(x, y, r, i * 60).join(' ')).join('L') + 'Z';
add(
    'Gear',
    Object.fromEntries(
        Object.keys(parts).flatMap(name =>
            [0, 1].map(on => [
                'device_place_' + name + (on ? '_on' : ''),
                [
                    88,
                    88,
                    `<defs>${blur('glow', 5)}${round('m', [0, on ? '#ffd36a' : '#4a69e2', on ? 0.7 : 0.35], [1, on ? sun : '#4a69e2', 0])}</defs>
  ${on ? `<path d="${cut(88, 88, 12, 2)}" fill="none" stroke="${sun}" stroke-width="8" filter="url(#glow)"/>` : ''}<path d="${cut(88, 88, 12, 2)}" fill="${on ? '#2c1d0c' : '#080d2c'}" fill-opacity="${on ? 0.92 : 0.74}"/><circle cx="44" cy="44" r="42" fill="url(#m)"/>
  <path d="${cut(88, 88, 12, 2)}" fill="none" stroke="${on ? '#ffe08a' : '#7188d8'}" stroke-width="${on ? 3.5 : 2}" ${on ? '' : 'stroke-dasharray="8 6"'}/>
  ${shape(items['slot_' + name].shape, 17, 17, 54, on ? gold : '#7188d8', on ? '' : 'opacity=".75"')}`,
                    14,
                ],
            ]),
        ),
    ),
);
// Emblems of the sets: Old Dockhands, Warm to the Touch, No Shadow at Noon, All Night Aurora, Tree Rings, Deep Echo, Friends of the Furnace, Moon Footprints, Whisper of Shadows, Promise of Daybreak
const suits = [
    'anchor',
    'burning-embers',
    'sun',
    'snowflake-2',
    'tree-growth',
    'whale-tail',
    'campfire',
    'footprint',
    'shadow-follower',
    'sunrise',
];
const tiers = ['#9fbcd6', '#ff9455', '#e8c070', '#72efd2', '#8ccc6e', '#5f9dff', '#ff6650', '#dfe3f2', '#b58cff', '#fff0b0'];
add(
    'Gear',
    Object.fromEntries(
        suits.map((name, i) => [
            `suit_${i + 1}`,
            [
                64,
                64,
                `<defs>${down('g', [0, mix(tiers[i], '#1a2266', 0.45)], [1, mix(tiers[i], '#0b1034', 0.82)])}${down('l', [0, '#ffffff'], [1, tiers[i]])}</defs>
  <path d="${hex(32, 32, 30)}" fill="url(#g)" stroke="#050819" stroke-width="4" stroke-linejoin="round"/><path d="${hex(32, 32, 28.5)}" fill="none" stroke="${mix(tiers[i], '#ffffff', 0.25)}" stroke-width="2.600" stroke-linejoin="round"/><path d="${hex(32, 32, 24)}" fill="none" stroke="${tiers[i]}" stroke-width="1" opacity=".5"/>
  <g stroke="#070b22" stroke-width="42" stroke-linejoin="round">${shape(name, 14, 14, 36, '#070b22')}</g>${shape(name, 14, 14, 36, 'url(#l)')}`,
            ],
        ]),
    ),
);
const arcPath = (c, r, from, to) => {
    const [a, b] = turn(c, c, r, from),
        [x, y] = turn(c, c, r, to);
    return `M${a} ${b}A${r} ${r} 0 1 1 ${x} ${y}`;
};
add('Gear', {
    device_gauge: [
        480,
        480,
        `<path d="${arcPath(240, 229, 230, 130)}" fill="none" stroke="${night}" stroke-opacity=".82" stroke-width="22"/><path d="${arcPath(240, 206, 230, 130)}" fill="none" stroke="${night}" stroke-opacity=".7" stroke-width="8"/>
    <path d="${arcPath(240, 239, 230, 130)}" fill="none" stroke="${haze}" stroke-opacity=".5" stroke-width="1.500"/><path d="${arcPath(240, 217, 230, 130)}" fill="none" stroke="${haze}" stroke-opacity=".3" stroke-width="1"/>`,
    ],
    device_gauge_marks: [
        480,
        480,
        many(
            11,
            i =>
                `<path transform="rotate(${i * 26 - 130} 240 240)" d="M238.800 0H241.200V${i % 5 ? 22 : 30}H238.800Z" fill="${i % 5 ? '#0a0f2c' : '#fff6d6'}"/>`,
        ),
    ],
    device_gauge_fill: [
        480,
        480,
        `<defs>${blur('glow', 6)}</defs><g filter="url(#glow)" opacity=".55">${ring(480, 22, sun)}</g>${ring(480, 22, '#ffc94f')}<circle cx="240" cy="240" r="238.500" fill="none" stroke="#fff3cc" stroke-width="3"/><circle cx="240" cy="240" r="219.500" fill="none" stroke="#e8901e" stroke-width="3"/>`,
        12,
    ],
    device_gauge_bless: [
        420,
        420,
        `<defs>${blur('glow', 4)}</defs><g filter="url(#glow)" opacity=".5">${ring(420, 8, '#ff8ad0')}</g>${ring(420, 8, '#ffb0e0')}`,
        8,
    ],
    device_stage: [
        640,
        150,
        `<defs>${round('w', [0, '#ffcf7a', 0.34], [0.6, sun, 0.1], [1, sun, 0])}${round('t', [0, '#4a4a92'], [0.6, '#262c74'], [1, '#171d56'])}${blur('glow', 3)}</defs>
    <ellipse cx="320" cy="75" rx="320" ry="75" fill="url(#w)"/><path d="M8 76A312 58 0 0 0 632 76V88A312 58 0 0 1 8 88Z" fill="#070b22"/><ellipse cx="320" cy="76" rx="312" ry="58" fill="#10164a"/><ellipse cx="320" cy="76" rx="310" ry="57" fill="none" stroke="#ffd36a" stroke-width="2.500" opacity=".85"/>
    <path d="M54 66A266 47 0 0 0 586 66V76A266 47 0 0 1 54 76Z" fill="#0a0f34"/><ellipse cx="320" cy="66" rx="266" ry="47" fill="url(#t)"/><ellipse cx="320" cy="66" rx="265" ry="46.500" fill="none" stroke="${sun}" stroke-width="5" opacity=".55" filter="url(#glow)"/><ellipse cx="320" cy="66" rx="265" ry="46.500" fill="none" stroke="${gold}" stroke-width="2.500"/>
    <g fill="none" stroke="${haze}"><ellipse cx="320" cy="66" rx="206" ry="36" stroke-width="1.500" opacity=".7"/><ellipse cx="320" cy="66" rx="190" ry="33" stroke-width="4" opacity=".35" stroke-dasharray="3 9"/><ellipse cx="320" cy="66" rx="96" ry="17" stroke="${gold}" stroke-width="2" opacity=".8"/></g>
    ${many(12, i => {
        const a = ((i + 0.5) * Math.PI) / 6,
            [c, s] = [Math.cos(a), Math.sin(a)];
        return `<path d="M${320 + c * 216} ${66 + s * 38}L${320 + c * 250} ${66 + s * 44}" stroke="${i % 3 === 1 ? '#ffd36a' : haze}" stroke-width="${i % 3 === 1 ? 4 : 2}" opacity=".8"/>`;
    })}`,
    ],
    device_hammer: [
        120,
        120,
        `<defs>${down('h', [0, '#ffffff'], [0.5, '#c9d6ff'], [1, '#7188d8'])}${down('s', [0, '#ffd98a'], [1, '#a85a18'])}</defs><g stroke="#060a20" stroke-width="5" stroke-linejoin="round"><path d="M54 44H66L70 116H50Z" fill="url(#s)"/><path d="M20 8H92L104 20V40L92 50H20L12 42V16Z" fill="url(#h)"/></g><path d="M24 13H89L97 21H18Z" fill="#fff" opacity=".8"/><path d="M34 9V49M80 9V49" stroke="#ffb02e" stroke-width="5"/><path d="M52 62H68M51.500 76H68.500M51 90H69" stroke="#5e2f0a" stroke-width="3"/>`,
    ],
    device_hit: [
        240,
        240,
        `<defs>${round('w', [0, '#fff'], [0.25, '#ffe7a8', 0.9], [0.6, sun, 0.35], [1, sun, 0])}</defs><circle cx="120" cy="120" r="96" fill="url(#w)"/>${many(16, i => `<path transform="rotate(${i * 22.5 + 6} 120 120)" d="M${116 - (i % 2)} 84L120 ${[4, 34, 16, 42][i % 4]}L${124 + (i % 2)} 84Z" fill="${i % 3 ? '#ffd36a' : '#fffbe8'}"/>`)}${many(12, i => `<path d="${diamond(...turn(120, 120, 74 + ((i * 17) % 38), i * 30 + 14), 3 + (i % 3), 5 + (i % 3))}" fill="#fff3cc"/>`)}<path d="M120 66L132 108L174 120L132 132L120 174L108 132L66 120L108 108Z" fill="#fff"/>`,
    ],
    device_miss: [
        240,
        240,
        (() => {
            const puff = (r, grow, fill, dx, dy) =>
                `<g fill="${fill}">${many(9, i => {
                    const [x, y] = turn(120 + dx, 124 + dy, r + (i % 2) * 8, i * 40 + 10);
                    return `<circle cx="${x}" cy="${y}" r="${18 + ((i * 7) % 4) * 4 + grow}"/>`;
                })}<circle cx="${120 + dx}" cy="${124 + dy}" r="${r * 0.9}"/></g>`;
            return `<g opacity=".88">${puff(56, 4, '#2a3568', 0, 0)}${puff(56, 0, '#6d7ab0', 0, 0)}${puff(42, -3, '#98a5d6', -7, -9)}${puff(24, -7, '#c6d0f2', -13, -18)}</g><g stroke="#dfe6ff" stroke-width="5" stroke-linecap="round">${many(
                6,
                i => {
                    const [a, b] = turn(120, 124, 98, i * 60 + 30),
                        [c, d] = turn(120, 124, 114, i * 60 + 30);
                    return `<path d="M${a} ${b}L${c} ${d}"/>`;
                },
            )}</g>`;
        })(),
    ],
    wash_disc: [
        124,
        124,
        `<defs>${blur('glow', 7)}${round('g', [0, '#5f80f5'], [0.7, '#2c429f'], [1, '#18246a'])}</defs><circle cx="62" cy="62" r="60" fill="none" stroke="${sun}" stroke-width="8" filter="url(#glow)"/><circle cx="62" cy="62" r="60" fill="url(#g)"/><circle cx="62" cy="62" r="60" fill="none" stroke="${gold}" stroke-width="3.500"/><circle cx="62" cy="62" r="53" fill="none" stroke="#a9bcff" stroke-width="1.500" opacity=".5"/>`,
        20,
    ],
    wash_water: [
        124,
        124,
        `<defs>${down('g', [0, '#e2faff'], [1, '#4fc0f5'])}</defs>` +
            many(
                3,
                i =>
                    `<g transform="rotate(${i * 120} 62 62)"><path d="M62 8A54 54 0 0 1 113 44C116 54 108 60 100 54C108 50 104 42 97 36A42 42 0 0 0 62 20C48 20 40 26 34 32C38 18 48 8 62 8Z" fill="url(#g)" stroke="#0a2a5c" stroke-width="2"/><circle cx="99" cy="66" r="3.500" fill="#c4f4ff"/></g>`,
            ),
    ],
    wash_bubble: [
        32,
        32,
        `<circle cx="16" cy="16" r="13.500" fill="#a8ecff" fill-opacity=".28" stroke="#e2faff" stroke-width="2.500"/><path d="M8 14A9 9 0 0 1 15 7" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/><circle cx="21" cy="21" r="2" fill="#fff" opacity=".8"/>`,
    ],
    wash_row: [
        160,
        54,
        `<defs>${blur('glow', 4)}<linearGradient id="g">${stops([0, '#ffd36a', 0.6], [0.3, '#ffd36a', 0.34], [1, '#ffd36a', 0.34])}</linearGradient></defs><path d="M1 1H159V42L147 53H1Z" fill="none" stroke="${sun}" stroke-width="6" filter="url(#glow)"/><path d="M1 1H159V42L147 53H1Z" fill="url(#g)" stroke="#fff3cc" stroke-width="2.500"/>`,
        12,
        [30, 24, 30, 28],
    ],
});

// ---- runes: the wheel with twelve places, frames by quality, threads from the selected place to its three slots
const studs = (n, r, size, fill, from = 0) =>
    many(n, i => {
        const [x, y] = turn(74, 74, r, from + (i * 360) / n);
        return `<path d="${diamond(x, y, size)}" fill="${fill}" stroke="#060a20" stroke-width="2"/>`;
    });
const runeFrame = q => {
    const c = quality[q],
        pale = mix(c, '#ffffff', 0.45);
    return [
        148,
        148,
        `<defs>${blur('glow', 7)}<linearGradient id="g" x2="1" y2="1">${stops([0, mix(c, '#1a2266', 0.6), 0.95], [1, mix(c, '#0a0f2c', 0.84), 0.95])}</linearGradient></defs>
  ${q > 2 ? `<path d="${diamond(74, 74, 68)}" fill="none" stroke="${q === 5 ? sun : c}" stroke-width="${2 + q * 1.6}" opacity="${0.35 + q * 0.09}" filter="url(#glow)"/>` : ''}
  ${q === 5 ? many(4, i => `<path transform="rotate(${i * 90 + 45} 74 74)" d="M62 24L74 8L86 24Z" fill="${c}" stroke="#060a20" stroke-width="2"/>`) : ''}
  <path d="${diamond(74, 74, 70)}" fill="#060a20"/><path d="${diamond(74, 74, 67)}" fill="url(#g)"/><path d="M74 7L141 74H7Z" fill="#fff" opacity=".06"/>
  <path d="${diamond(74, 74, 66)}" fill="none" stroke="${c}" stroke-width="${q > 3 ? 4 : 3}"/>${q > 1 ? `<path d="${diamond(74, 74, 58)}" fill="none" stroke="${c}" stroke-width="1.500" opacity=".65"/>` : ''}
  ${q > 2 ? `<path d="M58 24L74 8L90 24M58 124L74 140L90 124" fill="none" stroke="${pale}" stroke-width="4"/>` : ''}${q > 3 ? `<path d="M24 58L8 74L24 90M124 58L140 74L124 90" fill="none" stroke="${pale}" stroke-width="4"/>` + studs(4, 66, q > 4 ? 8 : 6, pale) : ''}`,
        14,
    ];
};
add('Runes', Object.fromEntries([1, 2, 3, 4, 5].map(q => ['rune_frame_' + q, runeFrame(q)])));
const curve = 'M4 138C48 118 58 26 92 4';
add('Runes', {
    rune_slot: [
        148,
        148,
        `<path d="${diamond(74, 74, 68)}" fill="#080d2c" fill-opacity=".8"/><path d="${diamond(74, 74, 67)}" fill="none" stroke="#7188d8" stroke-width="2.500"/><path d="${diamond(74, 74, 56)}" fill="none" stroke="#7188d8" stroke-width="1.500" stroke-dasharray="7 6" opacity=".7"/><path d="${diamond(74, 74, 12)}" fill="#7188d8" opacity=".4"/>`,
        14,
    ],
    rune_slot_on: [
        148,
        148,
        `<defs>${blur('glow', 8)}${round('m', [0, '#ffd36a', 0.75], [1, sun, 0.08])}</defs><path d="${diamond(74, 74, 68)}" fill="none" stroke="${sun}" stroke-width="11" filter="url(#glow)"/><path d="${diamond(74, 74, 68)}" fill="#2c1d0c" fill-opacity=".9"/><path d="${diamond(74, 74, 66)}" fill="url(#m)" opacity=".8"/><path d="${diamond(74, 74, 67)}" fill="none" stroke="#ffe08a" stroke-width="4"/><path d="${diamond(74, 74, 56)}" fill="none" stroke="${gold}" stroke-width="1.500" opacity=".6"/>`,
        14,
    ],
    rune_slot_lock: [
        148,
        148,
        `<path d="${diamond(74, 74, 68)}" fill="#080d2c" fill-opacity=".76"/><path d="${diamond(74, 74, 67)}" fill="none" stroke="${haze}" stroke-opacity=".5" stroke-width="2.500" stroke-dasharray="8 7"/><path d="M62 70V59A12 12 0 0 1 86 59V70" fill="none" stroke="#c9d5f7" stroke-width="6"/><path d="M55 68H93V97H55Z" fill="#c9d5f7"/><circle cx="74" cy="80" r="4.200" fill="#1a2560"/><path d="M72.200 81H75.800V90H72.200Z" fill="#1a2560"/>`,
        14,
    ],
    rune_thread: [96, 142, dim(curve, 3), 8],
    rune_thread_on: [96, 142, `<defs>${glow}</defs>${lit(curve, 3.5)}`, 8],
    rune_thread_middle: [96, 12, dim('M4 6H92', 3), 8, [20, 14, 20, 14]],
    rune_thread_middle_on: [96, 12, `<defs>${glow}</defs>${lit('M4 6H92', 3.5)}`, 8, [20, 14, 20, 14]],
    rune_merge: [200, 184, [4, 92, 180].map(y => dim(`M4 ${y}C84 ${y} 114 92 196 92`, 3)).join(''), 8],
    rune_merge_on: [200, 184, `<defs>${glow}</defs>${[4, 92, 180].map(y => lit(`M4 ${y}C84 ${y} 114 92 196 92`, 4)).join('')}`, 8],
    rune_place: [
        92,
        92,
        `<defs>${round('g', [0, '#2a3a86'], [0.75, '#172058'], [1, '#0c1236'])}</defs><circle cx="46" cy="46" r="44" fill="url(#g)"/><circle cx="46" cy="46" r="44" fill="none" stroke="${haze}" stroke-width="2.500" opacity=".8"/><circle cx="46" cy="46" r="38" fill="none" stroke="${haze}" stroke-width="1" opacity=".35"/>`,
        4,
    ],
    rune_place_on: [
        132,
        132,
        `<defs>${blur('glow', 7)}${round('g', [0, '#5f80f5'], [0.7, '#2c3f9c'], [1, '#121a4c'])}</defs><circle cx="66" cy="66" r="62" fill="none" stroke="${sun}" stroke-width="12" filter="url(#glow)"/><circle cx="66" cy="66" r="62" fill="url(#g)"/><circle cx="66" cy="66" r="62" fill="none" stroke="#ffc94f" stroke-width="6"/><circle cx="66" cy="66" r="62" fill="none" stroke="#fff6d6" stroke-width="2.500"/><circle cx="66" cy="66" r="53" fill="none" stroke="#dfe7ff" stroke-width="3"/><path d="M130 52L146 66L130 80Z" fill="#ffd36a"/>`,
        20,
    ],
    rune_wheel: [
        680,
        680,
        `<defs>${blur('glow', 10)}${round('g', [0, '#1a2560'], [0.45, '#18225c'], [0.56, '#222e7c'], [0.72, '#141c52'], [1, '#0c123a'])}${round('h', [0, '#0c1340'], [0.9, '#121b52'], [1, '#1a2566'])}</defs>
    <circle cx="340" cy="340" r="334" fill="#4a69e2" opacity=".6" filter="url(#glow)"/><circle cx="340" cy="340" r="334" fill="url(#g)"/><circle cx="340" cy="340" r="334" fill="none" stroke="${haze}" stroke-width="3"/><circle cx="340" cy="340" r="326" fill="none" stroke="#060a20" stroke-width="3" opacity=".6"/>
    ${many(72, i => `<path transform="rotate(${i * 5} 340 340)" d="M339 12H341V${i % 6 ? 22 : 34}H339Z" fill="${i % 6 ? haze : gold}" opacity="${i % 6 ? 0.55 : 0.9}"/>`)}
    <circle cx="340" cy="340" r="262" fill="none" stroke="${haze}" stroke-width="1.500" opacity=".3"/>${many(12, i => {
        const [a, b] = turn(340, 340, 262, i * 30 + 15);
        return `<path transform="rotate(${i * 30 + 15} ${a} ${b})" d="${diamond(a, b, 5, 10)}" fill="${haze}" opacity=".6"/>`;
    })}
    <circle cx="340" cy="340" r="200" fill="url(#h)"/><circle cx="340" cy="340" r="200" fill="none" stroke="${sun}" stroke-width="7" opacity=".35" filter="url(#glow)"/><circle cx="340" cy="340" r="200" fill="none" stroke="${gold}" stroke-width="2" opacity=".75"/>
    ${many(12, i => `<path transform="rotate(${i * 30} 340 340)" d="M340 152L346 176L340 200L334 176Z" fill="none" stroke="${haze}" stroke-width="1.500" opacity=".5"/>`)}
    <path d="${many(3, i => 'M' + Array.from({ length: 4 }, (_, k) => turn(340, 340, 146, i * 30 + k * 90).join(' ')).join('L') + 'Z')}" fill="none" stroke="${haze}" stroke-width="1.500" opacity=".32"/><circle cx="340" cy="340" r="74" fill="none" stroke="${gold}" stroke-width="1.500" opacity=".5"/><circle cx="340" cy="340" r="146" fill="none" stroke="${haze}" stroke-width="1" opacity=".4"/>`,
        12,
    ],
    rune_snap: [
        200,
        200,
        `<defs>${blur('glow', 6)}</defs><circle cx="100" cy="100" r="82" fill="none" stroke="${sun}" stroke-width="12" opacity=".8" filter="url(#glow)"/><circle cx="100" cy="100" r="82" fill="none" stroke="#fff6d6" stroke-width="4"/>${many(12, i => `<path transform="rotate(${i * 30 + 15} 100 100)" d="M98 12L100 ${i % 2 ? -2 : 3}L102 12V16H98Z" fill="#ffe7a8"/>`)}`,
        6,
    ],
});
// large runes for the details panel
add(
    'Runes',
    Object.fromEntries(
        Object.values(items)
            .filter(item => /^rune_/.test(item.name) && /^item|./.test(item.name) && !/_(dark|earth|fire|ice|light|wind)$/.test(item.name))
            .map(item => [item.name.replace('rune_', 'rune_large_'), [130, 130, sign(item.name, 0, 0, 130)]]),
    ),
);

export { add, blur, cut, diamond, down, many, pictures, round, shape };
