// The pale pictures of empty lists, each with a small animal or object; and the particles in the laboratory's windows.
import { add, blur, cut, diamond, down, many, round, shape } from './rooms.mjs';

const pale = `${down('p', [0, '#eef2ff', 0.95], [1, '#8ea5f0', 0.62])}${down('w', [0, '#ffe7a8'], [1, '#ffc25a'])}${round('m', [0, '#4a69e2', 0.34], [1, '#4a69e2', 0])}`;
const scene = inner => [
    240,
    180,
    `<defs>${pale}</defs><ellipse cx="120" cy="92" rx="118" ry="86" fill="url(#m)"/><ellipse cx="120" cy="158" rx="84" ry="9" fill="#060a20" opacity=".45"/>${inner}`,
];
const thing = (name, x, y, size) => shape(name, x, y, size, 'url(#p)');
const guest = (name, x, y, size) => shape(name, x, y, size, 'url(#w)'); // the only warm colour in the picture
const hollow = (path, turn = 0, fill = '#0a0f2c') =>
    `<path transform="rotate(${turn} 120 150)" d="${path}" fill="${fill}" fill-opacity="${fill === '#0a0f2c' ? 0.55 : 1}" stroke="#b9c7f2" stroke-width="3" stroke-dasharray="9 7"/>`;
const flight = path =>
    `<path d="${path}" fill="none" stroke="#b9c7f2" stroke-width="2.500" stroke-linecap="round" stroke-dasharray="1 8" opacity=".8"/>`;
/** The outline of a card at a place. */
const card = (x, y) =>
    cut(84, 118, 15).replace(/([MLHV])([\d.]+)(?: ([\d.]+))?/g, (_, c, a, b) =>
        c === 'V' ? `V${+a + y}` : c === 'H' ? `H${+a + x}` : `${c}${+a + x} ${+b + y}`,
    );

add('Empty', {
    empty_bag: scene(
        thing('knapsack', 58, 36, 124) + flight('M146 50C168 54 178 40 172 30C166 20 182 14 192 24') + guest('butterfly', 188, 14, 34),
    ),
    empty_material: scene(thing('empty-wood-bucket', 62, 44, 118) + guest('snail', 140, 118, 42) + flight('M136 158H70')),
    empty_device: scene(thing('hanger', 48, 8, 144) + guest('hanging-spider', 158, 62, 44)),
    empty_card: scene(
        [-22, 22, 0].map(turn => hollow(card(78, 38), turn, '#141c50')).join('') +
            guest('paper-plane', 188, 10, 38) +
            flight('M184 44C168 66 146 52 132 74'),
    ),
    empty_rune: scene(
        hollow(diamond(66, 118, 36)) +
            hollow(diamond(174, 118, 36)) +
            hollow(diamond(120, 98, 52), 0, '#141c50') +
            guest('barn-owl', 96, 4, 46),
    ),
    empty_gift: scene(thing('cardboard-box', 58, 62, 124) + guest('cat', 86, 14, 70)),
    empty_capsule: scene(
        [62, 120, 178]
            .map(x => hollow(`M${x} 44A21 21 0 0 1 ${x + 21} 65V131A21 21 0 0 1 ${x - 21} 131V65A21 21 0 0 1 ${x} 44Z`))
            .join('') +
            guest('dragonfly', 190, 2, 42) +
            flight('M186 44C170 60 180 76 178 96'),
    ),
    empty_search: scene(
        thing('magnifying-glass', 66, 22, 124) +
            guest('mouse', 20, 118, 40) +
            flight('M60 146C82 160 100 148 124 154C150 160 176 146 204 150'),
    ),
});

// Seamless tiles: shapes that cross an edge continue at the opposite one.
const tile = (w, h, n, make) => [
    w,
    h,
    many(n, i => {
        const x = (i * 137.508) % w,
            y = (i * i * 31.7 + i * 83) % h;
        return [-w, 0, w]
            .flatMap(a => [-h, 0, h].map(b => [x + a, y + b]))
            .filter(([a, b]) => a > -20 && a < w + 20 && b > -20 && b < h + 20)
            .map(([a, b]) => make(a, b, i))
            .join('');
    }),
];
const puffs = (list, foot) => {
    const all = (dx, dy, more) => `<g ${more}>${list.map(([x, y, r]) => `<circle cx="${x + dx}" cy="${y + dy}" r="${r}"/>`).join('')}</g>`;
    return `<defs>${down('v', [0, '#fff'], [0.5, '#fff'], [1, '#fff', 0])}</defs><mask id="f" maskUnits="userSpaceOnUse" x="0" y="0" width="400" height="${foot}"><path d="M0 0H400V${foot}H0Z" fill="url(#v)"/></mask><g mask="url(#f)">${all(0, 0, 'fill="#ffffff"')}${all(8, 13, 'fill="#cfe2fb"')}${all(14, 26, 'fill="#a9cdf5"')}</g>`;
};
add('Laboratory', {
    lab_snow: tile(
        400,
        600,
        70,
        (x, y, i) =>
            `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${1.2 + (i % 4) * 0.8}" fill="#fff" opacity="${0.45 + (i % 3) * 0.22}"/>`,
    ),
    lab_ember: tile(
        400,
        600,
        46,
        (x, y, i) =>
            `<path transform="rotate(${((i * 47) % 60) - 30} ${x.toFixed(1)} ${y.toFixed(1)})" d="${diamond(+x.toFixed(1), +y.toFixed(1), 1.6 + (i % 3), 3 + (i % 3) * 1.8)}" fill="${['#ffd36a', '#ff9a3c', '#fff0b0'][i % 3]}" opacity="${0.6 + (i % 2) * 0.35}"/>`,
    ),
    lab_cloud_1: [
        230,
        84,
        puffs(
            [
                [34, 66, 24],
                [70, 48, 34],
                [118, 40, 40],
                [164, 54, 30],
                [198, 68, 22],
            ],
            80,
        ),
    ],
    lab_cloud_2: [
        130,
        50,
        puffs(
            [
                [22, 40, 16],
                [50, 28, 22],
                [82, 30, 20],
                [108, 42, 14],
            ],
            47,
        ),
    ],
    lab_gull_1: [
        48,
        30,
        '<path d="M2 6C10 3 18 8 23 18C28 8 37 2 46 4C38 8 32 14 28 21L23 26L18 21C15 14 9 9 2 6Z" fill="#fff"/><path d="M2 6C5 5 8 5.500 10 7L8 9.500ZM46 4C43 3.500 40 4 38 5.500L40 7.500Z" fill="#26305e"/><path d="M23 26L19 22L27 22Z" fill="#ffb02e"/>',
    ],
    lab_gull_2: [
        48,
        30,
        '<path d="M3 24C8 15 16 11 23 14C30 11 39 14 45 23C38 18 32 18 28 20L23 23L18 20C14 18 9 20 3 24Z" fill="#fff"/><path d="M3 24C5 20 7 18 9.500 16.500L11 19ZM45 23C43 19.500 41 17.500 38.500 16L37 18.500Z" fill="#26305e"/><path d="M23 23.500L19 20L27 20Z" fill="#ffb02e"/>',
    ],
});
