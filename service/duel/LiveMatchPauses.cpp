// A side takes time to change its players. Both games stop for it, and go on with the next pitch.
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "service/duel/LiveMatch.h"

namespace Service::Duel {
void LiveMatch::OnPause(Side side, const Net::N_MATCH_PAUSE& asked) {
    using enum MatchStatus;
    Side whose = asked.isAway ? away : home;
    // Who decides for both sides ends the pause that there is.
    if (!asked.isPause && !seats[whose].isPausing) whose = Other(whose);
    Seat& seat = seats[whose];
    const bool decides = Decides(side, whose);
    if (!asked.isPause) {
        if (decides && seat.isPausing) {
            seat.isPausing = false;
            EndPause();
        }
        return;
    }
    const bool isBetweenPitches = !isResting && (step == BatterAdmission || step == Prepare2Throw || step == Pause);
    // The computer has its pauses for nothing, and so has who joins one.
    const bool isUsedUp = asked.isDecrease || (step != Pause && seat.isPlaying());
    if (!decides || !isBetweenPitches || (isUsedUp && seat.pausesLeft == 0))
        return Tell(side, Net::E_MATCH_PLAYER_CHANGE{Net::E_MATCH_PLAYER_CHANGE::Over, whose == away});
    seat.pausesLeft -= isUsedUp;
    seat.isPausing = seat.hasPaused = true;
    if (step != Pause) Begin(Pause);
    TellBoth(Net::E_MATCH_PAUSE{seats[home].isPausing, seats[away].isPausing, seats[home].pausesLeft,
                                seats[away].pausesLeft});
}

void LiveMatch::OnPlayerChange(Side side, const Net::N_MATCH_PLAYER_CHANGE& asked) {
    const Side whose = asked.isAway ? away : home;
    if (!seats[whose].isPausing || !Decides(side, whose)) return;
    if (!book.Change(whose, asked.changes)) {
        seats[whose].isPausing = false;
        return EndPause();
    }
    if (keepBook) keepBook();
    // His game ends the pause once it has made them.
    TellBoth(Net::E_MATCH_PLAYER_CHANGE{Net::E_MATCH_PLAYER_CHANGE::List, asked.isAway, asked.changes});
}

void LiveMatch::EndPause() {
    if (seats[home].isPausing || seats[away].isPausing) return;
    Begin(MatchStatus::ChangePlayerComplete);
    for (Side side : {away, home}) {
        if (!seats[side].hasPaused) continue;
        seats[side].hasPaused = false;
        TellBoth(Net::E_MATCH_PLAYER_CHANGE{Net::E_MATCH_PLAYER_CHANGE::Over, side == away});
    }
}

// Nobody may walk the whole order: until the half ends his side plays by itself then. As the turn ends, his game says
// how many are left.
void LiveMatch::WarnOfWalks() {
    const Side pitching = book.fielding();
    if (book.walksInARow != toldWalks && seats[pitching].isPlaying())
        Tell(pitching, Net::E_BM_USER_OUT{false, uint8_t(book.walksInARow)});
}

void LiveMatch::PunishWalks() {
    const int limit = GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::StraightBB);
    const bool isNews = toldWalks != book.walksInARow;
    toldWalks = book.walksInARow;
    Seat& pitching = seats[book.fielding()];
    if (!isNews || book.walksInARow < limit || !pitching.isPlaying()) return;
    pitching.isPunished = true;
    TellBoth(Net::E_BM_USER_OUT{true, uint8_t(book.walksInARow)});
}

void LiveMatch::ForgiveWalks() {
    toldWalks = 0;
    Seat& pitching = seats[book.fielding()];
    if (!pitching.isPunished) return;
    pitching.isPunished = false;
    Tell(book.fielding(), Net::E_BM_USER_OUT{false, 0});
}
}  // namespace Service::Duel
