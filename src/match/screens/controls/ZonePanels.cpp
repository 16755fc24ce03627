#include "match/screens/controls/ZonePanels.h"

#include <span>

#include "cards/utility/PlayerUtility.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/screens/GameUtilScreen.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Tween.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/PitchColor.h"
#include "ui/widgets/cards/PitchGrade.h"

COMPONENT(StrikeZoneUI)
COMPONENT(HotColdZoneUI)
COMPONENT(BallCompetenceItemUI)
COMPONENT(BallCompetenceUI)

using namespace Match;

namespace {
const GameInfo& TheGame() { return Match::Instance::gameInfo(); }

std::span<const PitchingData> LastPitches() {
    const std::span all(TheGame().listPitching);
    return all.last(std::min(all.size(), StrikeZoneUI::def_Max_Pitch_History));
}

struct Mark {
    const char* sprite;
    int textID;
};
Mark MarkOf(HitResult result) {
    switch (result) {
        case HitResult::Strike:
        case HitResult::StrikeOut: return {"ID_ICON_STRIKE", Texts::strike};
        case HitResult::Ball:
        case HitResult::HitByPitch:
        case HitResult::Balls: return {"ID_ICON_BALL", Texts::ball};
        default: return {"ID_ICON_HIT", result == HitResult::Foul ? Texts::foul : Texts::inPlay};
    }
}

// The ball was let pass, the at-bat goes on, and so the camera stays.
bool IsAfterPitch(GameStateType state, const UIBase& panel) {
    const GameInfo& info = TheGame();
    if (state == GameStateType::ThrowEnd)
        return info.hitResult() == HitResult::Ball || info.hitResult() == HitResult::Strike;
    const bool isPickOff = info.holdBase != BaseType::None && info.holdBase != BaseType::Max;
    return state == GameStateType::TurnEnd && panel.isActive() && !info.isSteal() && !info.isWildPitch() && !isPickOff;
}

void LayOverZone(LayoutRect& rect) {
    const auto zone = GameUtil::GetStrikeZoneSize();
    rect.SetSize(zone.size);
    rect.SetWorldPosition({zone.center, 0});
}

// A pitch that missed the zone is seen beside it, however narrowly it did.
void MarkPitch(LayoutRect& mark, Vec2 atPlate) {
    const auto zone = GameUtil::GetStrikeZoneSize();
    Vec2 place = GameUtil::GameWorldToScreen({atPlate, 0});
    const Vec2 nearest = glm::clamp(place, zone.center - zone.size / 2.0f, zone.center + zone.size / 2.0f);
    const float missedBy = glm::distance(place, nearest), room = mark.Size().x / 2;
    if (!GameUtil::IsStrike(atPlate) && missedBy > 0 && missedBy < room)
        place = nearest + (place - nearest) * (room / missedBy);
    mark.SetWorldPosition({place, 0});
}
}  // namespace

void StrikeZoneUI::Init() {
    for (auto& mark : img_ball)
        mark = Stage::Clone(img_PitchResult->object(), img_PitchResult->object().parent()).Get<Image>();
}

bool StrikeZoneUI::IsShownIn(State state) const {
    return IsAnyOf(state, State::Ready2Hit, State::ThrowRelease) || IsAfterPitch(state, *this);
}

void StrikeZoneUI::OnEnter(State state) {
    StatePanel::OnEnter(state);
    UIUtil::SetActive(pitchLog, false);
    const bool isBeforePitch = IsAnyOf(state, State::Ready2Hit, State::ThrowRelease);
    if (isBeforePitch) Refresh_Log();
    img_PitchResult->object().parent()->SetActive(isBeforePitch);
    if (isBeforePitch || state == State::ThrowStart) Refresh();
    if (state == State::Ready2Hit && TheGame().listPitching.empty()) Appear();
}

void StrikeZoneUI::OnUpdate(State) { Refresh(); }

void StrikeZoneUI::Appear() {
    img_StrikeZone->object().SetScale(Vec3(1.3f));
    Tween::Scale(img_StrikeZone, Vec3(1), 0.25f);
}

void StrikeZoneUI::Refresh() {
    LayOverZone(*rectTransform());
    size_t index = 0;
    for (auto& pitch : LastPitches()) MarkPitch(*img_ball[index++]->object().rect(), pitch.pitchPos);
}

void StrikeZoneUI::Refresh_Log() {
    const auto pitches = LastPitches();
    std::string log;
    for (size_t index = 0; index < img_ball.size(); ++index) {
        UIUtil::SetActive(img_ball[index], index < pitches.size());
        if (index >= pitches.size()) continue;
        const int number = int(TheGame().listPitching.size() - pitches.size() + index + 1);
        const Mark mark = MarkOf(pitches[index].result);
        UIUtil::SetImage(img_ball[index], UIUtil::GetAtlas("InGame"), mark.sprite);
        auto label = img_ball[index]->object().GetBelow<Text>();
        UIUtil::SetText(label, "{0}", number);
        const bool isRing = mark.sprite == std::string_view("ID_ICON_BALL");
        label->SetColor(isRing ? Color::White() : Color::Hex(0x241704));
        log += Format("{0}{1} {2}", index ? "  ·  " : "", number, AppString::GetString(mark.textID));
    }
    UIUtil::SetText(txt_PitchLog, log.empty() ? AppString::GetString(Texts::noPitchToHimYet) : log);
}

float StrikeZoneUI::GetStrikeZoneScale() const {
    constexpr float widthAtOne = 88;
    return rectTransform()->Size().x / widthAtOne;
}

Color HotColdZoneUI::GetHotColdColor(float average) {
    constexpr struct {
        float below;
        uint32_t color;
    } shades[] = {{0, 0xEC1BBB},     {0.10f, 0x00479D}, {0.15f, 0x19559E}, {0.20f, 0x336369},
                  {0.25f, 0x4D4D4D}, {0.30f, 0xED5A69}, {0.35f, 0xEB3749}};
    auto shade = std::ranges::find_if(shades, [=](auto& shade) { return average < shade.below; });
    Color color = Color::Hex(shade == std::end(shades) ? shades[0].color : shade->color);
    color.a = 0.4f;
    return color;
}

// Each cell asks what lies under it, since the pitcher sees the zone from behind.
void HotColdZoneUI::OnLateFrame() {
    const Player* batter = Match::Instance::isValid() ? Match::Instance::attackTeam().curBatter() : nullptr;
    if (!batter) return;
    LayOverZone(*rectTransform());
    const auto averages = batter->playerBase->hotColdZone();
    for (size_t index = 0; index < hotCold.size(); ++index) {
        constexpr float third = 1 / 3.0f;
        const Vec2 corner = Vec2(index % 3, index / 3) * third;
        LayoutRect& cell = *hotCold[index]->object().rect();
        cell.SetAnchors(corner, corner + third);
        cell.SetOffsets(Vec2(1), Vec2(-1));
        const Vec2 point = GameUtil::ScreenToGameWorld(cell.WorldBox().center());
        hotCold[index]->SetColor(GetHotColdColor(averages[+MatchUtility::GetStrikeZoneArea(point)]));
    }
}

void BallCompetenceItemUI::Apply(int pitchTID, float pitchRate, const Shared<Sprite>& bgGrade) {
    UIUtil::SetText(txt_type, Manage::Utility::GetPitchTypeString(pitchTID));
    UIUtil::SetColor(txt_type, PitchColor(pitchTID));
    UIUtil::SetText(txt_gage, "{0}%", int(pitchRate));
    UIUtil::SetImage(img_Type, bgGrade);
}

void BallCompetenceUI::OnEnter(State state) {
    SetActive(false);
    if (state == State::Ready2Hit) Refresh();
}

void BallCompetenceUI::Refresh() {
    const Player* pitcher = Match::Instance::defenseTeam().pitcher();
    if (!pitcher || !pitcher->pitchUseRate) return;
    while (pitchType.size() < +PitchType::Max)
        pitchType.push_back(MakeUIWithPrefab<BallCompetenceItemUI>(&object(), &firstRow->object()));
    for (int slot = 0; slot < +PitchType::Max; ++slot) {
        const PlayerPitchStat& pitch = *pitcher->playerAttribute->GetPitch(PitchType(slot));
        pitchType[slot]->SetActive(pitch.isValid());
        if (!pitch.isValid()) continue;
        const auto grade = MatchUtility::GetPitchGrade(*UIUtil::GetAtlas("InGame"), pitch.average());
        pitchType[slot]->Apply(pitch.pitchTID, pitcher->pitchUseRate->GetPitchUseRate(PitchType(slot)), grade.sprite);
    }
}

void BallCompetenceUI::OnLateFrame() {
    constexpr float gap = 40;
    if (!Match::Instance::isValid()) return;
    const Team& batting = Match::Instance::attackTeam();
    const float side = batting.curBatter()->isLeftHand != batting.isMyTeam() ? 1 : -1;
    const auto zone = GameUtil::GetStrikeZoneSize();
    const float away = (zone.size.x + rectTransform()->Size().x) / 2 + gap;
    rectTransform()->SetWorldPosition({zone.center + Vec2(side * away * GameUtil::resolutionMin(), 0), 0});
}
