// What a walk does with its hands.
#include "runtime/base/Error.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Touches.h"

// The two numbers of a command, in the pixels of the screen.
static Vec2 PlaceIn(const WalkScript::Command& command) {
    return Vec2(command.number(0), command.number(1)) * Screen::scale();
}

// Presses where a finger would: in the middle of the node, on whatever lies on top there.
Driver::Outcome Driver::Tap(const Command& command) {
    if (command.words.empty()) throw Error("tap what?");
    if (phase == 1) {
        Touches::Release();
        ++phase;
        return Outcome::Again;
    }
    if (phase == 2) return Outcome::Done;
    auto target = FindVisible(command.words[0]);
    if (!target || !target->rect()) return WaitFor(false, patience, "it isn't on the screen");
    Vec2 middle = target->rect()->WorldBox().center();
    auto onTop = Screen::At(middle);
    bool reached = false;
    for (const SceneObject* at = onTop.get(); at; at = at->parent()) reached = reached || at == target.get();
    if (auto list = target->GetAbove<ScrollRect>(); list && !reached) list->ShowChild(*target->rect());
    if (!reached) return WaitFor(false, patience, onTop ? onTop->Path() + " covers it" : "a touch doesn't reach it");
    Touches::Move(middle);
    Touches::Press();
    ++phase;
    return Outcome::Again;
}

Driver::Outcome Driver::Click(const Command& command) {
    if (phase > 0) return Tap(command);
    Touches::Move(PlaceIn(command));
    Touches::Press();
    ++phase;
    return Outcome::Again;
}

Driver::Outcome Driver::Hold(const Command& command) { return phase ? Outcome::Done : Tap(command); }

Driver::Outcome Driver::Release(const Command&) {
    if (phase++) return Outcome::Done;
    Touches::Release();
    return Outcome::Again;
}

Driver::Outcome Driver::Move(const Command& command) {
    if (phase++) return Outcome::Done;
    Touches::Move(Touches::pointer().position + PlaceIn(command));
    return Outcome::Again;
}

// From the middle of the node, over a few frames, as a swipe does.
Driver::Outcome Driver::Drag(const Command& command) {
    constexpr int frames = 12;
    if (command.words.size() < 3) throw Error("drag what, and how far right and up?");
    if (phase == 0) {
        auto target = FindVisible(command.words[0]);
        if (!target || !target->rect()) return WaitFor(false, patience, "it isn't on the screen");
        Touches::Move(target->rect()->WorldBox().center());
        Touches::Press();
    } else if (phase <= frames) {
        Touches::Move(Touches::pointer().position + Vec2(command.number(1), command.number(2)) / float(frames));
    } else if (phase == frames + 1) {
        Touches::Release();
    } else {
        return Outcome::Done;
    }
    ++phase;
    return Outcome::Again;
}

Driver::Outcome Driver::Wheel(const Command& command) {
    const int notches = int(command.number(1));
    if (phase == std::abs(notches)) return Outcome::Done;
    auto list = FindVisible(command.word(0));
    if (!list || !list->rect()) return WaitFor(false, patience, "it isn't on the screen");
    Touches::Move(list->rect()->WorldBox().center());
    Touches::Wheel({0, notches > 0 ? -1 : 1});
    ++phase;
    return Outcome::Again;
}

Driver::Outcome Driver::UseSecondFinger(const Command& command) {
    const std::string& way = command.word(0);
    if (way != "up" && !Touches::PressSecond()) return WaitFor(false, patience, "nothing takes that finger");
    if (way != "down") Touches::ReleaseSecond();
    return Outcome::Done;
}

Driver::Outcome Driver::Type(const Command& command) {
    constexpr int isTapped = 3;
    if (command.words.size() < 2) throw Error("type where, and what?");
    if (phase < isTapped) {
        Outcome outcome = Tap(command);
        if (outcome == Outcome::Again) return outcome;
        phase = isTapped;
    }
    Touches::Text(command.words[1]);
    return Outcome::Done;
}

// One frame for each key, so that the game sees it once.
Driver::Outcome Driver::PressKey(const Command& command) {
    if (phase++) return Outcome::Done;
    Touches::Key(command.word(0) == "back" ? "Escape" : command.word(0));
    return Outcome::Again;
}
