#include "club/growth/training/MyClubPromoteTrainingSceneUI.h"

#include "cards/growth/TrainingTables.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "club/growth/results/TrainedTogetherBoxUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"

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
    auto ready = club.promoteSelPlayer ? PlayerList() : uiLineup->ReadyToTrain();
    const bool isInLineup =
        !ready.empty() && club.roster->GetIncludeRosterType(ready[0]->cardUID) == RosterType::Lineup;
    if (isInLineup) uiLineup->Show(ready[0]);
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

// What is free, as chance decides it, takes one click more for all of them. A paid choice is made anew.
void MyClubPromoteTrainingSceneUI::OfferNext(PlayerTrainingResultEffectBoxUI& result) {
    const auto ready = uiLineup->ReadyToTrain();
    if (ready.empty()) return;
    const int type = DataCenter::Inst::myClubMgr->cardResults.training.trainingType;
    auto training = MyClubTrainingTBL::GetData(type);
    const bool isFree = training && training->isFree();
    if (isFree && ready.size() > 1)
        return result.OfferNext(Manage::Utility::GetStringFormat(Texts::trainTheOthers, ready.size()),
                                Bind(this, &MyClubPromoteTrainingSceneUI::TrainAll));
    auto next = ready.front();
    auto train = [this, next, type, isFree] {
        uiLineup->Show(next);
        ShowSelected();
        if (isFree)
            uiPromote->onTraining(next, type, PlayerStat::Max, PlayerDetailStat::Max);
        else
            PlayerDetailTrainingBoxUI::Open(next, uiPromote->onTraining);
    };
    result.OfferNext(Manage::Utility::GetStringFormat(isFree ? Texts::trainHimToo : Texts::nextIs, next->name()),
                     Bind(this, train));
}

void MyClubPromoteTrainingSceneUI::ShowSelected() {
    uiPromote->Apply(uiLineup->selected());
    const auto ready = uiLineup->ReadyToTrain().size();
    UIUtil::SetActive(go_TrainAll, ready > 1 && MyClubTrainingTBL::GetData(MyClubTrainingData::random)->isFree());
    UIUtil::SetText(label_TrainAll, Texts::trainAll, ready);
}

void MyClubPromoteTrainingSceneUI::OnClickTrainAll() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    TrainAll();
}

void MyClubPromoteTrainingSceneUI::TrainAll() { TrainedTogetherBoxUI::Train(uiLineup->ReadyToTrain()); }
