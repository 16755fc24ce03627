#pragma once
#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/HLDefineTBL.h"
#include "match/replay/ReplayExporter.h"
#include "match/replay/ReplayManager.h"
#include "runtime/base/Format.h"
#include "tools/matches/HeadlessGame.h"

namespace Match {
// A game in auto play, and the replay of its plays.
class ReplayedGame : public PlayedGame {
public:
    using State = GameStateType;

    explicit ReplayedGame(const Exhibition& exhibition, const std::optional<Standing>& standing = {})
        : PlayedGame(AutoPlay(exhibition), standing) {}

    // Not only the best ones.
    static void ShowEveryPlay() {
        HLDefineTBL::Inst().Destroy();
        HLDefineTBL::Inst().LoadText("1\n0\n1000\n0\n1\n1\n1\n1\n0\n0\n0\n");
    }

    // Watches until the match is left, and answers where a play ended otherwise than it was recorded.
    std::vector<std::string> Watch() {
        std::vector<std::string> faults;
        for (State before = state(); state() != State::GameExit; before = state()) {
            Instance::FixedUpdate();
            stepsInPlay = state() == State::TurnEnd ? 0 : stepsInPlay + 1;
            const auto& clip = replays().replayPlayer.playClip;
            if (stepsInPlay > mostSteps) {
                faults.push_back(Format("play {0} ({1}) hangs in {2}", clip->order, clip->type, state()));
                return faults;
            }
            if (before == state()) continue;
            states.push_back(state());
            if (state() == State::TurnEnd && Instance::gameMgr->isReplayGame()) Compare(faults);
        }
        return faults;
    }

    static State state() { return Instance::gameMgr->GetGameState(); }
    static DataCenter::ReplayManager& replays() { return *DataCenter::Inst::replayMgr; }

    std::vector<State> states;
    int plays = 0;

private:
    static constexpr int mostSteps = 10'000;
    int stepsInPlay = 0;

    static Exhibition AutoPlay(Exhibition exhibition) {
        exhibition.module = PlayModuleType::SingleSimulation;
        return exhibition;
    }

    void Compare(std::vector<std::string>& faults) {
        const Replay::Clip& clip = *replays().replayPlayer.playClip;
        const Replay::Point& then = clip.point;
        const GameInfo& now = Instance::gameInfo();
        auto standing = [](int outs, int bases, int away, int home) {
            return Format("{0} out, runners {1}, {2}:{3}", outs, Engine::BaseRunnerState(bases), away, home);
        };
        const std::string recorded =
            standing(then.after_outcount, then.after_runnerstate, then.after_score_A, then.after_score_H);
        const std::string replayed =
            standing(now.outCount(), ReplayExporter::BasesTaken(), now.awayScore(), now.homeScore());
        ++plays;
        if (recorded != replayed)
            faults.push_back(Format("play {0} ({1}, from {2} out and {3}): {4}, but in the replay {5}", clip.order,
                                    clip.type, then.before_outcount, Engine::BaseRunnerState(then.before_runnerstate),
                                    recorded, replayed));
    }
};
}  // namespace Match
