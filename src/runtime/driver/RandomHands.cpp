/*
 * Each act rolls one number from 0 to 99 and does the one thing that range stands for. All draws
 * come from a single stream, so one draw more or less anywhere changes every later act of the same
 * seed.
 */
#include "runtime/driver/RandomHands.h"

#include <iterator>

#include "runtime/base/Random.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/PressEvents.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Touches.h"

namespace {
Random& Hands() { return Random::Stream("monkey"); }

bool IsControl(const Ref<SceneObject>& node) {
    return node && (node->GetAbove<Selectable>() || node->GetAbove<PressEvents>());
}
}  // namespace

// Taps and drags with two fingers, keys, and now and then another window in front.
void RandomHands::Act() {
    constexpr const char* keys[] = {"Escape", "Tab", "Return", "Left", "Right"};
    constexpr const char* words[] = {"7", "Kim", "'; --", "%s{}", "<b>"};
    const int roll = Hands().Int(0, 100);
    // A press stays down until a later act rolls below 65 again, so the moves of 65 to 69 in
    // between become drags.
    if (roll < 65) return Touches::pointer().isDown ? Touches::Release() : (Touches::Move(Aim()), Touches::Press());
    if (roll < 70) return Touches::Move(Anywhere());
    if (roll < 84) return void(Touches::PressSecond());
    if (roll < 96) return Touches::ReleaseSecond();
    if (roll < 98) return Touches::Key(keys[Hands().Int(0, std::size(keys))]);
    if (roll < 99) return Touches::Text(words[Hands().Int(0, std::size(words))]);
    Stage::onPaused()(Hands().Chance(0.2f));
}

Vec2 RandomHands::Anywhere() { return Vec2(Hands().Float(0, 1280), Hands().Float(0, 720)) * Screen::scale(); }

// Mostly at something that answers.
Vec2 RandomHands::Aim() {
    Vec2 place = Anywhere();
    // With 0 tries the first place stands, whatever is there, so bare screen is touched too.
    for (int tries = Hands().Int(0, 60); tries > 0 && !IsControl(Screen::At(place)); tries--) place = Anywhere();
    return place;
}
