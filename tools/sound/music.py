"""The game's music: old tunes and our own, for a few wooden, plucked and softly blown instruments."""
from registry import loop
from score import Track, arpeggio, beats_of, chords, perform, rhythm, strum, tune, walk
from synth import level, mix, room, shape, voice

# A calm bass on the first and third beat, and one that steps a little.
TWO_STEPS = ((0, 0, 0.9), (2, 2, 0.8))
LIGHT_STEPS = ((0, 0, 0.8), (1.5, 0, 0.3), (2, 2, 0.8))


def checked(text, bars):
    """A tune that does not fill its bars would drift away from its chords."""
    assert beats_of(text) == bars * 4, f'{beats_of(text)} beats in {bars} bars: {text}'
    return text


@loop()
def classBg():
    """music of the home screen and the chapter list: the old song of the jasmine flower"""
    beat, bars, up = 0.52, 14, 7
    song = checked(
        'E2EG AccA | G2GA G4 | E2EG AccA | G2GA G4 | G2G2 G2EG | A2A2 G4 | E2DE G2ED | C2CD C4 |'
        'EDCE D3E | G2Ac G4 | D2EG DECA, | G,4 A,2C2 | D3E CDCA, | G,6 z2',
        bars,
    )
    answer = checked('z8 | z4 z2ga | z8 | z4 gage | z8 | z4 z2eg | z8 | z4 cdeg | z8 | z4 z2ga | z8 | z8 | z8 | z2DG Bdg2', bars)
    harmony = 'C Am | C | C F | C | C | F C | C G | C | Am G | C | G Am | C Am | Dm Am | G'
    first, second = chords(harmony, 0, up), chords(harmony, bars * 4, up)
    return (
        perform(
            [
                Track('marimba', tune(song, up=up, loud=84)),
                Track('recorder', tune(song, start=bars * 4, up=up, loud=70, held=0.86), -1.5, 60),
                Track('glockenspiel', tune(answer, up=up, loud=56) + tune(answer, start=bars * 4, up=up, loud=50), -9, 70),
                Track('guitar', arpeggio(first, '0.1.2.1.', low=55, loud=64) + strum(second, (1, 3), low=55, loud=60), -7),
                Track('pizzicato', walk(first, TWO_STEPS, 43, 70) + walk(second, LIGHT_STEPS, 43, 72), -4),
                Track(
                    'drums',
                    rhythm('shaker', '..x...x.', bars, bars * 4, 64) + rhythm('high block', '......x.', bars, bars * 4, 44),
                    -24,
                ),
            ],
            beat,
            loose=0.008,
        ),
        bars * 8 * beat,
    )


@loop()
def movra_dasp_game_bgmusic():
    """music of the puzzles: a tune of our own that leaves room to think"""
    beat, up = 0.52, 5
    verse = checked('G2EG A2G2 | c2AG E4 | G2EG A2c2 | d2cA G4 | e2dc d2A2 | c2AG E2G2 | A2cA GED2 | C4 z4', 8)
    echo = checked('z8 | z4 z2eg | z8 | z4 z2gd | z8 | z8 | z8 | z2EG c2g2', 8)
    middle = checked('A2zc e2d2 | cdcA G4 | A2zc e2g2 | e4 z4 | g2ze d2c2 | d2zc A2G2 | A2c2 d2e2 | d4 z4', 8)
    question = checked('G2E2 z4 | A2F2 z4 | G2E2 z4 | D2E2 G4', 4)
    reply = checked("z4 c'2g2 | z4 c'2a2 | z4 g2e2 | z8", 4)
    verse_chords = 'C | Am | C F | Dm G | C Dm | F C | F G | C'
    first, second = chords(verse_chords, 0, up), chords(verse_chords, 32, up)
    third = chords('Am | F C | Am C | Am | C Dm | Dm F | F G | G', 64, up)
    last = chords('C | F | C | G', 96, up)
    return (
        perform(
            [
                Track('marimba', tune(verse, up=up, loud=82)),
                Track('marimba', tune(echo, start=32, up=up, loud=60) + arpeggio(third, '0.2.1.2.', low=72, loud=56), -9, 50),
                Track('guitar', tune(verse, start=32, up=up, loud=84), -0.5, 50),
                Track('clarinet', tune(middle, start=64, up=up - 12, loud=66, held=0.85), -2.5, 60),
                Track('glockenspiel', tune(echo, up=up, loud=54) + tune(reply, start=96, up=up, loud=64), -5.5, 70),
                Track(
                    'guitar', strum(first, (1, 3), 55, 62) + strum(second, (1, 2.5, 3), 55, 58) + strum(third, (2,), 55, 54), -7
                ),
                Track(
                    'pizzicato',
                    walk(first, TWO_STEPS, 41, 70) + walk(second, LIGHT_STEPS, 41, 72) + walk(third, TWO_STEPS, 41, 66),
                    -4,
                ),
                Track('pizzicato', tune(question, start=96, up=up, loud=80, held=0.5) + walk(last, ((0, 0, 0.8),), 41, 70), -1.5),
                Track(
                    'drums',
                    rhythm('shaker', '..x...x.', 8, 32, 64)
                    + rhythm('low block', '....x...', 8, 32, 44)
                    + rhythm('high block', 'x.....x.', 4, 96, 50),
                    -24,
                ),
            ],
            beat,
            swing=0.07,
            loose=0.008,
        ),
        112 * beat,
    )


@loop()
def movra_dasp_gamepass():
    """music of a finished chapter: Beethoven's song of joy"""
    beat, bars, up = 0.44, 16, 5
    song = checked(
        'E2E2F2G2 | G2F2E2D2 | C2C2D2E2 | E3DD4 | E2E2F2G2 | G2F2E2D2 | C2C2D2E2 | D3CC4 |'
        'D2D2E2C2 | D2EFE2C2 | D2EFE2D2 | C2D2G,2E4 E2F2G2 | G2F2E2D2 | C2C2D2E2 | D3CC4',
        bars,
    )
    bells = checked(
        'z8 | z8 | z8 | z4 gbd\'2 | z8 | z8 | z8 | z4 egc\'2 | z8 | z8 | z8 | z8 | z2e2f2g2 | g2f2e2d2 | c2c2d2e2 | d3cc4', bars
    )
    harmony = chords('C G | G C | Am G | C G | C G | G C | Am G | G C | G C | G C | G E7 | Am G | C G | G C | Am G | G C', 0, up)
    return (
        perform(
            [
                Track('marimba', tune(song, up=up, loud=86)),
                Track('glockenspiel', tune(bells, up=up, loud=60), -7, 70),
                Track('guitar', strum(harmony, (1, 1.5, 3), 55, 62), -7),
                Track('pizzicato', walk(harmony, LIGHT_STEPS, 41, 76), -4),
                Track('flute', tune(song[song.index('D2D2E2C2') :], start=32, up=up + 12, loud=62, held=0.85), -8, 60),
                Track('drums', rhythm('shaker', '..x...x.', bars, 0, 64) + rhythm('tambourine', '......x.', 8, 32, 44), -23),
            ],
            beat,
            loose=0.007,
        ),
        bars * 4 * beat,
    )


@loop(-20)
def singingLoop():
    """a pupil who never stops singing"""
    beat = 0.25
    line = (
        (0, 2, 392, 'ma'),
        (2, 2, 440, 'la'),
        (4, 2, 523, 'o'),
        (6, 2, 440, 'a'),
        (8, 3, 392, 'ia'),
        (11, 1, 330, 'a'),
        (12, 4, 294, 'ao'),
        (16, 2, 330, 'ma'),
        (18, 2, 392, 'a'),
        (20, 2, 440, 'i'),
        (22, 2, 392, 'a'),
        (24, 3, 330, 'oa'),
        (27, 1, 294, 'a'),
        (28, 3, 262, 'au'),
    )
    sung = mix(
        *[
            (
                at * beat,
                shape(
                    voice(
                        length * beat,
                        [(0, pitch * 0.94), (0.06, pitch), (length * beat, pitch)],
                        vowels.replace('l', 'e'),
                        wobble=0.02,
                    ),
                    (0.04, 1),
                    (length * beat * 0.8, 0.8),
                    (length * beat, 0),
                ),
            )
            for at, length, pitch, vowels in line
        ]
    )
    band = perform([Track('guitar', strum(chords('C | F G | C | G C'), (0, 1, 2, 3), 55, 70))], beat * 2)
    return mix((0, level(room(sung, 0.25))), (0, level(band, 0.5))), 32 * beat
