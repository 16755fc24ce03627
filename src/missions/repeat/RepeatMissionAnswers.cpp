// What the player sees of his daily and weekly missions.
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionTables.h"
#include "facts/missions/PlatformAchievementTBL.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/missions/Missions.h"
#include "texts/Answers.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;

RECEIVE(A_MISSION_REPEATED_RECV_REWARD) {
    std::optional<ItemUnits> rewards;
    auto result = OnRecv_A_MISSION_REPEATED_RECV_REWARD(packet, rewards);
    if (result.isOK()) ShowItems(rewards ? Texts::rewardIsInMail : Texts::nothingToWin, rewards.value_or(ItemUnits()));
    return OrShowFailure(result);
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
