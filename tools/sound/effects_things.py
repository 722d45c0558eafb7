"""Effects of things, machines, weather and magic."""
import numpy as np

from effects_game import boom_of, chime, coin, crackle
from registry import effect
from score import drum, play, together
from synth import BRIGHT, HOLLOW, ROUND, breeze, chance, clock, fading, level, mix, noise, room, samples, shape, struck, tone


def drop(pitch, seconds=0.09):
    """One bubble or drop: a tone that jumps up."""
    rise = tone(seconds, [(0, pitch), (seconds * 0.7, pitch * 1.9), (seconds, pitch * 2)]) * fading(seconds, seconds / 4)
    return shape(rise, (0.003, 1), (seconds * 0.7, 1), (seconds, 0))


def hit(seconds, low, high, half):
    return noise(seconds, low, high) * fading(seconds, half)


def glass_of(seconds=0.4, pitch=2600):
    return struck(seconds, (pitch, 1, 0.05), (pitch * 1.63, 0.6, 0.035), (pitch * 2.5, 0.4, 0.02), (pitch * 3.4, 0.3, 0.012))


@effect()
def bullet():
    """a toy gun or a beam shoots"""
    return shape(tone(0.24, [(0, 1900), (0.06, 900), (0.24, 260)], BRIGHT[:4]), (0.004, 1), (0.1, 0.5), (0.24, 0))


@effect()
def beam():
    """a long energy beam"""
    hum = tone(0.8, 330 + 40 * np.sin(2 * np.pi * 22 * clock(0.8)), BRIGHT[:6])
    return mix((0, level(shape(hum, (0.08, 1), (0.6, 0.8), (0.8, 0)))), (0, level(shape(breeze(0.8, [(0, 900), (0.8, 3000)], 0.5), (0.1, 1), (0.8, 0)), 0.4)))


@effect()
def boom():
    """a comic explosion"""
    return boom_of(90, 0.8)


@effect()
def rocket():
    """a rocket takes off"""
    fire = breeze(1.4, [(0, 300), (0.5, 700), (1.4, 1500)], 0.9)
    return mix((0, level(shape(fire, (0.15, 0.8), (0.6, 1), (1.4, 0)))), (0, level(shape(tone(1.4, [(0, 120), (1.4, 520)], BRIGHT[:5]), (0.3, 0.6), (1.4, 0)), 0.3)))


@effect()
def scale():
    """something grows or changes by magic"""
    rise = shape(tone(0.5, [(0, 330), (0.5, 1320)], ROUND), (0.05, 0.6), (0.4, 0.7), (0.5, 0))
    return mix((0, rise, 0.5), (0.3, chime(1568, 0.6), 0.35), (0.37, chime(2093, 0.7), 0.35))


@effect()
def shrink():
    """something shrinks"""
    return shape(tone(0.42, [(0, 1250), (0.42, 300)], ROUND), (0.02, 1), (0.3, 0.6), (0.42, 0))


@effect()
def magic():
    """a magic wand"""
    return room(mix(*[(place * 0.055, chime(pitch, 0.5, 0.08), 0.6 + 0.05 * place)
                      for place, pitch in enumerate((1047, 1319, 1568, 1760, 2093, 2637, 3136))]), 0.25)


@effect()
def sparkle():
    """something glitters"""
    return room(mix(*[(at, chime(pitch, 0.35, 0.05), gain) for at, pitch, gain in
                      zip(np.linspace(0, 0.5, 8), (3136, 2637, 3520, 2794, 3951, 3136, 4186, 3520), chance(0.4, 1, 8))]), 0.2)


@effect()
def teleport():
    """someone appears or vanishes in a puff"""
    return mix((0, level(shape(breeze(0.3, [(0, 2500), (0.3, 500)], 0.8), (0.015, 1), (0.3, 0)))), (0.02, level(drop(500, 0.14), 0.6)))


@effect()
def pop():
    """a pop: cork, bubble, speech balloon"""
    return mix((0, drop(420, 0.08)), (0, hit(0.02, 800, 6000, 0.003), 0.5))


@effect()
def balloonBurst():
    """a balloon bursts"""
    return mix((0, level(hit(0.16, 300, 9000, 0.012))), (0, level(struck(0.1, (230, 1, 0.018)), 0.6)))


@effect()
def boing():
    """a spring: boing"""
    wobble = 240 * (1 + 0.35 * np.sin(2 * np.pi * 13 * clock(0.7)) * fading(0.7, 0.2)) * np.interp(clock(0.7), (0, 0.7), (1, 1.5))
    return tone(0.7, wobble, (1, 0.5, 0.35, 0.2, 0.1)) * fading(0.7, 0.13)


@effect()
def swish():
    """something flies past quickly"""
    return shape(breeze(0.3, [(0, 700), (0.14, 2600), (0.3, 900)], 0.55), (0.13, 1), (0.3, 0))


@effect()
def fly():
    """something flies away for good"""
    return mix((0, level(shape(tone(0.8, [(0, 500), (0.8, 1900)], ROUND), (0.05, 0.8), (0.8, 0)), 0.6)),
               (0, level(shape(breeze(0.8, [(0, 700), (0.8, 3000)], 0.6), (0.15, 1), (0.8, 0)), 0.4)))


@effect()
def wings():
    """wings flap"""
    return mix(*[(place * 0.13, shape(breeze(0.12, [(0, 500), (0.05, 1300), (0.12, 500)], 0.6), (0.045, 1), (0.12, 0)), 1 - 0.08 * place) for place in range(6)])


@effect()
def knock():
    """knuckles on a wooden door"""
    rap = lambda: mix((0, struck(0.12, (240, 1, 0.016), (510, 0.7, 0.012), (1130, 0.3, 0.006))), (0, hit(0.02, 800, 5000, 0.004), 0.4))
    return room(mix((0, rap()), (0.19, rap(), 0.85), (0.38, rap(), 0.95)), 0.15)


@effect()
def doorbell():
    """ding-dong at the door"""
    return mix((0, chime(1319, 1.0, 0.18)), (0.42, chime(1047, 1.2, 0.25)))


@effect()
def doorOpen():
    """a latch clicks and a door creaks open"""
    creak = tone(0.5, [(0, 240), (0.3, 420), (0.5, 330)], BRIGHT) * (0.5 + 0.5 * np.sign(np.sin(2 * np.pi * np.cumsum(np.interp(clock(0.5), (0, 0.5), (45, 80))) / 32000)))
    return mix((0, struck(0.06, (1500, 1, 0.008), (700, 0.8, 0.012))), (0.1, level(shape(creak, (0.08, 1), (0.5, 0)), 0.35)))


@effect()
def doorClose():
    """a door falls shut"""
    return room(mix((0, level(struck(0.3, (95, 1, 0.04), (210, 0.8, 0.03), (430, 0.5, 0.015)))), (0, level(hit(0.08, 300, 3000, 0.012), 0.6)), (0.07, struck(0.05, (1600, 0.3, 0.008)))), 0.15)


@effect()
def switch():
    """a switch clicks"""
    return mix((0, struck(0.04, (2700, 1, 0.004), (1500, 0.7, 0.006))), (0.05, struck(0.05, (2000, 1, 0.005), (1000, 0.8, 0.008))))


@effect()
def lampOn():
    """light comes on with a warm hum"""
    return mix((0, struck(0.04, (2400, 1, 0.005), (1300, 0.7, 0.007))), (0.05, level(shape(tone(0.45, [(0, 500), (0.45, 900)], ROUND), (0.1, 1), (0.45, 0)), 0.5)))


@effect()
def schoolBell():
    """the school bell rings"""
    strokes = [(place * 0.07, struck(0.5, (1180, 1, 0.09), (1870, 0.7, 0.06), (3010, 0.5, 0.035), (4400, 0.25, 0.02)), 0.8 + 0.2 * (place % 2)) for place in range(15)]
    return shape(mix(*strokes), (0.003, 1), (1.05, 1), (1.45, 0))


@effect()
def alarm():
    """an alarm clock rattles"""
    strokes = [(burst * 0.55 + place * 0.045, struck(0.2, (2050, 1, 0.03), (3300, 0.7, 0.02), (4900, 0.3, 0.012))) for burst in range(2) for place in range(8)]
    return mix(*strokes)


@effect()
def phone():
    """a phone rings"""
    return together(0.2, ('marimba', "egc'gegc'ge2"), ('glockenspiel', "c'zzzc'zzzc'"))


@effect()
def phoneCall():
    """an old telephone rings"""
    trill = np.where(np.sin(2 * np.pi * 20 * clock(0.5)) > 0, 1320, 1050).astype(float)
    ring = shape(tone(0.5, trill, (1, 0.4, 0.2)), (0.01, 1), (0.45, 1), (0.5, 0))
    return mix((0, ring), (0.65, ring))


@effect()
def message():
    """a message arrives on a phone"""
    return mix((0, chime(1760, 0.35, 0.05)), (0.1, chime(2349, 0.5, 0.07)))


@effect()
def camera():
    """a photo is taken"""
    return mix((0, struck(0.04, (2600, 1, 0.004), (1400, 0.8, 0.006))), (0, hit(0.05, 1500, 8000, 0.01), 0.4),
               (0.09, level(shape(breeze(0.12, 2600, 0.6), (0.03, 1), (0.12, 0)), 0.4)), (0.2, struck(0.05, (2000, 1, 0.005), (1100, 0.8, 0.007))))


@effect()
def typing():
    """keys are typed"""
    key = lambda: mix((0, struck(0.04, (chance(1500, 2100), 1, 0.005), (chance(600, 800), 0.6, 0.008))), (0, hit(0.02, 1500, 8000, 0.003), 0.5))
    return mix(*[(at, key(), chance(0.6, 1)) for at in (0, 0.09, 0.17, 0.29, 0.36, 0.45, 0.58)])


@effect()
def computer():
    """a computer starts"""
    return room(mix(*[(at, shape(tone(0.09, pitch, HOLLOW), (0.005, 1), (0.09, 0))) for at, pitch in ((0, 784), (0.1, 1047), (0.2, 1319), (0.33, 1568))]), 0.15)


@effect()
def robot():
    """a robot beeps"""
    return mix(*[(place * 0.1, shape(tone(0.085, pitch, BRIGHT[:3]), (0.005, 1), (0.07, 0.9), (0.085, 0))) for place, pitch in enumerate((740, 1100, 620, 1480, 880))])


@effect(-21)
def tick():
    """a clock ticks once"""
    return mix((0, struck(0.07, (2300, 1, 0.007), (3700, 0.5, 0.004), (980, 0.4, 0.01))))


@effect()
def ticking():
    """a clock: tick, tock, tick, tock"""
    stroke = lambda pitch: struck(0.08, (pitch, 1, 0.008), (pitch * 1.6, 0.5, 0.005), (pitch * 0.42, 0.5, 0.012))
    return mix(*[(place * 0.4, stroke(2300 if place % 2 == 0 else 1850)) for place in range(4)])


@effect()
def smash():
    """a jar breaks"""
    shards = [(at, glass_of(0.2, chance(2200, 4600)), chance(0.2, 0.8)) for at in np.sort(chance(0.02, 0.45, 14))]
    return mix((0, level(hit(0.14, 700, 9000, 0.018), 1.2)), (0, glass_of(0.3, 1800)), *shards)


@effect()
def glass():
    """two glasses clink"""
    return mix((0, glass_of(0.7, 2300)), (0.012, glass_of(0.7, 2740), 0.8))


@effect()
def crack():
    """an egg, a nut or a stone cracks"""
    return mix(*[(at, hit(0.04, 900, 7000, 0.006), gain) for at, gain in ((0, 1), (0.03, 0.5), (0.05, 0.7), (0.11, 0.4))], (0, struck(0.06, (700, 0.8, 0.01))))


@effect()
def woodBreak():
    """wood breaks"""
    return mix(*[(at, struck(0.08, (chance(300, 900), 1, 0.012), (chance(1000, 1800), 0.5, 0.006)), chance(0.5, 1)) for at in np.sort(chance(0, 0.2, 9))],
               (0, hit(0.15, 500, 6000, 0.02)))


@effect()
def stone():
    """a stone hits something"""
    return mix((0, level(struck(0.15, (190, 1, 0.025), (430, 0.8, 0.015), (1250, 0.4, 0.006)))), (0, level(hit(0.06, 500, 5000, 0.008), 0.6)))


@effect()
def metal():
    """metal rings: a sword, a pan"""
    return struck(0.8, (640, 0.7, 0.08), (1130, 1, 0.11), (1790, 0.8, 0.08), (2730, 0.6, 0.05), (4100, 0.4, 0.03))


@effect()
def sword():
    """a sword is drawn"""
    return mix((0, level(shape(breeze(0.3, [(0, 2200), (0.3, 6500)], 0.35), (0.2, 1), (0.3, 0)), 0.5)), (0.2, level(struck(0.7, (2900, 1, 0.1), (4300, 0.7, 0.07), (6100, 0.4, 0.04)), 0.5)))


@effect()
def hammer():
    """a hammer drives a nail"""
    stroke = lambda: mix((0, struck(0.16, (1450, 0.7, 0.02), (2350, 0.5, 0.014), (300, 0.8, 0.015))), (0, hit(0.03, 800, 7000, 0.004), 0.6))
    return mix((0, stroke()), (0.28, stroke()), (0.56, stroke()))


@effect()
def saw():
    """a saw goes to and fro"""
    stroke = lambda pitch: shape(breeze(0.2, [(0, pitch), (0.2, pitch * 1.3)], 0.45) * (0.6 + 0.4 * np.sign(np.sin(2 * np.pi * 75 * clock(0.2)))), (0.05, 1), (0.16, 0.9), (0.2, 0))
    return mix((0, stroke(1700)), (0.22, stroke(1200), 0.8), (0.44, stroke(1700)), (0.66, stroke(1200), 0.8))


@effect()
def cut():
    """scissors snip twice"""
    snip = lambda: mix((0, level(shape(breeze(0.07, [(0, 3000), (0.07, 6000)], 0.4), (0.05, 1), (0.07, 0)), 0.5)), (0.06, struck(0.06, (3600, 1, 0.008), (5200, 0.6, 0.006))))
    return mix((0, snip()), (0.2, snip()))


@effect()
def tear():
    """paper or cloth tears"""
    fibres = chance(0, 1, samples(0.42)) ** 5
    return shape(breeze(0.42, [(0, 1500), (0.42, 4500)], 0.8) * (0.25 + fibres), (0.03, 0.8), (0.35, 1), (0.42, 0))


@effect()
def scratch():
    """a scratch card is rubbed"""
    stroke = lambda: shape(noise(0.09, 1800, 8000) * (0.4 + chance(0, 1, samples(0.09)) ** 3), (0.03, 1), (0.09, 0))
    return mix(*[(place * 0.1, stroke(), 1 if place % 2 else 0.75) for place in range(4)])


@effect()
def write():
    """a pencil or chalk writes"""
    stroke = lambda seconds: shape(breeze(seconds, [(0, 2600), (seconds, 3600)], 0.4), (0.02, 1), (seconds, 0))
    return mix((0, stroke(0.1)), (0.13, stroke(0.07)), (0.23, stroke(0.16)), (0.42, struck(0.04, (1900, 0.15, 0.005))), (0.43, stroke(0.08)))


@effect()
def stamp():
    """a stamp comes down on paper"""
    return mix((0, level(struck(0.18, (130, 1, 0.025), (290, 0.7, 0.016)))), (0, level(hit(0.06, 400, 3500, 0.01), 0.6)))


@effect()
def books():
    """a pile of books or cards spreads out"""
    return mix(*[(place * 0.055, hit(0.06, 700, 4500, 0.012), 1 - 0.06 * place) for place in range(7)])


@effect()
def zipper():
    """a zip is pulled"""
    teeth = 0.5 + 0.5 * np.sign(np.sin(2 * np.pi * np.cumsum(np.interp(clock(0.3), (0, 0.3), (70, 190))) / 32000))
    return shape(breeze(0.3, [(0, 1600), (0.3, 4800)], 0.5) * teeth, (0.02, 0.7), (0.27, 1), (0.3, 0))


@effect()
def curtain():
    """cloth is drawn aside or thrown over"""
    return shape(breeze(0.4, [(0, 1100), (0.2, 2200), (0.4, 1000)], 0.8), (0.1, 1), (0.25, 0.6), (0.4, 0))


@effect()
def pull():
    """something tight is pulled out with a plop"""
    return mix((0, level(shape(tone(0.22, [(0, 260), (0.22, 480)], BRIGHT[:5]), (0.05, 0.6), (0.2, 1), (0.22, 0)), 0.5)), (0.21, drop(380, 0.1)))


@effect()
def water():
    """something falls into water"""
    splash = shape(breeze(0.6, [(0, 2600), (0.15, 1600), (0.6, 2400)], 0.9), (0.02, 1), (0.15, 0.5), (0.6, 0))
    return mix((0, level(splash)), *[(at, drop(chance(350, 900)), chance(0.2, 0.5)) for at in chance(0.05, 0.5, 9)])


@effect()
def pour():
    """water is poured"""
    bubbles = [(at, drop(pitch * chance(0.8, 1.2), 0.06), chance(0.3, 1)) for at, pitch in zip(np.linspace(0, 0.95, 42), np.linspace(420, 900, 42))]
    return shape(mix(*bubbles, (0, level(breeze(1.0, 1800, 0.7), 0.25))), (0.06, 1), (0.85, 1), (1.01, 0))


@effect()
def bubble():
    """bubbles rise"""
    return mix(*[(at, drop(pitch, 0.08), gain) for at, pitch, gain in ((0, 420, 0.8), (0.11, 560, 0.7), (0.19, 480, 1), (0.33, 700, 0.8), (0.42, 860, 0.6))])


@effect()
def drip():
    """a drop falls"""
    return room(mix((0, drop(900, 0.09)), (0.08, drop(1250, 0.06), 0.4)), 0.3)


@effect()
def rain():
    """it rains"""
    drops = [(at, hit(0.012, 2000, 9000, 0.003), chance(0.2, 1)) for at in chance(0, 1.4, 160)]
    return shape(mix((0, level(noise(1.45, 1200, 8000), 0.25)), *drops), (0.25, 1), (1.0, 1), (1.45, 0))


@effect()
def wind():
    """the wind howls"""
    gust = breeze(1.4, [(0, 450), (0.5, 950), (0.9, 650), (1.4, 400)], 0.25)
    return shape(gust, (0.4, 1), (0.9, 0.8), (1.4, 0))


@effect()
def thunder():
    """lightning strikes and thunder rolls"""
    roll = breeze(1.3, [(0, 500), (1.3, 160)], 0.9) * (0.6 + 0.4 * np.sin(2 * np.pi * 7 * clock(1.3)) * np.sin(2 * np.pi * 3.1 * clock(1.3)))
    return mix((0, level(hit(0.12, 1500, 9000, 0.015), 0.8)), (0.03, level(shape(roll, (0.02, 1), (0.4, 0.7), (1.3, 0)))))


@effect()
def electric():
    """sparks fly"""
    buzz = tone(0.5, 110, BRIGHT + (0.05,) * 12) * (chance(0, 1, samples(0.5)) > 0.25)
    gate = np.repeat(chance(0, 1, 25) > 0.4, samples(0.02))[:samples(0.5)]
    return mix((0, level(shape(buzz * gate, (0.01, 1), (0.4, 0.8), (0.5, 0)))), (0, level(crackle(0.5, 25), 0.5)))


@effect()
def fire():
    """a flame shoots up"""
    flame = shape(breeze(0.8, [(0, 400), (0.15, 1300), (0.8, 600)], 0.9), (0.08, 1), (0.3, 0.6), (0.8, 0))
    return mix((0, level(flame)), (0.1, level(shape(crackle(0.7, 18), (0.01, 1), (0.7, 0.2)), 0.35)))


@effect()
def match():
    """a match is struck"""
    return mix((0, level(shape(noise(0.14, 2500, 9000), (0.1, 1), (0.14, 0)), 0.6)), (0.12, level(shape(breeze(0.5, [(0, 3500), (0.5, 1200)], 0.8), (0.03, 1), (0.2, 0.4), (0.5, 0)))))


@effect()
def sizzle():
    """food fries in the pan"""
    return mix((0, level(shape(noise(1.0, 3000, 11000), (0.03, 1), (0.25, 0.5), (1.0, 0)), 0.6)), (0, level(crackle(0.9, 50), 0.6)))


@effect()
def firecrackers():
    """a string of firecrackers"""
    bang = lambda: mix((0, hit(0.07, 500, 8000, 0.009)), (0, struck(0.06, (chance(240, 420), 0.6, 0.012))))
    return room(mix(*[(at, bang(), chance(0.5, 1)) for at in np.cumsum(chance(0.04, 0.085, 20))]), 0.15)


@effect()
def ice():
    """something freezes"""
    return room(mix(*[(at, struck(0.2, (chance(3000, 6500), 1, 0.02)), chance(0.3, 1)) for at in np.sort(chance(0, 0.4, 16))], (0.42, chime(2637, 0.5, 0.06))), 0.2)


@effect()
def carHorn():
    """a car hoots twice"""
    hoot = lambda seconds: shape(mix((0, tone(seconds, 415, BRIGHT[:6])), (0, tone(seconds, 523, BRIGHT[:6]))), (0.015, 1), (seconds - 0.03, 1), (seconds, 0))
    return mix((0, hoot(0.16)), (0.24, hoot(0.32)))


@effect()
def engine():
    """a car drives off"""
    motor = tone(1.2, [(0, 55), (0.5, 110), (0.55, 85), (1.2, 150)], BRIGHT + (0.05,) * 6)
    return mix((0, level(shape(motor, (0.08, 0.9), (0.7, 1), (1.2, 0)))), (0, level(shape(breeze(1.2, [(0, 400), (1.2, 900)], 0.7), (0.1, 1), (1.2, 0)), 0.35)))


@effect()
def brake():
    """tyres squeal"""
    return shape(tone(0.55, [(0, 1250), (0.4, 1050), (0.55, 900)] , (1, 0.5, 0.3)) * (0.8 + 0.2 * chance(-1, 1, samples(0.55))), (0.03, 1), (0.4, 0.8), (0.55, 0))


@effect()
def siren():
    """a siren wails"""
    wail = 720 + 220 * np.sin(2 * np.pi * 1.6 * clock(1.25) - 1.5)
    return shape(tone(1.25, wail, ROUND), (0.06, 1), (1.1, 1), (1.25, 0))


@effect()
def bikeBell():
    """a bicycle bell"""
    return mix(*[(at, struck(0.6, (2350, 1, 0.09), (3160, 0.7, 0.07), (5400, 0.3, 0.03)), gain) for at, gain in ((0, 0.7), (0.06, 0.8), (0.12, 1))])


@effect()
def train():
    """a steam whistle"""
    pipes = mix(*[(0, tone(0.9, pitch, ROUND)) for pitch in (587, 740, 880)])
    return mix((0, level(shape(pipes, (0.08, 1), (0.7, 0.9), (0.9, 0)))), (0, level(shape(noise(0.9, 1500, 6000), (0.05, 1), (0.9, 0)), 0.15)))


@effect()
def machine():
    """a small machine works: shredder, fan, mixer"""
    hum = tone(0.9, [(0, 90), (0.15, 190), (0.8, 190), (0.9, 120)], BRIGHT)
    return shape(mix((0, level(hum)), (0, level(noise(0.9, 700, 4500), 0.3))), (0.1, 1), (0.75, 1), (0.9, 0))


@effect()
def ball():
    """a ball bounces"""
    bounce = lambda: mix((0, tone(0.12, [(0, 230), (0.12, 130)], (1, 0.5, 0.2)) * fading(0.12, 0.02)), (0, hit(0.02, 500, 3500, 0.004), 0.3))
    return mix(*[(at, bounce(), gain) for at, gain in ((0, 1), (0.32, 0.7), (0.54, 0.5), (0.69, 0.35))])


@effect()
def kick():
    """a ball is kicked"""
    return mix((0, level(tone(0.18, [(0, 300), (0.05, 140), (0.18, 90)], (1, 0.6, 0.3)) * fading(0.18, 0.03))), (0, level(hit(0.05, 500, 4500, 0.007), 0.6)))


@effect()
def roll():
    """dice or stones roll"""
    return mix(*[(at, struck(0.05, (chance(1300, 2200), 1, 0.006), (chance(600, 900), 0.6, 0.009)), gain)
                 for at, gain in zip((0, 0.06, 0.13, 0.19, 0.27, 0.36, 0.47, 0.6), (1, 0.7, 0.9, 0.6, 0.8, 0.6, 0.5, 0.4))])


@effect(longest=2.3)
def drumRoll():
    """a drum roll and a cymbal"""
    return mix((0, drum('snare', 'xxxxxxxxxxxxxxxx', 0.25, 58)), (1.0, drum('cymbal', 'X...', 0.25, 74), 0.7))


@effect()
def gong():
    """a gong"""
    return struck(1.5, (196, 1, 0.3), (293, 0.8, 0.25), (417, 0.7, 0.22), (566, 0.6, 0.16), (811, 0.4, 0.1), (1240, 0.25, 0.06))


@effect(longest=2.3)
def fanfare():
    """trumpets announce someone"""
    return together(0.22, ('trumpet', 'G/2G/2G/2z/2 c2 G/2 c/2 e4'), ('brass', 'E/2E/2E/2z/2 G2 E/2 G/2 c4'), ('timpani', 'C2 C2 z C4', -24))


@effect()
def flower():
    """a flower opens"""
    return together(0.16, ('harp', 'GBdg'), ('flute', 'z2 d/2g3'))


@effect()
def moneyOut():
    """banknotes and coins fly out"""
    notes = [(at, hit(0.05, 1500, 6000, 0.01), 0.4) for at in np.linspace(0, 0.6, 12)]
    return mix(*notes, *[(at, coin(chance(1500, 2300), 0.3), chance(0.3, 0.8)) for at in np.sort(chance(0, 0.65, 8))])
