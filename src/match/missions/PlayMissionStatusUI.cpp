/*
 * Shows the running goals during play, either the current player's or the others, in a short or a
 * detailed form. PlayMissionStatusUI decides whether anything shows and whose turn it is, its
 * units pick the goals of their kind, and the items draw them. Apply has to be called again when
 * the batter, the pitcher or a count changes.
 */
#include "match/missions/PlayMissionStatusUI.h"

#include "cards/items/ItemRules.h"
#include "facts/match/DataManager.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/GameMission.h"
#include "match/missions/PlayMissionLook.h"
#include "match/missions/PlayMissionPresenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"
#include "ui/widgets/UnitPoolUI.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

COMPONENT(PlayMissionStatusItemUI)
COMPONENT(PlayMissionStatusUnitUI)
COMPONENT(PlayMissionStatusUI)

void PlayMissionStatusItemUI::Apply(PlayMissionItem& item, bool isDetail) {
    UIUtil::SetText(text_Content, item.missionProgressDesc());
    UIUtil::SetText(text_Desc, item.description());
    UIUtil::SetActive(case_Detail, isDetail);
    const auto reward = item.reward();
    UIUtil::SetActive(text_Reward, bool(reward));
    if (reward) UIUtil::SetText(text_Reward, Items::Utility::GetItemNameWithCount(reward->itemTID, reward->itemCount));
    // The mark pops up once for each goal. playEffected is kept in the goal and not in this item,
    // because the items are rebuilt on each Apply, and it must be set after ShowClear has read it.
    PlayMissionLook::ShowClear(group_Clear, item, !item.playEffected);
    item.playEffected |= item.isDone();
}

void PlayMissionStatusUnitUI::Apply(bool isDetail, bool isPlayersTurn) {
    constexpr float detailHeight = 54, summaryHeight = 32;
    // With a current player who has a goal only the unit for Player is on; without one, only the
    // units of the other kinds are.
    const bool isItsTurn = isPlayersTurn == (missionType == Mission::Play::MissionType::Player);
    SetActive(isItsTurn);
    // Emptied even when the unit stays hidden, so that no old goals are left in it.
    itemPool->ClearItem();
    if (!isItsTurn) return;
    for (auto& item : PlayMissionPresenter::GetMissionItemsByCurrentMatch(missionType))
        if (PlayMissionPresenter::IsShowableStatus(item))
            itemPool->AddItem<PlayMissionStatusItemUI>()->Apply(item, isDetail);
    flipBookTrigger->Reset();
    rectTransform()->SetHeight(isDetail ? detailHeight : summaryHeight);
    // The unit was turned on above before its items were known, and goes off again if no goal
    // could be shown.
    SetActive(itemPool->Count() > 0);
}

void PlayMissionStatusUI::Apply() {
    const Match::DataManager& match = *Match::Instance::dataMgr;
    SetActive(Match::Instance::gameMgr->gameMission->isShown() && match.playType == Match::PlayType::Play);
    // A hidden panel isn't filled. The Apply that shows it again does that.
    if (!isActive()) return;
    const bool isPlayersTurn = bool(PlayMissionPresenter::GetCurrentPlayer());
    for (auto& unit : playMissionStatusUIs) unit->Apply(isDetail, isPlayersTurn);
}

// The choice is kept for later calls of Apply, and the units are rebuilt at once with their new
// height.
void PlayMissionStatusUI::OnControl() {
    isDetail = !isDetail;
    Apply();
}
