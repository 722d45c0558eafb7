"""Makes every clip of src/sound/clips and the list src/sound/names.ts; names on the command line make only those clips."""
import re
import subprocess
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import numpy as np

import effects  # noqa: F401
import music  # noqa: F401
from measure import effect_loudness, music_loudness
from registry import EFFECTS, LOOPS
from synth import RATE, between, samples, seed

SOUND = Path(__file__).parents[2] / 'src/sound'
# A loop's file also holds a little of what comes before and after it, so that a decoder that adds or drops
# some milliseconds at the ends still jumps between two equal places.
LEAD = 0.1
# The encoder makes everything a little softer.
LAME_GAIN = 1 / 0.95


def trimmed(signal, longest):
    """Without silence at the ends, and fading so softly there that nothing clicks."""
    heard = np.flatnonzero(np.abs(signal) > np.abs(signal).max() * 0.01)
    whole = signal[max(0, heard[0] - 16) : heard[-1] + samples(0.03)]
    signal = whole[: samples(longest)].copy()
    start, end = samples(0.0015), min(samples(0.3 if len(whole) > len(signal) else 0.05), len(signal) // 4)
    signal[:start] *= np.linspace(0, 1, start)
    signal[-end:] *= np.linspace(1, 0, end) ** 2
    return signal


def softened(signal, knee=0.45, ceiling=0.72):
    """Bends single high points down instead of cutting them off."""
    over = np.maximum(np.abs(signal) - knee, 0)
    return np.sign(signal) * (np.minimum(np.abs(signal), knee) + (ceiling - knee) * np.tanh(over / (ceiling - knee)))


def at_loudness(signal, target, loudness):
    for _ in range(4):
        signal = softened(signal * 10 ** (min(12, target - loudness(signal, RATE)) / 20))
    return signal


def encode(name, signal, rate):
    """MP3 in one channel: every browser decodes it."""
    subprocess.run(
        [
            'ffmpeg',
            '-v',
            'error',
            '-y',
            '-f',
            'f32le',
            '-ar',
            str(RATE),
            '-ac',
            '1',
            '-i',
            '-',
            '-map_metadata',
            '-1',
            '-fflags',
            '+bitexact',
            '-flags:a',
            '+bitexact',
            '-id3v2_version',
            '0',
            '-c:a',
            'libmp3lame',
            '-compression_level',
            '0',
            '-b:a',
            rate,
            str(SOUND / 'clips' / f'{name}.mp3'),
        ],
        input=(signal * LAME_GAIN).astype(np.float32).tobytes(),
        check=True,
    )


def make_effect(name):
    make, loud, longest = EFFECTS[name]
    seed(name)
    signal = make()
    signal = between(signal / np.abs(signal).max(), 70, 13500)
    encode(name, at_loudness(trimmed(signal, longest), loud, effect_loudness), '56k')


def make_loop(name):
    """Lays the echoes after the end over the beginning, as they would sound the second time round."""
    make, loud = LOOPS[name]
    seed(name)
    signal, seconds = make()
    length, lead = samples(seconds), samples(LEAD)
    rounds = np.pad(signal, (0, -len(signal) % length)).reshape(-1, length).sum(axis=0)
    twice = between(np.concatenate([rounds, rounds]), 60, 13500)[length:]
    twice = at_loudness(twice / np.abs(twice).max() * 0.3, loud, music_loudness)
    encode(name, np.concatenate([twice[-lead:], twice, twice[:lead]]), '48k')
    return name, round(seconds, 3)


def listed_lengths():
    """Of the loops, as the list has them."""
    ends = re.findall(r'(\w+): \{ loopStart: [\d.]+, loopEnd: ([\d.]+)', (SOUND / 'names.ts').read_text())
    return {name: float(end) - LEAD for name, end in ends}


def write_names(lengths):
    says = lambda function: function.__doc__.strip()
    lines = ['/** The clips by name, with what is heard; written by `npm run sound`. */', 'export const effects = [']
    lines += [f"  '{name}', // {says(make)}" for name, (make, *_) in sorted(EFFECTS.items(), key=lambda item: item[0].lower())]
    lines += [
        '] as const',
        '',
        '/** Endless pieces: play from loopStart and jump back there from loopEnd (seconds). */',
        'export const loops = {',
    ]
    for name, seconds in lengths.items():
        lines += [f'  /** {says(LOOPS[name][0])} */', f'  {name}: {{ loopStart: {LEAD}, loopEnd: {round(LEAD + seconds, 3)} }},']
    (SOUND / 'names.ts').write_text('\n'.join([*lines, '} as const', '']))


def main():
    wanted = sys.argv[1:] or [*EFFECTS, *LOOPS]
    if unknown := {*wanted} - {*EFFECTS, *LOOPS}:
        sys.exit(f'No program makes {", ".join(sorted(unknown))}.')
    (SOUND / 'clips').mkdir(exist_ok=True)
    with ProcessPoolExecutor() as workers:
        loops = workers.map(make_loop, [name for name in LOOPS if name in wanted])
        jobs = {name: workers.submit(make_effect, name) for name in wanted if name in EFFECTS}
        for name, job in jobs.items():
            if job.exception():
                sys.exit(f'{name}: {job.exception()!r}')
        lengths = {**listed_lengths(), **dict(loops)}
    write_names({name: lengths[name] for name in LOOPS if name in lengths})


if __name__ == '__main__':
    main()
