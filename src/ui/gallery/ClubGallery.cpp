#include "ui/gallery/ClubGallery.h"

#include <map>

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ClubGallery)

namespace {
std::map<std::string, ClubGallery::Show>& Exhibits() {
    static std::map<std::string, ClubGallery::Show> exhibits;
    return exhibits;
}

// The lineup that a club is founded with, and spare cards from all over the league.
void MakeUpClub() {
    constexpr size_t everyNthDesign = 11;
    constexpr int inventory = 100, farm = 10, tuesday = 2, weeks = 7, conditionItems = 12;
    auto& club = *DataCenter::Inst::myClubMgr;
    UserInfo::Inst().account.accountName = "Marlow";
    int teamTID = MyClubCreateTeamLineupTBL::GetDatas().front().teamTID;
    club.SetTeamGroupTID(TeamListTBL::GetData(teamTID)->teamGroupTID);
    club.createState = MyClub::CreateState::WasCreated;
    club.roster = RosterFactory::BuildRoster_MyClubSelectTeam(teamTID);
    club.roster->ResetInvenMaxCount(inventory);
    club.roster->ResetStorageMaxCount(farm);
    auto designs = PlayerTBL::GetDatas();
    for (size_t i = 0; i < designs.size(); i += everyNthDesign)
        club.roster->BuildToInven(int(i + 1), designs[i].cardTID);
    for (int count = 0; auto& card : club.roster->GetPlayers()) {
        card->MyClubInfoInit();
        card->ApplyCondition(1 + count++ % weeks, 0, tuesday);
    }
    ItemManager::Inst().AddItem(1, ItemTBL::GetItemTID(ItemEffectType::Condition), conditionItems, 0, 0, 0);
}
}  // namespace

bool ClubGallery::Add(std::string name, Show show) {
    return Exhibits().emplace(std::move(name), std::move(show)).second;
}

void ClubGallery::OnStarted() {
    object().FindBelow("Screen")->SetParent(&MainUI::Layer(1));  // a show hides it, as it does any screen
    MakeUpClub();
    entries->Init();
    for (auto& [name, show] : Exhibits()) {
        auto button = entries->AddItem<Button>();
        button->object().name = name;
        UIUtil::SetButtonName(button, name);
        button->onClick.Add(Bind(this, [this, show = show] { Open(show); }));
    }
}

void ClubGallery::Open(const Show& show) {
    show(stage);
    bool isOnStage = stage->childCount() > 0;
    entries->SetActive(!isOnStage);
    go_Back->SetActive(isOnStage);
}

void ClubGallery::OnClickBack() {
    UIUtil::DestroyChildren(stage);
    entries->SetActive(true);
    go_Back->SetActive(false);
}
