// For walks: taps, drags, keys and changes of focus at random, until the match is over. docs/driver.md.
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/PressEvents.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Selectable.h"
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
        if (const GameStateType now = Instance::gameMgr->GetGameState(); now != state)
            state = now, stateBegan = Clock::UnscaledTime();
        if (Clock::UnscaledTime() - stateBegan > longestState) throw Error("the match stalls in " + NameOf(state));
        if (state == GameStateType::GameEnd) return Touches::Release(), Touches::ReleaseSecond(), true;
        if (std::exchange(isAskedToLeave, false)) MessageBoxUI::Close(true);
        if (chance().Chance(0.2f)) Act();
        return false;
    }

private:
    static Random& chance() { return Random::Stream("monkey"); }

    static void Act() {
        constexpr const char* keys[] = {"Escape", "Tab", "Return", "Left", "Right"};
        const int roll = chance().Int(0, 100);
        if (roll < 65) return Touches::pointer().isDown ? Touches::Release() : (Touches::Move(Aim()), Touches::Press());
        if (roll < 70) return Touches::Move(Anywhere());
        if (roll < 84) return void(Touches::PressSecond());
        if (roll < 96) return Touches::ReleaseSecond();
        if (roll < 99) return Touches::Key(keys[chance().Int(0, std::size(keys))]);
        Stage::onPaused()(chance().Chance(0.2f));
    }

    static Vec2 Anywhere() { return Vec2(chance().Float(0, 1280), chance().Float(0, 720)) * Screen::scale(); }

    // Mostly at something that answers.
    static Vec2 Aim() {
        Vec2 place = Anywhere();
        for (int tries = chance().Int(0, 60); tries > 0 && !IsControl(Screen::At(place)); tries--) place = Anywhere();
        return place;
    }
    static bool IsControl(const Ref<SceneObject>& node) {
        return node && (node->GetAbove<Selectable>() || node->GetAbove<PressEvents>());
    }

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
