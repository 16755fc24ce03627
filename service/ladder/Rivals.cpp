#include "service/ladder/Rivals.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerBaseRecordTBL.h"
#include "runtime/base/Random.h"
#include "service/ladder/Points.h"
#include "service/neighbours/Lives.h"

namespace Service::Ladder::Rivals {
namespace {
// How he is in form in one season.
Random FormOf(int account, LadderType ladder, int season) {
    return {uint64_t(account) * 8 + uint64_t(+ladder) + (uint64_t(season) << 32), "neighbours' seasons"};
}

// The stronger his club, the higher he comes: a point of strength is worth a twelfth more.
int PointsAtEnd(int account, LadderType ladder, int season, int64_t when) {
    constexpr float usualStrength = 65, pointsThere = 1390, perStrength = 0.0777f, moodiness = 0.7f;
    const float mood = FormOf(account, ladder, season).Float(-moodiness, moodiness);
    return int(pointsThere * std::exp((float(Neighbours::StrengthOf(account, when)) + mood - usualStrength) * perStrength));
}

int Share(int ofAll, double progress) { return int(ofAll * progress); }
}  // namespace

Standing StandingOf(int account, LadderType ladder, const Season& season) {
    constexpr int pointsOfAWin = 23, laziest = 25, busiest = 90, leastShareLost = 16;
    constexpr int64_t week = 7 * 86400;
    const int begun = PointsOfNextSeason(PointsAtEnd(account, ladder, season.number - 1, season.middle - week));
    const int gained = PointsAtEnd(account, ladder, season.number, season.middle) - begun;
    const int surplus = gained / pointsOfAWin;  // of wins
    Random habits(uint64_t(account), "neighbours' habits");
    const int games = std::max(habits.Int(laziest, busiest), std::abs(surplus) + std::abs(surplus) / leastShareLost);
    const int wins = (games + surplus) / 2;

    Standing standing{.points = begun + Share(gained, season.progress),
                      .win = Share(wins, season.progress),
                      .lose = Share(games - wins, season.progress)};
    // As long as a run gets by chance.
    const double winRate = double(wins) / games;
    if (standing.win && winRate < 1)
        standing.bestRow =
            std::clamp(int(std::log(standing.games() * (1 - winRate) + 1) / -std::log(winRate)), 1, standing.win);
    return standing;
}

// He plays as in the season that the card is of.
Net::PlayCounters RecordOf(const Cards::Owned& card, int gamesOfHisClub) {
    constexpr float gamesOfASeason = 144, usualForm = 0.75f, spread = 0.5f;
    Net::PlayCounters counters{};
    auto season = PlayerBaseRecordTBL::GetData(card.tid);
    if (!season) return counters;
    const float share = float(gamesOfHisClub) / gamesOfASeason * (usualForm + spread * float(card.uid % 97) / 97);
    auto note = [&](auto counter, float ofASeason) { counters[size_t(counter)] = int(ofASeason * share); };
    using enum PlayerBaseRecord;
    auto did = [&](PlayerBaseRecord what) { return season->baseRecord[size_t(what)]; };
    if (card.isPitcher()) {
        using Did = PitcherRecordType;
        note(Did::Game, did(GAME)), note(Did::Outs, did(OUT)), note(Did::Win, did(WIN)), note(Did::Lose, did(LOSE));
        note(Did::Save, did(SAVE)), note(Did::Hold, did(HOLD)), note(Did::PStrikeOut, did(SO));
        note(Did::Balls, did(P_Balls)), note(Did::PHit, did(WHIP) * did(OUT) / 3 - did(P_Balls));
        note(Did::ER, did(ERA) * did(OUT) / 27);
    } else {
        using Did = BatterRecordType;
        const float extraBases = did(SLG) * did(AB) - did(HIT) - 3 * did(HOMERUN);
        note(Did::Game, did(GAME)), note(Did::Bat, did(AB) + did(Balls)), note(Did::Homerun, did(HOMERUN)),
            note(Did::RBI, did(RBI));
        note(Did::Hit2, extraBases), note(Did::Hit1, did(HIT) - did(HOMERUN) - extraBases);
        note(Did::Runs, did(Runs)), note(Did::Balls, did(Balls));
        note(Did::StealTry, did(SB)), note(Did::StealSuccess, did(SB));
    }
    return counters;
}
}  // namespace Service::Ladder::Rivals
