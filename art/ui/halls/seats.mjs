// The old friends' corner: a rope between two posts, and a badge for every level, richer each time.
import { readFileSync } from 'node:fs';
import { at, blur, fiveStar, ink, linear, radial, spark, times, wedges } from './kit.mjs';

const digits = JSON.parse(readFileSync(new URL('../icons/digits.json', import.meta.url), 'utf8'));
// Metal from light to dark, ground, stone in the crown.
const levels = [
    [['#e8eeff', '#9fb0de', '#55659c'], ['#33406e', '#161d42'], '#c9d5f7'],
    [['#ffdcb8', '#d08a50', '#7a4420'], ['#4a3038', '#1e1424'], '#ffb27a'],
    [['#ffffff', '#bccaf0', '#61729f'], ['#2c4a8e', '#131f4c'], '#7cc4ff'],
    [['#fff6d0', '#ffc23d', '#b8650f'], ['#4a3f5c', '#1c1836'], '#ff9a3a'],
    [['#fff6d0', '#ffc23d', '#b8650f'], ['#1d6a58', '#0c2c34'], '#5ff0a8'],
    [['#fff6d0', '#ffc23d', '#b8650f'], ['#2a58c8', '#101f62'], '#5fd6ff'],
    [['#fff6d0', '#ffc23d', '#b8650f'], ['#7a34c8', '#2c1060'], '#e6a8ff'],
    [['#fffdf0', '#ffd35a', '#c9701a'], ['#d0284e', '#560a2e'], '#ffe0f0'],
];
const shield = 'M-46 -54H46L66 -22L0 74L-66 -22Z';

/** Level 0 is plain; higher levels add side plates (2), laurels (3), wings (5), a halo (6) and stars (7). The small badge, for lists, is only the shield. */
function badge(level, small) {
    const [metal, ground, stone] = levels[level],
        rich = small ? 0 : level,
        m = 'url(#m)',
        line = `stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"`;
    const both = inner => `<g>${inner}</g><g transform="scale(-1 1)">${inner}</g>`;
    const leaf = (a, turn, k) => {
        const [x, y] = at(73, a, 0, -4);
        return `<path transform="translate(${x} ${y}) rotate(${a - 90 + turn}) scale(${k})" d="M0 4C-10 -4 -9 -17 0 -26C9 -17 10 -4 0 4Z" fill="${m}" stroke="${ink}" stroke-width="3"/>`;
    };
    const stem = `M${at(73, 172, 0, -4)}A73 73 0 0 0 ${at(73, 92, 0, -4)}`,
        leaves = both(
            `<path d="${stem}" fill="none" stroke="${ink}" stroke-width="9"/><path d="${stem}" fill="none" stroke="${metal[1]}" stroke-width="3.500"/>${times(5, i => leaf(164 - i * 17, 38, 0.86) + leaf(160 - i * 17, -34, 0.8))}${leaf(86, 4, 0.95)}`,
        );
    const wings = both(
        [
            [0, 1],
            [17, 0.86],
            [33, 0.7],
        ]
            .map(
                ([down, k]) =>
                    `<path transform="translate(-50 ${-26 + down}) scale(${k})" d="M10 -4L-50 -30L-40 -8L-44 4L-28 8L8 22Z" fill="${m}" ${line}/><path transform="translate(-50 ${-26 + down}) scale(${k})" d="M8 0L-40 -22L-33 -9L6 8Z" fill="#fff" opacity=".5"/>`,
            )
            .reverse()
            .join(''),
    );
    const d = digits[level],
        k = 50 / 45;
    const inner =
        linear(
            'm',
            [
                [0, metal[0]],
                [0.45, metal[1]],
                [1, metal[2]],
            ],
            [0.1, 0, 0.8, 1],
        ) +
        linear('g', [
            [0, ground[0]],
            [1, ground[1]],
        ]) +
        linear('c', [
            [0, '#fffdf0'],
            [0.5, metal[1]],
            [1, metal[2]],
        ]) +
        radial('h', [
            [0, metal[0], 0.9],
            [0.6, metal[1], 0.4],
            [1, metal[1], 0],
        ]) +
        `<clipPath id="s"><path d="${shield}" transform="scale(.82) translate(0 -1)"/></clipPath><g transform="translate(112 96)">
    ${rich > 5 ? `<path d="M${times(48, i => `${i ? 'L' : ''}${at(i % 2 ? 68 : 84, i * 7.5, 0, -8)}`)}Z" fill="${m}" ${line}/><circle cy="-8" r="62" fill="${ground[0]}" ${line}/>` : ''}${rich > 4 ? wings : ''}${rich === 3 || rich === 4 ? leaves : ''}
    ${rich === 2 ? both(`<path d="M-40 -44L-74 -34L-84 -6L-46 24Z" fill="${m}" ${line}/><path d="M-50 -38L-70 -30L-76 -12L-60 -8Z" fill="#fff" opacity=".4"/>`) : ''}
    <path d="${shield}" fill="${m}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><path d="M-44 -51H44L48 -45H-48Z" fill="#fff" opacity=".75"/><path d="${shield}" transform="scale(.82) translate(0 -1)" fill="url(#g)" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/>
    <g clip-path="url(#s)"><path transform="translate(0 -16)" d="${wedges(16, 6, 90, 4.5)}" fill="#fff" opacity=".1"/><path d="M60 -60L-20 90H80Z" fill="#000" opacity=".2"/></g>
    <g transform="translate(0 -19)"><path d="M-29 15L-38 -18L-17 -3L0 -29L17 -3L38 -18L29 15Z" fill="url(#c)" ${line}/><path d="M0 -29L17 -3L38 -18L29 15H6Z" fill="${metal[2]}" opacity=".34"/><path d="M-30 13H30V22H-30Z" fill="url(#c)" ${line}/>
      ${[
          [-38, -20, 5],
          [0, -31, 6],
          [38, -20, 5],
      ]
          .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${stone}" stroke="${ink}" stroke-width="3"/>`)
          .join('')}<path d="M0 -8L7 2L0 12L-7 2Z" fill="${stone}" stroke="${ink}" stroke-width="2.500"/></g>
    ${
        rich === 7
            ? [
                  [-40, -70, 10],
                  [0, -74, 13],
                  [40, -70, 10],
              ]
                  .map(
                      ([x, y, r]) =>
                          `<path d="${fiveStar(x, y + 5, r)}" fill="#fff0b8" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/>`,
                  )
                  .join('')
            : ''
    }
    <g transform="translate(${(-d.w * k) / 2} 60) scale(${k})"><path d="${d.d}" fill="${ink}" stroke="${ink}" stroke-width="${13 / k}" stroke-linejoin="round"/><path d="${d.d}" fill="#fff"/></g></g>`;
    return small ? [64, 64, inner, { view: '40 33 144 144' }] : [224, 184, inner];
}

const rope = 'M8 14Q190 142 372 14';
export default {
    vip_post: [
        52,
        176,
        linear(
            'p',
            [
                [0, '#fff0b8'],
                [0.3, '#ffc23d'],
                [0.7, '#e8971f'],
                [1, '#9a5410'],
            ],
            [0, 0, 1, 0],
        ) +
            radial(
                'b',
                [
                    [0, '#fffdf0'],
                    [0.3, '#ffe08a'],
                    [0.7, '#ffb52e'],
                    [1, '#c06a12'],
                ],
                'cx=".36" cy=".32" r=".75"',
            ) +
            `<path d="M17 34H35V160H17Z" fill="url(#p)" stroke="${ink}" stroke-width="3.500"/><path d="M13 38H39V50H13ZM13 148H39V158H13Z" fill="url(#p)" stroke="${ink}" stroke-width="3"/><ellipse cx="26" cy="164" rx="24" ry="9.500" fill="#b8650f" stroke="${ink}" stroke-width="3.500"/><ellipse cx="26" cy="160" rx="24" ry="8" fill="url(#p)" stroke="${ink}" stroke-width="3"/><circle cx="26" cy="20" r="17.500" fill="url(#b)" stroke="${ink}" stroke-width="3.500"/><circle cx="20" cy="13.500" r="4.500" fill="#fff"/>`,
    ],
    vip_rope: [
        380,
        100,
        linear('r', [
            [0, '#f04a6a'],
            [0.5, '#c02848'],
            [1, '#7a1230'],
        ]) +
            linear('k', [
                [0, '#fff0b8'],
                [0.5, '#ffc23d'],
                [1, '#b8650f'],
            ]) +
            `<path d="${rope}" fill="none" stroke="${ink}" stroke-width="25" /><path d="${rope}" fill="none" stroke="#8a1634" stroke-width="18"/><path d="${rope}" transform="translate(0 -2)" fill="none" stroke="#d03454" stroke-width="12"/><path d="${rope}" transform="translate(0 -1)" fill="none" stroke="#8a1634" stroke-width="16" stroke-dasharray="2.500 13" opacity=".75"/><path d="${rope}" transform="translate(0 -5)" fill="none" stroke="#ff9aa8" stroke-width="3.500" stroke-dasharray="11 4.500"/>
      ${[1, -1].map(side => `<g transform="translate(${side > 0 ? 0 : 380} 0) scale(${side} 1)"><path d="M9 1L32 17L20 34L-3 18Z" fill="url(#k)" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/><path d="M9 4L28 17" stroke="#fff" stroke-width="2.500"/></g>`).join('')}`,
    ],
    ...Object.fromEntries(
        levels.flatMap((_, level) => [
            ['vip_badge_' + level, badge(level)],
            ['UI_rewards_vip' + level, badge(level, true)],
        ]),
    ),
};
