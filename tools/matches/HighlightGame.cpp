#include "tools/matches/HighlightGame.h"

#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/simulator/MatchSimulatorHighlight.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
constexpr int mostLeftOnBase = 3;

Exhibition PlayedIn(Exhibition exhibition, PlayModuleType module) {
    exhibition.module = module;
    return exhibition;
}

template <class Type>
int Sum(const Team& team, Type type) {
    int sum = 0;
    for (auto& player : team.players) sum += player->recorder->GetRecord(type);
    return sum;
}

// Sent home or put on, without a fielder who could change it.
bool IsSure(GameSituationType ending) {
    using enum GameSituationType;
    return ending == HR || ending == BB || ending == HBP || ending == SO;
}
}  // namespace

HighlightGame::HighlightGame(Exhibition exhibition, PlayModuleType module) : PlayedGame(PlayedIn(exhibition, module)) {
    isAudited = false;
}

const Turn& HighlightGame::PlayTurn() {
    const Turn& played = PlayedGame::PlayTurn();
    const auto* atBat = Instance::matchSimulator ? Instance::matchSimulator->GetSimulationData() : nullptr;
    const GameInfo& info = Instance::gameInfo();
    halves += std::exchange(lastHalf, 2 * played.inning + +played.half) != lastHalf;
    atBats += info.IsNextBatter();
    if (atBat && IsSure(atBat->situation) && info.IsNextBatter()) CheckEnding(atBat->situation);
    for (InningType half : {InningType::Top, InningType::Bottom}) CheckSums(half);
    return played;
}

void HighlightGame::PlayToEnd() {
    while (ComesToPitch()) PlayTurn();
}

// The last half innings may have been dull ones.
bool HighlightGame::ComesToPitch() {
    const GameManager& match = *Instance::gameMgr;
    while (match.GetGameState() != GameStateType::Ready2Hit && match.GetGameState() != GameStateType::GameEnd) Step();
    return match.GetGameState() == GameStateType::Ready2Hit;
}

void HighlightGame::CheckEnding(GameSituationType told) {
    ++forced;
    if (turn_.Has(told)) return;
    Log::Error(Format("seed {0}, turn {1}: it should have been {2}, and was {3}", seed, turn_.number, NameOf(told),
                      NameOf(turn_.result)));
}

void HighlightGame::CheckSums(InningType half) {
    const GameInfo& info = Instance::gameInfo();
    const GameManager& match = *Instance::gameMgr;
    const bool isTop = half == InningType::Top;
    const Team &batting = isTop ? *match.awayTeam : *match.homeTeam,
               &fielding = isTop ? *match.homeTeam : *match.awayTeam;
    const int before = info.inning() - 1 + (isTop && info.inningType() == InningType::Bottom);  // halves that are over
    const int outs = before * GameEndRules::outsOfAHalf + (half == info.inningType() ? info.outCount() : 0);
    const int runs = isTop ? info.awayScore() : info.homeScore();
    const int left = Sum(batting, BatterRecordType::Bat) - outs - runs;

    auto expect = [&](std::string_view what, int ours, int wanted) {
        if (ours != wanted)
            Log::Error(Format("seed {0}, turn {1}, {2} half: {3} {4} in place of {5}", seed, turn_.number, NameOf(half),
                              ours, what, wanted));
    };
    expect("runs of the players", Sum(batting, BatterRecordType::Runs), runs);
    expect("outs of the pitchers", Sum(fielding, PitcherRecordType::Outs), outs);
    expect("left on base", left, std::clamp(left, 0, (before + 1) * mostLeftOnBase));
}

std::string HighlightGame::Json() const {
    std::string text = PlayedGame::Json();
    text.pop_back();
    return text + Format(", \"shown\": {0}, \"at-bats\": {1}, \"forced\": {2}", halves, atBats, forced) + "}";
}
}  // namespace Match
