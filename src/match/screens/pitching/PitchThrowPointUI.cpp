#include "match/screens/pitching/PitchThrowPointUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/rules/GameUtil.h"
#include "match/screens/GameUtilScreen.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Seen.h"
#include "runtime/ui/Tween.h"
#include "ui/UIUtil.h"

RECORD(PitchThrowPointUI::BallMovement)
COMPONENT(PitchThrowPointUI)
COMPONENT(PitchThrowPointUI_v2)

namespace {
using Match::MatchUtility::ballWidth;
constexpr float needleReach = 45;  // degrees to either side

void PlaceOver(const Ref<LayoutRect>& part, Vec3 place) {
    if (part) part->SetWorldPosition({Match::GameUtil::GameWorldToScreen(place), 0});
}

// Some let go of the ball near the ground.
void KeepOnScreen(const Ref<LayoutRect>& part) {
    const Vec2 half = part->MeasuredSize() * Screen::scale() / 2.0f, at = Vec2(part->WorldPosition());
    part->SetWorldPosition({glm::clamp(at, half, Vec2(Screen::size()) - half), 0});
}
}  // namespace

void PitchThrowPointUI::BallMovement::Set(int count) const {
    for (int i = 0; i < std::ssize(img_Arrows); ++i) UIUtil::SetActive(img_Arrows[i], i < count);
}

bool PitchThrowPointUI::IsShownIn(State state) const {
    return Match::IsAnyOf(state, State::Ready2Hit, State::ThrowRelease, State::ThrowWait, State::ThrowStart);
}

void PitchThrowPointUI::Apply(State state) {
    isRefresh = false;
    if (state == State::Ready2Hit) return BeginAiming();
    if (state == State::ThrowRelease) return ExplainLead(false);  // how well he times it is told there
    UIUtil::SetActive(object_movement.object_Group, false);
    ShowLead(false);
}

void PitchThrowPointUI::BeginAiming() {
    isRefresh = true;
    UIUtil::SetActive(object_movement.object_Group, true);
    UIUtil::SetActive(rct_pitchPoint, true);
    if (!GameSetting::IsPlayOptionCatcherLead) DropCatcherLead();
    Reposition();
}

void PitchThrowPointUI::OnUpdate(State state) {
    if (state == State::Ready2Hit) Reposition();
}

void PitchThrowPointUI::Refresh(Vec2 aim) {
    if (!isRefresh) return;
    isOnLead = false;
    UIUtil::SetActive(rct_Outside, false);
    const Vec2 pixel = Match::GameUtil::GetStrikeZoneSize().center + aim * Match::GameUtil::resolutionMin();
    pitchPosition = Vec2(Match::GameUtil::ScreenToGameWorld(pixel));
    TrackAim();
}

void PitchThrowPointUI::Reposition() {
    rectTransform()->SetWorldPosition({Match::GameUtil::GetStrikeZoneSize().center, 0});
    if (catcherLead) PlaceOver(object_catcherLead, {*catcherLead, 0});
    constexpr float gap = 78;
    rct_Outside->SetPosition({0, -Match::GameUtil::GetStrikeZoneSize().size.y / 2 - gap});
    TrackAim();
}

void PitchThrowPointUI::TrackAim() {
    using namespace Match;
    PlaceOver(rct_pitchPoint, {pitchPosition, 0});
    const float unitsAMetre = GameUtil::GetStrikeZoneSize().size.x / MatchUtility::strikeZoneSize().size().x;
    const float reach = ballWidth + MatchUtility::GetPitchControlRange(pitchPosition);
    if (img_pitcherTension) img_pitcherTension->SetSize(Vec2(2 * reach * unitsAMetre));
}

void PitchThrowPointUI::SetCatcherLead(PitchType slot, Vec2 atPlate) {
    catcherLead = pitchPosition = atPlate;
    isOnLead = true;
    ShowLead(true);
    OnSelectedPitchType(slot);
    Reposition();
}

void PitchThrowPointUI::DropCatcherLead() {
    catcherLead.reset();
    isOnLead = false;
    ShowLead(false);
    Refresh(Vec2(0));
}

void PitchThrowPointUI::ShowLead(bool isShown) {
    UIUtil::SetActive(object_catcherLead, isShown);
    ExplainLead(isShown);
}

void PitchThrowPointUI::ExplainLead(bool isShown) {
    UIUtil::SetActive(rct_Outside, isShown && isOnLead && !Match::GameUtil::IsStrike(*catcherLead));
}

void PitchThrowPointUI::OnSelectedPitchType(PitchType slot) {
    const auto sign = Match::GameUtil::GetPitchDirIndicatorsData(slot);
    object_movement.Set(sign.count);
    Turn(rct_pitchPoint, 225 - float(sign.turn) * 45);
}

void PitchThrowPointUI::Turn(const Ref<LayoutRect>& part, float degrees) const {
    if (part) part->object().SetRotation(Quat(glm::radians(Vec3(0, 0, degrees))));
}

void PitchThrowPointUI_v2::OnSelectedPitchType(PitchType slot) {
    PitchThrowPointUI::OnSelectedPitchType(slot);
    if (const auto sign = Match::GameUtil::GetPitchDirIndicatorsData(slot); sign.turn == 0 && sign.count == 0)
        Turn(rct_pitchPoint, 180);
    const auto dial = Match::MatchUtility::GetPitchReleaseUIInfo();
    SetSector(img_pitcher_release_bad, 2 * needleReach);
    SetSector(img_pitcher_release_normal, dial.normalAngle);
    SetSector(img_pitcher_release_good, dial.goodAngle);
    SetSector(img_pitcher_release_perfect, dial.perfectAngle);
}

void PitchThrowPointUI_v2::SetSector(const Ref<Image>& sector, float degrees) const {
    if (!sector) return;
    sector->SetFillAmount(degrees / 360);
    Turn(sector->object().rect(), degrees / 2);
}

void PitchThrowPointUI_v2::SetReleaseUIInfo(Vec3 hand, float degrees) {
    ReleaseUIPosition = hand;
    ReleaseUIAngle = degrees;
}

bool PitchThrowPointUI_v2::IsShownIn(State state) const {
    return state == State::Throw || PitchThrowPointUI::IsShownIn(state);
}

void PitchThrowPointUI_v2::Apply(State state) {
    constexpr float fading = 0.25f;
    isRefresh = false;
    switch (state) {
        case State::Ready2Hit:
            UIUtil::SetActive(rct_pitchRelease, false);
            releaseRotateAngle = 0;
            return BeginAiming();
        case State::ThrowRelease:
            ShowLead(false);
            UIUtil::SetActive(rct_pitchPoint, false);
            UIUtil::SetActive(rct_pitchRelease, true);
            Tween::KillAllOf(group_Dial);
            group_Dial->SetAlpha(1);
            releaseRotateAngle = 0;
            Reposition();
            PlaceOver(rct_pitchRelease, ReleaseUIPosition);
            KeepOnScreen(rct_pitchRelease);
            Turn(rct_pitchRelease, ReleaseUIAngle);
            return SwingNeedle(0);
        case State::ThrowWait: return Reposition();
        case State::Throw: Tween::Fade(group_Dial, 0, fading); return;
        default: return;
    }
}

void PitchThrowPointUI_v2::OnUpdate(State state) {
    PitchThrowPointUI::OnUpdate(state);
    if (state == State::ThrowRelease) SwingNeedle(Clock::Delta());
}

float PitchThrowPointUI_v2::NeedleSpeed(Vec2 aim) {
    constexpr float leastRange = 0.01f;
    const float looseness = std::max(Match::MatchUtility::GetPitchControlRange(aim), leastRange) / ballWidth;
    return Match::MatchUtility::GetPitchReleaseUIInfo().indicatorSpeed * looseness;
}

void PitchThrowPointUI_v2::SwingNeedle(float seconds) {
    releaseRotateAngle += needleWay * seconds * NeedleSpeed(pitchPosition);
    if (std::abs(releaseRotateAngle) > needleReach) {
        needleWay = releaseRotateAngle > 0 ? -1 : 1;
        releaseRotateAngle = -needleWay * 2 * needleReach - releaseRotateAngle;
    }
    Turn(img_pitcher_release_indicator, releaseRotateAngle);
}

Match::PitchRelease PitchThrowPointUI_v2::StopNeedle() {
    SwingNeedle(float(Seen::AtTouch() - Clock::GameTime()));
    return ReleaseAt(releaseRotateAngle);
}

Match::PitchRelease PitchThrowPointUI_v2::ReleaseAfter(float seconds, Vec2 aim) {
    return ReleaseAt(std::remainder(seconds * NeedleSpeed(aim), 2 * needleReach));
}

Match::PitchRelease PitchThrowPointUI_v2::ReleaseAt(float degrees) {
    using enum Match::PitchRelease;
    const auto dial = Match::MatchUtility::GetPitchReleaseUIInfo();
    const float spread = 2 * std::abs(degrees);
    return spread < dial.perfectAngle  ? Best
           : spread < dial.goodAngle   ? Good
           : spread < dial.normalAngle ? Normal
                                       : Bad;
}
