// The nine tabs of the welfare hub, in the style of the menu's signs: white, shaded to the lower right, outlined.
import { at, fiveStar, ink, linear, times } from './kit.mjs';

/** An icon of 128 x 128: a shape, the lines on it, and more shapes in front. */
const sign = (...layers) => [
    64,
    64,
    linear('w', [
        [0, '#ffffff'],
        [1, '#f2f5ff'],
    ]) +
        layers
            .map(
                (
                    [body, lines = '', dark = ''],
                    i,
                ) => `<clipPath id="c${i}"><path d="${body}"/></clipPath><path d="${body}" fill="url(#w)" stroke="${ink}" stroke-width="12" stroke-linejoin="round"/><path d="${body}" fill="url(#w)"/>
  <path clip-path="url(#c${i})" d="M128 22L22 128H128Z" fill="#a9bcff" opacity=".85"/>${dark ? `<path d="${dark}" fill="${ink}"/>` : ''}${lines ? `<path d="${lines}" fill="none" stroke="${ink}" stroke-width="6.500" stroke-linecap="round" stroke-linejoin="round"/>` : ''}`,
            )
            .join(''),
    { view: '0 0 128 128' },
];
const box = ['M16 58H112V118H16Z'],
    lid = ['M9 40H119V60H9Z'];

export default {
    hub_tasks: sign(
        ['M20 18H108V120H20Z', 'M60 52H94M60 76H94M60 100H94M32 51L39 58L50 44M32 75L39 82L50 68M32 99L39 106L50 92'],
        ['M44 8H84V28H44Z'],
    ),
    hub_feats: sign(
        [
            'M18 22H110V34C110 56 100 66 84 68L80 76C74 82 54 82 48 76L44 68C28 66 18 56 18 34Z',
            '',
            'M28 32H36C36 44 38 52 41 57C32 53 28 45 28 32ZM100 32H92C92 44 90 52 87 57C96 53 100 45 100 32Z',
        ],
        ['M36 10H92C92 48 86 70 70 76V92H58V76C42 70 36 48 36 10Z', '', fiveStar(64, 38, 17)],
        ['M36 92H92V118H36Z'],
    ),
    hub_sign: sign(['M12 22H116V118H12Z', 'M14 46H114M40 82L58 100L92 62'], ['M32 8H46V32H32Z'], ['M82 8H96V32H82Z']),
    hub_seven: sign(
        [
            times(7, i => {
                const a = -78 + i * 26,
                    r = [55, 64, 78, 86, 78, 64, 55][i];
                return `M${at(36, a - 8, 64, 98)}L${at(r, a - 7, 64, 98)}L${at(r, a + 7, 64, 98)}L${at(36, a + 8, 64, 98)}Z`;
            }),
        ],
        ['M38 98A26 26 0 0 1 90 98Z'],
        ['M10 100H118V114H10Z'],
    ),
    hub_vip: sign(['M24 88L10 34L40 58L64 18L88 58L118 34L104 88Z', '', 'M64 52L74 66L64 80L54 66Z'], ['M22 92H106V112H22Z']),
    hub_deal: sign(['M62 8H116V62L62 118L8 64Z', '', `M96 18A10 10 0 1 1 95.900 18Z${fiveStar(60, 66, 25)}`]),
    hub_levels: sign(
        box,
        lid,
        ['M64 40C46 40 30 32 32 18C34 6 54 8 64 28C74 8 94 6 96 18C98 32 82 40 64 40Z', 'M64 28V40'],
        ['M64 62L94 86V104L64 82L34 104V86Z'],
    ),
    hub_growth: sign(
        ['M58 96C58 74 56 66 50 58L60 54C66 62 70 74 70 96Z'],
        ['M62 62C30 66 12 50 10 20C42 16 62 32 62 62Z', 'M26 32L50 52'],
        ['M66 52C64 26 82 10 116 10C118 42 100 58 66 52Z', 'M100 24L78 42'],
        ['M26 90H102L94 120H34Z'],
    ),
    hub_energy: sign(['M10 62H118C118 92 98 108 84 110V120H44V110C30 108 10 92 10 62Z'], ['M72 9L42 46H60L52 76L90 34H70Z']),
};
