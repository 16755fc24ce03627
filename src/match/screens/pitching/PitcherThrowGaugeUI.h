#pragma once
#include "match/rules/tables/PitchingTables.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Event.h"
#include "runtime/object/Shared.h"

class Atlas;
class Image;

// A mark runs along a bar while the pitch button is held. The zone in which it stops is the quality of the release.
class PitcherThrowGaugeUI : public StatePanel {
public:
    static constexpr float rested = -1;   // as a pitcher's fatigue
    static float SpeedAt(float fatigue);  // lengths of the bar a second

    void Apply(Row<PitchingReleaseZoneData> zones, float fatigue, bool isLowCondition);
    void OnStart();
    void OnStop();
    Action<Match::PitchRelease> onRelease;  // once the result has been shown

    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    enum class Phase { Idle, Running, ShowingResult };

    void Reset();
    void MoveTo(const Ref<LayoutRect>& mark, float share) const;
    float Seen() const;
    void ShowResult();
    Match::PitchRelease pitchRelease() const;

    Ref<Image> sprite_BadField, sprite_NormalField, sprite_GoodField, sprite_PerfectField, sprite_ReleaseResult;
    Ref<LayoutRect> Indicator, sprite_BestMark;
    Ref<SceneObject> releaseResultUI, lowConditionUI;
    Shared<Atlas> atlas;

    Row<PitchingReleaseZoneData> releaseZoneData;
    Phase phase = Phase::Idle;
    float releaseSpeed = 1, result = 0, shownFor = 0;
    bool isStop = false;

    FIELDS(StatePanel, sprite_BadField, sprite_NormalField, sprite_GoodField, sprite_PerfectField, sprite_ReleaseResult,
           Indicator, sprite_BestMark, releaseResultUI, lowConditionUI, atlas)
};
