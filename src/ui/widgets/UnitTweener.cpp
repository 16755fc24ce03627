/*
 * Moves the listed targets between their two values. Jump sets a value at once; Play notes the
 * direction and the index in members, where Start finds them, now or after delayTime. The tweens
 * are kept in running so that Stop can kill them. With playOnStart, each showing first jumps to
 * the beginning and then plays forward.
 */
#include "ui/widgets/UnitTweener.h"

#include "foundation/tables/ContentsColorTBL.h"
#include "runtime/object/Reflect.h"

RECORD(UnitTweener::TweenData)
COMPONENT(UnitTweener)

Vec4 UnitTweener::TweenData::Value(bool isEnd) const {
    Vec3 place = isEnd ? vecTo : vecFrom;
    Color color = isEnd ? toColor : fromColor;
    if (int id = isEnd ? toID : fromID) {
        // The skin's colour replaces red, green and blue only; the alpha stays that of the record.
        float alpha = color.a;
        color = ContentsColorTBL::GetColor(id);
        color.a = alpha;
    }
    switch (tweenType) {
        case Motion::Property::Turn: return Motion::FromDegrees(place);
        case Motion::Property::Color: return {color.r, color.g, color.b, color.a};
        case Motion::Property::Alpha: return Vec4(color.a);
        default: return Vec4(place, 0);
    }
}

void UnitTweener::Jump(bool bForward, bool toEnd) {
    isForward = bForward;
    for (auto& data : tweenList)
        if (data.target && Motion::Has(*data.target, data.tweenType))
            Motion::Set(*data.target, data.tweenType, data.Value(toEnd));
}

void UnitTweener::Play(bool bForward, int index) {
    // The default index of -1 passes here and means all moves.
    if (index >= int(tweenList.size())) return;
    playing = true;
    isForward = bForward;
    argIndex = index;
    if (delayTime > 0)
        CallLater(&UnitTweener::Start, delayTime);
    else
        Start();
}

void UnitTweener::Start() {
    // Tweens that have ended are dropped here, so the list doesn't grow with each Play.
    std::erase_if(running, [](const Tween& tween) { return !tween.isRunning(); });
    if (argIndex >= 0) return StartOne(tweenList.at(size_t(argIndex)));
    for (auto& data : tweenList) StartOne(data);
}

void UnitTweener::StartOne(const TweenData& data) {
    Tween tween = Tween::To(data.target, data.tweenType, data.Value(isForward), data.duration);
    if (data.tweenType == Motion::Property::Position) tween.Snap();
    // A looping move gets no OnComplete, so isPlaying stays true until Stop.
    if (loopType == LoopType::Loop)
        tween.BackAndForth();
    else
        tween.Then(Bind(this, &UnitTweener::OnComplete));
    running.push_back(tween);
}

void UnitTweener::OnComplete() {
    playing = false;
    onTweenComplete(isForward);
}

void UnitTweener::Stop() {
    playing = false;
    // A Start still waiting for its delay is called off too, or the moves would begin after the
    // stop.
    CancelCall(&UnitTweener::Start);
    for (auto& tween : running) tween.Kill();
    running.clear();
}

void UnitTweener::OnShown() {
    if (!playOnStart) return;
    SetBeginState();
    PlayForward();
}

void UnitTweener::Play(const Ref<SceneObject>& go, bool bForward) {
    if (auto tweener = go ? go->Get<UnitTweener>() : nullptr) tweener->Play(bForward);
}
