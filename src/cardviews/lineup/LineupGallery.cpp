// What the lineup's screens have that no road of the game leads to.
#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cardviews/lineup/LineupBoxUI.h"
#include "cardviews/lineup/change/LineupChangeAttributeUI.h"
#include "cardviews/lineup/formation/FormationListUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "ui/gallery/ClubGallery.h"

namespace {
// Dereferences the club manager, so there must be one by the time a scene is shown.
MyClubManager& ShownClub() { return *DataCenter::Inst::myClubMgr; }

// Initialising the constant is what calls Add. The stage goes unused here, because the box opens
// as a popup.
const bool showsFarmPage = ClubGallery::Add("LineupBoxFarm", [](const Ref<SceneObject>&) {
    constexpr size_t onTheFarm = 6;
    Roster& roster = *ShownClub().roster;
    // The count is read again for each card, so the moves stop at six; a farm that has six already
    // is left alone, and cards that IsDuplicate reports are passed over.
    for (auto& card : roster.GetInvenPlayers())
        if (size_t(roster.storageCount()) < onTheFarm && !roster.IsDuplicate(card->playerTID()))
            roster.MoveInvenToStorage(card->cardUID);
    auto info = LineupBoxUI::setInfo();
    // setInfo may return the info of an earlier opening, so it is cleared before it is filled.
    info->Reset();
    info->teamTID = ShownClub().teamTID;
    info->teamRoster = ShownClub().roster;
    info->activePage = LineupBoxUI::Page::SecondLineup;
    info->manageInfo->isViewMode = info->manageInfo->isStamina = true;
    LineupBoxUI::Open(info);
});

const bool showsAttributes = ClubGallery::Add("TendencyAndSkills", [](const Ref<SceneObject>& stage) {
    PlayerList cards = ShownClub().roster->GetPlayers();
    // Picks the card with the greatest first tendency value; the result is dereferenced at once,
    // so the roster must not be empty.
    auto card = *std::ranges::max_element(cards, {}, [](auto& each) { return each->playerData()->tendency.front(); });
    // Slots 0 and 1 take their skills from opposite ends of the table, and both are built before
    // Apply draws the card.
    card->myClubInfo->attribute.Build(0, MyClubPlayerSkillListTBL::GetDatas().front().tID);
    card->myClubInfo->attribute.Build(1, MyClubPlayerSkillListTBL::GetDatas().back().tID);
    UIBase::MakeUI<LineupChangeAttributeUI>(stage, UIResc("Lineup", "LineupChangeAttributeUI"))->Apply(*card);
});

// Needs at least one batter in the main roster, as front takes the first without a check.
const bool showsChosenCard = ClubGallery::Add("ChosenPlayer", [](const Ref<SceneObject>& stage) {
    UIBase::MakeUI<FormationSelectCardUI>(stage, UIResc("Lineup", "FormationSelectCardUI"))
        ->Apply(ShownClub().roster->GetMainRosterBatters().front());
});
}  // namespace
