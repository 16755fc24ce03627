#include "club/team/TeamManageStorageManageSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/staff/TeamStaff.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TeamManage.h"
#include "ui/UIUtil.h"

RECORD(TeamManageStorageManageSceneUI::Side)
COMPONENT(TeamManageStorageManageSceneUI)

void TeamManageStorageManageSceneUI::Side::Apply(RosterType list) {
    auto& club = *DataCenter::Inst::myClubMgr;
    setInfo = MakeShared<InvenLineupUI::SetInfo>();
    setInfo->rosterType = list;
    setInfo->teamTID = club.teamTID;
    setInfo->teamRoster = club.roster;
    setInfo->isUserTeam = true;
    setInfo->onSelectPlayer = setInfo->onLongPressPlayer = Bind(this, [this](auto) { ShowSelection(); });
    setInfo->onSelPosSort = Bind(this, &Side::ShowSelection);
    listUI->Apply(setInfo);
    ShowButtons();
}

// Whom he has selected may have left since.
void TeamManageStorageManageSceneUI::Side::Refresh() {
    std::erase_if(setInfo->selectedList, [this](auto& card) {
        return setInfo->teamRoster->GetIncludeRosterType(card->cardUID) != setInfo->rosterType;
    });
    listUI->Refresh();
    ShowButtons();
}

void TeamManageStorageManageSceneUI::Side::ShowButtons() {
    ShowSelection();
    const bool isFarm = setInfo->rosterType == RosterType::Storage;
    const int size = isFarm ? setInfo->teamRoster->storageMaxCount() : setInfo->teamRoster->invenMaxCount();
    if (auto rule = MyClubInventoryTBL::GetData(isFarm ? MyClubInventoryData::storage : MyClubInventoryData::inventory))
        UIUtil::SetButtonEnabled(button_Extend, rule->IsAbleExtension(size));
}

void TeamManageStorageManageSceneUI::Side::ShowSelection() {
    const int count = int(setInfo->selectedList.size());
    const int whenEmpty =
        setInfo->rosterType == RosterType::Storage ? Texts::cardsOnFarmGain : Texts::newCardsArriveHere;
    const int hint = setInfo->teamRoster->GetCount(setInfo->rosterType) > 0 ? Texts::clickCardsToSelectThem : whenEmpty;
    UIUtil::SetButtonEnabled(button_Move, count > 0);
    UIUtil::SetText(text_Selected, count > 0 ? Texts::cardsSelected : hint, count);
}

void TeamManageStorageManageSceneUI::Init() {
    Follow(this, &TeamManageStorageManageSceneUI::Refresh, MyClubManager::changed, MyClubManager::cardsChanged,
           MyClubManager::cardsGrown);
    Follow(this, &TeamManageStorageManageSceneUI::Apply, MyClubManager::cardsArrived);
}

void TeamManageStorageManageSceneUI::Apply() {
    second.Apply(RosterType::Storage);
    inven.Apply(RosterType::Inven);
    SetStaff();
}

void TeamManageStorageManageSceneUI::Refresh() {
    second.Refresh();
    inven.Refresh();
    SetStaff();
}

void TeamManageStorageManageSceneUI::ClearSel() {
    second.setInfo->ClearCardList();
    inven.setInfo->ClearCardList();
}

void TeamManageStorageManageSceneUI::OnFrame() {
    auto& club = *DataCenter::Inst::myClubMgr;
    auto& coach = club.teamStaff->farm;
    if (!coach.isValid()) return;
    if (coach.remainTimer.isExpire())
        club.ClearFarmCoach();
    else if (coach.remainTimer.seconds() == shownSecond)
        return;
    SetStaff();
}

void TeamManageStorageManageSceneUI::SetStaff() {
    auto& coach = DataCenter::Inst::myClubMgr->teamStaff->farm;
    UIUtil::SetActive(go_StaffLight, coach.isValid());
    if (!coach.isValid()) return UIUtil::SetText(text_Staff, Texts::noFarmCoach);
    shownSecond = coach.remainTimer.seconds();
    UIUtil::SetText(text_Staff, Texts::farmCoachAtWork, MyClub::Utility::GetStaffGradeName(coach.grade()),
                    int(std::lround(coach.rate() * 100)),
                    Manage::Utility::ToExpireTimerString_Colon(coach.remainTimer));
}

void TeamManageStorageManageSceneUI::OnClickExtend(RosterType list) {
    onClickExtend(list);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void TeamManageStorageManageSceneUI::OnClickMoveInven() {
    onClickMoveInven(*second.setInfo);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void TeamManageStorageManageSceneUI::OnClickMoveSecond() {
    onClickMoveSecond(*inven.setInfo);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
