// New Year on the bay: lanterns on their strings, fireworks, the night market.
import { blur, ink, linear, radial, times } from './kit.mjs';

const looks = {
    off: {
        paper: ['#4a5cb4', '#2a3780', '#151d54'],
        rib: '#8ea5f0',
        cap: ['#8796c4', '#55639a', '#333f74'],
        tassel: ['#66749f', '#47547f'],
        line: ink,
    },
    lit: {
        paper: ['#ffe9a8', '#ff9a44', '#cf341f'],
        rib: '#a8240f',
        cap: ['#fff0b8', '#ffc23d', '#c9701a'],
        tassel: ['#ff6a44', '#c8281c'],
        line: ink,
    },
    today: {
        paper: ['#fffdf0', '#ffd04e', '#f07a1a'],
        rib: '#c8560f',
        cap: ['#fffbe8', '#ffd36a', '#e8861a'],
        tassel: ['#ff7a4a', '#e03a22'],
        line: '#fffbe8',
    },
};
/** A lantern, anchored at the middle of its upper edge. 112 x 150; today's is a quarter larger. */
function lantern(look, size) {
    const { paper, rib, cap, tassel, line } = looks[look],
        now = look === 'today',
        body = 'M30 22H82C106 38 110 82 82 106H30C2 82 6 38 30 22Z';
    return [
        112 * size,
        150 * size,
        radial(
            'p',
            [
                [0, paper[0]],
                [0.52, paper[1]],
                [1, paper[2]],
            ],
            'cx=".46" cy=".48" r=".62"',
        ) +
            linear(
                'c',
                [
                    [0, cap[0]],
                    [0.45, cap[1]],
                    [1, cap[2]],
                ],
                [0, 0, 1, 0],
            ) +
            linear('t', [
                [0, tassel[0]],
                [1, tassel[1]],
            ]) +
            `<clipPath id="b"><path d="${body}"/></clipPath>
    <path d="M56 0V12" stroke="${ink}" stroke-width="5"/><path d="M56 0V12" stroke="#ffe7a8" stroke-width="2"/>
    ${now ? `<path d="${body}" fill="none" stroke="${ink}" stroke-width="12"/>` : ''}<path d="${body}" fill="url(#p)" stroke="${line}" stroke-width="${now ? 6 : 4}" stroke-linejoin="round"/>
    <g clip-path="url(#b)"><path d="M44 22C24 42 24 86 44 106M68 22C88 42 88 86 68 106M32 22C4 46 4 84 32 106M80 22C108 46 108 84 80 106" fill="none" stroke="${rib}" stroke-opacity="${look === 'off' ? 0.4 : 0.34}" stroke-width="2.500"/>
      <path d="M84 18C96 44 92 88 70 110H118V18Z" fill="${look === 'off' ? '#070b22' : '#8a1408'}" opacity="${look === 'off' ? 0.26 : now ? 0.14 : 0.2}"/><path d="M22 42C14 54 14 72 20 84" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity="${look === 'off' ? 0.22 : 0.75}"/></g>
    <path d="M30 12H82V24H30Z" fill="url(#c)" stroke="${ink}" stroke-width="3"/><path d="M34 104H78V115H34Z" fill="url(#c)" stroke="${ink}" stroke-width="3"/>
    ${[
        [45, 133],
        [56, 146],
        [67, 133],
    ]
        .map(
            ([x, y]) =>
                `<path d="M${x - 3.5} 117H${x + 3.5}L${x + 4.5} ${y}H${x - 4.5}Z" fill="url(#t)" stroke="${ink}" stroke-width="2"/>`,
        )
        .join('')}`,
        { view: '0 0 112 150' },
    ];
}

/** The strings: both ends, the sag, and the x of each lantern; hang() returns a lantern's height. */
export const strings = [
    [-14, 136, 1070, 150, 104, [100, 274, 448, 622, 796]],
    [-40, 282, 1070, 300, 100, [74, 261, 448, 635, 822]],
    [-14, 424, 1070, 444, 94, [100, 274, 448, 622, 796]],
];
export const hang = ([x0, y0, x1, y1, sag], x) => {
    const t = (x - x0) / (x1 - x0);
    return (1 - t) * y0 + t * y1 + 2 * t * (1 - t) * sag;
};
function string(s) {
    const [x0, y0, x1, y1, sag, hooks] = s,
        left = Math.max(0, x0),
        top = Math.min(hang(s, left), y1) - 6,
        w = x1 - left,
        h = Math.max(...Array.from({ length: 60 }, (_, i) => hang(s, left + (i * w) / 59))) - top + 9;
    const d = `M${times(49, i => {
        const x = left + (i * w) / 48;
        return `${i ? 'L' : ''}${(x - left).toFixed(1)} ${(hang(s, x) - top).toFixed(1)}`;
    })}`;
    return [
        Math.ceil(w),
        Math.ceil(h),
        linear(
            'g',
            [
                [0, '#ffd98a'],
                [0.5, '#fff6d6'],
                [1, '#ffd98a'],
            ],
            [0, 0, 1, 0],
            'gradientUnits="objectBoundingBox"',
        ) +
            `<path d="${d}" fill="none" stroke="${ink}" stroke-width="6.500"/><path d="${d}" fill="none" stroke="url(#g)" stroke-width="3"/>
    ${hooks.map(x => `<circle cx="${x - left}" cy="${(hang(s, x) - top + 1).toFixed(1)}" r="4.500" fill="#ffc23d" stroke="${ink}" stroke-width="2.500"/>`).join('')}`,
        { place: [left, +top.toFixed(1)] },
    ];
}

/** A firework, hard-edged like the effects of the battle: long trails, short ones, sparks. */
const firework = (colour, pale, n, turn) => [
    264,
    264,
    radial('h', [
        [0, colour, 0.34],
        [0.5, colour, 0.16],
        [1, colour, 0],
    ]) +
        linear('a', [
            [0, pale],
            [0.5, colour],
            [1, colour, 0.1],
        ]) +
        `<circle cx="132" cy="132" r="130" fill="url(#h)"/><g transform="translate(132 132) rotate(${turn})">
  ${times(n, i => `<g transform="rotate(${(i * 360) / n})"><path d="M0 -36L5 -108L0 -124L-5 -108Z" fill="url(#a)"/><circle cy="-117" r="4.500" fill="${pale}"/></g><g transform="rotate(${((i + 0.5) * 360) / n})"><path d="M0 -30L3.600 -74L0 -84L-3.600 -74Z" fill="#fff8e8"/><path d="M0 -101L3.600 -96L0 -91L-3.600 -96Z" fill="${colour}"/></g>`)}
  ${times(8, i => `<path transform="rotate(${i * 45 + 11})" d="M0 -10L1.800 -22L0 -27L-1.800 -22Z" fill="${pale}"/>`)}</g>`,
];

const stripe = 844 / 13,
    scallop = (x, y, h) => `M${x} ${y}H${x + stripe}V${y + h}A${stripe / 2} ${stripe * 0.42} 0 0 1 ${x} ${y + h}Z`;

export default {
    lantern_off: lantern('off', 1),
    lantern_lit: lantern('lit', 1),
    lantern_today: lantern('today', 1.25),
    ...Object.fromEntries(strings.map((s, i) => ['lantern_string_' + (i + 1), string(s)])),
    firework_pink: firework('#ff5a8a', '#ffd0de', 16, 8),
    firework_gold: firework('#ffc83d', '#fff6c8', 16, 0),
    firework_blue: firework('#4fc3ff', '#dff5ff', 14, 5),
    firework_green: firework('#5fe08a', '#dcffe6', 14, 10),
    firework_violet: firework('#c98aff', '#f2e2ff', 16, 12),

    stall_awning: [
        872,
        104,
        blur('soft', 6) +
            linear('v', [
                [0, '#9a4ee6'],
                [0.6, '#7a34c8'],
                [1, '#5a2098'],
            ]) +
            linear('w', [
                [0, '#ffffff'],
                [0.6, '#f0e8ff'],
                [1, '#c9b8ea'],
            ]) +
            linear('t', [
                [0, '#6a2ab4'],
                [1, '#3d1570'],
            ]) +
            `<g transform="translate(14 4)"><path d="M0 12H844V70H0Z" fill="#12081c" opacity=".6" filter="url(#soft)" transform="translate(0 14)"/>${times(13, i => `<path d="${scallop(i * stripe, 12, 42)}" fill="url(#${i % 2 ? 'w' : 'v'})" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/>`)}
      ${times(13, i => `<path d="M${i * stripe + 3} 40H${(i + 1) * stripe - 3}V54A${stripe / 2 - 3} ${stripe * 0.42 - 3} 0 0 1 ${i * stripe + 3} 54Z" fill="#1a0f40" opacity=".16"/><path d="M${i * stripe + 7} 16V38" stroke="#fff" stroke-width="3" opacity="${i % 2 ? 0.9 : 0.35}"/>`)}
      <path d="M-10 12L4 -2H840L854 12Z" fill="url(#t)" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/><path d="M6 1H838" stroke="#c98aff" stroke-width="2.500"/></g>`,
        { page: 'stall' },
    ],
    stall_shelf: [
        160,
        74,
        blur('soft', 5) +
            linear('top', [
                [0, '#ffc084'],
                [0.25, '#e8924e'],
                [1, '#c0683a'],
            ]) +
            linear('f', [
                [0, '#8a4226'],
                [1, '#5f2820'],
            ]) +
            `<path d="M10 44H150V64H10Z" fill="#12081c" opacity=".7" filter="url(#soft)"/><path d="M2 2H158V58H2Z" fill="url(#f)" stroke="${ink}" stroke-width="3"/><path d="M3.500 3.500H156.500V17H3.500Z" fill="url(#top)"/><path d="M3.500 3.500H156.500V6.500H3.500Z" fill="#ffe0b4"/><path d="M3.500 17H156.500V19.500H3.500Z" fill="#3a1612"/><path d="M3.500 53H156.500V56.500H3.500Z" fill="#3a1612" opacity=".5"/>
      ${[12, 148].map(x => `<circle cx="${x}" cy="37" r="4" fill="#ffc23d" stroke="${ink}" stroke-width="2"/>`).join('')}`,
        { borders: [24, 22, 24, 22], page: 'stall' },
    ],
    stall_post: [
        24,
        120,
        linear(
            'p',
            [
                [0, '#e8924e'],
                [0.35, '#c9743a'],
                [1, '#6a3020'],
            ],
            [0, 0, 1, 0],
        ) +
            `<path d="M2 0H22V120H2Z" fill="url(#p)"/><path d="M2 0V120M22 0V120" stroke="${ink}" stroke-width="3"/><path d="M6 0V120" stroke="#ffd09a" stroke-width="1.800" opacity=".7"/><path d="M0 4H24V16H0Z" fill="#ffc23d" stroke="${ink}" stroke-width="2.500"/>`,
        { borders: [6, 20, 6, 8], page: 'stall' },
    ],
    stall_back: [
        800,
        544,
        linear('g', [
            [0, '#7a4450'],
            [0.5, '#55303f'],
            [1, '#2a1a34'],
        ]) +
            radial(
                'l',
                [
                    [0, '#ffc26a', 0.62],
                    [0.5, '#ff9a3a', 0.2],
                    [1, '#ff9a3a', 0],
                ],
                'cx=".5" cy=".16" r=".72"',
            ) +
            linear('s', [
                [0, '#12081c', 0.9],
                [1, '#12081c', 0],
            ]) +
            `<path d="M0 0H800V544H0Z" fill="url(#g)"/>${times(11, i => {
                const x = i * 74 - 6;
                return `<path d="M${x} 0H${x + 3}V544H${x}Z" fill="#1c0e22" opacity=".7"/><path d="M${x + 3} 0H${x + 5}V544H${x + 3}Z" fill="#b87868" opacity=".3"/><path d="M${x + 20 + (i % 3) * 9} ${40 + ((i * 37) % 200)}q6 ${60 + ((i * 13) % 50)} 0 ${150 + ((i * 29) % 90)}" fill="none" stroke="#1c0e22" stroke-opacity=".26" stroke-width="2.500"/>`;
            })}<path d="M0 0H800V544H0Z" fill="url(#l)"/><path d="M0 0H800V90H0Z" fill="url(#s)"/>`,
        { scale: 1.5, jpg: true },
    ],
};
