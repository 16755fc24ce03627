/*
 * Gives keys a meaning for the whole screen: Tab selects, Enter clicks, the list keys scroll. Each
 * path gathers its candidates afresh with Reachable, which leaves out what is hidden or out of
 * reach, so nothing is remembered between presses but the selection that Touches holds.
 */
#include "runtime/ui/Keyboard.h"

#include "runtime/object/Stage.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"

namespace {
template <class Control>
std::vector<Ref<Control>> Reachable() {
    auto controls = Stage::All<Control>();
    std::erase_if(controls, [](auto& one) { return !one->isShown() || !Screen::isWithinReach(one->object()); });
    return controls;
}

// It begins where something is to be written.
void SelectNext(bool backwards) {
    auto controls = Reachable<Selectable>();
    std::erase_if(controls, [](auto& control) { return !control->isInteractable(); });
    if (controls.empty()) return;
    // Controls that lead away come last, and stable keeps the order within both groups. Reversed
    // for Shift and Tab, they come first.
    std::ranges::stable_partition(controls, [](auto& control) { return !control->leadsAway; });
    if (backwards) std::ranges::reverse(controls);
    auto now = std::ranges::find_if(controls, [](auto& one) { return &one->object() == Touches::Selected().get(); });
    if (now != controls.end())
        ++now;
    else if (!backwards)
        now = std::ranges::find_if(controls, [](auto& one) { return bool(one->object().template Get<InputField>()); });
    // The end stands for two cases: the last control was selected, so it wraps around, or nothing
    // fitting was found, so it starts at the front.
    Touches::Select(&(now == controls.end() ? controls.front() : *now)->object());
}

bool FillsScreen(const Ref<Button>& button) {
    // Goes by area alone: on a screen of 1000 by 500 a button needs more than 450000, so 1000 by
    // 460 is enough.
    const Vec2 size = button->object().rect()->WorldBox().size();
    return size.x * size.y > 0.9f * float(Screen::size().x * Screen::size().y);
}

// Of several the first is only selected: now the player sees which one another Enter presses. Where there is none, a
// touch anywhere may lead on.
void PressMainButton() {
    auto buttons = Reachable<Button>();
    std::erase_if(buttons, [](auto& button) { return !button->isInteractable(); });
    const auto others = std::ranges::stable_partition(buttons, [](auto& button) { return button->takesEnter; });
    // The partition returns the tail that doesn't take Enter: of 5 buttons with a tail of 3, the
    // first 2 are main ones.
    const size_t mainCount = buttons.size() - others.size();
    if (mainCount == 1) return buttons.front()->Click();
    if (mainCount > 1) return Touches::Select(&buttons.front()->object());
    const auto anywhere = std::ranges::find_if(others, FillsScreen);
    if (anywhere != others.end()) (*anywhere)->Click();
}

// The list that the pointer is on, or else the largest one.
void MoveList(std::string_view key) {
    // Climbs from the innermost object outwards; a list that doesn't take the key passes it to the
    // one around it.
    for (Ref<SceneObject> at = Touches::pointer().over; at; at = at->parent())
        if (auto list = at->Get<ScrollRect>(); list && list->OnKey(key, false, false)) return;
    auto lists = Reachable<ScrollRect>();
    auto area = [](auto& list) {
        const Vec2 size = list->object().rect()->WorldBox().size();
        // Negative, so that the ascending sort puts the largest first.
        return -size.x * size.y;
    };
    std::ranges::stable_sort(lists, {}, area);
    for (auto& list : lists)
        if (list->OnKey(key, false, false)) return;
}
}  // namespace

void Keyboard::Press(std::string_view key, bool shift) {
    if (key == "Tab")
        SelectNext(shift);
    else if (key == "Return")
        PressMainButton();
    else if (ScrollRect::isForLists(key))
        MoveList(key);
}
