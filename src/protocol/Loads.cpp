#include "protocol/Loads.h"

#include "account/UserInfo.h"
#include "account/UserSkinTimeTBL.h"
#include "cards/ConditionTimer.h"
#include "cards/items/ItemManager.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/VIP.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "protocol/SharedBlocks.h"
#include "protocol/account/Mastery.h"
#include "protocol/packets/LoadPackets.h"

namespace Net::GProtocol {
namespace {
// Everybody has the look of number 0.
template <class Manager>
void TakeLooks(const std::vector<E_LOAD_GAMEINFO::Look>& looks, int current, Manager& manager) {
    for (auto& look : looks)
        manager.Add({look.TID, look.isUsed == 1, look.isPeriod == 1, look.expireHour, look.remainExpireSecond});
    manager.Add({0, true, false});
    manager.SetCurrent(current);
}

void StartDay(const E_LOAD_GAMEINFO& load) {
    DataCenter::GlobalData::dayOfWeek = load.dayOfWeek;
    ConditionTimer::Inst().OnStart(load.conditionSec);
    constexpr auto club = ConditionTimer::Type::MyClub_Player;
    ConditionTimer::Inst().RemoveAction(club);
    ConditionTimer::Inst().AddAction({club, [] {
                                          DataCenter::Inst::myClubMgr->RefreshCondition();
                                          DataCenter::Inst::myClubSeasonMgr->SetGameCount(0, 0);  // all are paid again
                                      }});
}
}  // namespace

Result OnRecv_E_LOAD_GAMEINFO(PacketRead& packet) {
    auto load = ReadFields<E_LOAD_GAMEINFO>(packet);
    auto& user = UserInfo::Inst();
    user.account = {load.accountID, load.accountName, load.accountExp};
    DataCenter::Inst::contentsLockMgr->toldLevel = 0;  // somebody else may have played before
    user.SetNameChangeCount(load.nameChangeCount);
    GameSetting::UpdateSetting(SettingType::SkinTime, UserSkinTimeTBL::GetTime());
    StartDay(load);
    DataCenter::Inst::myClubMgr->auctionMgr.interest.lstInterest = load.auctionInterests;
    OnRead_GAMENOTI(load.notifications);
    TakeLooks(load.emblems, load.emblemTID, user.emblemMgr);
    TakeLooks(load.skins, load.skinTID, user.skinMgr);
    user.masteryMgr.infoCacheData = ToInfoCacheData(load.masteryPoints, load.masterySkills);
    user.masteryMgr.CacheMasteryInfo(user.masteryMgr.infoCacheData);
    OnRead_GAMEMONEY(load.wallet, user.accountMoney);
    DataCenter::Inst::vip->Set(load.vip.TID, load.vip.prevStep, load.vip.currStep, load.vip.remainSec);
    return Result::OK();
}

Result OnRecv_E_LOAD_ITEMINFO(PacketRead& packet) {
    auto load = ReadFields<E_LOAD_ITEMINFO>(packet);
    auto& items = ItemManager::Inst();
    items.Destroy();
    for (auto& item : load.items)
        items.AddItem(item.UID, item.TID, item.count, item.expireType, item.expireTime, item.effectTID);
    DataCenter::Inst::myClubMgr->TeamOnEquip(MyClub::EquipType::Patch, load.patchUID);
    DataCenter::Inst::myClubMgr->TeamOnEquip(MyClub::EquipType::Uniform, load.uniformUID);
    return Result::OK();
}

Result OnRecv_E_LOAD_MISSION_GROW(PacketRead& packet) {
    auto load = ReadFields<E_LOAD_MISSION_GROW>(packet);
    auto& missions = MissionManager::Inst();
    missions.Initialize();  // somebody else may have played before
    for (auto& mission : load.missions)
        missions.growthMission.Setting(mission.seasonTID, mission.missionTID, mission.count,
                                       mission.isReceiveReward == 1);
    missions.growthMission.CheckClear();
    return Result::OK();
}

Result OnRecv_E_LOAD_MYCLUB(PacketRead& packet) {
    auto load = ReadFields<E_LOAD_MYCLUB>(packet);
    DataCenter::Inst::myClubMgr->createState =
        load.club ? MyClub::CreateState::WasCreated : MyClub::CreateState::NotCreate;
    if (!load.club) return Result::OK();
    OnRead_MYCLUB_INFO(*load.club);
    return Result::OK();
}

// Nobody is taken back into a room: joining again is up to the player.
Result OnRecv_E_LOAD_CHAMP_SERVER_INFO(PacketRead& packet) {
    auto load = ReadFields<E_LOAD_CHAMP_SERVER_INFO>(packet);
    ChampionshipManager::Inst().joinInfo = {.officialID = load.officialID, .roomID = load.roomID};
    return Result::OK();
}
}  // namespace Net::GProtocol
