// The box of a lineup with its farm, which clubs of the computer haven't got.
#include "cardviews/lineup/LineupBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "ui/gallery/ClubGallery.h"

namespace {
MyClubManager& ShownClub() { return *DataCenter::Inst::myClubMgr; }

const bool showsFarmPage = ClubGallery::Add("LineupBoxFarm", [](const Ref<SceneObject>&) {
    constexpr size_t onTheFarm = 6;
    Roster& roster = *ShownClub().roster;
    for (auto& card : roster.GetInvenPlayers())
        if (size_t(roster.storageCount()) < onTheFarm && !roster.IsDuplicate(card->playerTID()))
            roster.MoveInvenToStorage(card->cardUID);
    auto info = LineupBoxUI::setInfo();
    info->Reset();
    info->teamTID = ShownClub().teamTID;
    info->teamRoster = ShownClub().roster;
    info->activePage = LineupBoxUI::Page::SecondLineup;
    info->manageInfo->isViewMode = info->manageInfo->isStamina = true;
    LineupBoxUI::Open(info);
});
}  // namespace
