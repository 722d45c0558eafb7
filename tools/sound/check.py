"""Measures every clip as a browser decodes it, prints a table and fails on a fault."""
import re
import subprocess
import sys
from pathlib import Path

import numpy as np

from measure import effect_loudness, music_loudness, true_peak
from synth import RATE

SOUND = Path(__file__).parents[2] / 'src/sound'


def decode(file):
    command = ['ffmpeg', '-v', 'error', '-i', str(file), '-f', 'f32le', '-ar', str(RATE), '-ac', '1', '-']
    return np.frombuffer(subprocess.run(command, check=True, capture_output=True).stdout, np.float32).astype(float)


def decibels(value):
    return 20 * np.log10(max(value, 1e-6))


def quiet_ends(signal):
    """Seconds of silence before and after what is heard."""
    heard = np.flatnonzero(np.abs(signal) > 0.003)
    return (heard[0] / RATE, (len(signal) - heard[-1]) / RATE) if len(heard) else (9, 9)


def seam(signal, start, end):
    """How far the sound after the loop's end differs from the one after its start, against the sound itself, in dB."""
    start, end, size = int(start * RATE), int(end * RATE), int(0.06 * RATE)
    before, after = signal[start - size : start + size], signal[end - size : end + size]
    return decibels(np.sqrt(np.mean((before - after) ** 2)) / np.sqrt(np.mean(before**2)))


def faults_of_effect(signal, loud, peak, size):
    before, after = quiet_ends(signal)
    end = np.abs(signal[-32:]).max()
    jumps = np.abs(np.diff(signal, prepend=0, append=0))
    return [
        text
        for text, wrong in (
            (f'loudness {loud:.1f}', not -25 < loud < -16.5),
            (f'peak {peak:.1f}', peak > -1.5),
            (f'{before:.2f} s silence first', before > 0.03),
            (f'{after:.2f} s silence last', after > 0.2),
            (f'ends with a click {end:.2f}', end > 0.02),
            (f'starts with a click {jumps[0]:.2f}', jumps[0] > 0.1),
            (f'{len(signal) / RATE:.1f} s long', len(signal) > 2.6 * RATE),
            (f'{size / 1000:.0f} KB', size > 18000),
        )
        if wrong
    ]


def faults_of_loop(signal, loud, peak, size, loop):
    rest = len(signal) / RATE - loop[1]
    return [
        text
        for text, wrong in (
            (f'loudness {loud:.1f}', not -24 < loud < -19),
            (f'peak {peak:.1f}', peak > -1.5),
            (f'seam {seam(signal, *loop):.0f} dB', seam(signal, *loop) > -12),
            (f'only {rest:.2f} s after the loop', rest < 0.05),
            (f'{size / 1000:.0f} KB', size > 355000),
        )
        if wrong
    ]


def main():
    names = (SOUND / 'names.ts').read_text()
    effects = re.findall(r"^  '(\w+)', //", names, re.M)
    loops = {
        name: (float(start), float(end))
        for name, start, end in re.findall(r'(\w+): \{ loopStart: ([\d.]+), loopEnd: ([\d.]+) \}', names)
    }
    files = {file.stem for file in (SOUND / 'clips').iterdir()}
    named = {*effects, *loops}
    bad = [f'{name}: listed, but there is no file' for name in sorted(named - files)]
    bad += [f'{name}: a file that is not listed' for name in sorted(files - named)]
    print(f'{"clip":26}{"seconds":>8}{"LUFS":>7}{"peak":>7}{"first":>7}{"last":>7}{"KB":>6}')
    for name in sorted(files & named, key=str.lower):
        file = SOUND / 'clips' / f'{name}.mp3'
        signal, size = decode(file), file.stat().st_size
        loud, peak = (music_loudness if name in loops else effect_loudness)(signal, RATE), true_peak(signal)
        faults = (
            faults_of_loop(signal, loud, peak, size, loops[name]) if name in loops else faults_of_effect(signal, loud, peak, size)
        )
        first, last = quiet_ends(signal)
        print(f'{name:26}{len(signal) / RATE:8.2f}{loud:7.1f}{peak:7.1f}{first:7.2f}{last:7.2f}{size / 1000:6.1f}')
        bad += [f'{name}: {", ".join(faults)}'] if faults else []
    print(f'{len(files)} clips, {len(bad)} with faults', *bad, sep='\n')
    sys.exit(1 if bad else 0)


if __name__ == '__main__':
    main()
