#pragma once
#include "runtime/base/Color.h"
#include "runtime/object/Event.h"
#include "runtime/object/Record.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Tween.h"

// Plays the moves that a template lists, all together, forward or back: a panel that slides in, a board that pulses.
class UnitTweener : public Component {
public:
    NESTED_ENUM(LoopType, Once, Loop)  // Loop: back and forth, for ever

    class TweenData : public Record {
    public:
        Ref<SceneObject> target;
        Motion::Property tweenType = Motion::Property::Scale;
        Vec3 vecFrom{0}, vecTo{0};  // degrees for a turn
        Color fromColor, toColor;   // Alpha takes theirs
        int fromID = 0, toID = 0;   // colours of the skin in their place
        float duration = 1;

        Vec4 Value(bool isEnd) const;

        FIELDS(Record, target, tweenType, vecFrom, vecTo, fromColor, toColor, fromID, toID, duration)
    };

    // Jumps there at once.
    void SetBeginState() { Jump(true, false); }
    void Set(bool bForward) { Jump(bForward, bForward); }

    // On from wherever things are. Of all moves, or of one.
    void PlayForward() { Play(true); }
    void PlayReverse() { Play(false); }
    void Play(bool bForward, int index = -1);
    static void Play(const Ref<SceneObject>& go, bool bForward);  // the tweener on it, if there is one
    void Stop();
    bool isPlaying() const { return playing; }

    std::vector<TweenData> tweenList;
    bool playOnStart = true;  // each time it is shown
    LoopType loopType = LoopType::Once;
    float delayTime = 0;
    Event<bool> onTweenComplete;  // for each move that has come to its end: true after a forward one

protected:
    void OnShown() override;
    void OnHidden() override { Stop(); }

private:
    void Jump(bool bForward, bool toEnd);
    void Start();
    void StartOne(const TweenData& data);
    void OnComplete();

    bool playing = false, isForward = false;
    int argIndex = -1;
    std::vector<Tween> running;

    FIELDS(Component, tweenList, playOnStart, loopType, delayTime, onTweenComplete)
    METHODS(PlayForward, PlayReverse, Stop)
};
