#include "service/ladder/Rivals.h"

#include <map>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerBaseRecordTBL.h"
#include "service/ladder/Points.h"

namespace Service::Ladder::Rivals {
namespace {
// By the rules for everybody, against clubs with as many points as his own.
void Play(Standing& standing, int account, LadderType ladder, Neighbours::Week week) {
    const auto mode = ladder == LadderType::Action ? Neighbours::Mode::Action : Neighbours::Mode::Highlight;
    for (auto result : Neighbours::ResultsOf(account, mode, week))
        Count(standing, OutcomeOf(int(result)), standing.points);
}

// What he brings into a week: after so many others nothing is left of a match.
int PointsBefore(int week, int account, LadderType ladder) {
    constexpr int remembered = 40, atFirst = 1000;
    static std::map<std::tuple<int, int, LadderType>, int> known;
    const auto [points, isNew] = known.try_emplace({week, account, ladder}, atFirst);
    if (!isNew) return points->second;
    for (int before = week - remembered; before < week; ++before) {
        Standing season{.points = points->second};
        Play(season, account, ladder, {before});
        points->second = PointsOfNextSeason(season.points);
    }
    return points->second;
}
}  // namespace

Standing StandingOf(int account, LadderType ladder, const Season& season) {
    Standing standing{.points = PointsBefore(season.week.number, account, ladder)};
    Play(standing, account, ladder, season.week);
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
        note(Did::Game, did(GAME)), note(Did::Homerun, did(HOMERUN)), note(Did::RBI, did(RBI));
        note(Did::Hit2, extraBases), note(Did::Hit1, did(HIT) - did(HOMERUN) - extraBases);
        note(Did::Runs, did(Runs)), note(Did::Balls, did(Balls));
        note(Did::StealTry, did(SB)), note(Did::StealSuccess, did(SB));
        note(Did::Bat, did(AB) - did(HIT));  // and he has come up for all that he has reached, however early
        for (auto reached : {Did::Hit1, Did::Hit2, Did::Homerun, Did::Balls})
            counters[size_t(Did::Bat)] += counters[size_t(reached)];
    }
    return counters;
}
}  // namespace Service::Ladder::Rivals
