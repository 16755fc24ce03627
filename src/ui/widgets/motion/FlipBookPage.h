/*
 * Declares a page that knows how to fade but not when: its book calls TurnOn and TurnOff and
 * watches state().
 */
#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class CanvasGroup;
class FlipBookTrigger;

// One page of a FlipBookTrigger.
class FlipBookPage : public UIBase {
public:
    NESTED_ENUM(State, Visible, FadeIn, FadeOut, Invisible)

    void Init() override;
    // Without a book there is no fade speed, and OnFrame leaves the page as it is.
    void Set(const Ref<FlipBookTrigger>& book) { trigger = book; }
    void TurnOn();
    void TurnOff() { isPlus = false; }
    void Reset(bool isOne);  // seen, and still; or unseen, and ready to be turned on
    // Jumps without a fade and turns the direction to out, so a page that should stay seen must
    // also have its playing switched off.
    void SetOne() { Show(1); }
    void SetZero() { Show(0); }
    bool IsPlaying() const { return isPlaying; }
    void SetPlaying(bool value) { isPlaying = value; }

    Ref<CanvasGroup> canvasGroup() const { return group; }
    State state() const { return shown; }

protected:
    void OnStarted() override { Init(); }
    void OnFrame() override;

private:
    void Show(float alpha);

    Ref<CanvasGroup> group;
    Ref<FlipBookTrigger> trigger;
    State shown = State::Visible;
    bool isPlaying = true, isPlus = false;

    FIELDS(UIBase)
};
