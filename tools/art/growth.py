"""The growth missions: a sign and a picture for each season, and the pictures that explain a mission in three steps."""
from ballpark import AFTERNOON, NIGHT
from icons import icon
from lettering import width, words
from palette import CHALK, GRASS, INK, LAMP, MIST, NIGHT_DEEP, OUTLINE, PANEL, SKY, mix
from pen import circle, clip, document, glow, gradient, place, rect, shadow
from pictures import CLUBS, card, fan, pack, park, person


def _framed(wide, high, *drawing):
    edge = rect(1, 1, wide - 2, high - 2, 'none', 11, stroke='#4A6A80', stroke_width=2)
    return document(wide, high, clip(''.join(drawing), rect(0, 0, wide, high, '#FFF', 12)), edge)


def seasons():
    def picture(light, *over):
        veil = rect(0, 0, 256, 160, gradient((0, NIGHT_DEEP, 0), (1, NIGHT_DEEP, 0.5)))
        return _framed(256, 160, place(park(light), -14, 0, 160 / 720), veil, *over)

    return {
        'first-day-sign': document(24, 24, icon('ball')),
        'first-day': picture(AFTERNOON, place(person(CLUBS[0], 2, 'helmet'), 48, 0, 0.78)),
        'your-club-sign': document(24, 24, icon('cap')),
        'the-league-sign': document(24, 24, icon('podium')),
        'the-league': picture(NIGHT, place(person(CLUBS[1], 3, 'helmet'), 16, 8, 0.74), place(person(CLUBS[4], 5, 'cap'), 112, 0, 0.78)),
        'the-market-sign': document(24, 24, icon('trade')),
        'the-market': picture(AFTERNOON, fan([card(grade, CLUBS[grade], 2) for grade in (2, 6, 1)], 128, 80, 0.46, 10, 130)),
        'the-cups-sign': document(24, 24, icon('trophy')),
        'the-cups': picture(NIGHT, place(person(CLUBS[2], 2, 'cap'), 20, 2, 0.76), place(person(CLUBS[7], 4, 'helmet'), 112, 8, 0.74)),
        'every-day-sign': document(24, 24, icon('calendar')),
        'every-day': picture(NIGHT, place(person(CLUBS[5], 5, 'cap'), 48, 0, 0.78)),
        'your-club': picture(NIGHT, fan([card(grade, CLUBS[grade], 4) for grade in (3, 5, 4)], 128, 80, 0.46, 10, 130)),
    }


# What a step shows lies around 0, 0, within 200 by 160.


def _sign(name, colour=SKY):
    disc = circle(0, 0, 66, colour) + circle(0, 0, 60, mix(colour, NIGHT_DEEP, 0.76))
    return shadow(disc + icon(name, 0, 0, 76, colour), 5, 5, 0.5)


def _button(label):
    face = rect(-88, -25, 176, 54, '#D98718', 10) + rect(-88, -28, 176, 54, gradient((0, '#FFCB70'), (1, LAMP)), 10)
    return shadow(face + words(label, 0, -1, 28, INK, 0.5), 4, 5, 0.5) + shadow(icon('touch', 66, 40, 60, CHALK), 2, 2, 0.8)


def _cards(*grades):
    return fan([card(grade, CLUBS[grade], 4) for grade in grades], 0, 8, 0.48, 9, 104)


def _pack():
    drawing = pack(3)
    return place(drawing[drawing.index('>') + 1 : drawing.rindex('</svg>')].split('</defs>')[-1], -62, -80, 0.78)


def _steps(*steps):
    """Each is a drawing and two lines of words."""
    drawn = [place(park(NIGHT), 0, -70, 840 / 1280), rect(0, 0, 840, 320, NIGHT_DEEP, fill_opacity=0.55)]
    for i, (drawing, first, second) in enumerate(steps):
        x = 144 + 276 * i
        assert width(first, 30) < 228 and width(second, 22) < 228, first
        drawn += [
            rect(x - 122, 20, 244, 280, PANEL, 14, fill_opacity=0.92, stroke='#2F4C60'),
            circle(x, 122, 116, glow((0, SKY, 0.16), (1, SKY, 0))),
            place(drawing, x, 122),
            circle(x - 96, 46, 16, LAMP) + words(str(i + 1), x - 96, 46, 24, INK),
            words(first, x, 238, 30, CHALK, 0.5),
            words(second, x, 270, 22, MIST, 0.5),
            icon('next', x + 138, 160, 24, OUTLINE) if i < len(steps) - 1 else '',
        ]
    return _framed(840, 320, *drawn)


def explanations():
    return {
        'quick-match': _steps(
            (_sign('jersey'), 'CHOOSE TWO TEAMS', 'AND HOW MANY INNINGS'),
            (_button('PLAY BALL'), 'TAKE THE FIELD', 'ONE INNING WILL DO'),
            (_sign('scoreboard', GRASS), 'PLAY TO THE END', 'WIN OR LOSE, IT COUNTS'),
        ),
        'hit': _steps(
            (_sign('eye'), 'WATCH THE BALL', 'FROM THE HAND OF THE PITCHER'),
            (_sign('zone'), 'WAIT FOR A STRIKE', 'LET THE WIDE ONES GO BY'),
            (_sign('swing', GRASS), 'SWING ON TIME', 'AS THE TWO RINGS MEET'),
        ),
        'strikeout': _steps(
            (_sign('pitch'), 'CHOOSE A PITCH', 'MIX THE FAST AND THE SLOW'),
            (_sign('target'), 'AIM AT THE CORNERS', 'THE MIDDLE GETS HIT'),
            (_sign('glove', GRASS), 'STRIKE THREE', 'TEMPT HIM OUTSIDE THE ZONE'),
        ),
        'shop': _steps(
            (_sign('shop'), 'LOOK AROUND', 'CLICK WHAT YOU LIKE'),
            (_button('BUY'), 'BUY IT', 'WITH GOLD OR WITH GEMS'),
            (_sign('box', GRASS), 'IT IS YOURS', 'ANYTHING COUNTS'),
        ),
        'gift': _steps(
            (_sign('user-add'), 'FIND A FRIEND', 'ACCEPT ONE WHO HAS ASKED'),
            (_sign('gift'), 'SEND A GIFT', 'IT COSTS YOU NOTHING'),
            (_sign('calendar', GRASS), 'AGAIN TOMORROW', 'ONE GIFT A DAY FOR EACH'),
        ),
        'pack': _steps(
            (_pack(), 'CHOOSE A PACK', 'BUY ONE, OR USE ONE YOU OWN'),
            (_sign('touch'), 'TEAR IT OPEN', 'A CLICK IS ENOUGH'),
            (_cards(3, 5, 4), 'MEET YOUR PLAYERS', 'THEY JOIN YOUR CLUB'),
        ),
        'lineup': _steps(
            (_cards(2), 'CLICK A PLAYER', 'RIGHT-CLICK FOR HIS DETAILS'),
            (_cards(2, 3), 'CLICK ANOTHER', 'IN THE LINEUP OR THE FARM'),
            (_sign('swap', GRASS), 'THEY CHANGE PLACES', 'WATCH THE TEAM OVERALL'),
        ),
        'train': _steps(
            (_cards(3), 'CHOOSE A PLAYER', 'ONE YOU MEAN TO KEEP'),
            (_sign('dumbbell'), 'FILL HIS EXPERIENCE', 'WITH TRAINING POINTS'),
            (_button('TRAIN'), 'TRAIN HIM', 'HIS RATINGS GROW FOR GOOD'),
        ),
        'staff': _steps(
            (_sign('whistle'), 'CHOOSE A JOB', 'EACH HELPS IN ITS OWN WAY'),
            (_button('HIRE'), 'HIRE SOMEBODY', 'THE BETTER, THE DEARER'),
            (_sign('clock', GRASS), 'HE IS ON DUTY', 'UNTIL HIS CONTRACT ENDS'),
        ),
        'season': _steps(
            (_sign('calendar'), 'START A SEASON', 'THE FIRST IS A SHORT ONE'),
            (_button('PLAY BALL'), 'PLAY YOUR GAME', 'BY HAND, WATCHED OR QUICK'),
            (_sign('trophy', GRASS), 'GO FOR THE TITLE', 'THE BEST FIVE PLAY FOR IT'),
        ),
        'ladder': _steps(
            (_sign('film'), 'FIVE MATCHES', 'AGAINST EVER STRONGER CLUBS'),
            (_sign('medal'), 'YOUR FIRST GRADE', 'EACH WIN LIFTS IT'),
            (_sign('podium', GRASS), 'THE LADDER IS YOURS', 'A REWARD WAITS EVERY WEEK'),
        ),
        'auction-bid': _steps(
            (_sign('search'), 'FIND A PLAYER', 'BY NAME, TEAM OR POSITION'),
            (_button('BID'), 'SAY YOUR PRICE', 'NOBODY ELSE SEES IT'),
            (_sign('mail', GRASS), 'HE IS YOURS', 'OR YOUR GOLD COMES BACK'),
        ),
        'auction-offer': _steps(
            (_cards(2), 'CHOOSE A CARD', 'ONE THAT YOU CAN SPARE'),
            (_button('OFFER'), 'NAME YOUR PRICE', 'FIXED, OR FOR BIDS TO BEAT'),
            (_sign('price', GRASS), 'TAKE YOUR GOLD', 'ONCE THE SALE IS OVER'),
        ),
        'cup': _steps(
            (_sign('search'), 'FIND A CUP', 'OR OPEN ONE OF YOUR OWN'),
            (_button('READY'), 'WIN YOUR MATCH', 'WHOEVER LOSES IS OUT'),
            (_sign('trophy', GRASS), 'LIFT THE TROPHY', 'THE BEST ARE PAID BY MAIL'),
        ),
        'ranker': _steps(
            (_sign('calendar'), 'WHO IS IT TODAY?', 'A NEW RANKER EACH MORNING'),
            (_button('PLAY'), 'BEAT HIS TEAM', 'THREE TIMES A DAY FOR FREE'),
            (_sign('podium', GRASS), 'REACH THE GOAL', 'TOGETHER WITH ALL OTHERS'),
        ),
        'call': _steps(
            (_sign('scoreboard'), 'LOOK AT THE GAMES', 'FIVE EACH DAY BUT MONDAY'),
            (_button('SEND'), 'CALL THE WINNERS', 'BEFORE THE FIRST PITCH'),
            (_sign('mail', GRASS), 'PAID AT MIDNIGHT', 'IF EVERY CALL IS RIGHT'),
        ),
        'deck': _steps(
            (_cards(2, 3, 4), 'PLAYERS WHO BELONG', 'OF ONE TEAM OR ONE KIND'),
            (_sign('cards'), 'PUT ON A DECK', 'THAT YOUR LINEUP FULFILS'),
            (_sign('upgrade', GRASS), 'THEY PLAY BETTER', 'IN EVERY MATCH'),
        ),
    }
