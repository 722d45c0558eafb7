"""Tunes in ABC letters, turned into MIDI and played by fluidsynth."""
import re
import struct
import subprocess
import tempfile
from pathlib import Path

import numpy as np

import synth
from measure import music_loudness

SOUNDFONT = '/usr/share/sounds/sf2/FluidR3_GM.sf2'
TICKS = 480

INSTRUMENTS = {
    'celesta': 8,
    'glockenspiel': 9,
    'music box': 10,
    'vibraphone': 11,
    'marimba': 12,
    'xylophone': 13,
    'guitar': 24,
    'bass': 32,
    'pizzicato': 45,
    'harp': 46,
    'timpani': 47,
    'trumpet': 56,
    'muted trumpet': 59,
    'brass': 61,
    'clarinet': 71,
    'flute': 73,
    'recorder': 74,
    'whistle': 78,
    'tinkle': 112,
    'woodblock': 115,
    'drums': 0,
}
DRUMS = {
    'kick': 36,
    'snare': 38,
    'clap': 39,
    'hat': 42,
    'cymbal': 49,
    'tambourine': 54,
    'high block': 76,
    'low block': 77,
    'shaker': 82,
}
STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
CHORDS = {'': (0, 4, 7), 'm': (0, 3, 7), '7': (0, 4, 10), 'm7': (0, 3, 10), 'maj7': (0, 4, 11), '6': (0, 4, 9), 'sus': (0, 5, 7)}


class Track:
    """One instrument's notes (beat, beats held, MIDI key, stroke 0-127), and how loud it is beside the others, in dB."""

    def __init__(self, instrument, notes, beside=0, echo=40):
        self.instrument, self.notes, self.beside, self.echo = instrument, notes, beside, echo


def key_of(letter):
    """ABC writes middle C as C, the next octave as c, and moves further with , and '."""
    sharp = {'^': 1, '_': -1}.get(letter[0], 0)
    letter = letter.lstrip('^_')
    octave = 72 if letter[0].islower() else 60
    return octave + sharp + STEPS[letter[0].upper()] + 12 * (letter.count("'") - letter.count(','))


def tune(text, unit=0.5, start=0, up=0, loud=84, held=0.92):
    """Notes of an ABC line. A number after a letter multiplies the unit (half a beat), /2 divides it; z rests."""
    notes, beat = [], start
    for letters, times, parts in re.findall(r"(\[[^\]]*\]|[\^_]?[A-Ga-gz][,']*)(\d*)(?:/(\d+))?", text):
        length = unit * int(times or 1) / int(parts or 1)
        for letter in re.findall(r"[\^_]?[A-Ga-g][,']*", letters):
            accent = 8 if beat % 4 == 0 else 3 if beat % 2 == 0 else -6 if beat % 1 else 0
            notes.append((beat, length * held, key_of(letter) + up, loud + accent))
        beat += length
    return notes


def beats_of(text, unit=0.5):
    """How many beats an ABC line lasts."""
    found = re.findall(r"(?:\[[^\]]*\]|[\^_]?[A-Ga-gz][,']*)(\d*)(?:/(\d+))?", text)
    return sum(unit * int(times or 1) / int(parts or 1) for times, parts in found)


def chords(text, start=0, up=0, bar=4):
    """(beat, beats, root, steps) of a line such as "C | Am F": the chords of a bar share it evenly."""
    found = []
    for number, names in enumerate(text.split('|')):
        names = names.split()
        for place, name in enumerate(names):
            root, kind = re.match(r'([A-G][#b]?)(.*)', name).groups()
            step = up + STEPS[root[0]] + {'#': 1, 'b': -1}.get(root[1:], 0)
            found.append((start + bar * (number + place / len(names)), bar / len(names), step, CHORDS[kind]))
    return found


def strum(harmony, beats, low=57, loud=62, held=0.4, spread=0.018):
    """The chord on the given beats of each bar, in the closest position above `low`, its strings a moment apart."""
    notes = []
    for start, length, root, steps in harmony:
        keys = sorted((root + step - low) % 12 + low for step in steps)
        for beat in beats:
            at = start + (beat - start) % 4
            if start <= at < start + length:
                notes += [(at + place * spread, held, key, loud - 3 * place) for place, key in enumerate(keys)]
    return notes


def walk(harmony, pattern, low=36, loud=78):
    """A bass: `pattern` gives (beat of the bar, chord step 0-2, beats held)."""
    notes = []
    for start, length, root, steps in harmony:
        for beat, step, held in pattern:
            at = start + (beat - start) % 4
            if start <= at < start + length:
                notes.append((at, held, (root - low) % 12 + low + steps[step if beat else 0], loud + (6 if beat == 0 else 0)))
    return notes


def arpeggio(harmony, order, step=0.5, low=60, loud=60, held=0.45):
    """Broken chords; `order` lists chord notes (3 is the first one an octave up), '.' rests."""
    notes = []
    for start, length, root, steps in harmony:
        keys = sorted((root + interval - low) % 12 + low for interval in steps)
        keys += [key + 12 for key in keys]
        for place in range(int(length / step)):
            sign = order[int((start % 4) / step + place) % len(order)]
            if sign != '.':
                notes.append((start + place * step, held, keys[int(sign)], loud - (4 if place % 2 else 0)))
    return notes


def rhythm(drum, pattern, bars, start=0, loud=60):
    """A drum line for each bar: X loud, x soft, . silent; its length divides the bar."""
    step = 4 / len(pattern)
    return [
        (start + 4 * bar + place * step, 0.2, DRUMS[drum], loud + (14 if sign == 'X' else 0))
        for bar in range(bars)
        for place, sign in enumerate(pattern)
        if sign != '.'
    ]


def _number(value):
    """MIDI's numbers of seven bits a byte."""
    out = [value & 127]
    while value := value >> 7:
        out.insert(0, value & 127 | 128)
    return bytes(out)


def midi(track, beat_seconds, swing, loose):
    """A MIDI file. `swing` delays the notes between the beats, `loose` (seconds) is how far a player strays."""
    channel = 9 if track.instrument == 'drums' else 0
    events = [(0, 0, bytes([0xC0 | channel, INSTRUMENTS[track.instrument]])), (0, 0, bytes([0xB0 | channel, 91, track.echo]))]
    for beat, held, key, loud in track.notes:
        late = swing if 0.4 < beat % 1 < 0.6 else 0
        at = max(0, beat + late + synth.chance(-1, 1) * loose / beat_seconds)
        loud = int(np.clip(loud + synth.chance(-4, 4), 1, 127))
        start, end = int(at * TICKS), int((at + max(0.05, held)) * TICKS)
        events += [(start, 2, bytes([0x90 | channel, key, loud])), (end, 1, bytes([0x80 | channel, key, 0]))]
    events.sort(key=lambda event: event[:2])
    body, now = b'\x00\xff\x51\x03' + int(beat_seconds * 1e6).to_bytes(3, 'big'), 0
    for at, _, message in events:
        body += _number(at - now) + message
        now = at
    body += b'\x00\xff\x2f\x00'
    return b'MThd' + struct.pack('>IHHH', 6, 0, 1, TICKS) + b'MTrk' + struct.pack('>I', len(body)) + body


def solo(track, beat_seconds, swing, loose):
    """One track played with the soundfont; gives one channel of samples."""
    with tempfile.TemporaryDirectory() as folder:
        score, sound = Path(folder, 'score.mid'), Path(folder, 'sound.raw')
        score.write_bytes(midi(track, beat_seconds, swing, loose))
        subprocess.run(
            [
                'fluidsynth',
                '-ni',
                '-q',
                '-g',
                '0.5',
                '-r',
                str(synth.RATE),
                '-o',
                'synth.chorus.active=0',
                '-o',
                'synth.reverb.room-size=0.35',
                '-o',
                'synth.reverb.level=0.25',
                '-T',
                'raw',
                '-O',
                'float',
                '-F',
                str(sound),
                SOUNDFONT,
                str(score),
            ],
            check=True,
            capture_output=True,
        )
        return np.fromfile(sound, np.float32).reshape(-1, 2).mean(axis=1).astype(float)


def perform(tracks, beat_seconds=0.5, swing=0.0, loose=0.0):
    """Plays tracks together. Each is first brought to the same loudness: instruments differ by up to 30 dB."""
    parts = [(track, solo(track, beat_seconds, swing, loose)) for track in tracks]
    return synth.mix(
        *[(0, sound, 10 ** ((track.beside - 26 - music_loudness(sound, synth.RATE)) / 20)) for track, sound in parts]
    )


def play(instrument, text, beat=0.5, up=0, loud=92, held=0.92):
    """A short phrase on one instrument, for effects."""
    return synth.level(perform([Track(instrument, tune(text, up=up, loud=loud, held=held))], beat))


def together(beat, *parts):
    """Several instruments at once: (instrument, ABC text[, semitones up]). The first one leads."""
    return synth.level(
        perform(
            [
                Track(part[0], tune(part[1], up=part[2] if len(part) > 2 else 0, loud=92), -5 if place else 0)
                for place, part in enumerate(parts)
            ],
            beat,
        )
    )


def drum(name, pattern='X', beat=0.5, loud=90):
    return synth.level(perform([Track('drums', rhythm(name, pattern, 1, loud=loud))], beat))
