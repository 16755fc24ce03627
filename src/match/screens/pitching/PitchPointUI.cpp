#include "match/screens/pitching/PitchPointUI.h"

#include "engine/ball/BallManager.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerAttribute.h"
#include "match/screens/GameUtilScreen.h"
#include "match/screens/batting/BatterMarks.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/UIUtil.h"

COMPONENT(PitchPointBase)
COMPONENT(PitchPointUI)
COMPONENT(PitchPointUI_v2)

namespace {
using Match::HitResult, Match::PitchRelease;
constexpr const char *target = "ID_IMG_014", *guessedTarget = "ID_IMG_014_ON", *ball = "ID_ICON_BALLPOSITION";

const Match::PitchInfo& Thrown() { return Match::Instance::gameInfo().pitchInfo(); }
Vec2 Crossing() { return Engine::Instance::BALL_MANAGER().splineZeroPos; }
bool IsUserBatting() { return Match::Instance::attackTeam().isMyTeam(); }
bool IsGuessed() { return Match::Instance::gameMgr->gameAct->batting.isPredictionHit; }
bool IsCareless() { return Thrown().carelessPitch != Match::CarelessPitchType::Max; }
bool IsBotched() {
    return Thrown().pitchRelease == PitchRelease::Bad || Thrown().pitchRelease == PitchRelease::Missing;
}

bool IsFirstOfHisPitches() {
    const Match::PlayerAttribute& arm = *Match::Instance::defenseTeam().pitcher()->playerAttribute;
    return arm.GetPitchTypeByID(Thrown().pitchTID) == PitchType::Pitch01;
}

}  // namespace

bool PitchPointBase::IsShownIn(State state) const {
    const HitResult result = Match::Instance::gameInfo().hitResult();
    switch (state) {
        case State::ThrowStart:
        case State::Throw: return result != HitResult::Balls;
        case State::ThrowEnd: return result == HitResult::Ball || result == HitResult::Strike;
        case State::TurnEnd: return isActive();
        default: return false;
    }
}

void PitchPointBase::SetSprite(const Ref<Image>& image, std::string_view name, bool nativeSize) const {
    UIUtil::SetImage(image, atlas, name);
    if (image && nativeSize) image->SetNativeSize();
}

void PitchPointBase::Place(const Ref<Image>& image, Vec2 atPlate) {
    if (image) image->object().rect()->SetWorldPosition({Match::GameUtil::GameWorldToScreen({atPlate, 0}), 0});
}

void PitchPointBase::Follow(const Ref<Image>& image, Vec2 crossing, bool showAll) {
    const float showRatio = DefaultCommonTBL::GetData(DefaultCommonData::DefaultShowRatio);
    const auto point =
        Match::GameUtil::GetBallPickingPosition(Thrown().indicatorStartPos, crossing, showAll, showRatio);
    UIUtil::SetActive(image, point.has_value());
    if (point) Place(image, *point);
}

const char* PitchPointBase::VerdictOn(Vec2 crossing) {
    if (IsCareless()) return "ID_ICON_ERROR";
    const Match::GameInfo& game = Match::Instance::gameInfo();
    return Match::GameUtil::IsStrike(crossing) || (game.isSwing && !game.isHit()) ? "ID_ICON_STRIKE" : "ID_ICON_BALL";
}

// A pitch with a ring needs no second mark, and who bats by timing has none but the ring.
bool PitchPointUI::IsShownIn(State state) const {
    const bool isInFlight = Match::IsAnyOf(state, State::ThrowStart, State::Throw);
    const bool hasRing = GameSetting::isTimingContact() || TimingContactUI::CanBeRead(Thrown());
    return PitchPointBase::IsShownIn(state) && !(isInFlight && IsUserBatting() && hasRing);
}

void PitchPointUI::Apply(State state) {
    switch (state) {
        case State::ThrowStart:
            UIUtil::SetActive(img_Picker, false);
            if (IsUserBatting()) return TipOffBatter();
            return SetSprite(img_Picker, IsFirstOfHisPitches() ? target : ball);
        case State::Throw:
            if (IsUserBatting() && Thrown().pitchRelease == PitchRelease::Normal) UIUtil::SetActive(img_Picker, true);
            return;
        case State::ThrowEnd:
            SetSprite(img_Picker, VerdictOn(Thrown().pitchPos), IsUserBatting());
            Place(img_Picker, Thrown().pitchPos);
            return UIUtil::SetActive(img_Picker, true);
        default: return UIUtil::SetActive(img_Picker, false);
    }
}

// Of a pitch that he guessed, or that was botched, he sees the spot during the wind-up.
void PitchPointUI::TipOffBatter() {
    const bool isGuessed = IsGuessed() && GameSetting::isPredictionContact();
    SetSprite(img_Picker,
              isGuessed                                     ? guessedTarget
              : Thrown().pitchRelease == PitchRelease::Good ? ball
                                                            : target,
              true);
    UIUtil::SetActive(img_Picker, isGuessed || IsBotched());
    Place(img_Picker, Thrown().pitchPos);
}

void PitchPointUI::OnUpdate(State state) {
    if (state != State::Throw) return;
    if (!IsUserBatting()) {
        if (pitchFollow) Follow(img_Picker, Thrown().pitchPos, false);
    } else if (IsGuessed() || IsCareless() || IsBotched() || Thrown().pitchRelease == PitchRelease::Normal) {
        UIUtil::SetActive(img_Picker, true);
        Place(img_Picker, Thrown().pitchPos);
    } else if (Thrown().pitchRelease == PitchRelease::Good) {
        Follow(img_Picker, Thrown().pitchPos, true);
    } else {
        UIUtil::SetActive(img_Picker, false);
    }
}

void PitchPointUI_v2::Apply(State state) {
    if (state == State::ThrowStart) {
        const PitchRelease release = Thrown().pitchRelease;
        const bool isGuessed = IsUserBatting() && IsGuessed();
        isFinalPosActive = isGuessed || release == PitchRelease::Normal || release == PitchRelease::Bad;
        isBallFollowActive = !isGuessed && release == PitchRelease::Good;
    }
    UIUtil::SetActive(img_Ball, false);
    UIUtil::SetActive(img_BallEndPoint, state == State::Throw && isFinalPosActive);
    UIUtil::SetActive(img_finalPoint, state == State::ThrowEnd);
    if (state == State::Throw) Place(img_BallEndPoint, Crossing());
    if (state != State::ThrowEnd) return;
    SetSprite(img_finalPoint, VerdictOn(Crossing()));
    Place(img_finalPoint, Crossing());
}

void PitchPointUI_v2::OnUpdate(State state) {
    if (state != State::Throw) return;
    if (isBallFollowActive) Follow(img_Ball, Crossing(), false);
}
