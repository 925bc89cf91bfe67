// The rooms' backgrounds: the lobby's town at night (town/*.jpg, rendered by the game), in a different light for each room.
import { readFileSync } from 'node:fs';
import { stops } from './kit.mjs';

const town = name => 'data:image/jpeg;base64,' + readFileSync(new URL(`town/${name}.jpg`, import.meta.url)).toString('base64');
const oval = (id, x, y, rx, ry, ...list) =>
    `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(${x} ${y}) scale(${rx} ${ry})">${stops(...list)}</radialGradient>`;
const down = (id, ...list) => `<linearGradient id="${id}" x2="0" y2="1">${stops(...list)}</linearGradient>`;

/** The town, moved, darkened, blurred and hue-shifted, with gradients on top. */
function ground(name, { x = 0, y = 0, w = 1280, bright = 1, soft = 0, hue = 0 }, ...veils) {
    const grow = soft * 3;
    return [
        1280,
        720,
        `<filter id="f" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">${soft ? `<feGaussianBlur stdDeviation="${soft}"/>` : ''}${hue ? `<feColorMatrix type="hueRotate" values="${hue}"/>` : ''}<feComponentTransfer>${['R', 'G', 'B'].map(c => `<feFunc${c} type="linear" slope="${bright}"/>`).join('')}</feComponentTransfer></filter>
    <image href="${town(name)}" x="${x - grow}" y="${y - grow}" width="${w + 2 * grow}" height="${(w + 2 * grow) * 0.5625}" filter="url(#f)"/>${veils.map((veil, i) => veil('v' + i) + `<path d="M0 0H1280V720H0Z" fill="url(#v${i})"/>`).join('')}`,
        { scale: 1.5, jpg: true },
    ];
}

export default {
    ground_summon: ground('night_gates', { bright: 0.92 }, id =>
        down(id, [0, '#0a0f2c', 0.5], [0.3, '#0a0f2c', 0], [0.8, '#0a0f2c', 0], [1, '#0a0f2c', 0.82]),
    ),
    ground_won: ground('night_gates', { x: -80, y: -40, w: 1440, bright: 0.5, soft: 3 }, id =>
        oval(id, 690, 290, 900, 500, [0, '#1a2560', 0], [0.8, '#060a20', 0.82], [1, '#060a20', 0.86]),
    ),
    ground_draw: ground('night', { x: -60, y: -40, w: 1400, bright: 0.36, soft: 5 }, id =>
        oval(id, 640, 350, 860, 480, [0, '#26358a', 0.34], [0.78, '#060a20', 0.9], [1, '#060a20', 0.93]),
    ),
    ground_meals: ground('night', { y: -30, w: 1334, x: -27, bright: 0.62, soft: 2 }, id =>
        oval(id, 640, 374, 820, 500, [0, '#ff9a1f', 0.24], [0.6, '#0a0f2c', 0.36], [1, '#0a0f2c', 0.8]),
    ),
    ground_seven: ground('night', { x: -40, y: -60, w: 1400, bright: 0.58, soft: 1.5, hue: 26 }, id =>
        oval(id, 1075, 288, 1000, 560, [0, '#ff9ad2', 0.34], [0.5, '#0a0f2c', 0.24], [0.9, '#0a0f2c', 0.78], [1, '#0a0f2c', 0.8]),
    ),
    ground_fair: ground('night', { bright: 0.86 }, id =>
        down(id, [0, '#0a0f2c', 0.56], [0.4, '#2a0f4a', 0.24], [0.62, '#0a0f2c', 0.1], [0.84, '#0a0f2c', 0.5], [1, '#0a0f2c', 0.9]),
    ),
    ground_seats: ground('night', { x: -20, y: -50, w: 1380, bright: 0.52, soft: 2 }, id =>
        oval(id, 410, 350, 900, 520, [0, '#ffb02e', 0.26], [0.4, '#0a0f2c', 0.3], [0.85, '#0a0f2c', 0.84], [1, '#0a0f2c', 0.86]),
    ),
};
