"""Debian's speech synthesiser, as a library: its program takes longer to start than to say a line."""
import ctypes as c
from functools import cache

import numpy as np


class Wave(c.Structure):
    _fields_ = [
        ('type', c.c_char_p),
        ('rate', c.c_int),
        ('count', c.c_int),
        ('channels', c.c_int),
        ('samples', c.POINTER(c.c_short)),
    ]


class Speaker(c.Structure):
    _fields_ = [('name', c.c_char_p), ('features', c.c_void_p)]


@cache
def library():
    flite = c.CDLL('libflite.so.1')
    flite.flite_init()
    flite.flite_text_to_wave.restype = c.POINTER(Wave)
    return flite


@cache
def speaker(name):
    register = getattr(c.CDLL(f'libflite_cmu_us_{name}.so.1'), f'register_cmu_us_{name}')
    register.restype = c.POINTER(Speaker)
    return register(None)


def say(voice, text, stretch):
    """Samples from -1 to 1, 16,000 a second."""
    flite, who = library(), speaker(voice)
    flite.flite_feat_set_float(c.c_void_p(who.contents.features), b'duration_stretch', c.c_float(stretch))
    c.CDLL(None).srand(1)  # the hiss of a line doesn't depend on what was said before it
    wave = flite.flite_text_to_wave(text.encode(), who)
    samples = np.ctypeslib.as_array(wave.contents.samples, (wave.contents.count,)) / 32768
    flite.delete_wave(wave)
    return samples
