// A letter from the town hall, its stamp and postmark, and the giant fingers that hold it.
import { arc, at, blur, ink, linear, radial, spark, stops, times, wedges } from './kit.mjs';

const sheet = 'M34 0H724V486L690 520H0V34Z';
const stripes = (y, h) =>
    times(12, i => {
        const x = i * 80 - 60;
        return `<path d="M${x} ${y + h}L${x + 8} ${y}H${x + 34}L${x + 26} ${y + h}Z" fill="#4a69e2"/><path d="M${x + 40} ${y + h}L${x + 48} ${y}H${x + 74}L${x + 66} ${y + h}Z" fill="#ff5364"/>`;
    });
// The tower, the roofs and bridge number three.
const town = `<path d="M0 520V404H28V366H64V404H84V330H112V312H132V330H150V388H168V352H206V404H222V330L232 322L238 250L244 196L250 250L256 322L266 330V404H292V374H330V404H724V520Z"/>
  <path d="M404 404L508 204H520L624 404H614L514 214L414 404Z"/><path d="M508 204H520V520H508ZM340 404H724V414H340Z"/>${times(6, i => `<path d="M${514 - 4} ${226 + i * 14}L${500 - i * 22 - 14} 404h3L${514} ${230 + i * 14}L${528 + i * 22 + 11} 404h3L${518} ${226 + i * 14}Z"/>`)}`;

// The perforated edge of a stamp: n and m notches.
function stamp(w, h, n, m, bite) {
    const a = w / n,
        b = h / m,
        r = bite;
    const run = (count, step, dx, dy) =>
        times(
            count,
            () =>
                `l${dx * (step / 2 - r)} ${dy * (step / 2 - r)}a${r} ${r} 0 0 0 ${dx * 2 * r} ${dy * 2 * r}l${dx * (step / 2 - r)} ${dy * (step / 2 - r)}`,
        );
    return `M0 0${run(n, a, 1, 0)}${run(m, b, 0, 1)}${run(n, a, -1, 0)}${run(m, b, 0, -1)}Z`;
}
const worn =
    '<filter id="worn" x="-5%" y="-5%" width="110%" height="110%"><feTurbulence type="fractalNoise" baseFrequency=".16" numOctaves="3" seed="7"/><feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  0 0 0 -7 4.9"/><feComposite in="SourceGraphic" operator="in"/></filter>';
const finger = (x, y, h) =>
    `<g transform="translate(${x} ${y})"><path d="M0 8L5 0H14L19 8V${h - 7}L13 ${h}H6L0 ${h - 7}Z" fill="#f6f2ff" stroke="${ink}" stroke-width="3.200" stroke-linejoin="round"/><path d="M12 2H13.500L17.500 8.500V${h - 7.5}L12.500 ${h - 1.7}H9.500C13 ${h - 10} 13 12 12 2Z" fill="#a08ae6"/><path d="M2 ${h * 0.42}H17" stroke="${ink}" stroke-width="2"/><path d="M4.500 9V${h * 0.34}" stroke="#fff" stroke-width="2.500"/></g>`;

export default {
    letter: [
        772,
        568,
        blur('soft', 9) +
            linear(
                'p',
                [
                    [0, '#fffefa'],
                    [0.55, '#f8f2e4'],
                    [1, '#e6dcc8'],
                ],
                [0, 0, 0.5, 1],
            ) +
            '<linearGradient id="town" gradientUnits="userSpaceOnUse" x2="0" y1="200" y2="500">' +
            stops([0, '#4a69e2', 0.16], [0.68, '#4a69e2', 0.13], [1, '#4a69e2', 0]) +
            '</linearGradient>' +
            linear('fold', [
                [0, '#b9a98c', 0],
                [0.5, '#b9a98c', 0.3],
                [0.52, '#fff', 0.7],
                [1, '#fff', 0],
            ]) +
            `<path transform="translate(24 33)" d="${sheet}" fill="#050819" opacity=".55" filter="url(#soft)"/><g transform="translate(24 24)"><clipPath id="c"><path d="${sheet}"/></clipPath><g clip-path="url(#c)"><path d="M0 0H724V520H0Z" fill="url(#p)"/><g fill="url(#town)">${town}</g>
      <path d="M0 160H724V184H0ZM0 338H724V362H0Z" fill="url(#fold)"/><path d="M0 0H724V11H0Z" fill="#fffdf6"/>${stripes(0, 11)}${stripes(509, 11)}<path d="M724 486L690 520L694 490Z" fill="#cfc2a8"/><path d="M690 520L694 490L724 486" fill="none" stroke="#fff" stroke-width="2"/></g><path d="${sheet}" fill="none" stroke="#fff" stroke-width="2" opacity=".8"/></g>`,
        { pad: 24 },
    ],
    letter_stamp: [
        112,
        132,
        blur('soft', 2) +
            linear('sky', [
                [0, '#6a5af0'],
                [0.55, '#b08cff'],
                [1, '#ffd9a0'],
            ]) +
            radial('sun', [
                [0, '#fff8e0'],
                [1, '#ffc25a'],
            ]) +
            `<path transform="translate(4 6)" d="${stamp(104, 122, 8, 9, 4)}" fill="#141c4c" opacity=".4" filter="url(#soft)"/><path transform="translate(4 4)" d="${stamp(104, 122, 8, 9, 4)}" fill="#fffefa"/>
      <clipPath id="c"><path d="M15 15H97V115H15Z"/></clipPath><g clip-path="url(#c)"><path d="M15 15H97V115H15Z" fill="url(#sky)"/><path transform="translate(56 88)" d="${wedges(18, 20, 96, 4.5)}" fill="#fff3cc" opacity=".4"/><circle cx="56" cy="88" r="27" fill="url(#sun)"/><path d="M15 92H24V82H34V92H40V76H46V92H66V80H74V92H80V86H90V92H97V115H15Z" fill="#3a2a9a"/></g><path d="M15 15H97V115H15Z" fill="none" stroke="#2a3a9c" stroke-width="2.500"/>`,
    ],
    letter_postmark: [
        196,
        116,
        worn +
            `<g filter="url(#worn)" fill="none" stroke="#2a3a9c" opacity=".72"><circle cx="58" cy="58" r="54" stroke-width="4.500"/><circle cx="58" cy="58" r="39" stroke-width="3"/>
      <path d="${times(16, i => (i % 4 ? `M${at(46.5, i * 22.5, 58, 58)}l.01 0` : ''))}" stroke-width="5" stroke-linecap="round"/>${times(4, i => `<path d="${spark(...at(46.5, i * 90, 58, 58), 7, 0.3)}" fill="#2a3a9c" stroke="none"/>`)}
      ${times(4, i => `<path d="M${[108, 114, 114, 108][i]} ${31 + i * 18}q12 -10 22 0t22 0t22 0t${[18, 12, 12, 18][i]} -3" stroke-width="3.500"/>`)}</g>`,
    ],
    letter_fingers: [88, 58, finger(3, 8, 40) + finger(24, 3, 48) + finger(45, 4, 47) + finger(66, 9, 37)],
    letter_line: [612, 3, `<path d="M0 1.500H612" stroke="#b9a98c" stroke-width="2.500" stroke-dasharray="10 8"/>`],
    mail_closed: [
        68,
        54,
        linear('a', [
            [0, '#f6f8ff'],
            [1, '#dbe4ff'],
        ]) +
            `<path d="M4 4H64V50H4Z" fill="#dbe4ff" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/><path d="M5.700 48.300L28 26H40L62.300 48.300Z" fill="#b4c2f2"/><path d="M5.700 5.700H62.300L34 32Z" fill="url(#a)" stroke="#6d83c9" stroke-width="2.500" stroke-linejoin="round"/><circle cx="34" cy="28" r="8.500" fill="#ff5364" stroke="${ink}" stroke-width="2.500"/><path d="${spark(34, 28, 5.5, 0.3)}" fill="#ffd9dc"/>`,
    ],
    mail_open: [
        68,
        68,
        linear('a', [
            [0, '#f6f8ff'],
            [1, '#dbe4ff'],
        ]) +
            `<path d="M4 28L34 4L64 28V64H4Z" fill="#93a6e4" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/><path d="M12 14H56V50H12Z" fill="#fff8e8" stroke="${ink}" stroke-width="2.500"/><path d="M19 22H49M19 30H42" stroke="#8ea5f0" stroke-width="3.500"/><path d="M5.700 30L34 48L62.300 30V62.300H5.700Z" fill="url(#a)"/><path d="M5.700 62.300L28 44.200L34 48L40 44.200L62.300 62.300Z" fill="#b4c2f2"/><path d="M5.700 30L34 48L62.300 30" fill="none" stroke="#6d83c9" stroke-width="2.500"/><path d="M4 28V64H64V28" fill="none" stroke="${ink}" stroke-width="3.500" stroke-linejoin="round"/>`,
    ],
};
