// node make.mjs [words]      draws the screens' backgrounds, the planets of the star map and the stage into png/
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { draw } from '../parts/draw.mjs';

const here = new URL('.', import.meta.url).pathname,
    out = here + 'png/';
const words = process.argv.slice(2),
    wanted = name => !words.length || words.some(word => name.includes(word));

// SEED (decides the shapes of the land); colours of lowland, highland, peaks and air.
const planets = {
    harbour: [1.3, '.08,.24,.50', '.34,.48,.40', '.80,.74,.58', '.45,.75,1.'],
    jungle: [2.9, '.05,.30,.34', '.16,.50,.22', '.62,.74,.30', '.50,1.,.62'],
    canyon: [4.1, '.50,.20,.12', '.80,.44,.22', '.95,.74,.46', '1.,.62,.38'],
    ice: [5.6, '.30,.52,.78', '.66,.84,.96', '.96,.99,1.', '.62,.88,1.'],
    moon: [7.2, '.34,.36,.50', '.58,.60,.74', '.88,.90,1.', '.80,.84,1.'],
    burning: [8.5, '.10,.05,.09', '.32,.10,.10', '1.,.42,.10', '1.,.36,.16'],
    drowned: [9.4, '.02,.12,.26', '.03,.26,.38', '.26,.66,.62', '.25,.85,.85'],
    works: [11.7, '.17,.14,.20', '.42,.30,.20', '1.,.76,.32', '1.,.78,.34'],
    star: [13.1, '.11,.05,.24', '.34,.14,.50', '.86,.56,.95', '.78,.50,1.'],
};

/** Renders a shader strip by strip and returns the picture as PNG. */
function shade(file, w, h, values) {
    const code = `#version 300 es
precision highp float;precision highp int;uniform vec2 R;out vec4 O;
${Object.entries(values)
    .map(([name, value]) => `#define ${name} ${value}`)
    .join('\n')}
${readFileSync(here + 'lib.glsl', 'utf8')}${readFileSync(here + file, 'utf8')}`;
    const page = `<body><script>
const c = document.createElement('canvas'); c.width = ${w}; c.height = ${h};
const g = c.getContext('webgl2', { alpha: true, premultipliedAlpha: false, preserveDrawingBuffer: true, antialias: false });
const add = (p, kind, code) => { const s = g.createShader(kind); g.shaderSource(s, code); g.compileShader(s); if (!g.getShaderParameter(s, g.COMPILE_STATUS)) throw g.getShaderInfoLog(s); g.attachShader(p, s); };
let result = '';
try {
  const p = g.createProgram();
  add(p, g.VERTEX_SHADER, '#version 300 es\\nin vec2 a;void main(){gl_Position=vec4(a,0,1);}'); add(p, g.FRAGMENT_SHADER, ${JSON.stringify(code)});
  g.linkProgram(p); g.useProgram(p); g.bindBuffer(g.ARRAY_BUFFER, g.createBuffer());
  g.bufferData(g.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), g.STATIC_DRAW); g.enableVertexAttribArray(0); g.vertexAttribPointer(0, 2, g.FLOAT, false, 0, 0);
  g.uniform2f(g.getUniformLocation(p, 'R'), ${w}, ${h}); g.enable(g.SCISSOR_TEST);
  for (let y = 0; y < ${h}; y += 64) { g.scissor(0, y, ${w}, 64); g.drawArrays(g.TRIANGLES, 0, 3); g.readPixels(0, y, 1, 1, g.RGBA, g.UNSIGNED_BYTE, new Uint8Array(4)); }
  result = c.toDataURL('image/png').split(',')[1];
} catch (fault) { result = 'fault ' + fault; }
document.body.innerHTML = '<pre>@@' + result + '@@</pre>';
</script></body>`;
    const room = mkdtempSync(join(tmpdir(), 'shade-'));
    try {
        writeFileSync(join(room, 'page.html'), page);
        const dom = execFileSync(
            process.env.CHROMIUM ?? 'chromium',
            [
                '--headless',
                '--no-sandbox',
                '--use-gl=angle',
                '--use-angle=swiftshader',
                '--enable-unsafe-swiftshader',
                '--disable-background-networking',
                '--disable-sync',
                '--no-first-run',
                '--disable-gpu-watchdog',
                '--user-data-dir=' + join(room, 'profile'),
                '--dump-dom',
                'file://' + join(room, 'page.html'),
            ],
            { maxBuffer: 1 << 30, stdio: ['ignore', 'pipe', 'ignore'] },
        ).toString();
        const result = dom.split('<pre>@@')[1]?.split('@@</pre>')[0] ?? 'fault: nothing drawn';
        if (result.startsWith('fault')) throw new Error(result);
        return Buffer.from(result, 'base64');
    } finally {
        rmSync(room, { recursive: true, force: true });
    }
}

mkdirSync(out, { recursive: true });
for (const [name, [SEED, CA, CB, CC, ATM]] of Object.entries(planets))
    if (wanted('planet_' + name))
        writeFileSync(
            `${out}planet_${name}.png`,
            shade('planet.glsl', 640, 640, { SEED, CA: `vec3(${CA})`, CB: `vec3(${CB})`, CC: `vec3(${CC})`, ATM: `vec3(${ATM})` }),
        );

// The city at dusk, for title and lobby; a distant, blue, blurred version serves as the background of plain screens.
const city = { ROAD: '3.', TALL: '1.15', SUNX: '.62', CX: '3.3', CY: '5.6', CZ: '24.', PIT: '-.05', FOC: '1.6', FOG: '42.', AA: 2 };
if (wanted('city')) writeFileSync(out + 'city.png', shade('city.glsl', 1920, 1080, city));

const svg = (w, h, defs, inner) =>
    `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}"><defs>${defs}</defs>${inner}</svg>`;
const stops = (...list) =>
    list.map(([at, colour, alpha = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`).join('');
const star = i =>
    `<circle cx="${(i * 137.5) % 1280}" cy="${(i * i * 7.3 + i * 31) % 720}" r="${0.5 + (i % 3) * 0.5}" fill="#dfe7ff" opacity="${0.2 + (i % 5) * 0.12}"/>`;

const pictures = {
    ground: [
        1280,
        720,
        1,
        () =>
            svg(
                1280,
                720,
                `
    <filter id="far"><feColorMatrix type="saturate" values="0"/><feComponentTransfer><feFuncR type="linear" slope=".68"/><feFuncG type="linear" slope=".68"/><feFuncB type="linear" slope=".68"/></feComponentTransfer><feGaussianBlur stdDeviation="3"/></filter>
    <linearGradient id="night" x2="0" y2="1">${stops([0, '#101a58', 0.85], [0.45, '#18267a', 0.82], [1, '#0a0f2c', 0.94])}</linearGradient>
    <radialGradient id="glow" cx=".42" cy=".62" r=".55">${stops([0, '#4f6cf0', 0.25], [1, '#4f6cf0', 0])}</radialGradient>
    <linearGradient id="fade" x2="0" y2="1">${stops([0, '#fff'], [0.55, '#fff', 0])}</linearGradient><mask id="upper" maskUnits="userSpaceOnUse" x="0" y="60" width="1280" height="1040"><path d="M0 60H1280V1100H0Z" fill="url(#fade)"/></mask>
    <filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="14"/></filter>`,
                `
    <image href="data:image/png;base64,${readFileSync(out + 'city.png').toString('base64')}" x="-60" y="-30" width="1400" height="788" filter="url(#far)"/>
    <path d="M0 0H1280V720H0Z" fill="url(#night)"/><path d="M0 0H1280V720H0Z" fill="url(#glow)"/>
    <g mask="url(#upper)" fill="none"><circle cx="540" cy="580" r="459" stroke="#ffb02e" stroke-width="22" opacity=".16" filter="url(#soft)"/><circle cx="540" cy="580" r="459" stroke="#ffd98a" stroke-width="2" opacity=".3"/></g>`,
            ),
    ],
    space: [
        1280,
        720,
        1,
        () =>
            svg(
                1280,
                720,
                `<radialGradient id="sky" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(333 374) scale(1080 560)">${stops([0, '#2f4bb0'], [0.5, '#151d5c'], [1, '#070b24'])}</radialGradient>`,
                `<path d="M0 0H1280V720H0Z" fill="url(#sky)"/>${Array.from({ length: 90 }, (_, i) => star(i)).join('')}`,
            ),
    ],
    stage: [
        460,
        170,
        2,
        () =>
            svg(
                460,
                170,
                `<radialGradient id="warm">${stops([0, '#ffcf7a', 0.44], [0.55, '#ff9a1f', 0.14], [1, '#ff9a1f', 0])}</radialGradient><radialGradient id="top">${stops([0, '#5a4a72'], [0.7, '#1c2560'], [1, '#1c2560'])}</radialGradient>`,
                `<ellipse cx="230" cy="85" rx="230" ry="85" fill="url(#warm)"/><ellipse cx="230" cy="92" rx="190" ry="42" fill="#070b22"/><ellipse cx="230" cy="83" rx="188" ry="40" fill="url(#top)" stroke="#ffe7a8" stroke-opacity=".85" stroke-width="3"/>
    <g fill="none" stroke="#ffe7a8" stroke-width="1.5"><ellipse cx="230" cy="83" rx="152" ry="32" opacity=".5"/><ellipse cx="230" cy="83" rx="114" ry="24" opacity=".3"/></g>`,
            ),
    ],
    dawn_arc: [
        520,
        330,
        2,
        () =>
            svg(
                520,
                330,
                `<linearGradient id="a">${stops([0, '#ffb02e'], [0.4, '#fffbe8'], [1, '#ff9a1f'])}</linearGradient><filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="10"/></filter>`,
                `<g transform="translate(-20 26)"><path d="M66 262A216 216 0 1 1 494 262A220 206 0 1 0 66 262Z" fill="#ff9a1f" filter="url(#soft)"/><path d="M66 262A216 216 0 1 1 494 262A220 206 0 1 0 66 262Z" fill="url(#a)"/></g>`,
            ),
    ],
};
draw(
    Object.entries(pictures)
        .filter(([name]) => wanted(name))
        .map(([name, [w, h, scale, make]]) => ({ svg: make(), w, h, scale, file: `${out}${name}.png` })),
);

try {
    // compresses the files for the game; needs Pillow
    execFileSync('/usr/bin/python3', [here + 'slim.py'], { stdio: 'inherit' });
} catch {
    console.error('not written to content/: Pillow is missing');
}
