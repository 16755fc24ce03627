// What the player sees of his daily and weekly missions.
#include "account/UserInfo.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/PlatformAchievementTBL.h"
#include "missions/box/MissionBoxUI.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/missions/Missions.h"
#include "texts/Answers.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/ShowItems.h"
#include "ui/topbar/MainTopUI.h"

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;

static RepeatMission& Repeated() { return MissionManager::Inst().repeatedMission; }

// After a slot that the game doesn't know, nobody can tell which reward is whose: the rest is left unread.
static ItemUnits OnRead_REWARDS(PacketRead& packet,
                                const std::vector<Net::A_MISSION_REPEATED_RECV_REWARD::Slot>& slots) {
    ItemUnits rewards;
    for (auto& slot : slots) {
        auto* mission = Repeated().FindMissionBySlotNumber(slot.slotNumber);
        if (!mission) break;
        for (int left = mission->rewardCount(); left > 0; --left) {
            auto reward = ReadFields<Net::MISSION_REWARD>(packet);
            rewards.emplace_back(reward.itemTID, reward.itemCount);
        }
    }
    return rewards;
}

RECEIVE(A_MISSION_REPEATED_INFO) {
    constexpr int spare = 5;  // seconds: the service's day has surely begun then
    Net::A_MISSION_REPEATED_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto term = MissionTermType(answer.termType);
    Repeated().SetDailyMissionInfo(term, std::min(answer.dailyResetRemain, INT32_MAX - spare) + spare);
    for (auto& from : answer.missions)
        Repeated().AddMission(MissionRole(from.role), term, from.slotNumber, from.missionTID, from.clearCount,
                              from.clearCountMax, from.isReceiveReward);
    MissionBoxUI::Refresh(MissionBoxUI::MissionTab::Repeated);
    return result;
}

RECEIVE(A_MISSION_REPEATED_RECV_REWARD) {
    Net::A_MISSION_REPEATED_RECV_REWARD answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto rewards = OnRead_REWARDS(packet, answer.slots);
    MainTopUI::Refresh();
    OnSend_R_MISSION_REPEATED_INFO(MissionTermType(answer.termType));
    ShowItems(answer.slots.empty() ? Texts::nothingToWin : Texts::rewardIsInMail, rewards);
    return result;
}

RECEIVE(A_MISSION_REPEATED_RESET) {
    Net::A_MISSION_REPEATED_RESET answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    MainTopUI::Refresh();
    OnSend_R_MISSION_REPEATED_INFO(MissionTermType::Daily);
    return result;
}

// The table knows them, whether the player has looked at their term or not.
RECEIVE(E_MISSION_REPEATED_CLEAR) {
    constexpr int toNextTerm = 10;
    for (int TID : ReadFields<Net::E_MISSION_REPEATED_CLEAR>(packet).missionTIDs) {
        auto mission = MissionRepeatTBL::GetData(TID);
        if (!mission || ContentsLock::IsLock(ContentsID::regularMissions)) continue;
        int page = ContentsID::dailyMissions + toNextTerm * (+mission->missionTermType - 1);
        AlarmBoxUI::OnDailyMissionComplete(mission, AlarmBoxUI::MoveOnOk(page));
    }
    return Net::Result::OK();
}

RECEIVE(E_MISSION_PROVIDER) {
    for (int tID : ReadFields<Net::E_MISSION_PROVIDER>(packet).achievements)
        if (auto achievement = PlatformAchievementTBL::GetData(tID))
            TPSDK::UnlockAchievement(TPSDK::isGooglePlayBuild ? achievement->googlePlayCode : "");
    return Net::Result::OK();
}
