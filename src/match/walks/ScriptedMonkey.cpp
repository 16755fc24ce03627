// For walks: taps, drags, keys and changes of focus at random, until the match is over. docs/driver.md.
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"
#include "runtime/driver/RandomHands.h"
#include "runtime/ui/Touches.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Match {
namespace {
class ScriptedMonkey {
public:
    void Begin() {
        *this = {};
        Instance::gameInterface().OnGameExit.Add([this] { isAskedToLeave = true; });
    }

    // True at the end of the match.
    bool Play() {
        constexpr double longestState = 600;  // he may be lost in the options for a while
        if (!Instance::isValid()) throw Error("the match was left");
        if (const GameStateType now = Instance::gameMgr->GetGameState(); now != state) {
            state = now;
            stateBegan = Clock::UnscaledTime();
        }
        if (Clock::UnscaledTime() - stateBegan > longestState) throw Error("the match stalls in " + NameOf(state));
        if (state == GameStateType::GameEnd) {
            Touches::Release();
            Touches::ReleaseSecond();
            return true;
        }
        if (isAskedToLeave) {
            isAskedToLeave = false;
            MessageBoxUI::Close(true);
        }
        if (Random::Stream("monkey").Chance(0.2f)) RandomHands::Act();
        return false;
    }

private:
    GameStateType state = GameStateType::None;
    double stateBegan = Clock::UnscaledTime();
    bool isAskedToLeave = false;
};

bool PlayAsMonkey(const std::vector<std::string>&, float waited) {
    static ScriptedMonkey monkey;
    if (waited == 0) monkey.Begin();
    return monkey.Play();
}

const bool hasMonkeyCommand = Driver::AddCommand("monkey", PlayAsMonkey);
}  // namespace
}  // namespace Match
