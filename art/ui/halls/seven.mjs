// The seven-day gift: a heroine splits light into seven rays; six end at a day each, the seventh day is the heroine.
import { linear, stops } from './kit.mjs';

const sky = ['#ff5a6a', '#ff9a3a', '#ffd84a', '#5fe08a', '#4fd3ff', '#6a86ff'],
    hand = [1014, 112];

export default {
    // Day i is at x 240 + 126 i, 112 wide, from y 440 down; the rays start at her hand, at 1014, 112.
    ...Object.fromEntries(
        sky.map((colour, i) => {
            const x = 240 + 126 * i,
                w = hand[0] - x;
            return [
                'day_ray_' + (i + 1),
                [
                    w,
                    328,
                    `<linearGradient id="g" gradientUnits="userSpaceOnUse" x1="${w}" y1="0" x2="56" y2="328">${stops([0, '#fff', 0.95], [0.14, '#fff', 0.9], [0.3, colour, 0.92], [1, colour, 0.7])}</linearGradient><path d="M${w} 0L0 328H112Z" fill="url(#g)"/><path d="M${w} 0L0 328H7Z" fill="#fff" opacity=".5"/>`,
                    { scale: 1.5, place: [x, 112] },
                ],
            ];
        }),
    ),
    day_ray_in: [
        272,
        92,
        linear(
            'g',
            [
                [0, '#fff'],
                [1, '#fff', 0.12],
            ],
            [0, 1, 1, 0],
        ) + '<path d="M0 90L272 0V52Z" fill="url(#g)"/>',
        { scale: 1.5, place: [1012, 24] },
    ],
};
