/*
 * Shows the goals of the running match in groups, one kind of goal to a group. When its state
 * comes, the panel has each group fetch its goals afresh from PlayMissionPresenter and hand them
 * to its rows, and the first goal also goes to a larger place with title and description.
 */
#include "match/missions/MissionGamePlayListUI.h"

#include "cards/PlayerBase.h"
#include "match/missions/PlayMissionLook.h"
#include "match/missions/PlayMissionPresenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(MissionGamePlayItemUI)
RECORD(MissionGamePlayListUI::MissionGroup)
COMPONENT(MissionGamePlayListUI)

void MissionGamePlayItemUI::Apply(const PlayMissionItem* item) {
    // A goal that has no card is hidden just like a missing one.
    const auto card = item ? item->TargetPb() : nullptr;
    SetActive(bool(card));
    if (!card) return;
    Manage::Utility::SetTagImage(imgCardTag, card->cardKindTID());
    unitPlayer->Apply(card->cardTID());
    UIUtil::SetText(txtMission, item->WithProgress(item->subDescription(), item->currentCountClampMax()));
    PlayMissionLook::ShowReward(unitReward, *item, UnitItemUI::NameType::NAMExCOUNT);
}

void MissionGamePlayListUI::MissionGroup::Apply() const {
    const auto items = PlayMissionPresenter::GetMissionItemsByCurrentMatch(viewMissionType);
    UIUtil::SetActive(group_Empty, items.empty());
    UIUtil::SetActive(group_First, !items.empty());
    // Goes over the rows, not the goals, so that a row without a goal gets null and hides what it
    // showed before.
    for (size_t i = 0; i < playerItemUI.size(); ++i) playerItemUI[i]->Apply(i < items.size() ? &items[i] : nullptr);
    // front() needs at least one goal, and a group may be built without the part for the first.
    if (items.empty() || !group_First) return;
    const PlayMissionItem& first = items.front();
    UIUtil::SetText(txtTitle, first.title());
    UIUtil::SetText(txtDesc, first.WithProgress(first.description(), first.currentCountClampMax()));
    PlayMissionLook::ShowReward(unitReward, first, UnitItemUI::NameType::NAMExCOUNT);
}

void MissionGamePlayListUI::Apply(State) {
    for (auto& group : missionGroups) group.Apply();
}
