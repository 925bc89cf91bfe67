"""The lantern fair: the call as a waltz for a small band, with distant fireworks."""
from score import Song

DANCE = (
    "F4 C5:1.5 Bb4:.5 | C5:3 | A4 E5:1.5 D5:.5 | C5:3 | Bb4 F5:1.5 E5:.5 | D5 F5 D5 | E5 G5:1.5 F5:.5 | E5:2 C5 | "
    "F4 C5:1.5 Bb4:.5 | C5:2 F5 | A4 F5:1.5 E5:.5 | D5:3 | D5 Bb4:1.5 A4:.5 | G4 C5 E5 | F5:2 C5 | F4 r:2 |"
)
ROUND = "F | F | Am | Am | Bb | Bb | C | C | F | F | Dm | Dm | Gm | C | F | F"


def rocket(part, force=0.6):
    """A distant firework in every eighth bar: a boom, then crackling."""
    wait = "............|" * 7
    part.beat(impact=wait + "o...........", bass_drum=wait + "x...........", snare_soft=wait + "....oo.o.oo.", force=force)


def compose():
    song = Song("fair", tempo=172, meter=3, key="F major", used_for="festive events: lanterns and trades", hall=1.8)
    on_c, on_f = (
        "r:3 | " * 6 + run + " | C7 r:2 |"
        for run in ("C5:.5 E5:.5 G5:.5 C6:.5 E6:.5 G6:.5", "C5:.5 F5:.5 A5:.5 C6:.5 F6:.5 A6:.5")
    )

    def band(part, force=0.6):
        part.bass("tuba", "1..|5..", "C2", force + 0.1, 0.6)
        part.pad("accordion", "F3", "F5", 3, ".xo", force, 0.5)

    first = song.part("first lantern", "F | F | Dm | Dm | Bb | Bb | C | C")
    first.play("music_box", "F5 C6:2 | Bb5 C6:2 | A5 F6:2 | E6 D6:2 | D6 F6:2 | D6 Bb5:2 | C6:3 | r:3", 0.65)
    band(first, 0.55)
    first.arp("pizzicato", "..1.2.", "F3", 0.6)
    first.beat(triangle="x...........|............", shaker="o...x...x...", force=0.9)
    rocket(first)

    dance = song.part("first dance", ROUND)
    dance.play("clarinet", DANCE, 0.75)
    dance.play("lights", on_c + on_f, 0.5)
    dance.counter("fiddle", "clarinet", "C5", "C6", 0.55)
    band(dance)
    dance.beat(tambourine="....x...x...", kick="x...........", shaker="x.o.x.o.x.o.", force=0.9)
    rocket(dance)

    stalls = song.part("stalls", "Bb | Bb | F | F | Gm | Gm | C | C | Bb | C | Am | Dm | Gm | C | F | C7")
    stalls.play(
        "fiddle",
        "D5:.5 F5:.5 Bb5 F5 | D5:2 F5 | C5:.5 F5:.5 A5 F5 | C5:3 | Bb4:.5 D5:.5 G5 D5 | Bb4:2 D5 | E5 G5 E5 | C5:2 r | "
        "D5:.5 F5:.5 Bb5 F5 | E5:.5 G5:.5 C6 G5 | A5:1.5 G5:.5 E5 | F5:2 D5 | Bb5:1.5 A5:.5 G5 | G5 E5 C5 | F5:2 A5 | G5:2 r",
        0.75,
    )
    stalls.counter("clarinet", "fiddle", "F3", "Bb4", 0.6)
    stalls.arp("marimba", "0.2.1.", "F4", 0.6)
    band(stalls)
    stalls.beat(
        crash=0.4,
        kick="x...........",
        clap="....x...x...|....x.......",
        tambourine="x...x...x...",
        fill=dict(kick="x.......x...", snare_soft="x.xxx.xxx.xx"),
        force=0.9,
    )

    water = song.part(
        "lanterns on the water", "Dm | Dm | F | F | Gm | Gm | Am | Am | Dm | Dm | Bb | Bb | Gm | Gm | C7sus4 | C"
    )
    water.play(
        "flute",
        "D5 A5:2 | G5 A5:2 | F5 C6:2 | Bb5:.5 A5:2.5 | G5 D6:2 | C6:.5 Bb5:2.5 | A5:3 | E5:3 | "
        "D5 A5:2 | G5 A5:2 | F5 D6:2 | Bb5:3 | Bb5:1.5 A5:.5 G5 | D5:3 | F5:3 | E5:3",
        0.65,
    )
    water.counter("cellos", "flute", "D3", "D4", 0.6)
    water.pad("slow_strings", "F3", "F5", 4, force=0.55)
    water.arp("harp", "012343", "D3", 0.6)
    water.arp("music_box", "2.....|4.....", "C5", 0.5)
    water.bass("basses", "1--", "C2", 0.6)
    water.beat(triangle="x...........|............", force=0.9)
    rocket(water)

    everyone = song.part("everyone dances", ROUND)
    everyone.play(["fiddle", "flute"], DANCE, 0.8, up=12)
    everyone.play("violins", DANCE, 0.7)
    everyone.counter("horns", "violins", "F3", "C5", 0.65)
    everyone.play("lights", on_c + on_f, 0.55)
    everyone.play("bells", "F4:3 | r:3 | r:3 | r:3 | Bb4:3 | r:3 | r:3 | r:3 | F4:3 | r:3 | r:3 | r:3 | G4:3 | r:3 | F4:3 | r:3", 0.6)
    everyone.arp("music_box", "..2.3.|..3.4.", "F4", 0.55)
    band(everyone, 0.65)
    everyone.beat(
        crash=0.6,
        kick="x...........",
        clap="....x...x...",
        tambourine="x.o.x.o.x.o.",
        shaker="oooooooooooo",
        force=0.9,
    )
    rocket(everyone, 0.85)

    home = song.part("the last rocket", "Bb | C | Am | Dm | Gm | C | F | C7")
    home.play("clarinet", "D5 F5 Bb5 | G5:2 E5 | E5 A5 C6 | A5:2 F5 | Bb5:1.5 A5:.5 G5 | E5:2 G5 | F5:3 | r:3", 0.7)
    home.play("lights", on_f.replace("C7", "G6"), 0.5)
    band(home, 0.55)
    home.arp("pizzicato", "..1.2.", "F3", 0.6)
    home.beat(shaker="o...x...x...", kick="x...........", force=0.9)
    rocket(home)
    return song
