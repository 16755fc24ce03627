#include "tools/matches/Scorebook.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/records/GameRecorder.h"
#include "match/rules/PlayerAttribute.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
const Team& BattingIn(InningType half) {
    return half == InningType::Top ? *Instance::gameMgr->awayTeam : *Instance::gameMgr->homeTeam;
}

const Team& FieldingIn(InningType half) {
    return BattingIn(half == InningType::Top ? InningType::Bottom : InningType::Top);
}

const TeamRecorder& BooksOf(const Team& team) {
    const GameRecorder& recorder = *Instance::gameMgr->gameRecorder;
    return team.fieldType() == FieldType::Away ? recorder.awayTeam : recorder.homeTeam;
}

BatterRecord BattingOf(const Team& team) {
    BatterRecord sum;
    for (auto& player : BooksOf(team).playerRecorders) sum.Add(player.batterRecord);
    return sum;
}

int OutsOfPitchers(const Team& team) {
    int outs = 0;
    for (auto* pitcher : BooksOf(team).pitchers) outs += pitcher->GetRecord(PitcherRecordType::Outs);
    return outs;
}

void NoteSteal(Baserunning& running, const Turn::Runner& stealer) {
    constexpr float fast = 80, quick = 70;
    const float speed = stealer.player->playerAttribute->GetStat(PlayerDetailStat::R_Speed, false);
    if (speed >= quick) (speed >= fast ? running.fastSteals : running.quickSteals).Count(!stealer.isOut);
}

void NoteRunning(Baserunning& running, const Turn& turn) {
    using enum GameSituationType;
    running.pickedOff += turn.Has(PKO);
    running.groundDoubles += turn.result == HitResult::GroundDouble;
    const Turn::Runner& first = turn.runners[1];
    if (!first.player) return;
    if (turn.Has(HIT)) running.firstToThird.Count(!first.isOut && first.base >= 3);
    if (turn.Has(HIT_2B)) running.firstToHome.Count(!first.isOut && first.base == 4);
    if ((turn.Has(SB) && first.base == 2) || (turn.Has(CS) && first.isOut)) NoteSteal(running, first);
}

bool IsBaseShared(const Turn& turn) {
    std::array<int, 4> standing{};
    for (auto& runner : turn.runners)
        if (runner.isOnBase() && ++standing[runner.base] > (runner.base > 0)) return true;
    return false;
}
}  // namespace

void Scorebook::Note(const Turn& turn, bool endsGame) {
    Seen& side = seen[+turn.half];
    side.innings = turn.inning;
    side.outs += turn.outs - turn.outsBefore;
    side.doublePlays += turn.Has(GameSituationType::GDP);
    side.swings += turn.isSwing;
    side.misses += turn.isSwing && !turn.ball;
    NoteRunning(side.running, turn);
    side.onBase = int(std::ranges::count_if(turn.runners, &Turn::Runner::isOnBase));
    if (turn.outs >= 3 || endsGame) side.leftOnBase += std::exchange(side.onBase, 0);
}

SideLine Scorebook::Line(InningType half) const {
    using enum BatterRecordType;
    const Seen& side = seen[+half];
    const GameScoreboard& board = Instance::gameInfo().gameScore;
    const BaseRecord& own = half == InningType::Top ? board.awayRecord : board.homeRecord;
    const BatterRecord batting = BattingOf(BattingIn(half));
    SideLine line{.club = BattingIn(half).teamInfo->teamTID,
                  .R = own.runs,
                  .PA = batting.GetRecord(Bat),
                  .AB = batting.AB(),
                  .H = batting.HIT(),
                  .doubles = batting.GetRecord(Hit2),
                  .triples = batting.GetRecord(Hit3),
                  .HR = batting.GetRecord(Homerun),
                  .BB = batting.GetRecord(Balls),
                  .HBP = batting.GetRecord(BallD),
                  .SO = batting.GetRecord(StrikeOut),
                  .SB = batting.GetRecord(StealSuccess),
                  .CS = batting.GetRecord(StealTry) - batting.GetRecord(StealSuccess),
                  .GDP = side.doublePlays,
                  .SF = batting.GetRecord(SacrificeHit),
                  .RBI = batting.GetRecord(RBI),
                  .LOB = side.leftOnBase,
                  .outs = OutsOfPitchers(FieldingIn(half)),
                  .swings = side.swings,
                  .misses = side.misses,
                  .E = own.errors,
                  .running = side.running};
    for (int inning = 1; inning <= side.innings; ++inning) line.innings.push_back(board.GetInningScore(inning, half));
    for (auto& player : FieldingIn(half).players) line.pitches += player->pitchCount;
    return line;
}

std::string Scorebook::Audit(const Turn& turn) const {
    const Seen& side = seen[+turn.half];
    const Team& batting = BattingIn(turn.half);
    const int runs = turn.half == InningType::Top ? Instance::gameInfo().awayScore() : Instance::gameInfo().homeScore();
    const int left = side.leftOnBase + side.onBase, retired = OutsOfPitchers(FieldingIn(turn.half));
    int batters = 0, scorers = 0;
    for (auto& player : BooksOf(batting).playerRecorders) {
        batters += player.GetRecord(BatterRecordType::Bat);
        scorers += player.GetRecord(BatterRecordType::Runs);
    }

    // The winning run ends a game with everybody else between the bases.
    const bool goesOn = turn.outs < 3 && !Instance::gameInfo().IsGameEnd();
    if (goesOn && IsBaseShared(turn)) return "two runners share a base, or one has none";
    if (batters != side.outs + runs + left)
        return Format("{0} have batted, but {1} are out, {2} scored and {3} were left", batters, side.outs, runs, left);
    if (scorers != runs) return Format("the players have scored {0} runs, the scoreboard says {1}", scorers, runs);
    if (retired != side.outs) return Format("the pitchers have {0} outs, but {1} were made", retired, side.outs);
    return {};
}

std::string SideLine::Json() const {
    std::string text = Format("{{\"club\": {0}, \"innings\": [", club);
    for (const int& runs : innings) text += (&runs == innings.data() ? "" : ", ") + ToText(runs);
    text += "]";
    const std::pair<const char*, int> counts[] = {{"R", R},
                                                  {"PA", PA},
                                                  {"AB", AB},
                                                  {"H", H},
                                                  {"2B", doubles},
                                                  {"3B", triples},
                                                  {"HR", HR},
                                                  {"BB", BB},
                                                  {"HBP", HBP},
                                                  {"SO", SO},
                                                  {"SB", SB},
                                                  {"CS", CS},
                                                  {"GDP", GDP},
                                                  {"SF", SF},
                                                  {"LOB", LOB},
                                                  {"outs", outs},
                                                  {"pitches", pitches},
                                                  {"swings", swings},
                                                  {"misses", misses},
                                                  {"E", E},
                                                  {"PO", running.pickedOff},
                                                  {"GRD", running.groundDoubles}};
    auto add = [&](std::string_view name, int count) {
        text.append(", \"").append(name).append("\": ") += ToText(count);
    };
    for (auto [name, count] : counts) add(name, count);
    const std::pair<const char*, Chances> chances[] = {{"firstToThird", running.firstToThird},
                                                       {"firstToHome", running.firstToHome},
                                                       {"fastSteals", running.fastSteals},
                                                       {"quickSteals", running.quickSteals}};
    for (auto [name, chance] : chances) add(name, chance.taken), add(name + std::string(" of"), chance.all);
    text += "}";
    return text;
}
}  // namespace Match
