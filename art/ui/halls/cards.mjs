// The cards of the draws: the back, a frame for each number of stars (it also hides the face's corners), the plate behind a new hero, the circles on the floor.
import { at, blur, ink, linear, radial, spark, times, wedges } from './kit.mjs';

const cut = (x, y, w, h, c) => `M${x + c} ${y}H${x + w}V${y + h - c}L${x + w - c} ${y + h}H${x}V${y + c}Z`;
const gold = linear(
    'gold',
    [
        [0, '#fffbe8'],
        [0.45, '#ffd36a'],
        [1, '#e8861a'],
    ],
    [0.2, 0, 0.7, 1],
);

function back() {
    const w = 276,
        h = 388,
        x = w / 2,
        y = h / 2,
        small = (a, b, r) => `M${a} ${b - r * 1.3}L${a + r} ${b}L${a} ${b + r * 1.3}L${a - r} ${b}Z`;
    const corner = `M0 62V26L26 0H62V11H31L11 31V62Z`;
    return [
        w + 4,
        h + 4,
        gold +
            linear('g', [
                [0, '#2c40b4'],
                [0.5, '#1c2a86'],
                [1, '#0e154c'],
            ]) +
            linear(
                'edge',
                [
                    [0, '#dfe7ff'],
                    [0.5, '#8ea5f0'],
                    [1, '#4257b8'],
                ],
                [0, 0, 0.6, 1],
            ) +
            radial('h', [
                [0, '#ffe7a8', 0.9],
                [0.35, '#ffb02e', 0.5],
                [1, '#ff9a1f', 0],
            ]) +
            radial(
                'v',
                [
                    [0, '#0a0f2c', 0],
                    [0.6, '#0a0f2c', 0],
                    [1, '#0a0f2c', 0.55],
                ],
                'r=".75"',
            ) +
            `<clipPath id="c"><path d="${cut(0, 0, w, h, 26)}"/></clipPath><g clip-path="url(#c)"><path d="M0 0H${w}V${h}H0Z" fill="url(#g)"/>
      <path transform="translate(${x} ${y})" d="${wedges(24, 90, 270, 2.9, 3)}" fill="#6d86f0" opacity=".26"/><path d="M0 0H${w}V${h}H0Z" fill="url(#v)"/>
      <path d="${cut(6, 6, w - 12, h - 12, 23.5)}" fill="none" stroke="${ink}" stroke-width="13"/><path d="${cut(4, 4, w - 8, h - 8, 24.5)}" fill="none" stroke="url(#edge)" stroke-width="8"/><path d="${cut(18, 18, w - 36, h - 36, 19)}" fill="none" stroke="#9fb4ff" stroke-opacity=".55" stroke-width="2"/>
      <path d="${corner}" fill="url(#gold)" stroke="${ink}" stroke-width="2.500"/><path transform="rotate(180 ${x} ${y})" d="${corner}" fill="url(#gold)" stroke="${ink}" stroke-width="2.500"/></g>
      <circle cx="${x}" cy="${y}" r="118" fill="none" stroke="#9fb4ff" stroke-opacity=".38" stroke-width="2"/><path d="${times(72, i => `M${at(i % 6 ? 123 : 122, i * 5, x, y)}L${at(i % 6 ? 127 : 132, i * 5, x, y)}`)}" stroke="#b9c7f2" stroke-opacity=".55" stroke-width="2"/>
      <circle cx="${x}" cy="${y}" r="98" fill="#0b1040"/><circle cx="${x}" cy="${y}" r="86" fill="url(#h)"/>
      <path d="M${x - 99} ${y + 28}A101 101 0 1 1 ${x + 99} ${y + 28}A99.2 94 0 1 0 ${x - 99} ${y + 28}Z" fill="url(#gold)"/>
      <path d="${spark(x, y + 6, 60, 0.19)}" fill="url(#gold)" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/><path d="M${x} ${y - 51}V${y + 6}L${x - 11} ${y - 5}ZM${x - 57} ${y + 6}H${x}L${x - 11} ${y + 17}ZM${x} ${y + 63}V${y + 6}L${x + 11} ${y + 17}ZM${x + 57} ${y + 6}H${x}L${x + 11} ${y - 5}Z" fill="#fff" opacity=".62"/><circle cx="${x}" cy="${y + 6}" r="9" fill="#ff9a1f" stroke="#fff3cc" stroke-width="2.500"/>
      ${[
          [44, 1],
          [h - 44, -1],
      ]
          .map(([b, d]) =>
              [-26, 0, 26]
                  .map(a => `<path d="${small(x + a, b - (a ? 0 : 3 * d), a ? 6 : 8)}" fill="url(#gold)" opacity="${a ? 0.6 : 1}"/>`)
                  .join(''),
          )
          .join('')}`,
        { pad: 2, view: `-2 -2 ${w + 4} ${h + 4}` },
    ];
}

// Frames keep their corners at any size. The face starts 12 px inside the edge.
const tones = [
    ['#ffffff', '#d5def2', '#7f8db8', '#d5def2'],
    ['#e2ffee', '#5fe8a0', '#16704c', '#3fdc8c'],
    ['#e6f3ff', '#62b2ff', '#17489c', '#45a5ff'],
    ['#fbefff', '#d6a2ff', '#6630b4', '#c98aff'],
    ['#fffbe8', '#ffc85a', '#d8661a', '#ffa436'],
];
function frame(stars) {
    const [pale, mid, deep, glow] = tones[stars - 1],
        s = 120,
        pad = 20,
        all = s + 2 * pad,
        hole = cut(pad + 12, pad + 12, s - 24, s - 24, 17);
    const corner =
        stars > 2
            ? `<path d="M${pad - 2} ${pad + 48}V${pad + 23}L${pad + 23} ${pad - 2}H${pad + 48}L${pad + 42} ${pad + 8}H${pad + 27}L${pad + 8} ${pad + 27}V${pad + 42}Z" fill="${stars > 4 ? 'url(#rich)' : pale}" stroke="${ink}" stroke-width="2.500" stroke-linejoin="round"/>`
            : '';
    return [
        all,
        all,
        blur('soft', 6.5) +
            linear('f', [
                [0, pale],
                [0.5, mid],
                [1, deep],
            ]) +
            linear('rich', [
                [0, '#fff'],
                [0.6, '#ffe59a'],
                [1, '#ff9a1f'],
            ]) +
            `<path d="${cut(pad, pad, s, s, 24)}${hole}" fill-rule="evenodd" fill="${glow}" filter="url(#soft)" opacity="${0.35 + stars * 0.12}"/>
      <path d="${cut(pad, pad, s, s, 24)}${hole}" fill-rule="evenodd" fill="url(#f)" stroke="${ink}" stroke-width="3"/><path d="${cut(pad + 5.5, pad + 5.5, s - 11, s - 11, 21)}" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2"/>
      ${corner}${corner && `<g transform="rotate(180 ${all / 2} ${all / 2})">${corner}</g>`}`,
        { pad, borders: [pad + 50, pad + 50, pad + 50, pad + 50] },
    ];
}

export default {
    UI_cardDraw_back: back(),
    ...Object.fromEntries([1, 2, 3, 4, 5].map(stars => ['draw_frame_' + stars, frame(stars)])),
    draw_plate: [
        250,
        216,
        gold +
            blur('soft', 8) +
            linear('f', [
                [0, '#fff6d6'],
                [0.55, '#ffb648'],
                [1, '#b04a10'],
            ]) +
            radial(
                'g',
                [
                    [0, '#fffdf2'],
                    [0.3, '#ffe59a'],
                    [0.62, '#ffb73a'],
                    [1, '#d2641a'],
                ],
                'cx=".5" cy=".34" r=".72"',
            ) +
            `<path d="${cut(18, 18, 214, 180, 24)}" fill="#ffb02e" filter="url(#soft)"/><path d="${cut(18, 18, 214, 180, 24)}" fill="url(#f)" stroke="${ink}" stroke-width="3"/><path d="${cut(26, 26, 198, 164, 20)}" fill="url(#g)" stroke="#a8430c" stroke-width="2"/>
      <clipPath id="c"><path d="${cut(27, 27, 196, 162, 20)}"/></clipPath><g clip-path="url(#c)"><path transform="translate(125 84)" d="${wedges(18, 10, 190, 4, 5)}" fill="#fff" opacity=".28"/><path d="M27 146H223V190H27Z" fill="#8a3206" opacity=".3"/></g>
      <path d="M16 74V41L41 16H74L68 27H46L27 46V68Z" fill="url(#gold)" stroke="${ink}" stroke-width="2.500"/><path transform="rotate(180 125 108)" d="M16 74V41L41 16H74L68 27H46L27 46V68Z" fill="url(#gold)" stroke="${ink}" stroke-width="2.500"/>`,
        { pad: 18 },
    ],
    draw_floor: [
        960,
        204,
        blur('soft', 7) +
            linear('g', [
                [0, '#ffe7a8', 0.45],
                [1, '#ffe7a8'],
            ]) +
            [
                [466, 3.5, 0.8],
                [348, 2.5, 0.55],
                [238, 2, 0.4],
            ]
                .map(
                    ([r, w, o]) =>
                        `<ellipse cx="480" cy="102" rx="${r}" ry="${r * 0.205}" fill="none" stroke="#ffb02e" stroke-width="${w * 3}" opacity="${o * 0.5}" filter="url(#soft)"/><ellipse cx="480" cy="102" rx="${r}" ry="${r * 0.205}" fill="none" stroke="url(#g)" stroke-width="${w}" opacity="${o}"/>`,
                )
                .join('') +
            times(12, i => {
                const a = ((i * 30 + 15) * Math.PI) / 180,
                    [x, y] = [480 + 407 * Math.sin(a), 102 - 407 * 0.205 * Math.cos(a)];
                return `<path d="M${x} ${y - 3.5}L${x + 11} ${y}L${x} ${y + 3.5}L${x - 11} ${y}Z" fill="#ffd36a" opacity=".75"/>`;
            }),
    ],
};
