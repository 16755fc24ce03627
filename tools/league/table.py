"""How a table is written."""

POSITIONS = {'1B': 'FB', '2B': 'SB', '3B': 'TB'}  # that the game calls otherwise


def table(head, rows):
    """`head` names the columns and what they hold: 'cardTID:id name:text'."""
    columns = [column.split(':', 1) for column in head.split()]
    lines = [[column[0] for column in columns], [column[1] for column in columns], *rows]
    return '\n'.join(','.join(map(str, line)) for line in lines) + '\n'


def cell(words):
    """The game writes this comma with a blank after it."""
    return words.replace(', ', '，')
