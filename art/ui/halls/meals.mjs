// The noodle stall: three bowls a day. Bowl, lid, steam and chopsticks are separate pictures with the same canvas width.
import { blur, ink, linear, radial, times } from './kit.mjs';

const defs =
    linear(
        'china',
        [
            [0, '#ffffff'],
            [0.6, '#e9eeff'],
            [1, '#c3cff6'],
        ],
        [0, 0, 1, 0.4],
    ) +
    linear(
        'blue',
        [
            [0, '#3f63ea'],
            [0.55, '#2a4ad0'],
            [1, '#1b2f96'],
        ],
        [0, 0, 1, 0.35],
    ) +
    linear('gold', [
        [0, '#fff0b8'],
        [0.5, '#ffd36a'],
        [1, '#f0982a'],
    ]);
const body = 'M17 44C22 106 62 156 104 164H186C228 156 268 106 273 44Z';

// A round bowl 290 wide, its rim at y 44.
const shell = `<path d="M104 158H186L179 184H111Z" fill="#8ea5f0" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/><path d="M150 160H184L178 182H150Z" fill="#5f74c4"/>
  <path d="${body}" fill="url(#china)" stroke="${ink}" stroke-width="4.500" stroke-linejoin="round"/><clipPath id="bowl"><path d="${body}"/></clipPath><g clip-path="url(#bowl)">
  <path d="M0 66Q145 116 290 66V128Q145 176 0 128Z" fill="url(#blue)"/><path d="M0 66Q145 116 290 66V72Q145 122 0 72Z" fill="#ffd36a"/><path d="M0 128Q145 176 290 128V133Q145 181 0 133Z" fill="#ffd36a" opacity=".85"/>
  ${[
      [50, 101, 16],
      [97, 115, 5],
      [145, 120, 0],
      [193, 115, -5],
      [240, 101, -16],
  ]
      .map(
          ([x, y, turn]) =>
              `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-17 9A17.500 17.500 0 0 1 17 9A20 15 0 0 0 -17 9Z" fill="url(#gold)"/><path d="M0 1L3 8L10 10L3 12L0 18L-3 12L-10 10L-3 8Z" fill="#fff0b8"/></g>`,
      )
      .join('')}
  <path d="M210 40C206 100 176 150 150 168H290V40Z" fill="#0c1a6a" opacity=".26"/><path d="M30 58C36 92 52 118 70 134" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".85"/></g>`;
const rim = `<ellipse cx="145" cy="44" rx="128.500" ry="34" fill="#f6f8ff" stroke="${ink}" stroke-width="4.500"/><ellipse cx="145" cy="46" rx="117" ry="27" fill="#7c2f0c"/>`;
const well = inner => `<clipPath id="well"><ellipse cx="145" cy="46" rx="116" ry="26"/></clipPath><g clip-path="url(#well)">${inner}</g>`;

const noodle = (d, colour, edge) =>
    `<path d="${d}" fill="none" stroke="${edge}" stroke-width="8.500" stroke-linecap="round"/><path d="${d}" fill="none" stroke="${colour}" stroke-width="5.500" stroke-linecap="round"/>`;
const onion = ([x, y, turn]) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="6.500" ry="3.600" fill="#2f8a3c"/><ellipse cy="-.8" rx="6" ry="3" fill="#6fdc6a"/><ellipse cy="-.8" rx="2.600" ry="1.200" fill="#2f8a3c"/></g>`;
const food = hot => {
    const soup = hot ? ['#ffb84a', '#ee8a20', '#c95c12'] : ['#b98a5a', '#946440', '#6e452c'],
        thread = hot ? ['#fff0b8', '#ffdc7a', '#d08a24'] : ['#d8cbae', '#c2ae86', '#806340'];
    return (
        radial(
            'soup',
            [
                [0, soup[0]],
                [0.6, soup[1]],
                [1, soup[2]],
            ],
            'cx=".4" cy=".3" r=".8"',
        ) +
        well(`<ellipse cx="145" cy="49" rx="115" ry="24" fill="url(#soup)"/>
    ${[
        [[42, 44], 0],
        [[52, 53], 1],
        [[66, 60], 0],
        [[84, 66], 1],
        [[70, 36], 1],
    ]
        .map(([[x, y], i]) => noodle(`M${x} ${y}q18 -9 36 0t36 0t36 0t30 -1`, thread[i], thread[2]))
        .join('')}
    <g transform="translate(196 30) rotate(14)"><path d="M-20 12V-18H22V14Z" fill="#14301f" stroke="${ink}" stroke-width="2"/><path d="M-20 -18H22V-12H-20Z" fill="#2f5c3c"/></g>
    <g transform="translate(101 45)"><ellipse rx="31" ry="15.500" fill="${hot ? '#fff' : '#cfd0d6'}" stroke="${ink}" stroke-width="2.500"/><ellipse cx="1" cy="1" rx="16" ry="8.500" fill="${hot ? '#ff9a1f' : '#b07c3c'}"/><ellipse cx="-3" cy="-1.500" rx="9" ry="4" fill="${hot ? '#ffd36a' : '#c79a5c'}"/></g>
    <g transform="translate(168 52)"><path d="M-25 0l5 -8 8 -3 6 -4 8 2 8 -1 7 5 7 3 -1 7 -6 5 -6 5 -9 0 -8 3 -8 -4 -8 -2z" fill="${hot ? '#fff4f8' : '#c8c2ca'}" stroke="${ink}" stroke-width="2.500" stroke-linejoin="round"/><path d="M-11 2a12 5.500 0 1 1 13 4a7 3 0 1 1 -5 -5" fill="none" stroke="${hot ? '#ff5f92' : '#a8728a'}" stroke-width="3.600" stroke-linecap="round"/></g>
    <g opacity="${hot ? 1 : 0.7}">${[
        [134, 62, 10],
        [128, 34, -12],
        [72, 60, 20],
        [208, 58, -20],
        [148, 31, 30],
        [60, 40, 0],
        [188, 66, 12],
    ]
        .map(onion)
        .join('')}</g>
    ${hot ? '<path d="M46 52q10 7 24 9M214 47q14 -2 20 -6" stroke="#fff3cc" stroke-width="3" fill="none" stroke-linecap="round" opacity=".8"/>' : '<ellipse cx="145" cy="49" rx="115" ry="24" fill="#dfe7ff" opacity=".16"/><path d="M44 56q40 15 92 14M222 40q12 8 2 16" stroke="#e9e2d4" stroke-width="2.500" fill="none" opacity=".5"/>'}`)
    );
};
const grey =
    '<filter id="cold" color-interpolation-filters="sRGB"><feColorMatrix type="saturate" values=".5"/><feComponentTransfer><feFuncR type="linear" slope=".8"/><feFuncG type="linear" slope=".8"/><feFuncB type="linear" slope=".86"/></feComponentTransfer></filter>';
const steam = (d, w, far) => [
    w,
    150,
    linear('s', [
        [0, '#fff', 0],
        [0.3, '#fff', 0.62],
        [0.75, '#fff', 0.5],
        [1, '#fff', 0],
    ]) +
        `<path d="${d}" fill="url(#s)"/><path d="${far}" fill="none" stroke="url(#s)" stroke-width="3" stroke-linecap="round" opacity=".8"/>`,
];

export default {
    bowl_hot: [290, 188, defs + shell + rim + food(true)],
    bowl_cold: [290, 188, defs + grey + `<g filter="url(#cold)">${shell}${rim}${food(false)}</g>`],
    bowl_empty: [
        290,
        188,
        defs +
            radial(
                'in',
                [
                    [0, '#ffffff'],
                    [0.55, '#dfe6ff'],
                    [1, '#9db0ea'],
                ],
                'cx=".62" cy=".8" r=".8"',
            ) +
            shell +
            rim +
            well(
                '<ellipse cx="145" cy="46" rx="117" ry="27" fill="url(#in)"/><ellipse cx="145" cy="61" rx="62" ry="10" fill="#b4c2f2" opacity=".7"/><path d="M30 40Q145 86 260 40L262 46Q145 94 28 46Z" fill="#2a4ad0" opacity=".8"/><path d="M132 60a14 5 0 0 0 26 3" stroke="#e08a2a" stroke-width="4" fill="none" stroke-linecap="round"/><circle cx="112" cy="62" r="3" fill="#54c060"/>',
            ),
    ],
    bowl_lid: [
        290,
        136,
        defs +
            linear(
                'lid',
                [
                    [0, '#ffffff'],
                    [0.5, '#e6ecff'],
                    [1, '#b9c7f2'],
                ],
                [0, 0, 0.9, 0.7],
            ) +
            `<clipPath id="l"><path d="M13 92C17 46 72 20 145 20S273 46 277 92C240 142 50 142 13 92Z"/></clipPath><path d="M13 92C17 46 72 20 145 20S273 46 277 92C240 142 50 142 13 92Z" fill="url(#lid)" stroke="${ink}" stroke-width="4.500" stroke-linejoin="round"/>
      <g clip-path="url(#l)"><path d="M0 72Q145 136 290 72V140H0Z" fill="url(#blue)"/><path d="M0 72Q145 136 290 72V77Q145 141 0 77Z" fill="#ffd36a"/><path d="M205 14C230 40 236 72 222 140H290V14Z" fill="#0c1a6a" opacity=".2"/><path d="M40 66C52 48 74 38 98 33" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/>
      ${[
          [78, 62, -14],
          [145, 72, 0],
          [212, 62, 14],
      ]
          .map(
              ([x, y, turn]) =>
                  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(.9)"><path d="M-17 5A17.500 17.500 0 0 1 17 5A20 15 0 0 0 -17 5Z" fill="#2a4ad0"/></g>`,
          )
          .join('')}</g>
      <path d="M122 22L118 8Q145 -2 172 8L168 22Q145 28 122 22Z" fill="url(#gold)" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/><ellipse cx="145" cy="8.500" rx="23" ry="5" fill="#fff6d6"/>`,
    ],
    bowl_sticks: [
        112,
        150,
        linear('s', [
            [0, '#ff9a5a'],
            [1, '#c04a22'],
        ]) +
            `<g stroke-linejoin="round"><path d="M92 3L103 8L24 147L18 143Z" fill="url(#s)" stroke="${ink}" stroke-width="3.500"/><path d="M70 5L81 8L14 137L8 134Z" fill="url(#s)" stroke="${ink}" stroke-width="3.500"/><path d="M92 3L103 8L91 29L81 23ZM70 5L81 8L70 30L60 26Z" fill="#ffd36a" stroke="${ink}" stroke-width="2.500"/><path d="M84 26L26 128M63 30L16 121" stroke="#ffd0a8" stroke-width="2" stroke-linecap="round"/></g>`,
    ],
    steam_1: steam('M26 150C2 118 10 96 26 74C40 54 34 30 20 2C46 24 54 52 38 78C24 100 18 120 26 150Z', 56, 'M44 132C34 112 44 96 48 84'),
    steam_2: steam('M30 150C54 122 46 98 32 78C16 56 18 32 38 0C30 34 32 52 46 74C62 100 56 126 30 150Z', 64, 'M14 120C22 104 14 92 10 80'),
    steam_3: steam(
        'M22 150C8 126 12 106 24 90C36 72 34 56 26 36C44 54 46 76 36 94C26 110 20 126 22 150Z',
        48,
        'M38 136C32 122 38 112 42 104',
    ),
    stall_lamp: [
        72,
        92,
        radial(
            'l',
            [
                [0, '#fffdf2'],
                [0.3, '#ffe08a'],
                [0.62, '#ff9a3a'],
                [1, '#c8341e'],
            ],
            'cx=".46" cy=".5" r=".6"',
        ) +
            linear('gold', [
                [0, '#fff0b8'],
                [0.5, '#ffc23d'],
                [1, '#c96a14'],
            ]) +
            `<path d="M22 13H50C76 28 78 58 50 77H22C-6 58 -4 28 22 13Z" fill="url(#l)" stroke="${ink}" stroke-width="3.500"/><path d="M28 13C14 30 14 60 28 77M44 13C58 30 58 60 44 77M36 13V77" fill="none" stroke="#a8280f" stroke-opacity=".42" stroke-width="2.500"/><path d="M14 30C9 40 9 50 13 60" fill="none" stroke="#fff6d6" stroke-width="3" stroke-linecap="round" opacity=".8"/>
      <path d="M20 6H52V15H20ZM20 75H52V84H20Z" fill="#4a1a10" stroke="${ink}" stroke-width="3"/><path d="M22 8H50V10.500H22ZM22 77H50V79.500H22Z" fill="#ffb35a"/><path d="M36 0V6M36 84V92" stroke="${ink}" stroke-width="3"/>`,
    ],
    // The whole width of the screen, from the plank's edge down: y 484 to 720.
    stall_counter: [
        1280,
        236,
        linear('top', [
            [0, '#ffc084'],
            [0.12, '#e8924e'],
            [1, '#b05c2e'],
        ]) +
            linear('front', [
                [0, '#6a3038'],
                [0.4, '#4a2032'],
                [1, '#1c1230'],
            ]) +
            linear('edge', [
                [0, '#8a4226'],
                [1, '#5a2620'],
            ]) +
            radial(
                'warm',
                [
                    [0, '#ffc25a', 0.5],
                    [0.5, '#ff9a1f', 0.16],
                    [1, '#ff9a1f', 0],
                ],
                'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(608 66) scale(520 190)"',
            ) +
            linear('down', [
                [0, '#0a0f2c', 0],
                [1, '#0a0f2c', 0.86],
            ]) +
            `<path d="M0 0H1280V236H0Z" fill="url(#front)"/>${times(10, i => {
                const x = i * 138 - 30;
                return `<path d="M${x} 60H${x + 4}V236H${x}Z" fill="#1c0e22"/><path d="M${x + 4} 60H${x + 7}V236H${x + 4}Z" fill="#8a4a48" opacity=".75"/><path d="M${x + 18} 84H${x + 124}V222H${x + 18}Z" fill="none" stroke="#1c0e22" stroke-opacity=".45" stroke-width="3"/><path d="M${x + 19.5} 222V85.500H${x + 124}" fill="none" stroke="#a05c50" stroke-opacity=".35" stroke-width="2"/>`;
            })}
      <path d="M0 0H1280V42H0Z" fill="url(#top)"/><path d="M0 0H1280V4H0Z" fill="#ffe0b4"/>${times(16, i => {
          const x = (i * 211) % 1280,
              y = 10 + ((i * 7) % 28);
          return `<path d="M${x} ${y}q60 ${i % 2 ? 3 : -3} ${110 + (i % 4) * 50} 0" fill="none" stroke="#8a4226" stroke-opacity=".4" stroke-width="${1.5 + (i % 2)}"/>`;
      })}
      ${[318, 742, 1100].map(x => `<path d="M${x} 4V42" stroke="#7a3a20" stroke-width="2" opacity=".7"/><path d="M${x + 2} 4V42" stroke="#ffd09a" stroke-width="1.500" opacity=".6"/>`).join('')}
      <path d="M0 42H1280V54H0Z" fill="url(#edge)"/><path d="M0 54H1280V68H0Z" fill="#12081c" opacity=".6"/><path d="M0 0H1280V236H0Z" fill="url(#warm)"/><path d="M0 110H1280V236H0Z" fill="url(#down)"/>`,
        { scale: 1.5, jpg: true },
    ],
};
