#include "ui/widgets/FlowText.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"

COMPONENT(FlowText)

void FlowText::Prepare() {
    if (prepared || !target) return;
    prepared = true;
    rest = target->rect().Position();
    if (target->object().Get<SizeFitter>()) return;
    auto fitter = target->object().Add<SizeFitter>();
    bool isSideways = flowDir == FlowDir::Left || flowDir == FlowDir::Right;
    fitter->width = isSideways;
    fitter->height = !isSideways;
    target->rect().ChangedSize();
}

void FlowText::Play(bool bForce) {
    if (isPlay() && !bForce) return;
    Stop();
    Prepare();
    SetBeginState();
    if (delayTime > 0)
        CallLater(&FlowText::Start, delayTime);
    else
        Start();
}

void FlowText::Stop() {
    moving = false;
    CancelCall(&FlowText::Start);
}

void FlowText::SetBeginState() {
    if (!target) return;
    float beyond = flowType == FlowType::EndOfMask && maskArea ? maskArea->MeasuredSize().x : 0;
    target->rect().SetPosition(rest + Vec2(beyond, 0));
}

Vec2 FlowText::End() const {
    constexpr Vec2 ways[] = {{0, 1}, {0, -1}, {-1, 0}, {1, 0}};
    Vec2 text = target->rect().MeasuredSize(), way = ways[+flowDir];
    if (flowType == FlowType::EndOfText) return rest + way * glm::max(text - maskArea->MeasuredSize(), Vec2(0));
    return rest + (way.x ? way : -way) * text;
}

void FlowText::Start() {
    if (!target || !maskArea) return;
    moving = true;
    passed = 0;
    from = target->rect().Position();
    to = End();
}

// A text that fits stands still for as long.
void FlowText::OnFrame() {
    if (!moving) return;
    passed += Clock::UnscaledDelta();
    float part = duration > 0 ? std::min(passed / duration, 1.0f) : 1;
    target->rect().SetPosition(glm::round(glm::mix(from, to, part)));
    if (part < 1) return;
    moving = false;
    onTweenFinish();
}
