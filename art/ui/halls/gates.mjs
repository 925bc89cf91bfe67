// Two gates: a round frame, six leaves that open towards its edge, the light behind them, and lamps as a counter.
import { arc, at, blur, fiveStar, ink, linear, radial, rays, spark, stops, times } from './kit.mjs';

const colours = {
    warm: {
        cream: ['#fffef4', '#ffeebc', '#f0a542'],
        trim: ['#fff0b8', '#ffb93a', '#b8560f'],
        line: '#b5641c',
        light: ['#fffdf2', '#ffe9a8', '#ffb73a', '#e8701a'],
    },
    cool: {
        cream: ['#ffffff', '#d3ebff', '#6fa4ee'],
        trim: ['#d8f1ff', '#59aaff', '#1f46b4'],
        line: '#3d6fc4',
        light: ['#f2fbff', '#9fd8ff', '#3f7cf0', '#1d3fb0'],
    },
};

/** The frame around a light of radius r; the great gate also has a threshold and marks for its lamps. */
function frame(r, { cream, trim, line }, great) {
    const size = 2 * (r + 31),
        k = great ? 1 : 0.72,
        band = 14 * k,
        mid = r + band / 2 + 1;
    const defs =
        linear(
            'cream',
            [
                [0, cream[0]],
                [0.5, cream[1]],
                [1, cream[2]],
            ],
            [0.1, 0, 0.85, 1],
        ) +
        linear(
            'trim',
            [
                [0, trim[0]],
                [0.5, trim[1]],
                [1, trim[2]],
            ],
            [0.2, 0, 0.75, 1],
        ) +
        linear('step', [
            [0, cream[0]],
            [0.4, cream[1]],
            [1, cream[2]],
        ]) +
        blur('soft', 7);
    const ring = (radius, width, colour, more = '') =>
        `<circle r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}" ${more}/>`;
    const claw = turn =>
        `<g transform="rotate(${turn}) translate(0 ${-(r + band + 5 * k)})"><path d="M${-13 * k} ${3 * k}L${-7 * k} ${-8 * k}H${7 * k}L${13 * k} ${3 * k}L${6 * k} ${band + 4}H${-6 * k}Z" fill="url(#trim)" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/><path d="M${-7 * k} ${-8 * k}H${7 * k}L${9 * k} ${-3 * k}H${-9 * k}Z" fill="#fff" opacity=".55"/></g>`;
    return [
        size,
        size,
        defs +
            `<g transform="translate(${size / 2} ${size / 2})">
    ${ring(mid + 2, band + 14 * k, trim[1], 'opacity=".8" filter="url(#soft)"')}
    ${ring(mid + 1, band + 15 * k, ink)}${ring(r + band + 5 * k, 5 * k, 'url(#trim)')}${ring(mid, band - 1, 'url(#cream)')}
    <path d="${times(great ? 60 : 36, i => {
        const a = (i + 0.5) * (great ? 6 : 10);
        return `M${at(r + 3.5, a)}L${at(r + 3.5 + band * 0.34, a)}`;
    })}" stroke="${line}" stroke-width="${2 * k}" opacity=".6"/>
    <path d="${arc(r + band - 1.5, -86, 24)}" fill="none" stroke="#fff" stroke-width="${2.4 * k}" stroke-linecap="round" opacity=".95"/>
    ${ring(r + 0.5, 2.5, ink)}${ring(r - 2.5, 2, trim[0], 'opacity=".75"')}
    ${(great ? [121, 239] : [0, 120, 240]).map(claw).join('')}
    ${great ? `<path d="M-74 ${r - 9}H74L92 ${r + 9}V${r + 26}H-92V${r + 9}Z" fill="${ink}"/><path d="M-72 ${r - 6}H72L88 ${r + 9}H-88Z" fill="url(#cream)"/><path d="M-88 ${r + 11}H88V${r + 22}H-88Z" fill="url(#trim)"/><path d="M-72 ${r - 6}H72L74.500 ${r - 3.5}H-74.500Z" fill="#fff"/><path d="${times(7, i => `M${-66 + i * 22 - 1.5} ${r + 13}h3v7h-3z`)}" fill="${ink}" opacity=".45"/>` : ''}</g>`,
    ];
}

/** The light behind the leaves. */
const light = (r, { light }) => [
    2 * r,
    2 * r,
    `<radialGradient id="g" cx=".5" cy=".56" r=".58">${stops([0, light[0]], [0.2, light[0]], [0.52, light[1]], [0.84, light[2]], [1, light[3]])}</radialGradient><circle cx="${r}" cy="${r}" r="${r}" fill="url(#g)"/>`,
    { scale: 1, page: 'light' },
];

/** A sixth of the closed door, its rim above, its tip in the middle of the gate. */
function leaf(r) {
    const [x] = at(r, 30),
        top = r - r * Math.cos(Math.PI / 6),
        edge = `M${r / 2} ${r}L${r / 2 - x} ${top}A${r} ${r} 0 0 1 ${r / 2 + x} ${top}Z`;
    const inner = (k, d) => {
        const m = r * k;
        return `M${r / 2} ${r - d}L${r / 2 - m / 2} ${r - d - m * 0.866}A${m} ${m} 0 0 1 ${r / 2 + m / 2} ${r - d - m * 0.866}Z`;
    };
    return [
        r,
        r,
        linear('a', [
            [0, '#4058c8'],
            [0.55, '#2a3a9c'],
            [1, '#1d2878'],
        ]) +
            linear('b', [
                [0, '#26348f'],
                [0.6, '#17205f'],
                [1, '#10174a'],
            ]) +
            linear('gold', [
                [0, '#fff0b8'],
                [0.5, '#ffc23d'],
                [1, '#d97a1a'],
            ]) +
            `<clipPath id="edge"><path d="${edge}"/></clipPath><g clip-path="url(#edge)"><path d="${edge}" fill="url(#b)"/><path d="M0 0H${r / 2}V${r}Z" fill="url(#a)"/><path d="M0 0H${r / 2}V${r}L${r / 2 - x} ${top}Z" fill="url(#a)"/>
      <path d="${inner(0.84, 18)}" fill="none" stroke="#8ea5f0" stroke-opacity=".5" stroke-width="2.500"/><path d="${inner(0.8, 24)}" fill="#0a0f2c" opacity=".24"/>
      <path d="M${r / 2 - 34} ${r * 0.4}L${r / 2} ${r * 0.26}L${r / 2 + 34} ${r * 0.4}M${r / 2 - 24} ${r * 0.53}L${r / 2} ${r * 0.43}L${r / 2 + 24} ${r * 0.53}" fill="none" stroke="url(#gold)" stroke-width="5" stroke-linejoin="miter"/>
      <path d="${spark(r / 2, r * 0.14, 13, 0.26)}" fill="url(#gold)"/>
      <path d="${edge}" fill="none" stroke="${ink}" stroke-width="7"/><path d="M${r / 2} ${r}L${r / 2 - x} ${top}" stroke="#ffd98a" stroke-width="5"/><path d="M${r / 2} ${r}L${r / 2 + x} ${top}" stroke="#b8651a" stroke-width="5"/></g>`,
    ];
}

const diamond = (x, r) => `M${x} ${x - r}L${x + r} ${x}L${x} ${x + r}L${x - r} ${x}Z`;
function lamp(size, r, [edge, light, mid, dark], halo, inner = '') {
    const x = size / 2,
        k = r * 0.62;
    return [
        size,
        size,
        (halo
            ? radial('h', [
                  [0, halo, 0.95],
                  [0.5, halo, 0.5],
                  [1, halo, 0],
              ]) + `<circle cx="${x}" cy="${x}" r="${x}" fill="url(#h)"/>`
            : '') +
            `<path d="${diamond(x, r)}" fill="${edge}" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/><path d="M${x} ${x - r + 4}L${x} ${x}L${x - r + 4} ${x}Z" fill="${light}"/><path d="M${x} ${x - r + 4}L${x + r - 4} ${x}H${x}ZM${x - r + 4} ${x}L${x} ${x + r - 4}V${x}Z" fill="${mid}"/><path d="M${x + r - 4} ${x}L${x} ${x + r - 4}V${x}Z" fill="${dark}"/>
    <path d="${diamond(x, k)}" fill="${mid}"/><path d="M${x} ${x - k}L${x + k} ${x}H${x - k}Z" fill="${light}" opacity=".7"/>${inner}`,
    ];
}

export default {
    gate_frame: frame(197, colours.warm, true),
    gate_frame_small: frame(110, colours.cool),
    gate_light: light(200, colours.warm),
    gate_light_small: light(112, colours.cool),
    gate_rays: [392, 392, `<g transform="translate(196 196)">${rays(21, 196, 3.6, 0.8, 4)}</g>`],
    gate_leaf: leaf(197),
    gate_seal: [
        132,
        132,
        radial('d', [
            [0, '#2a3a9c'],
            [0.7, '#141c58'],
            [1, '#0d1340'],
        ]) +
            linear(
                'gold',
                [
                    [0, '#fffbe8'],
                    [0.45, '#ffd36a'],
                    [1, '#e8861a'],
                ],
                [0.2, 0, 0.7, 1],
            ) +
            radial('h', [
                [0, '#ffd36a', 0.8],
                [1, '#ffb02e', 0],
            ]) +
            `<circle cx="66" cy="66" r="64" fill="${ink}"/><circle cx="66" cy="66" r="59" fill="none" stroke="url(#gold)" stroke-width="6"/><circle cx="66" cy="66" r="54" fill="url(#d)" stroke="${ink}" stroke-width="2.500"/><circle cx="66" cy="68" r="40" fill="url(#h)"/>
      <path d="M22 74A44 44 0 1 1 110 74A44.1 33 0 1 0 22 74Z" fill="url(#gold)"/><path d="${spark(66, 70, 34, 0.2)}" fill="url(#gold)" stroke="${ink}" stroke-width="2.500" stroke-linejoin="round"/><path d="M66 36V70L58.500 62.500ZM32 70H66L58.500 77.500Z" fill="#fff" opacity=".8"/><circle cx="66" cy="70" r="5" fill="#ff9a1f"/>`,
    ],
    gate_lamp: lamp(56, 17, ['#ffe7a8', '#fffbe8', '#ffd36a', '#f59a24'], '#ffb02e'),
    gate_lamp_off: lamp(56, 17, ['#6d83c9', '#33449e', '#1f2b72', '#141c50']),
    gate_lamp_goal: lamp(
        84,
        33,
        ['#fff8e8', '#ffe59a', '#ffc23d', '#ef8a1c'],
        '#ffb02e',
        `<path d="${fiveStar(53, 43, 9.5)}" fill="#3a1d00"/>`,
    ),
};
