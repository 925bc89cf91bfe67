// White light that the screens tint. Soft pictures are drawn at single or half resolution.
import { linear, radial, rays, spark, times } from './kit.mjs';

export default {
    light_glow: [
        256,
        256,
        radial('g', [
            [0, '#fff'],
            [0.2, '#fff', 0.74],
            [0.42, '#fff', 0.4],
            [0.64, '#fff', 0.16],
            [0.84, '#fff', 0.04],
            [1, '#fff', 0],
        ]) + '<circle cx="128" cy="128" r="128" fill="url(#g)"/>',
        { scale: 1 },
    ],
    light_rays: [1440, 1440, `<g transform="translate(720 720)">${rays(24, 718, 3.1, 0.7, 6)}</g>`, { scale: 1 }],
    light_beam: [
        120,
        300,
        linear('g', [
            [0, '#fff', 0],
            [0.55, '#fff', 0.4],
            [1, '#fff', 0.85],
        ]) + '<path d="M0 0H120L106 300H14Z" fill="url(#g)"/><path d="M34 0H86L78 300H42Z" fill="url(#g)" opacity=".5"/>',
        { scale: 1 },
    ],
    light_flash: [
        240,
        240,
        radial('g', [
            [0, '#fff'],
            [0.3, '#fff', 0.5],
            [1, '#fff', 0],
        ]) +
            radial(
                's',
                [
                    [0, '#fff'],
                    [0.5, '#fff', 0.95],
                    [1, '#fff', 0.1],
                ],
                'gradientUnits="userSpaceOnUse" cx="120" cy="120" r="118"',
            ) +
            `<circle cx="120" cy="120" r="74" fill="url(#g)"/><path d="${spark(120, 120, 118, 0.045)}" fill="url(#s)"/><path transform="rotate(45 120 120)" d="${spark(120, 120, 62, 0.07)}" fill="url(#s)"/>`,
        { scale: 1 },
    ],
    // Behind the hub's tabs, stretched to the full height of the screen.
    hub_shade: [
        320,
        8,
        times(
            320,
            x =>
                `<path d="M${x} 0h1v8h-1z" fill="#0a0f2c" fill-opacity="${(0.94 * (x < 196 ? 1 : 0.5 + 0.5 * Math.cos(((x - 195) / 125) * Math.PI))).toFixed(4)}"/>`,
        ),
        { scale: 1 },
    ], // no gradient: its dithering would be stretched into stripes
};
