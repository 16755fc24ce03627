"""Sound as the game reads it."""
import struct
import subprocess

import numpy as np

import dsp


def wav(samples):
    samples = np.clip(np.round(samples * 32767), -32768, 32767).astype('<i2')
    channels = 1 if samples.ndim == 1 else samples.shape[1]
    data = samples.tobytes()
    head = struct.pack(
        '<4sI4s4sIHHIIHH4sI',
        b'RIFF',
        36 + len(data),
        b'WAVE',
        b'fmt ',
        16,
        1,
        channels,
        dsp.RATE,
        dsp.RATE * channels * 2,
        channels * 2,
        16,
        b'data',
        len(data),
    )
    return head + data


def ogg(samples):
    command = ['oggenc', '-Q', '-q', '4', '--serial', '1', '-o', '-', '-']
    return subprocess.run(command, input=wav(samples), stdout=subprocess.PIPE, check=True).stdout
