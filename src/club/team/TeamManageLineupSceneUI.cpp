#include "club/team/TeamManageLineupSceneUI.h"

#include "cardviews/lineup/formation/FormationViewBoxUI.h"
#include "cardviews/lineup/manage/LineupManageUI.h"
#include "club/condition/MyClubConditionUpBoxUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/decks/TeamDeckUtility.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(TeamManageLineupSceneUI)

void TeamManageLineupSceneUI::Init() {
    NewBases(1);
    manageUI = LineupManageUI::Active(this, 0, manageRoot);
    manageUI->onShortCutTeamDeck = Bind(this, [this] { onClickTeamDeck(); });
    Follow(this, &TeamManageLineupSceneUI::Refresh, MyClubManager::cardsChanged, MyClubManager::cardsGrown,
           TeamDeckManager::changed);
}

void TeamManageLineupSceneUI::Apply() {
    auto& club = *DataCenter::Inst::myClubMgr;
    setInfo = MakeShared<LineupUI::SetInfo>();
    setInfo->teamTID = club.teamTID;
    setInfo->teamRoster = club.roster;
    setInfo->isUserTeam = setInfo->isMyPlayer = setInfo->isDetailBoxTab = setInfo->isUseTeamDeck = true;
    setInfo->offersReserves = true;
    setInfo->changeInfo.onSwapPlayer = onSwapPlayer;
    setInfo->changeInfo.onSwapPosition = onSwapPosition;
    setInfo->onClickFormation = Bind(this, &TeamManageLineupSceneUI::OnFormationView);
    setInfo->top = LineupUI::Top::All;
    setInfo->isNewTag = TeamDeckUtility::GetNewSlot(BuffManager::Decks().slotGroup.slots);
    TakeDecks();
    manageUI->Apply(setInfo);
}

void TeamManageLineupSceneUI::Refresh() {
    TakeDecks();
    manageUI->Refresh();
}

void TeamManageLineupSceneUI::TakeDecks() {
    setInfo->teamDeckInfo = TeamDeckUtility::GetTeamDeckData(BuffManager::Decks().slotGroup.slots);
}

// The lineup goes on with the side that he looked at last.
void TeamManageLineupSceneUI::OnFormationView() {
    auto formation = MakeShared<FormationViewUI::SetInfo>();
    formation->teamTID = setInfo->teamTID;
    formation->teamRoster = setInfo->teamRoster;
    formation->isMyPlayer = formation->isDetailBoxTab = true;
    formation->mainTab = setInfo->mainTab;
    formation->onClose =
        Bind(this, [this](const FormationViewUI::SetInfo& seen) { manageUI->OnMainTabChange(seen.mainTab); });
    FormationViewBoxUI::Open(formation);
}

void TeamManageLineupSceneUI::OnOptimize() {
    onLineupOptimize();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void TeamManageLineupSceneUI::OnClickCondition() {
    MyClubConditionUpBoxUI::Open();
    AppSound::PlayUISound(UIEffectSound::Ok);
}
