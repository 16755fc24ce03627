/*
 * Invents the single turns at bat behind the inning scores of a played game, and counts them into
 * a record and points for each starter. PlayBack makes the turns of one club; LinesOf reads a
 * club's own turns for its batters and the other club's turns for its pitcher. One Random runs
 * through all of it, so an added or moved draw changes what is drawn after it. BoxScores keeps the
 * days it was asked for as long as the program runs.
 */
#include "service/today/BoxScore.h"

#include <algorithm>
#include <numeric>

#include "facts/today/OnePickTables.h"
#include "runtime/base/Random.h"

namespace Service::League {
namespace {
constexpr size_t batters = 9;
constexpr int firstBattingTurn = 11;

// The order matters: isHit and isReached compare by it, and DrawDeeds adds 0, 1 or 2 to Single.
enum class Deed { Out, Strikeout, Walk, Single, Double, Triple, HomeRun };
// One batter's turn.
struct Turn {
    bool isHit() const { return deed >= Deed::Single; }
    bool isReached() const { return deed >= Deed::Walk; }

    Deed deed{};
    int inning = 0, place = 0;  // both from 0
    int battedIn = 0;
    bool hasScored = false, hasStolen = false;
};

// Shares so many out among the innings.
void Scatter(int count, std::vector<int>& innings, Random& chance) {
    while (count-- > 0) ++innings[size_t(chance.Int(0, int(innings.size())))];
}

std::vector<Turn> DrawDeeds(int inning, int hits, int walks, Random& chance) {
    std::vector<Turn> turns;
    auto add = [&](int count, auto deed) {
        while (count-- > 0) turns.push_back({.deed = deed(), .inning = inning});
    };
    auto out = [&] { return chance.Chance(0.27f) ? Deed::Strikeout : Deed::Out; };
    auto hit = [&] {
        constexpr std::array singleDoubleTriple{78, 20, 2};
        return Deed(+Deed::Single + chance.Pick(singleDoubleTriple));
    };
    // Two outs are shuffled among the hits and walks; the third is added after the shuffle, so
    // that an inning ends with it. Three hits and a walk make 2 + 3 + 1 + 1 = 7 turns. Home runs
    // aren't drawn here, as only BringHome knows who scores.
    add(2, out);
    add(hits, hit);
    add(walks, [] { return Deed::Walk; });
    chance.Shuffle(turns);
    add(1, out);
    return turns;
}

// Who reaches first scores first. Hits bring them home; one who still waits may come in on an out, or by a mistake.
void BringHome(std::vector<Turn>& turns, int runs, Random& chance) {
    int waiting = 0;
    for (auto& turn : turns) {
        const bool isLast = &turn == &turns.back();
        if (turn.isReached() && runs > 0) {
            --runs;
            turn.hasScored = true;
            // Only one who scores can get a home run. It brings in himself and all who wait, and
            // the continue keeps him from being counted as waiting.
            if (turn.isHit() && chance.Chance(0.25f)) {
                turn.deed = Deed::HomeRun;
                turn.battedIn = 1 + std::exchange(waiting, 0);
                continue;
            }
        }
        if (turn.isHit() || (turn.deed == Deed::Out && !isLast)) {
            // A double or triple brings in up to two, a single or an out one; a strikeout, a walk
            // or the third out nobody. Who still waits after the last turn has scored without a
            // run batted in.
            turn.battedIn = std::min(waiting, turn.deed > Deed::Single ? 2 : 1);
            waiting -= turn.battedIn;
        }
        waiting += turn.hasScored;
        turn.hasStolen = turn.isReached() && chance.Chance(0.07f);
    }
}

std::vector<Turn> PlayBack(const Line& line, Random& chance) {
    std::vector<int> hits = line.innings, walks(line.innings.size());  // each run is behind a hit
    // PlayHalf adds at least as many hits as runs, so this is never below zero. With 0 and 2 runs
    // and 4 hits, the innings start with 0 and 2 hits, and the other two fall anywhere.
    Scatter(line.hits - line.runs(), hits, chance);
    Scatter(line.walks, walks, chance);
    std::vector<Turn> game;
    for (size_t inning = 0; inning < line.innings.size(); ++inning) {
        auto turns = DrawDeeds(int(inning), hits[inning], walks[inning], chance);
        BringHome(turns, line.innings[inning], chance);
        for (auto& turn : turns) {
            // The batting order goes on from inning to inning: the tenth turn of the game has
            // place 9 % 9 = 0 again.
            turn.place = int(game.size() % batters);
            game.push_back(turn);
        }
    }
    return game;
}

Today::YesterdayBatterRecord BatterOf(const std::vector<Turn>& game, int place) {
    Today::YesterdayBatterRecord record{.turn = place + 1};
    auto count = [&](int& figure, bool is) { figure += is; };
    for (auto& turn : game) {
        if (turn.place != place) continue;
        ++record.pa;
        count(record.ab, turn.deed != Deed::Walk);
        count(record.h1, turn.deed == Deed::Single);
        count(record.h2, turn.deed == Deed::Double);
        count(record.h3, turn.deed == Deed::Triple);
        count(record.hr, turn.deed == Deed::HomeRun);
        count(record.bb, turn.deed == Deed::Walk);
        count(record.kk, turn.deed == Deed::Strikeout);
        count(record.sb, turn.hasStolen);
        count(record.run, turn.hasScored);
        record.rbi += turn.battedIn;
    }
    return record;
}

// How long the one who begins stays: five innings or more, unless he is hit too hard.
int InningsOfStarter(const Line& faced, Random& chance) {
    constexpr std::array beyondFive{25, 35, 25, 10, 5};
    constexpr int enough = 5;
    const size_t planned = 5 + size_t(chance.Pick(beyondFive));
    size_t innings = 0;
    // The inning that brings the fifth run still counts as a whole: after 3, 2 and 0 runs he has
    // stayed for two innings.
    for (int runs = 0; innings < std::min(planned, faced.innings.size()) && runs < enough; ++innings)
        runs += faced.innings[innings];
    return int(innings);
}

// He wins or loses when the lead that he leaves lasts to the end.
std::string DecisionOf(const Line& own, const Line& faced, int innings) {
    constexpr int enoughToWin = 5;
    int lead = 0, lasting = 0;
    for (size_t inning = 0; inning < faced.innings.size(); ++inning) {
        lead += (inning < own.innings.size() ? own.innings[inning] : 0) - faced.innings[inning];
        const int ahead = (lead > 0) - (lead < 0);
        // The sign of the lead when he leaves must hold after each later inning; a tie or a turn
        // clears it for good. If he leaves after six at 3:2 and it is level after eight, he gets
        // neither, whoever wins.
        if (int(inning) + 1 == innings) lasting = ahead;
        if (int(inning) + 1 > innings && ahead != lasting) lasting = 0;
    }
    if (lasting > 0 && innings >= enoughToWin) return "W";
    return lasting < 0 ? "L" : "";
}

Today::YesterdayPitcherRecord PitcherOf(const std::vector<Turn>& faced, int innings) {
    Today::YesterdayPitcherRecord record{.pos = 1, .start = 1, .inn = std::to_string(innings), .inn2 = innings * 3};
    for (auto& turn : faced) {
        if (turn.inning >= innings) continue;
        record.hit += turn.isHit();
        record.hr += turn.deed == Deed::HomeRun;
        record.bb += turn.deed == Deed::Walk;
        record.r += turn.hasScored;
        record.kk += turn.deed == Deed::Strikeout;
    }
    return record;
}

// The rows of TodayModePickPointTBL.
enum class Worth {
    // The values are keys of rows, and names without a number count on from the one before: Double
    // is 12, Strikeout 18, RunAllowed 25. A name put in between would move those behind it to
    // other rows.
    ClubWins = 1,
    Single = 11,
    Double,
    Triple,
    HomeRun,
    RunBattedIn,
    Run,
    Walk,
    Strikeout,
    Out = 21,
    StrikeoutThrown,
    HitAllowed,
    WalkAllowed,
    RunAllowed
};

int PointsOf(const BoxLine& line, bool hasWon) {
    int points = 0;
    auto add = [&](Worth deed, int times) {
        if (auto row = TodayModePickPointTBL::GetData(+deed)) points += row->point * times;
    };
    add(Worth::ClubWins, hasWon);
    if (auto& pitcher = line.pitcher) {
        add(Worth::Out, pitcher->inn2);
        add(Worth::StrikeoutThrown, pitcher->kk);
        add(Worth::HitAllowed, pitcher->hit);
        add(Worth::WalkAllowed, pitcher->bb);
        add(Worth::RunAllowed, pitcher->r);
        return points;
    }
    auto& batter = line.batter;
    add(Worth::Single, batter.h1);
    add(Worth::Double, batter.h2);
    add(Worth::Triple, batter.h3);
    add(Worth::HomeRun, batter.hr);
    add(Worth::RunBattedIn, batter.rbi);
    add(Worth::Run, batter.run);
    add(Worth::Walk, batter.bb);
    add(Worth::Strikeout, batter.kk);
    return points;
}

using Turns = std::array<std::vector<Turn>, 2>;  // of the away club and the home club

std::vector<BoxLine> LinesOf(const Game& game, size_t side, const Turns& turns, Random& chance) {
    const Line &own = game.lines[side], &faced = game.lines[!side];
    const int innings = InningsOfStarter(faced, chance);
    const auto starters = Lineup(game.clubs[side], game.start);
    std::vector<BoxLine> lines;
    for (auto& starter : starters) {
        // Lines stay in the order of the starters, because the errors below use the index of a
        // starter as that of his line.
        auto& line = lines.emplace_back();
        line.playerTID = PlayerTBL::GetData(starter.cardTID)->playerTID;
        if (starter.position != PlayerPosition::P) {
            line.batter = BatterOf(turns[side], starter.turn - firstBattingTurn);
            continue;
        }
        line.pitcher = PitcherOf(turns[!side], innings);
        line.pitcher->wls = DecisionOf(own, faced, innings);
    }
    auto isFielder = [](auto& starter) {
        return starter.position != PlayerPosition::P && starter.position != PlayerPosition::DH;
    };
    for (int error = 0; error < own.errors; ++error) ++lines[size_t(chance.Pick(starters, isFielder))].batter.err;
    for (auto& line : lines) line.points = PointsOf(line, game.winner() == game.clubs[side]);
    return lines;
}
}  // namespace

std::vector<BoxLine> BoxScore(const Game& game) {
    // Not the chance that plays the games: what is counted here never changes a result.
    Random chance(uint64_t(game.start.ticks / TimeSpan::perDay) * 100 + uint64_t(game.number), "box scores");
    // Elements in braces are evaluated from left to right, so the away club draws first; as
    // arguments of a function their order would be open.
    const Turns turns{PlayBack(game.lines[0], chance), PlayBack(game.lines[1], chance)};
    auto lines = LinesOf(game, 0, turns, chance);
    std::ranges::copy(LinesOf(game, 1, turns, chance), std::back_inserter(lines));
    return lines;
}

// Doesn't look at the clock: it plays the day to its end even if that is still to come, so callers
// must hold results back themselves, as OnePick's PointsOf does. A map doesn't move its entries
// and a filled day isn't changed again, so references and pointers to lines stay valid.
const std::vector<BoxLine>& BoxScores(int day) {
    static std::map<int, std::vector<BoxLine>> days;
    auto [known, isNew] = days.try_emplace(day);
    if (isNew)
        for (auto& game : Games(DateTime{day * TimeSpan::perDay}, DateTime{(day + 1) * TimeSpan::perDay}))
            if (!game.isCalledOff()) std::ranges::copy(BoxScore(game), std::back_inserter(known->second));
    return known->second;
}
}  // namespace Service::League
