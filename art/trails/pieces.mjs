// node pieces.mjs [words]      draws the separate pieces of the rooms, at twice their size, into png/ROOM (see ../ui/README.md: needs npm install there)
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { draw } from '../ui/parts/draw.mjs';
import { icons, icon, mix } from '../ui/icons/make.mjs';

const here = new URL('.', import.meta.url).pathname;
const shapes = createRequire(here + '../ui/icons/make.mjs')('@iconify-json/game-icons/icons.json').icons;
const known = Object.fromEntries(icons().map(item => [item.name, item]));
const INK = '#070b22';

const round = v => +v.toFixed(2);
const path = points => 'M' + points.map(p => p.map(round)).join('L') + 'Z';
const turn = (x, y, degrees) => {
    const a = (degrees * Math.PI) / 180;
    return [x * Math.cos(a) - y * Math.sin(a), x * Math.sin(a) + y * Math.cos(a)];
};
const around = (n, r, x = 0, y = 0, first = -90) =>
    Array.from({ length: n }, (_, i) => turn(r, 0, first + (i * 360) / n)).map(([a, b]) => [x + a, y + b]);
const range = n => Array.from({ length: n }, (_, i) => i);
const svg = (
    w,
    h,
    inner,
    defs = '',
) => `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}"><defs>${defs}
  <filter id="soft" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="4"/></filter><filter id="wide" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="10"/></filter></defs>${[inner].flat(9).join('')}</svg>`;
const down = (id, ...stops) =>
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.map((c, i) => `<stop offset="${i / (stops.length - 1)}" stop-color="${c}"/>`).join('')}</linearGradient>`;
const out = (id, ...stops) =>
    `<radialGradient id="${id}">${stops.map(([at, c, o = 1]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${o}"/>`).join('')}</radialGradient>`;

/** The same outline, moved inwards. */
function inset(points, by) {
    const n = points.length,
        lines = points.map((p, i) => {
            const q = points[(i + 1) % n],
                dx = q[0] - p[0],
                dy = q[1] - p[1],
                l = Math.hypot(dx, dy);
            return [p[0] - (dy / l) * by, p[1] + (dx / l) * by, dx, dy];
        });
    return lines.map((b, i) => {
        const a = lines[(i + n - 1) % n],
            k = ((b[0] - a[0]) * b[3] - (b[1] - a[1]) * b[2]) / (a[2] * b[3] - a[3] * b[2]);
        return [a[0] + a[2] * k, a[1] + a[3] * k];
    });
}
/** A frame with a face to each side, lit from the upper left. */
function frame(outer, by, tint) {
    const inner = inset(outer, by);
    return outer
        .map((p, i) => {
            const q = outer[(i + 1) % outer.length],
                l = Math.hypot(q[0] - p[0], q[1] - p[1]),
                lit = ((q[1] - p[1]) * -0.5 + (q[0] - p[0]) * 0.86) / l;
            return `<path d="${path([p, q, inner[(i + 1) % outer.length], inner[i]])}" fill="${lit > 0 ? mix(tint, '#ffffff', 0.25 + lit * 0.5) : mix(tint, '#2a1550', -lit * 0.62)}"/>`;
        })
        .join('');
}

// ---- ranked: the badges of the seven divisions, each richer than the one below
const SHIELD = [
    [24, 8],
    [104, 8],
    [120, 36],
    [64, 122],
    [8, 36],
].map(([x, y]) => [150 + (x - 64) * 1.36, 122 + (y - 62) * 1.36]);
/** Feathers rise from the shield's shoulders, the highest reaches farthest. */
function feathers(tint, n, long) {
    const half = side =>
        range(n)
            .map(i => {
                const a = -38 + i * 17 + (n < 2 ? 22 : 0),
                    l = long * (1 - i * 0.14),
                    w = 10.5 - i * 0.5,
                    root = [196 + 7 - i * 3, 86 + i * 13];
                const at = (x, y) => {
                    const [u, v] = turn(x, y, a);
                    return [150 + side * (root[0] + u - 150), root[1] + v];
                };
                return `<path d="${path([at(-16, -w), at(l * 0.62, -w), at(l, -w * 0.1), at(l * 0.8, w), at(-16, w)])}" fill="${mix(tint, '#ffffff', side < 0 ? 0.5 : 0.34)}" stroke="${INK}" stroke-width="3.6" stroke-linejoin="round"/><path d="${path([at(-16, w * 0.1), at(l, -w * 0.1), at(l * 0.8, w), at(-16, w)])}" fill="${mix(tint, '#2a1550', side < 0 ? 0.2 : 0.36)}"/>`;
            })
            .reverse();
    return [half(1), half(-1)];
}
const gem = (x, y, r, tint) =>
    `<path d="${path([
        [x, y - r],
        [x + r * 0.8, y],
        [x, y + r],
        [x - r * 0.8, y],
    ])}" fill="${tint}" stroke="${INK}" stroke-width="3.4"/><path d="${path([
        [x, y - r],
        [x - r * 0.8, y],
        [x, y],
    ])}" fill="#fff" opacity=".75"/><path d="${path([
        [x, y + r],
        [x + r * 0.8, y],
        [x, y],
    ])}" fill="#2a1550" opacity=".35"/>`;
const crest = (tint, tall) =>
    range(5)
        .map(i => {
            const k = i - 2,
                x = 150 + k * 21,
                y = 50,
                h = tall * (1 - Math.abs(k) * 0.2);
            return `<path d="${path([
                [x - 11, y],
                [x + k * 5, y - h],
                [x + 11, y],
            ])}" fill="${mix(tint, '#ffffff', k < 0 ? 0.5 : k ? 0.12 : 0.32)}" stroke="${INK}" stroke-width="3.4" stroke-linejoin="round"/>`;
        })
        .join('');
function badge(number) {
    const item = known['division_' + number],
        tint = item.colour,
        rank = 7 - number,
        inner = inset(SHIELD, 11),
        middle = [150, 96];
    const symbol = fill => shapes[item.shape].body.replaceAll('currentColor', fill),
        size = 98,
        at = `translate(${150 - size / 2} ${100 - size / 2}) scale(${size / 512})`;
    return svg(
        320,
        240,
        [
            '<g transform="translate(10 0)">',
            rank === 6 &&
                range(18)
                    .map(
                        i =>
                            `<path d="${path([turn(30, -5, i * 20), turn(i % 2 ? 92 : 106, 0, i * 20), turn(30, 5, i * 20)].map(([x, y]) => [150 + x, 106 + y]))}" fill="#fff0b8" opacity=".5"/>`,
                    )
                    .join(''),
            rank >= 2 && feathers(tint, rank - 1, rank === 2 ? 54 : 62 + rank * 6),
            rank >= 5 && crest(tint, rank === 6 ? 40 : 30),
            `<path d="${path(SHIELD)}" fill="${INK}" stroke="${INK}" stroke-width="10" stroke-linejoin="round"/>`,
            frame(SHIELD, 11, tint),
            `<path d="${path(inner)}" fill="url(#ground)" stroke="${INK}" stroke-width="2.6"/>`,
            inner
                .map(
                    (p, i) =>
                        `<path d="${path([p, inner[(i + 1) % 5], middle])}" fill="${i < 1 || i > 3 ? '#fff' : '#060a20'}" opacity="${[0.13, 0.1, 0.22, 0.04, 0.07][i]}"/>`,
                )
                .join(''),
            `<g transform="${at}"><g transform="translate(10 22)" fill="${INK}" opacity=".55">${symbol(INK)}</g><g stroke="${INK}" stroke-width="26" stroke-linejoin="round">${symbol(INK)}</g>${symbol('url(#lit)')}<path clip-path="url(#shape)" d="M512 130L130 512H512Z" fill="${mix(tint, '#3a1560', 0.5)}" opacity=".7"/></g>`,
            rank >= 1 &&
                [inner[0], inner[1]]
                    .map(
                        ([x, y]) =>
                            `<circle cx="${x + (x < 150 ? -4 : 4)}" cy="${y - 5}" r="5" fill="${mix(tint, '#ffffff', 0.7)}" stroke="${INK}" stroke-width="2.6"/>`,
                    )
                    .join(''),
            rank >= 3 && gem(150, 204, 13, mix(tint, '#ffffff', 0.2)),
            rank >= 4 && gem(150, rank >= 5 ? 46 : 44, rank >= 5 ? 15 : 13, rank === 6 ? '#ff5364' : mix(tint, '#ffffff', 0.25)),
            '</g>',
        ].filter(Boolean),
        down('ground', mix(tint, '#1a2266', 0.5), mix(tint, '#0b1034', 0.85)) +
            down('lit', mix(tint, '#ffffff', 0.72), tint) +
            `<clipPath id="shape">${symbol('#000')}</clipPath>`,
    );
}

// ---- final challenge: lamps along the road; a number stands on the glass
/** The glass is in the middle of the picture. */
function lamp(w, h, r, kind) {
    const x = w / 2,
        y = h / 2,
        [glass, rim, foot] = {
            dark: [['#22307c', '#0c1238'], '#7f92d8', '#33407c'],
            lit: [['#ffe9a8', '#f08a1c'], '#fff3d0', '#8a5a2c'],
            next: [['#fff3c8', '#ff9a1f'], '#ffffff', '#a8662a'],
        }[kind];
    const body = [
            [x, y - r * 1.08],
            [x + r, y],
            [x, y + r * 1.08],
            [x - r, y],
        ],
        line = kind === 'next' ? 3.4 : 2.6;
    return svg(
        w,
        h,
        [
            kind !== 'dark' && `<circle cx="${x}" cy="${y}" r="${w / 2}" fill="url(#halo)"/>`,
            `<path d="${path([
                [x - r * 0.5, y + r * 1.5],
                [x - r * 0.22, y + r * 0.7],
                [x + r * 0.22, y + r * 0.7],
                [x + r * 0.5, y + r * 1.5],
            ])}" fill="${foot}" stroke="${INK}" stroke-width="${line}" stroke-linejoin="round"/>`,
            `<path d="${path([
                [x - r * 0.62, y + r * 1.42],
                [x + r * 0.62, y + r * 1.42],
                [x + r * 0.74, y + r * 1.68],
                [x - r * 0.74, y + r * 1.68],
            ])}" fill="${mix(foot, '#ffffff', 0.18)}" stroke="${INK}" stroke-width="${line}" stroke-linejoin="round"/>`,
            `<path d="${path(body)}" fill="url(#glass)" stroke="${INK}" stroke-width="${line * 2.6}" stroke-linejoin="round"/>`,
            `<path d="${path(body)}" fill="url(#glass)" stroke="${rim}" stroke-width="${line}" stroke-linejoin="round"/>`,
            `<path d="${path([body[0], body[3], [x, y]])}" fill="#fff" opacity="${kind === 'dark' ? 0.1 : 0.34}"/><path d="${path([body[2], body[1], [x, y]])}" fill="${kind === 'dark' ? '#03061a' : '#5a1a00'}" opacity="${kind === 'dark' ? 0.4 : 0.16}"/>`,
            `<path d="${path([
                [x - r * 0.3, y - r * 0.98],
                [x, y - r * 1.42],
                [x + r * 0.3, y - r * 0.98],
            ])}" fill="${mix(foot, '#ffffff', 0.3)}" stroke="${INK}" stroke-width="${line}" stroke-linejoin="round"/>`,
        ].filter(Boolean),
        down('glass', ...glass) + out('halo', [0, '#ffb02e', 0.95], [0.45, '#ffa01f', 0.42], [1, '#ff8a00', 0]),
    );
}

// ---- element trial: a dial with 28 days (four weeks), which the screen turns from day to day
const RING = 420;
const dial = () =>
    svg(920, 920, [
        `<g transform="translate(460 460)" fill="none">`,
        `<circle r="${RING}" stroke="${INK}" stroke-width="22" opacity=".5"/><circle r="${RING}" stroke="#26367f" stroke-width="14"/><circle r="${RING + 7}" stroke="#ffe7a8" stroke-width="2.4" opacity=".85"/><circle r="${RING - 7}" stroke="#ffe7a8" stroke-width="1.6" opacity=".6"/>`,
        `<circle r="${RING - 30}" stroke="#8ea5f0" stroke-width="1.5" opacity=".5" stroke-dasharray="3 9.1"/>`,
        range(28).map(i => {
            const a = (i * 360) / 28;
            return [
                `<g transform="rotate(${a}) translate(${RING} 0)"><circle r="17" fill="#0c1238" stroke="#ffe7a8" stroke-width="2.4"/><circle r="10" fill="#1a2560" stroke="#8ea5f0" stroke-width="1.4"/></g>`,
                range(3).map(
                    k =>
                        `<g transform="rotate(${a + ((k + 1) * 360) / 112}) translate(${RING} 0)"><path d="M-${k === 1 ? 6 : 4} 0H${k === 1 ? 6 : 4}" stroke="#ffe7a8" stroke-width="2" opacity="${k === 1 ? 0.9 : 0.55}"/></g>`,
                ),
            ];
        }),
        '</g>',
    ]);
/** A weekday's medal: the screen dims those of closed days and enlarges today's. */
function day(name, colour) {
    const picture = icon(known['elem_' + name])
        .replace('<svg ', '<svg x="31" y="31" ')
        .replace('width="128" height="128"', 'width="78" height="78"')
        .replaceAll('id="', `id="e`)
        .replaceAll('url(#', 'url(#e');
    return svg(
        140,
        140,
        [
            `<circle cx="70" cy="73" r="60" fill="#03061a" opacity=".55" filter="url(#soft)"/>`,
            `<circle cx="70" cy="70" r="60" fill="${INK}"/><circle cx="70" cy="70" r="56.500" fill="url(#rim)"/><circle cx="70" cy="70" r="48" fill="${INK}"/><circle cx="70" cy="70" r="46.500" fill="url(#ground)"/>`,
            range(7).map(i => {
                const [x, y] = turn(52.2, 0, -90 + (i * 360) / 7);
                return `<circle cx="${round(70 + x)}" cy="${round(70 + y)}" r="2.600" fill="${INK}" opacity=".7"/>`;
            }),
            `<path d="M26 62A46 46 0 0 1 114 62A60 40 0 0 0 26 62Z" fill="#fff" opacity=".13"/>`,
            picture,
        ],
        down('rim', mix(colour, '#ffffff', 0.62), mix(colour, '#1a1040', 0.35)) +
            down('ground', mix(colour, '#1a2266', 0.55), mix(colour, '#0b1034', 0.88)),
    );
}

// ---- twelve hours in a ring: how long an expedition is still away, or when the trial is open
const hour = (fill, r = 82, wide = 13) => {
    const gap = 2.6,
        arc = (rr, a, b) => [turn(rr, 0, a), turn(rr, 0, b)].map(p => p.map(round));
    const [a, b] = arc(r, -90 + gap, -60 - gap),
        [d, c] = arc(r - wide, -90 + gap * 1.25, -60 - gap * 1.25);
    return `<path d="M${a}A${r} ${r} 0 0 1 ${b}L${c}A${r - wide} ${r - wide} 0 0 0 ${d}Z" ${fill}/>`;
};
const hours = lit =>
    svg(
        200,
        200,
        [
            `<g transform="translate(100 100)">`,
            !lit &&
                `<circle r="90" fill="#0a0f2c" opacity=".9"/><circle r="88.500" fill="none" stroke="#8ea5f0" stroke-opacity=".55" stroke-width="2"/><circle r="63" fill="#111a48" stroke="#8ea5f0" stroke-opacity=".35" stroke-width="1.500"/>`,
            lit &&
                `<g filter="url(#soft)" opacity=".8">${range(12)
                    .map(i => `<g transform="rotate(${i * 30})">${hour('fill="#ff9a1f"')}</g>`)
                    .join('')}</g>`,
            range(12).map(i => `<g transform="rotate(${i * 30})">${hour(lit ? 'fill="url(#light)"' : 'fill="#26336f"')}</g>`),
            '</g>',
        ].filter(Boolean),
        down('light', '#fff3c8', '#ffb02e'),
    );
const hand = () =>
    svg(24, 92, [
        `<path d="M12 3L20 17L15 84H9L4 17Z" fill="${INK}" stroke="${INK}" stroke-width="5" stroke-linejoin="round"/><path d="M12 3L12 84H9L4 17Z" fill="#fff8e8"/><path d="M12 3L20 17L15 84H12Z" fill="#ffc23d"/>`,
    ]);

// ---- hero pick
const CUT = (w, h, c, by = 0) => [
    [c + by * 0.4, by],
    [w - by, by],
    [w - by, h - c - by * 0.4],
    [w - c - by * 0.4, h - by],
    [by, h - by],
    [by, c + by * 0.4],
];
const pickCard = (tints, line, inner = '') =>
    svg(
        174,
        312,
        [
            `<path d="${path(CUT(174, 312, 20))}" fill="${line}"/><path d="${path(CUT(174, 312, 20, 3))}" fill="url(#g)"/><clipPath id="c"><path d="${path(CUT(174, 312, 20, 3))}"/></clipPath><g clip-path="url(#c)">`,
            range(9).map(
                i =>
                    `<path d="${path([[87, 118], ...[-5, 5].map(k => turn(320, 0, i * 40 + 12 + k)).map(([x, y]) => [87 + x, 118 + y])])}" fill="#fff" opacity=".05"/>`,
            ),
            inner,
            `</g>`,
        ],
        `<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="87" cy="118" r="210"><stop offset="0" stop-color="${tints[0]}"/><stop offset=".5" stop-color="${tints[1]}"/><stop offset="1" stop-color="${tints[2]}"/></radialGradient>`,
    );
const sabres = () => {
    const body = f => shapes['crossed-swords'].body.replaceAll('currentColor', f),
        at = (x, y, s) => `translate(${x} ${y}) scale(${s / 512})`;
    return [
        `<g fill="none" stroke="#ff9a86"><path d="${path(around(6, 66, 87, 156))}" stroke-width="3" opacity=".75"/><path d="${path(around(6, 76, 87, 156))}" stroke-width="1.500" opacity=".45"/></g>`,
        range(5)
            .flatMap(i => [
                [87 + (i - 2) * 26, 38],
                [87 + (i - 2) * 26, 274],
            ])
            .map(
                ([x, y]) =>
                    `<path d="${path([
                        [x, y - 8],
                        [x + 8, y],
                        [x, y + 8],
                        [x - 8, y],
                    ])}" fill="#ff9a86" opacity=".3"/>`,
            ),
        `<g transform="${at(45, 114, 84)}"><g stroke="${INK}" stroke-width="34" stroke-linejoin="round">${body(INK)}</g>${body('#ffd9cc')}</g>`,
    ];
};
const seam = () =>
    svg(200, 720, [
        `<path d="M150 -20L50 740" stroke="#fff3d0" stroke-width="46" opacity=".5" filter="url(#wide)"/><path d="M150 -20L50 740" stroke="#ffe7a8" stroke-width="18" opacity=".5" filter="url(#soft)"/><path d="M147.400 0H151L52.600 720H47.400Z" fill="#fffdf4" stroke="#fffdf4" stroke-width="3"/>`,
    ]);

// ---- arena: a stone step that can be extended downwards; the hero on it is drawn first, so that its edge hides the feet
const step = (top, front, line, shine) =>
    svg(
        206,
        200,
        [
            `<path d="M23 2H197L204 16H2V14Z" fill="url(#top)" stroke="${INK}" stroke-width="3" stroke-linejoin="round"/>`,
            `<path d="M2 16H204V198H2Z" fill="url(#front)"/>`,
            range(3).map(
                i =>
                    `<path d="M${[70, 138, 40][i]} ${[58, 58, 104][i]}V${[104, 104, 150][i]}M4 ${58 + i * 46}H202" stroke="${INK}" stroke-width="2" opacity="${0.2 - i * 0.05}"/><path d="M4 ${60 + i * 46}H202" stroke="${line}" stroke-width="1.200" opacity="${0.16 - i * 0.04}"/>`,
            ),
            `<path d="M2 16H204V25H2Z" fill="${line}"/><path d="M2 25H204V29H2Z" fill="${INK}" opacity=".4"/>`,
            shine && `<path d="M2 16H204V20H2Z" fill="#fff" opacity=".6"/>`,
            `<path d="M3.500 25V200M202.500 25V200" stroke="${line}" stroke-width="2" opacity=".5"/>`,
            `<path d="M11 37H29L11 55Z" fill="${line}" opacity=".85"/>`,
        ].filter(Boolean),
        down('top', ...top) + down('front', ...front),
    );

// ---- duel: the back of its cards, two beams that meet
const duelBack = () => {
    const w = 300,
        h = 426,
        star = [150, 213];
    return svg(
        w,
        h,
        [
            `<clipPath id="c"><path d="M0 0H${w}V${h}H0Z"/></clipPath><g clip-path="url(#c)"><path d="M0 0H${w}V${h}H0Z" fill="url(#g)"/>`,
            range(11).flatMap(j =>
                range(8).map(
                    i =>
                        `<path d="${path(around(6, 24, i * 43 + (j % 2) * 21.5, j * 38 + 22))}" fill="none" stroke="#8ea5f0" stroke-width="1.300" opacity="${round(0.08 + 0.16 * Math.min(1, Math.hypot(i * 43 - 150, j * 38 - 213) / 240))}"/>`,
                ),
            ),
            `<path d="${path([[-20, 360], [-20, 460], [60, 460], star])}" fill="#4fd3ff" opacity=".5" filter="url(#wide)"/><path d="${path([[320, 66], [320, -34], [240, -34], star])}" fill="#ff4358" opacity=".5" filter="url(#wide)"/>`,
            `<path d="${path([[-10, 388], [-10, 436], [34, 436], star])}" fill="url(#b)"/><path d="${path([[310, 38], [310, -10], [266, -10], star])}" fill="url(#r)"/><path d="${path([[-10, 408], [-10, 436], [14, 436], star])}" fill="#e8fbff"/><path d="${path([[310, 18], [310, -10], [286, -10], star])}" fill="#ffe4e4"/>`,
            `<circle cx="150" cy="213" r="96" fill="url(#s)"/>`,
            range(16).map(
                i =>
                    `<path d="${path([turn(8, -9, i * 22.5 + 8), turn([92, 50, 68, 44][i % 4], 0, i * 22.5 + 8), turn(8, 9, i * 22.5 + 8)].map(([x, y]) => [150 + x, 213 + y]))}" fill="${i % 2 ? '#ffe7a8' : '#ffffff'}"/>`,
            ),
            `<circle cx="150" cy="213" r="22" fill="#fff"/>`,
            `</g><path d="M34 13H287V392L266 413H13V34Z" fill="none" stroke="#ffd98a" stroke-width="2.600"/><path d="M37 19H281V389L263 407H19V37Z" fill="none" stroke="#ffd98a" stroke-width="1.200" opacity=".6"/>`,
            [
                [34, 34, 1],
                [266, 392, -1],
            ].map(
                ([x, y, k]) =>
                    `<path d="${path([
                        [x - 13 * k, y + 26 * k],
                        [x - 13 * k, y],
                        [x, y - 13 * k],
                        [x + 26 * k, y - 13 * k],
                    ])}" fill="#ffd98a" opacity=".85"/>`,
            ),
        ],
        down('g', '#1c2a86', '#0b1038') +
            down('b', '#4fd3ff', '#1b7fd8') +
            down('r', '#ff4358', '#ff8a7a') +
            out('s', [0, '#fff6d6'], [0.35, '#ffd36a', 0.7], [1, '#ff9a1f', 0]),
    );
};

// ---- team-up: rings that spread while a partner is searched
const call = () =>
    svg(240, 240, [
        `<circle cx="120" cy="120" r="108" fill="none" stroke="#8fe4ff" stroke-width="10" opacity=".45" filter="url(#soft)"/><circle cx="120" cy="120" r="108" fill="none" stroke="#dff8ff" stroke-width="3.500"/>`,
        range(4).map(i => `<path transform="rotate(${i * 90} 120 120)" d="M113 12L120 1L127 12L120 23Z" fill="#dff8ff"/>`),
    ]);

// ---- the light of an open chest, drawn between chest and lid
const chestLight = () =>
    svg(
        460,
        380,
        [
            `<ellipse cx="230" cy="330" rx="200" ry="60" fill="url(#halo)"/>`,
            range(15).map(i => {
                const a = -90 + (i - 7) * 10.5,
                    l = [330, 230, 290, 200][i % 4] * (1 - Math.abs(i - 7) * 0.035),
                    w = [15, 8, 11][i % 3];
                return `<path transform="translate(230 340) rotate(${a})" d="M0 -7L${l} ${-w}L${l} ${w}L0 7Z" fill="url(#ray)"/>`;
            }),
            range(14).map(i => {
                const [x, y] = [230 + Math.sin(i * 2.4) * (60 + i * 9), 300 - i * 18],
                    r = 3 + (i % 3) * 2.4;
                return `<path d="${path([
                    [x, y - r * 1.8],
                    [x + r, y],
                    [x, y + r * 1.8],
                    [x - r, y],
                ])}" fill="#fff8dc"/>`;
            }),
        ],
        out('halo', [0, '#fff3c0', 1], [0.4, '#ffc44a', 0.6], [1, '#ff9a1f', 0]) +
            '<linearGradient id="ray"><stop offset="0" stop-color="#fff6d0" stop-opacity=".95"/><stop offset=".5" stop-color="#ffd66a" stop-opacity=".5"/><stop offset="1" stop-color="#ffb02e" stop-opacity="0"/></linearGradient>',
    );

const ELEMENTS = [
    ['all', '#dfe7ff'],
    ['light', '#ffd84a'],
    ['dark', '#b98aff'],
    ['wind', '#6ff0b0'],
    ['water', '#4fb0ff'],
    ['fire', '#ff7a3a'],
    ['earth', '#d69a5a'],
];
const pieces = [
    ...range(7).map(i => ['ranked', `division_badge_${i + 1}`, 320, 240, badge(i + 1)]),
    ['final', 'lamp_dark', 52, 72, lamp(52, 72, 19, 'dark')],
    ['final', 'lamp_lit', 96, 96, lamp(96, 96, 20, 'lit')],
    ['final', 'lamp_next', 180, 180, lamp(180, 180, 36, 'next')],
    ['element', 'week_dial', 920, 920, dial()],
    ...ELEMENTS.map(([name, colour], i) => ['element', `week_${i}`, 140, 140, day(name, colour)]),
    ['expedition', 'hours', 200, 200, hours()],
    ['expedition', 'hours_lit', 200, 200, hours(1)],
    ['expedition', 'hours_hand', 24, 92, hand()],
    ['pick', 'pick_card_ours', 174, 312, pickCard(['#8fabff', '#3f5cd0', '#141f5c'], '#c9d6ff')],
    ['pick', 'pick_card_theirs', 174, 312, pickCard(['#ff9a6a', '#b8324a', '#3c0c2c'], '#ffb3a6')],
    ['pick', 'pick_card_back', 174, 312, pickCard(['#a8304e', '#5c1636', '#240a22'], '#e0607a', sabres().flat(9).join(''))],
    ['pick', 'pick_seam', 200, 720, seam()],
    ['arena', 'arena_step', 206, 200, step(['#7f92dc', '#5468ba'], ['#3a4a96', '#141c4c', '#0a0f2c'], '#8ea5f0')],
    ['arena', 'arena_step_own', 206, 200, step(['#b4c6ff', '#7f9bff'], ['#4a69e2', '#1a2560', '#0a0f2c'], '#c9d6ff')],
    ['arena', 'arena_step_on', 206, 200, step(['#fff0c2', '#ffcf66'], ['#f0a02c', '#8a4a10', '#1c1230'], '#ffe7a8', 1)],
    ['duel', 'duel_card_back', 300, 426, duelBack()],
    ['team', 'team_call', 240, 240, call()],
    ['chests', 'chest_light', 460, 380, chestLight()],
    [
        'chests',
        'chest_shadow',
        360,
        90,
        svg(
            360,
            90,
            '<ellipse cx="180" cy="45" rx="180" ry="45" fill="url(#s)"/>',
            out('s', [0, '#06102e', 0.8], [0.6, '#06102e', 0.55], [1, '#06102e', 0]),
        ),
    ],
];

const words = process.argv.slice(2);
draw(
    pieces
        .filter(([, name]) => !words.length || words.some(word => name.includes(word)))
        .map(([room, name, w, h, svg]) => ({ svg, w, h, scale: 2, file: `${here}png/${room}/${name}.png` })),
);
