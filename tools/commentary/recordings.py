"""Where the recordings lie, and who made them."""
import subprocess

from script import HERE

SOUNDS = HERE.parents[1] / 'content/Sound/Commentary'
MACHINE = 'a machine'


def recordings(script, pair):
    """Each file of a pair, with who speaks and what he says."""
    return {SOUNDS / f'{pair}/{who}/{name}.ogg': (who, text) for name, (who, text) in script.lines.items()}


def write(file, wav, quality, title, artist):
    file.parent.mkdir(parents=True, exist_ok=True)
    command = ['oggenc', '-Q', '-q', str(quality), '--serial', '1', '-t', title, '-a', artist, '-o', file, '-']
    subprocess.run(command, input=wav, check=True)


def is_by_machine(file, title=''):
    """What a person has recorded never is, whatever he recorded it with."""
    head = file.read_bytes()[:1000]
    return f'artist={MACHINE}'.encode() in head and f'title={title}'.encode() in head
