#include "match/screens/batting/BatterMarks.h"

#include "engine/ball/SwingMoment.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/BatAim.h"
#include "match/screens/GameUtilScreen.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Panel.h"
#include "ui/UIUtil.h"

COMPONENT(AimedMark)
COMPONENT(BatterIndicatorUI)
COMPONENT(GuessHitUI)
COMPONENT(TimingContactUI)

using namespace Match;

namespace {
constexpr float widestRing = 120;

GameManager& ThisGame() { return *Match::Instance::gameMgr; }
Vec2 OnScreen(Vec2 atPlate) { return GameUtil::GameWorldToScreen({atPlate, 0}); }
}  // namespace

void AimedMark::Refresh(Vec2 aim) {
    const Vec2 pixel = OnScreen(MatchUtility::strikeZoneCenter()) + aim * GameUtil::resolutionMin();
    place = aim == Vec2(0) ? rest : Vec2(GameUtil::ScreenToGameWorld(pixel));
}

void AimedMark::SetPosition(Vec2 atPlate) { rest = place = atPlate; }

void AimedMark::OnLateFrame() {
    if (!Match::Instance::isValid()) return;
    rectTransform()->SetWorldPosition({OnScreen(place), 0});
    Fit();
}

bool BatterIndicatorUI::IsShownIn(State state) const {
    const GameInfo& info = *ThisGame().gameInfo;
    if (info.hitResult() == HitResult::Balls) return false;
    switch (state) {
        case State::Ready2Hit:
        case State::TurnEnd: return false;
        case State::ThrowWait: return !BatAim::isAutoTracking();
        case State::ThrowEnd:
            return info.isSwing && info.hitResult() != HitResult::StrikeOut &&
                   info.hitResult() != HitResult::HitByPitch;
        default: return !info.isBuntReady();
    }
}

void BatterIndicatorUI::OnEnter(State state) {
    StatePanel::OnEnter(state);
    if (state == State::Ready2Hit) SetPosition(MatchUtility::strikeZoneCenter());
    img_Bat->SetColor({1, 1, 1, BatAim::isTimingContact() ? 0.45f : 1});
}

// Its handle points at the batter.
void BatterIndicatorUI::Fit() {
    constexpr float drawnForZone = 119;
    const Player* batter = ThisGame().attackTeam().curBatter();
    const float scale = GameUtil::GetStrikeZoneSize().size.x / drawnForZone;
    object().SetScale({batter && batter->isLeftHand ? -scale : scale, scale, 1});
}

bool GuessHitUI::IsShownIn(State state) const {
    return state == State::Ready2Hit && BatAim::isGuessing() && ThisGame().gameInfo->hitResult() != HitResult::Balls;
}

void GuessHitUI::OnEnter(State state) {
    if (state == State::ThrowWait && isActive()) ThisGame().gameAct->batting.predictionPos = position();
    StatePanel::OnEnter(state);
}

void GuessHitUI::Rest() {
    const Player* pitcher = Match::Instance::GetPlayer(ePP_P);
    if (!pitcher || !BatAim::isNewScheme() || !ThisGame().isAutoPredict)
        return SetPosition(MatchUtility::strikeZoneCenter());
    const PlayerAttribute& arm = *pitcher->playerAttribute;
    SetPosition(arm.GetRandomPitchPos(arm.GetStat(MatchUtility::CommandStat(), ThisGame().defenseTeam().isAI())));
}

void GuessHitUI::Fit() {
    const Vec2 middle = MatchUtility::strikeZoneCenter(), half(ThisGame().gameAct->batting.predictionSize / 2);
    const Vec2 pixels = glm::abs(OnScreen(middle + half) - OnScreen(middle - half));
    rectTransform()->SetSize(glm::round(pixels * GameUtil::resolutionToWorld()));
}

bool TimingContactUI::CanBeRead(const PitchInfo& pitch) {
    if (pitch.carelessPitch != CarelessPitchType::Max) return pitch.carelessPitch == CarelessPitchType::CenterPitch;
    return ThisGame().gameAct->batting.isPredictionHit || pitch.pitchRelease == PitchRelease::Normal;
}

bool TimingContactUI::IsShownIn(State state) const {
    const GameInfo& info = *ThisGame().gameInfo;
    return IsAnyOf(state, State::ThrowStart, State::Throw) && info.hitResult() != HitResult::Balls &&
           CanBeRead(info.pitchInfo());
}

void TimingContactUI::Apply(State state) {
    go_PitchPoint->SetWorldPosition({OnScreen(ThisGame().gameInfo->pitchInfo().pitchPos), 0});
    UIUtil::SetActive(img_Scale, state == State::Throw);
    SetRing(widestRing);
    UIUtil::SetActive(go_Now, false);
}

void TimingContactUI::OnUpdate(State state) {
    const float depth = GameUtil::SeenPitch().z;
    if (state != State::Throw || depth < 0) return;
    const float size = img_Center->Size().x + widestRing * Engine::WayToSwing(depth);
    SetRing(std::clamp(size, 0.0f, widestRing));
    UIUtil::SetActive(go_Now, size > 0 && size <= img_Center->Size().x);
}

void TimingContactUI::SetRing(float size) {
    img_Scale->object().rect()->SetSize(Vec2(size));
    img_Scale->SetRadius(size / 2);
}
