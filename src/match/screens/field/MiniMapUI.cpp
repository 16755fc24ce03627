#include "match/screens/field/MiniMapUI.h"

#include "engine/ball/BallManager.h"
#include "engine/field/Utility.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MiniMapUI)

namespace {
const char* IconOfPitch(Vec2 atThePlate) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (game.pitchInfo().carelessPitch != Match::CarelessPitchType::Max) return "ID_ICON_ERROR";
    return Match::GameUtil::IsStrike(atThePlate) || (game.isSwing && !game.isHit()) ? "ID_ICON_STRIKE" : "ID_ICON_BALL";
}
}  // namespace

// After a hit it fades out; after anything else it just goes.
void MiniMapUI::OnEnter(State state) {
    constexpr float seconds = 0.3f;
    const bool fadesOut = state == State::TurnEnd && object().isShown() && Match::Instance::gameInfo().isHit() &&
                          !anim_HideMinimap.isRunning();
    if (!fadesOut) return StatePanel::OnEnter(state);
    anim_HideMinimap =
        Tween::Fade(object().Get<CanvasGroup>(), 0, seconds).Then(Bind(this, &MiniMapUI::OnFinishHideMiniMap));
}

bool MiniMapUI::IsShownIn(State state) const {
    if (!object().parent()->Active()) return false;
    if (state == State::ControlEnd) return isActive();
    return state == State::Control && !Engine::Instance::INFO_CONTAINER().IsBigHomeRun();
}

void MiniMapUI::Apply(State state) {
    anim_HideMinimap.Kill();
    LeaveRoomForButtons();
    object().Get<CanvasGroup>()->SetAlpha(1);
    if (state == State::Control) ApplyHitPoint();
    for (size_t slot = 0; slot < txt_speedStat.size(); ++slot)
        if (const Match::Player* runner = Match::Instance::GetPlayer(Match::offenseRoles[slot]))
            UIUtil::SetText(txt_speedStat[slot], "{0}", runner->playerBase->GetStat(PlayerDetailStat::R_Speed));
    Refresh();
}

// No play comes to the lower left corner, but there who sends his runners himself has his buttons.
void MiniMapUI::LeaveRoomForButtons() {
    constexpr float corner = 24, besideButtons = 372;
    const Match::GameManager& game = *Match::Instance::gameMgr;
    const bool hasButtons = !isPitcherUse && game.isManualGame() && !game.isAutoRunning();
    LayoutRect& place = *object().rect();
    place.SetPosition({(hasButtons ? besideButtons : corner) + place.Size().x * place.Pivot().x, place.Position().y});
}

void MiniMapUI::Refresh() {
    using Engine::Utility::GetBasePos, Match::MBaseType;
    constexpr Vec2 stadiumSize(2 * GetBasePos(MBaseType::Base1).x, GetBasePos(MBaseType::Base2).z);
    const Vec2 minimapSize = widget_Minimap->Size();
    for (size_t slot = 0; slot < item_MinimapItem.size(); ++slot) {
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(Match::offenseRoles[slot]);
        const bool isOnField = runner && runner->isAlive() && runner->runState() != Match::RunDirection::None;
        UIUtil::SetActive(item_MinimapItem[slot], isOnField);
        if (isOnField)
            item_MinimapItem[slot]->SetPosition(Engine::XZ(runner->GetFootStepPos()) * minimapSize / stadiumSize -
                                                Vec2(0, minimapSize.y / 2));
    }
}

void MiniMapUI::ApplyHitPoint() {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    const bool isUsersSteal = game.gameInfo->isSteal() && game.defenseTeam().isMyTeam();
    const bool isShown = !isUsersSteal && !game.isViewGame() && !game.isHighlightGame() && !game.isSimulationGame();
    UIUtil::SetActive(img_strikeZone, isShown);
    if (!isShown) return;

    constexpr float furthestOut = 0.8f;  // of the zone's size, from its middle: the panel ends there
    const Vec2 atThePlate = Engine::Instance::BALL_MANAGER().splineZeroPos;
    const Box zone = Engine::Instance::INFO_CONTAINER().strikeZoneSize;
    const Vec2 offset =
        glm::clamp((atThePlate - (zone.min + zone.max) / 2.0f) / zone.size(), -furthestOut, furthestOut);
    UIUtil::SetImage(img_hitPoint, UIUtil::GetAtlas("InGame"), IconOfPitch(atThePlate));
    img_hitPoint->object().rect()->SetPosition(offset * Vec2(isPitcherUse ? -1 : 1, 1) *
                                               img_strikeZone->object().rect()->Size());
}
