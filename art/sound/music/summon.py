"""The summoning hall: the call, muffled and slow, with one bright moment."""
from score import Song

ASK = "D5 A5:3 | G5 A5:3 | F5 C6:3 | Bb5 A5:3 | G5 D6:3 | C6 A5:3 | Bb5:1.5 A5:.5 G5 F5 | E5:3 r |"
TELL = (
    "F4 C5:1.5 Bb4:.5 C5 | A4 E5:1.5 D5:.5 C5 | Bb4 F5:1.5 E5:.5 D5 | C5:3 r | "
    "F4 C5:1.5 Bb4:.5 C5 | A4 F5:1.5 E5:.5 D5 | D5 Bb4:1.5 A4:.5 G4 | F4:3 r |"
)


def compose():
    song = Song(
        "summon",
        tempo=76,
        key="D minor",
        used_for="summoning hall and card draws (ac_panelBgm)",
        hall=3.2,
        balance={"drums": -5},  # like a heartbeat, not a march
    )
    heart = "o.o.............|................"

    dark = song.part("dark", "Dm | Dm | Gm7 | A7sus4")
    dark.play("celesta", "D5 A5:1.5 G5:1.5 | r:4 | G5 D6:1.5 C6:1.5 | r:4", 0.65)
    dark.play("lights", "r:4 | r:2 A5 D6 | r:4 | r:2 G5 E6", 0.45)
    dark.pad("tremolo", "D3", "D5", 3, force=0.6)
    dark.pad("haze", "D3", "D5", 4, force=0.5)
    dark.bass("basses", "1-------", "C2", 0.6)
    dark.beat(bass_drum=heart, triangle="................|........o.......", fill=dict(bass_drum="o.o.......o.o..."), force=0.9)

    gap = song.part("light in the gap", "Dm | Am7 | F | BbM7 | Gm7 | Dm/F | Gm7 | A7sus4 A")
    gap.play("flute", ASK, 0.7)
    gap.counter("clarinet", "flute", "F4", "D5", 0.6)
    gap.pad("voices", "D3", "D5", 3, force=0.55)
    gap.pad("slow_strings", "D3", "D5", 4, force=0.5)
    gap.arp("harp", "0-1-2-3-4-3-2-1-", "D3", 0.6)
    gap.bass("basses", "1-------|1-----5-", "C2", 0.6)
    gap.beat(
        bass_drum=heart,
        shaker="..o...o...o...o.",
        fill=dict(bass_drum="o.o.....o.o.....", shaker="..o...o.o.o.oooo"),
        force=0.9,
    )
    gap.beat(rise=True, force=0.5)

    door = song.part("open door", "F | Am7 | Bb | C7sus4 C | F | Dm7 | Gm7 C | F")
    door.play("choir", TELL, 0.75)
    door.play("violins", TELL, 0.75, up=12)
    door.counter("horns", "choir", "F3", "C5", 0.65)
    door.pad("slow_strings", "F3", "F5", 4, force=0.6)
    door.arp("harp", "0123456543210123", "F3", 0.6)
    door.arp("lights", "2.......4...3...", "C5", 0.5)
    door.bass("basses", "1---5---|1---1->-", "C2", 0.7)
    door.bass("sub", "1-------", "C2", 0.6)
    door.play("bells", "F4:4 | r:4 | r:4 | r:4 | F4:4 | r:4 | r:4 | r:4", 0.5)
    door.beat(
        crash=0.5,
        bass_drum="x.......o.......",
        triangle="x...............|................",
        shaker="o.o.o.o.o.o.o.o.",
        fill=dict(bass_drum="x..............."),
        force=0.9,
    )

    shut = song.part("it closes", "Bbadd9 | F/A | Gm7 | Dm | Bb | Am7 | Gm7 | A7sus4 A")
    shut.play(
        "piano",
        "D5:1.5 F5:.5 C5 Bb4 | A4:2 C5 F5 | G5:1.5 F5:.5 D5 Bb4 | A4:4 | F5:1.5 G5:.5 F5 D5 | E5:2 C5 A4 | Bb4:1.5 C5:.5 D5 F5 | E5:2 C#5:2",
        0.7,
    )
    shut.counter("cellos", "piano", "D3", "D4", 0.6)
    shut.pad("voices", "D3", "D5", 3, force=0.5)
    shut.pad("haze", "D3", "D5", 4, force=0.5)
    shut.arp("harp", "0---2---3---2---", "D3", 0.55)
    shut.bass("basses", "1-------", "C2", 0.6)
    shut.beat(
        bass_drum=heart, triangle="........o.......|................", fill=dict(bass_drum="o.o.......o.o..."), force=0.9
    )
    return song
