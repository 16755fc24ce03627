#include "tools/matches/DerbyDuel.h"

#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "facts/season/events/HRDerby.h"
#include "match/data/GameInfo.h"
#include "match/derby/DerbyTrial.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescLoader.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/object/Stage.h"

namespace Match {
namespace {
class ScriptedSlugger {
public:
    ScriptedSlugger(HRDerbyPlayerEx& slugger, float lateness, float leastFocus)
        : slugger(slugger), lateness(lateness), leastFocus(leastFocus) {}

    void Act(GameStateType state) {
        if (state == GameStateType::Ready2Hit) return Instance::gameInterface().OnBatterReady();
        if (state != GameStateType::Throw) isNewPitch = true;
        if (state != GameStateType::Throw || Instance::gameInfo().isSwing) return;
        if (isNewPitch) {
            isNewPitch = false;
            ++pitches;
            isSwinging = slugger.concentrate >= leastFocus;
        }
        const float press = Engine::SwingMoment() + lateness * Clock::TimeScale();
        if (!isSwinging || Engine::Instance::BALL_MANAGER().pitchTiming < press) return;
        ++swings;
        Instance::gameInterface().OnSwing(false, press);
    }

    int pitches = 0, swings = 0;

private:
    HRDerbyPlayerEx& slugger;
    float lateness, leastFocus;
    bool isNewPitch = true, isSwinging = true;
};
}  // namespace

std::string PlayDerbyTurn(uint64_t seed, float lateness, float leastFocus) {
    constexpr int outOfReach = 1000;
    auto match = DescribeDerbyTrial(seed);
    HRDerbyRound& duel = *match->hrDerby->GetPlayerRound();
    Instance::Initialize(match, {}, false);
    Instance::Loading();
    Instance::LoadMatch01();
    HRDerbyPlayerEx &slugger = *duel.GetUserPlayer(), &rival = *duel.GetAIPlayer();
    const int toBeat = std::exchange(rival.totalCount, outOfReach);
    ScriptedSlugger batter(slugger, lateness, leastFocus);
    double seconds = 0;
    for (auto state = GameStateType::None; state != GameStateType::GameEnd; state = Instance::gameMgr->GetGameState()) {
        batter.Act(state);
        Instance::FixedUpdate();
        if (duel.isPlaying) seconds += Clock::step / Clock::TimeScale();
    }
    const std::string figures = Format(
        "\"power\": {0}, \"homeRuns\": {1}, \"swings\": {2}, \"pitches\": {3}, \"longest\": {4:F0}, "
        "\"seconds\": {5:F0}, \"toBeat\": {6}",
        slugger.player->player->GetStat(PlayerStat::B_Power), slugger.totalCount, batter.swings, batter.pitches,
        slugger.maxDistance, seconds, toBeat);
    Instance::Destroy();
    Stage::Clear();
    return "{" + figures + "}";
}
}  // namespace Match
