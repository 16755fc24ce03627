"""Debian's best voice: festival reads a text and tells the sounds of it, hts_engine how a throat forms each of them.

What comes out is no sound yet. voice.py makes one of it, for whoever is to speak."""
import subprocess
import tempfile
from pathlib import Path

import numpy as np

VOICE = Path('/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice')
PACKAGES = 'festival festvox-us-slt-hts htsengine vorbis-tools'
COEFFICIENTS, WARPING, HIGHEST = 45, 0.45, 16000  # of its spectra, which reach up to so many Hz
PACE = 200  # steps a second

# He pauses wherever a text has a comma or a full stop.
BEGINNING = """(voice_cmu_us_slt_arctic_hts)
(Parameter.set 'Phrase_Method 'cart_tree)
(set! phrase_cart_tree simple_phrase_cart_tree)
"""
READING = """(let ((utt (Utterance Text "{text}")))
  (mapcar (lambda (step) (step utt))
    (list Initialize Text Token_POS Token POS Phrasify Word Pauses Intonation PostLex Duration Int_Targets))
  (hts_dump_feats utt hts_feats_list "{file}"))
"""


def read(texts, folder):
    """A file of sounds for each text. Festival takes longer to start than to read all of them."""
    files = {text: Path(folder) / f'{number}.lab' for number, text in enumerate(texts)}
    script = Path(folder) / 'read.scm'
    plain = {text: text.replace('!!', '!').replace('!', '.') for text in files}
    script.write_text(BEGINNING + ''.join(READING.format(text=plain[text], file=file) for text, file in files.items()))
    subprocess.run(['festival', '-b', script], check=True)
    return files


def form(sounds, pace):
    """What the throat does at every step: the cepstrum of its sound, and the logarithm of its pitch, or less than 0."""
    with tempfile.TemporaryDirectory() as folder:
        throat, pitch = Path(folder) / 'throat', Path(folder) / 'pitch'
        subprocess.run(['hts_engine', '-m', VOICE, '-r', str(pace), '-om', throat, '-of', pitch, sounds], check=True)
        cepstra, heights = (np.fromfile(file, '<f4').astype(float) for file in (throat, pitch))
        return cepstra.reshape(-1, COEFFICIENTS), heights
