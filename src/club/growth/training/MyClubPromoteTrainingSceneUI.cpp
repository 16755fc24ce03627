#include "club/growth/training/MyClubPromoteTrainingSceneUI.h"

#include "cards/growth/TrainingTables.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "runtime/object/Reflect.h"
#include "texts/Growth.h"

COMPONENT(MyClubPromoteTrainingSceneUI)

namespace {
constexpr int trainingListener = 10020100;
}

void MyClubPromoteTrainingSceneUI::Init() {
    uiPromote = MakeUI<PlayerDetailPromoteUI>(go_Panel, UIResc("PlayerDetail", "PlayerDetailPromoteUI"));
    uiPromote->HideMoveButton();
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { ShowSelected(); });
    uiLineup->onChangeRoster = Bind(this, [this] { uiPromote->Apply({}); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteTrainingSceneUI::Refresh);
    auto onNewCards = [this] {
        if (isActive()) Apply();
    };
    RefreshUI::Add(Bind(this, onNewCards), RefreshKey::GetPlayerCard, trainingListener);
}

void MyClubPromoteTrainingSceneUI::Clear() { RefreshUI::Remove(RefreshKey::GetPlayerCard, trainingListener); }

void MyClubPromoteTrainingSceneUI::Apply() {
    MyClubManager& club = *DataCenter::Inst::myClubMgr;
    uiLineup->setInfo.sortType = MyClubPromoteLineupUI::SortType::Training;
    uiLineup->Apply(club.roster, club.promoteSelRosterType(), false, {}, club.promoteSelPlayer);
    // Trainings are free, upgrades are dear: whoever comes without a card in mind is led to the former.
    auto next = club.promoteSelPlayer ? nullptr : uiLineup->NextToTrain();
    if (next && club.roster->GetIncludeRosterType(next->cardUID) == RosterType::Lineup) uiLineup->Show(next);
    club.SetPromotePlayer({});
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::ComeBack() {
    const MyClubManager& club = *DataCenter::Inst::myClubMgr;
    if (club.promoteSelPlayer || uiLineup->setInfo.teamRoster != club.roster) return Apply();
    uiLineup->ComeBack();
    ShowSelected();
}

void MyClubPromoteTrainingSceneUI::Refresh() {
    uiLineup->Refresh();
    ShowSelected();
}

// What is free, as chance decides it, takes one click more. A paid choice is made anew.
void MyClubPromoteTrainingSceneUI::OfferNext(PlayerTrainingResultEffectBoxUI& result) {
    auto next = uiLineup->NextToTrain();
    if (!next) return;
    const int type = DataCenter::Inst::myClubMgr->cardResults.training.trainingType;
    auto training = MyClubTrainingTBL::GetData(type);
    const bool isFree = training && training->isFree();
    auto train = [this, next, type, isFree] {
        uiLineup->Show(next);
        ShowSelected();
        if (isFree)
            uiPromote->onTraining(next, type, PlayerStat::Max, PlayerDetailStat::Max);
        else
            PlayerDetailTrainingBoxUI::Open(next, uiPromote->onTraining);
    };
    result.OfferNext(isFree ? Texts::trainHimToo : Texts::nextIs, *next, Bind(this, train));
}

void MyClubPromoteTrainingSceneUI::ShowSelected() { uiPromote->Apply(uiLineup->selected()); }
