#include "service/ladder/Rivals.h"

#include <cmath>
#include <numbers>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerBaseRecordTBL.h"
#include "runtime/base/Random.h"
#include "service/ladder/Points.h"
#include "service/neighbours/Lives.h"

namespace Service::Ladder::Rivals {
namespace {
// In points of strength. Form comes and goes over some weeks.
float FormOf(int account, LadderType ladder, int season) {
    constexpr float quick = 7, slow = 17, swing = 1.5f;
    Random luck(uint64_t(account) * 8 + uint64_t(+ladder), "neighbours' form");
    auto wave = [&](float weeks) {
        return swing * std::sin(2 * std::numbers::pi_v<float> * (float(season) / weeks + luck.Value()));
    };
    return wave(quick) + wave(slow);
}

// The stronger his club, the higher he comes, but nobody is in form every week.
int PointsAtEnd(int account, LadderType ladder, const Season& season) {
    constexpr float usualStrength = 65, pointsThere = 1390, perStrength = 0.07f;
    const float strength =
        float(Neighbours::StrengthOf(account, season.middle)) + FormOf(account, ladder, season.number);
    return int(pointsThere * std::exp((strength - usualStrength) * perStrength));
}

int Share(int ofAll, double progress) { return int(ofAll * progress); }
}  // namespace

Standing StandingOf(int account, LadderType ladder, const Season& season) {
    constexpr int pointsOfAWin = 23, week = 7, least = 10;
    const int begun = PointsOfNextSeason(PointsAtEnd(account, ladder, Before(season)));
    const int gained = PointsAtEnd(account, ladder, season) - begun;
    const int surplus = gained / pointsOfAWin;  // of wins
    Random mood(uint64_t(account) << 32 | uint64_t(season.number), "neighbours' weeks");
    const int usual = int(Neighbours::MatchesADay(account) * week * mood.Float(0.5f, 1.3f));
    const int games = std::max({least, usual, std::abs(surplus) * 3 / 2});  // nobody wins them all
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
    // Whoever hits a home run in ten games may hit the first one early.
    const float early = float(card.uid % 89) / 89;
    auto note = [&](auto counter, float ofASeason) { counters[size_t(counter)] = int(ofASeason * share + early); };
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
