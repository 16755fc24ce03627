#include "match/screens/pitching/PitcherThrowGaugeUI.h"

#include <numeric>

#include "engine/tables/DefaultCommonTBL.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "runtime/asset/Atlas.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Seen.h"
#include "ui/UIUtil.h"

COMPONENT(PitcherThrowGaugeUI)

float PitcherThrowGaugeUI::SpeedAt(float fatigue) {
    using enum DefaultPitcherData;
    auto value = [](DefaultPitcherData first, int step) {
        return DefaultPitcherTBL::GetData(DefaultPitcherData(+first + step));
    };
    for (int step = +PitchingFatiguePanelty5 - +PitchingFatiguePanelty1; step >= 0; --step)
        if (fatigue >= value(PitchingFatiguePanelty1, step)) return value(PitchingGageSpeed_PaneltyValue1, step);
    return DefaultCommonTBL::GetData(DefaultCommonData::Pitching_Gage_Speed);
}

// Each bar reaches from the left end to the end of its zone, and lies over the longer ones.
void PitcherThrowGaugeUI::Apply(Row<PitchingReleaseZoneData> zones, float fatigue, bool isLowCondition) {
    using enum Match::PitchRelease;
    if (!zones) return;
    releaseZoneData = zones;
    sprite_NormalField->SetFillAmount(zones->GetRange(Normal).max);
    sprite_GoodField->SetFillAmount(zones->GetRange(Good).max);
    sprite_PerfectField->SetFillAmount(zones->GetRange(Best).max);
    sprite_BadField->SetFillAmount(zones->GetRange(Bad).max);
    MoveTo(sprite_BestMark, std::midpoint(zones->GetRange(Best).min, zones->GetRange(Best).max));
    releaseSpeed = SpeedAt(fatigue);
    UIUtil::SetActive(lowConditionUI, isLowCondition);
    Reset();
}

void PitcherThrowGaugeUI::Reset() {
    UIUtil::SetActive(releaseResultUI, false);
    phase = Phase::Idle;
    isStop = false;
    MoveTo(Indicator, result = 0);
}

void PitcherThrowGaugeUI::MoveTo(const Ref<LayoutRect>& mark, float share) const {
    if (mark) mark->SetPosition({sprite_NormalField->object().rect()->MeasuredSize().x * share, mark->Position().y});
}

// Whether it is used at all is the pitching screen's to say.
bool PitcherThrowGaugeUI::IsShownIn(State state) const {
    return isActive() && Match::IsAnyOf(state, State::Ready2Hit, State::ThrowRelease);
}

void PitcherThrowGaugeUI::Apply(State state) {
    if (state == State::Ready2Hit) Reset();
    UIUtil::SetActive(sprite_BestMark, state == State::Ready2Hit);
}

void PitcherThrowGaugeUI::OnStart() {
    if (phase == Phase::Idle) phase = Phase::Running;
}

// He lets go of it where he sees it, however far it has run on by the time that the game hears of that.
void PitcherThrowGaugeUI::OnStop() {
    if (phase == Phase::Running && !isStop) {
        isStop = true;
        result = Seen();
    }
}

float PitcherThrowGaugeUI::Seen() const {
    return std::clamp(result + releaseSpeed * float(Seen::AtTouch() - Clock::GameTime()), 0.0f, 1.0f);
}

// With the match's frames, so that it stands still in a pause.
void PitcherThrowGaugeUI::OnUpdate(State) {
    constexpr float resultTime = 0.8f;
    if (phase == Phase::Running) {
        if (!isStop) result += releaseSpeed * Clock::Delta();
        MoveTo(Indicator, std::min(result, 1.0f));
        if (isStop || Seen() >= 1) ShowResult();
    } else if (phase == Phase::ShowingResult && (shownFor += Clock::Delta()) >= resultTime) {
        phase = Phase::Idle;
        onRelease(pitchRelease());
    }
}

void PitcherThrowGaugeUI::ShowResult() {
    // Missing, normal, good, best, bad
    constexpr const char* words[] = {"ID_IMG_042", "ID_IMG_040", "ID_IMG_041", "ID_IMG_044", "ID_IMG_043"};
    phase = Phase::ShowingResult;
    result = std::min(result, 1.0f);
    shownFor = 0;
    UIUtil::SetActive(releaseResultUI, true);
    UIUtil::SetImage(sprite_ReleaseResult, atlas, words[+pitchRelease()]);
    if (sprite_ReleaseResult) sprite_ReleaseResult->SetNativeSize();
}

Match::PitchRelease PitcherThrowGaugeUI::pitchRelease() const {
    return releaseZoneData ? releaseZoneData->GetPitchRelease(result) : Match::PitchRelease::Normal;
}
