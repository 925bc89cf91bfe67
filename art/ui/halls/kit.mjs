// Helpers shared by the rooms' pictures. All sizes are layout pixels; a picture is [width, height, inner SVG, more], see make.mjs.
export const ink = '#070b22';

export const stops = (...list) =>
    list.map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`).join('');
export const linear = (id, list, [x1, y1, x2, y2] = [0, 0, 0, 1], more = '') =>
    `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}" ${more}>${stops(...list)}</linearGradient>`;
export const radial = (id, list, more = '') => `<radialGradient id="${id}" ${more}>${stops(...list)}</radialGradient>`;
export const blur = (id, size) =>
    `<filter id="${id}" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${size}"/></filter>`;

export const times = (n, make) => Array.from({ length: n }, (_, i) => make(i)).join('');
/** The point at a distance and an angle, clockwise from the top. */
export const at = (r, turn, x = 0, y = 0) => [
    +(x + r * Math.sin((turn * Math.PI) / 180)).toFixed(2),
    +(y - r * Math.cos((turn * Math.PI) / 180)).toFixed(2),
];
export const arc = (r, from, to) => `M${at(r, from)}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${at(r, to)}`;
/** A four-pointed star, the town's emblem. */
export const spark = (x, y, r, waist = 0.2) => `M${times(8, i => `${i ? 'L' : ''}${at(i % 2 ? r * waist * 1.4142 : r, i * 45, x, y)}`)}Z`;
export const fiveStar = (x, y, r) => `M${times(10, i => `${i ? 'L' : ''}${at(i % 2 ? r * 0.48 : r, i * 36, x, y)}`)}Z`;
/** Rays that widen from a centre. */
/** The same in white, each fading out at its own end; three lengths. */
export const rays = (n, far, half, strong, turn = 0) =>
    [1, 0.88, 0.76]
        .map(
            (k, i) =>
                radial(
                    'ray' + i,
                    [
                        [0, '#fff', strong],
                        [0.35, '#fff', strong * 0.72],
                        [1, '#fff', 0],
                    ],
                    `gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${far * k}"`,
                ) +
                `<path d="${times(n / 3, j => {
                    const a = turn + ((i + 3 * j) * 360) / n,
                        w = half * (1 - ((i + 3 * j) % 4) * 0.16);
                    return `M0 0L${at(far * k, a - w)}L${at(far * k, a + w)}Z`;
                })}" fill="url(#ray${i})"/>`,
        )
        .join('');
export const wedges = (n, near, far, half, turn = 0) =>
    times(n, i => {
        const a = turn + (i * 360) / n,
            r = far * (1 - (i % 3) * 0.12),
            w = half * (1 - (i % 4) * 0.16);
        return `M${at(near, a)}L${at(r, a - w)}L${at(r, a + w)}Z`;
    });
