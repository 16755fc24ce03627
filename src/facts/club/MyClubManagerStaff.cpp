// Who works for the club, and what it wears.
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/club/staff/TeamStaff.h"
#include "foundation/app/DataCenter.h"
#include "foundation/timers/EventTimer.h"

using MyClub::EquipType;

namespace {
int ExpiryOf(EquipType type) {
    return type == EquipType::Patch ? EventTimer::EVENTID_MYCLUB_PATCH : EventTimer::EVENTID_MYCLUB_UNIFORM;
}
}  // namespace

MyClubManager::MyClubManager()
    : teamOption(MakeShared<MyClub::TeamOption>()), teamStaff(MakeShared<MyClub::TeamStaff>()) {}

void MyClubManager::ResetBuffs() {
    teamOption->ResetBuffs(roster->GetMainRosterPlayers());
    teamStaff->ClearFarm(roster->GetSubRosterPlayers());
}

void MyClubManager::ReSettingBuffs() {
    teamOption->ReSettingBuffs(roster->GetMainRosterPlayers());
    teamStaff->ApplyFarmBuff(roster->GetSubRosterPlayers());
}

void MyClubManager::ApplyTeamHeadCoach(int kindTID, int expireSeconds) {
    ClearTeamHeadCoach();
    teamOption->ApplyHeadCoach(kindTID, expireSeconds, roster->GetMainRosterPlayers());
    if (!teamOption->headCoach.isUnderContract()) return;
    auto endContract = [] {
        MyClub::TeamHeadCoach::ClearBuff(DataCenter::Inst::myClubMgr->roster->GetMainRosterPlayers());
    };
    EventTimer::Inst().AddAction(EventTimer::EVENTID_MYCLUB_HEADCOACH, expireSeconds, endContract, false);
}

void MyClubManager::ClearTeamHeadCoach() {
    changed.Raise();
    teamOption->ClearHeadCoach(roster->GetMainRosterPlayers());
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_MYCLUB_HEADCOACH);
}

void MyClubManager::ApplyTeamHeadCoachRecruitOption(int costTID) {
    if (auto cost = MyClubHeadCoachCostTBL::GetDataByTID(costTID))
        teamOption->headCoach.SetRecruitType(cost->recrruitType, cost->recruitStep);
}

void MyClubManager::TeamOnEquip(EquipType type, int itemUID) {
    TeamUnEquip(type);
    teamOption->OnEquip(type, itemUID, roster->GetMainRosterPlayers());
    auto item = ItemManager::Inst().GetItemByUID(itemUID);
    if (!item || item->itemUnit.expireType != ItemUnitEx::expires) return;
    auto takeOff = [=] {
        ItemManager::Inst().DelItem(itemUID);
        DataCenter::Inst::myClubMgr->TeamUnEquip(type);
    };
    EventTimer::Inst().AddAction(ExpiryOf(type), int(std::ceil(item->itemUnit.expireTimer.totalSeconds())), takeOff,
                                 false);
}

void MyClubManager::TeamUnEquip(EquipType type) {
    changed.Raise();
    teamOption->UnEquip(type, roster->GetMainRosterPlayers());
    EventTimer::Inst().RemoveAction(ExpiryOf(type));
}

void MyClubManager::ApplyStaff(MyClub::StaffKind kind, int staffTID, int expireSeconds) {
    changed.Raise();
    teamStaff->ApplyStaff(kind, staffTID, expireSeconds);
    if (kind == MyClub::StaffKind::Farm) teamStaff->ApplyFarmBuff(roster->GetMainRosterPlayers());
}

void MyClubManager::ClearFarmCoach() {
    changed.Raise();
    teamStaff->farm.Reset();
    teamStaff->ClearFarm(roster->GetMainRosterPlayers());
}

void MyClubManager::ClearScouter() {
    changed.Raise();
    teamStaff->ClearScouter();
}

void MyClubManager::ClearTrainer() {
    changed.Raise();
    teamStaff->ClearTrainer();
}

bool MyClubManager::isFarmBuff() const { return teamStaff->farm.isValid(); }
bool MyClubManager::isScouterBuff() const { return teamStaff->scouter.isValid(); }
bool MyClubManager::isTrainerBuff() const { return teamStaff->trainer.isValid(); }

double MyClubManager::farmRate() const { return teamStaff->farmRate(); }
double MyClubManager::scouterRate() const { return teamStaff->scouterRate(); }
double MyClubManager::trainerRate() const { return teamStaff->trainerRate(); }
