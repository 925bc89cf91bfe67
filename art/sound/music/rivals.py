"""The rivals' lobby: a cornet on the left, a fiddle on the right. They alternate, and so do their drums."""
from score import Song


def compose():
    song = Song(
        "rivals", tempo=120, key="D minor", used_for="lobby of the ranked duels, hero pick, arena steps (ac_panelBgm)", hall=1.6
    )
    # One bar on the left, one on the right.
    turns = dict(
        conga_high="x..x..x.x.xx....|................",
        tom_high="............x.x.|................",
        conga_low="................|x..x..x.x.xx....",
        tom_low="................|............x.x.",
    )
    walk = dict(kick="x.....x...x.....", rim="....x.......x..o", shaker="x.o.x.o.x.o.x.o.")
    run = "0..0..1.0..0..2."

    doors = song.part("two doors", "Dm | Dm | Bb | A")
    doors.arp("bows", run, "D3", 0.8)
    doors.pad("tremolo", "D3", "D5", 3, force=0.65)
    doors.bass("basses", "1--1--1-", "C2", 0.85)
    doors.beat(taiko="X...............", rise=True, fill=dict(taiko="X.....x.x.x.xxXX", tom_low="............x.x."), **turns)

    words = song.part("first words", "Dm | F | Gm | Am | Dm | Bb | C | Dm")
    words.play(
        "cornet",
        "D4 A4:1.5 G4:.5 A4 | F4 C5:1.5 Bb4:.5 A4 | r:4 | r:4 | D5:.5 A4 G4:.5 A4 D5 | r:4 | E5:.5 C5 Bb4:.5 C5 G4 | r:4",
        0.75,
    )
    words.play(
        "fiddle",
        "r:4 | r:4 | G4 D5:1.5 C5:.5 Bb4 | A4 E5:1.5 D5:.5 C5 | r:4 | F5:.5 D5 C5:.5 D5 Bb4 | r:4 | D5:.5 F5 E5:.5 D5:2",
        0.75,
    )
    words.arp("bows", run, "D3", 0.6)
    words.pad("strings", "D3", "D5", 3, "x--.....x--.....", 0.5)
    words.bass("bass_guitar", "1..1..5.|1..1..1>", "C2", 0.7)
    words.beat(crash=0.7, fill=dict(kick="x.....x...x.....", tom_high="....x.xx........", tom_low="........x.xxx.x."), **walk)

    circle = song.part("round each other", "Gm | Dm | Bb | F | Gm | Dm | Em7b5 | A")
    circle.play(
        "cornet",
        "G4:.5 D5:1.5 r:2 | A4:.5 D5:1.5 r:2 | Bb4:.5 F5:1.5 r:2 | C5:.5 F5:1.5 r:2 | D5:.5 G5:1.5 r:2 | F5:.5 D5:1.5 r:2 | E5:.5 G4:1.5 r:2 | A4:2 r:2",
        0.75,
    )
    circle.play(
        "fiddle",
        "r:2 C5:.5 Bb4:1.5 | r:2 G4:.5 A4:1.5 | r:2 E5:.5 D5:1.5 | r:2 Bb4:.5 A4:1.5 | r:2 F5:.5 D5:1.5 | r:2 E5:.5 F5:1.5 | r:2 D5:.5 Bb4:1.5 | r:2 C#5:2",
        0.75,
    )
    circle.pad("horns", "F3", "D5", 3, force=0.6)
    circle.arp("pizzicato", "0.2.1.2.0.2.3.2.", "D3", 0.65)
    circle.bass("bass_guitar", "1..1..5.|1..1..1>", "C2", 0.7)
    circle.beat(
        crash=0.7,
        taiko="x.....x.....x...",
        clap="....x.......x...",
        shaker="x.o.x.o.x.o.x.o.",
        fill=dict(taiko="x.....x...x.x.x.", snare_soft="....x...ooxxxxXX"),
    )

    drums = song.part("drums only", "Dm | Dm | Dm | A")
    drums.bass("timpani", "1...........5.1.|1.........1.1.1.", "D2", 0.85)
    drums.pad("tremolo", "D3", "D5", 3, force=0.55)
    drums.beat(
        crash=1,
        taiko="X.......X.......",
        fill=dict(taiko="X..X..X.X.......", tom_high="....XX..........", tom_low="..........XX....", snare_soft="............xxXX"),
        **{drum: bars.upper() for drum, bars in turns.items()},
    )

    look = song.part("a look", "Bb | C | Dm | Dm | Gm7 | Am7 | Bb | A")
    look.play("fiddle", "F5:3 D5 | E5:2 G5:2 | r:4 | r:4 | D5:1.5 F5:.5 Bb5:2 | G5:2 E5:2 | r:4 | r:4", 0.65)
    look.play("cornet", "r:4 | r:4 | A4:1.5 G4:.5 F4 D4 | F4:2 A4:2 | r:4 | r:4 | F4:1.5 G4:.5 Bb4 D5 | C#5:4", 0.65)
    look.pad("slow_strings", "D3", "D5", 4, force=0.6)
    look.pad("voices", "D3", "C5", 3, force=0.5)
    look.arp("harp", "0...2...1...3...", "D4", 0.5)
    look.bass("basses", "1-------", "C2", 0.7)
    look.beat(
        bass_drum="x.x.............",
        rim="........o.......",
        rise=True,
        fill=dict(taiko="x...x...x.x.xxXX", snare_soft="........ooooxxxX"),
        force=0.9,
    )

    closer = song.part("face to face", "Dm | F | Gm | Am | Bb | C | Dm | Dm")
    tune = "D4 A4:1.5 G4:.5 A4 | F4 C5:1.5 Bb4:.5 A4 | G4 D5:1.5 C5:.5 Bb4 | A4:3 r | Bb4 F5:1.5 E5:.5 D5 | C5 G5:1.5 F5:.5 E5 | F5 D5:1.5 C5:.5 A4 | D5:3 r"
    closer.play(["cornet", "trumpets"], tune, 0.75)
    closer.counter("fiddle", "cornet", "D5", "D6", 0.85)
    closer.counter("violins", "cornet", "D5", "D6", 0.75)
    closer.pad("horns", "F3", "D5", 3, "x--.....x--.....", 0.65)
    closer.arp("bows", "0010201000102030", "D3", 0.65)
    closer.bass("bass_guitar", "1.11.11.|1.11.11>", "C2", 0.75)
    closer.bass("basses", "1---1---", "C2", 0.7)
    closer.beat(
        crash=1,
        taiko="X.....x...x.....",
        snare="....x.......x..o",
        clap="....x.......x...",
        shaker="xoxoxoxoxoxoxoxo",
        fill=dict(taiko="X.....x.........", rim="....x.......x..."),
    )
    return song
