"""Effects of buttons, verdicts, rewards and screens."""
from ingredients import boom_of, chime, coin, crackle, puff
from registry import effect
from score import drum, play, together
from synth import HOLLOW, ROUND, breeze, chance, fading, level, mix, noise, room, shape, struck, tone


@effect(-22)
def movra_dasp_btn():
    """a button: a soft wooden tick with a little bubble"""
    bubble = tone(0.09, [(0, 520), (0.05, 900), (0.09, 940)], ROUND) * fading(0.09, 0.018)
    return mix((0, bubble), (0, struck(0.06, (1900, 0.3, 0.006), (2900, 0.15, 0.004))))


@effect(-19)
def movra_dasp_error():
    """a wrong answer: two short low notes, more funny than stern"""
    note = lambda pitch: shape(tone(0.2, [(0, pitch * 1.03), (0.2, pitch * 0.97)], HOLLOW), (0.008, 1), (0.12, 0.7), (0.2, 0))
    wood = lambda pitch: struck(0.2, (pitch * 2, 0.5, 0.03), (pitch * 7.9, 0.15, 0.01))
    return room(mix((0, note(370)), (0, wood(370)), (0.17, note(294)), (0.17, wood(294))), 0.12)


@effect()
def movra_dasp_right():
    """a right answer: three quick bright notes upwards"""
    return together(0.2, ('glockenspiel', "gc'e'"), ('marimba', 'GB/2c/2e2'))


@effect()
def movra_dasp_right_ding():
    """one clear ding: an idea, a thing in its place"""
    return room(chime(1568), 0.15)


@effect()
def movrb_dasp_flower():
    """a wrong answer in the classroom: a flower hangs its head"""
    return mix((0, play('harp', 'ecAFD2', 0.14)), (0.05, shape(tone(0.6, [(0, 700), (0.55, 300)], ROUND), (0.05, 0.3), (0.6, 0))))


@effect(longest=2.3)
def level_win():
    """the cheerful win"""
    return together(
        0.26,
        ('marimba', 'G/2G/2G/2z/2 c z/2 B/2 c/2 e/2 [egc\']3'),
        ('glockenspiel', "z4 z/2 c'/2 e'/2 g'/2 c''3"),
        ('pizzicato', 'G,z G,/2z/2 C,z E,/2 G,/2 C3', 12),
        ('tinkle', 'z6 C', 12),
    )


@effect()
def start():
    """off we go: ready, steady, go"""
    return together(0.3, ('woodblock', 'C2C2C2'), ('xylophone', 'G2G2c\'3'), ('pizzicato', 'G,2G,2C3'))


@effect()
def level_up():
    """a step up: a climbing harp and a bell"""
    return together(0.16, ('harp', 'CEGceg[c\'e\']4'), ('glockenspiel', "z6 [g'c'']4"))


@effect(longest=2.3)
def yuekao():
    """the monthly exam begins: a small drum roll and two strokes on the bell"""
    return mix(
        (0, drum('snare', 'xxxxxxxx', 0.14, 55), 0.5), (0.55, chime(988, 1.1, 0.2), 0.8), (0.8, chime(784, 1.2, 0.25), 0.8)
    )


@effect(-20)
def jvshou():
    """a hand goes up: a quick swish and a pop"""
    rise = tone(0.12, [(0, 420), (0.12, 1000)], ROUND) * fading(0.12, 0.05)
    return mix((0, puff(0.16)), (0.1, level(rise, 0.6)))


@effect(-21)
def huadong():
    """a card slides by"""
    return shape(breeze(0.26, [(0, 900), (0.12, 3200), (0.26, 1500)], 0.6), (0.07, 1), (0.26, 0))


@effect()
def movra_dasp_star():
    """a star lights up"""
    return room(mix((0, chime(2093, 0.5, 0.06)), (0.07, chime(2637, 0.5, 0.07)), (0.14, chime(3136, 0.7, 0.09))), 0.2)


@effect()
def gold_collectcoin():
    """coins land in the purse"""
    return mix(
        *[
            (at, coin(pitch), gain)
            for at, pitch, gain in ((0, 1480, 0.8), (0.07, 1760, 0.9), (0.13, 1660, 0.6), (0.2, 1976, 1), (0.29, 2217, 0.8))
        ]
    )


@effect()
def coinDrop():
    """one coin, flipped or dropped"""
    return mix((0, coin(1865)), (0.16, coin(1920), 0.5), (0.26, coin(1960), 0.3), (0.32, coin(1990), 0.2))


@effect()
def heartGet():
    """a heart comes back"""
    return together(0.22, ('vibraphone', 'ceg2'), ('celesta', 'z/2 egc\'2'))


@effect(-21)
def page():
    """a page turns"""
    return mix(
        (0, shape(breeze(0.3, [(0, 1800), (0.15, 4200), (0.3, 2600)], 0.8), (0.06, 0.5), (0.14, 1), (0.3, 0))),
        (0.2, noise(0.06, 900, 5000) * fading(0.06, 0.012), 0.3),
    )


@effect()
def unlock():
    """something new is free to use: a lock springs open"""
    lock = mix((0, struck(0.06, (2400, 1, 0.006), (1300, 0.7, 0.01))), (0.08, struck(0.09, (1700, 1, 0.01), (900, 0.8, 0.014))))
    return mix((0, lock, 0.6), (0.16, play('glockenspiel', "gc'e'", 0.15)))


@effect()
def gift():
    """a present is handed over"""
    return together(0.14, ('harp', 'GBdgb'), ('music box', 'z4 [gbd\']4'))


@effect()
def gift2():
    """a present opens: ribbon, lid, sparkle"""
    ribbon = shape(breeze(0.2, [(0, 1200), (0.2, 4500)], 0.5), (0.1, 1), (0.2, 0))
    return mix((0, level(ribbon, 0.35)), (0.16, together(0.13, ('harp', 'ceg'), ('glockenspiel', "ceg[c'e']3"))))


@effect()
def dianran():
    """a fuse is lit and hisses"""
    hiss = noise(1.3, 2500, 11000) * (0.5 + 0.5 * chance(0, 1, 41600) ** 6)
    spit = mix((1.25, noise(0.01)), *[(at, noise(0.012, 1500, 9000) * fading(0.012, 0.003), 1.2) for at in chance(0.05, 1.2, 24)])
    return mix(
        (0, shape(hiss, (0.04, 1), (0.3, 0.5), (1.2, 0.45), (1.3, 0))), (0, shape(spit, (0.01, 0.4), (1.2, 0.4), (1.26, 0)))
    )


@effect()
def Explosion():
    """a big firework bursts"""
    return boom_of(75, 1.2)


@effect()
def yanhua():
    """fireworks: up, bang, glitter"""
    rise = shape(tone(0.55, [(0, 700), (0.55, 2300)], ROUND), (0.1, 0.5), (0.5, 0.25), (0.55, 0))
    glitter = shape(crackle(0.9, 60), (0.05, 1), (0.9, 0.1))
    return mix((0, level(rise, 0.3)), (0.56, boom_of(95, 0.7)), (0.66, level(glitter, 0.45)))


@effect()
def flyin():
    """something precious flies in and shines"""
    return mix(
        (0, shape(breeze(0.35, [(0, 700), (0.35, 3500)], 0.5), (0.25, 0.4), (0.35, 0))),
        (0.25, together(0.12, ('celesta', "egc'e'"), ('glockenspiel', "z/2gc'g'"))),
    )


@effect()
def lineUp():
    """things snap into line or two halves meet"""
    return mix((0, struck(0.08, (1400, 1, 0.008), (2300, 0.5, 0.005))), (0.06, play('marimba', 'c/2g', 0.2)))
