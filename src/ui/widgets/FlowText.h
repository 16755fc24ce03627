#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class LayoutRect;
class Text;

// Moves a text through a window that is too small for it, or all the way through like a ticker.
class FlowText : public Component {
public:
    NESTED_ENUM(FlowType, EndOfText, EndOfMask)  // until its end is seen; until it has left
    NESTED_ENUM(FlowDir, Up, Down, Left, Right)

    // One that runs goes on, unless it is forced to start again.
    void Play(bool bForce = false);
    void Stop();  // tells nobody
    void SetBeginState();
    bool isPlay() const { return moving && from != to; }

    void AddFlowEndCallBack(Event<>::Listener action) { onTweenFinish.Add(std::move(action)); }
    void ClearFlowEndCallBack() { onTweenFinish.RemoveAll(); }

    Ref<Text> target;
    Ref<LayoutRect> maskArea;
    float delayTime = 0;  // of game time
    float duration = 2;   // in real seconds
    FlowType flowType = FlowType::EndOfText;
    FlowDir flowDir = FlowDir::Up;
    Event<> onTweenFinish;

protected:
    void OnStarted() override { Prepare(); }
    void OnFrame() override;

private:
    void Prepare();
    void Start();
    Vec2 End() const;

    bool prepared = false, moving = false;
    float passed = 0;
    Vec2 rest{0}, from{0}, to{0};

    FIELDS(Component, target, maskArea, delayTime, duration, flowType, flowDir, onTweenFinish)
};
