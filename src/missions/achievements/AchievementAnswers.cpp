// What the player is told of his achievements.
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/missions/Achievements.h"
#include "protocol/packets/AchievementPackets.h"
#include "texts/Answers.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_MISSION_ACHIEVEMENT_REWARD) {
    ItemUnits rewards;
    auto result = Net::GProtocol::OnRecv_A_MISSION_ACHIEVEMENT_REWARD(packet, rewards);
    if (result.isOK()) ShowItems(rewards.empty() ? Texts::nothingToWin : Texts::rewardIsInMail, rewards);
    return OrShowFailure(result);
}

// One alarm is enough: it leads to them all.
RECEIVE(E_MISSION_ACHIEVEMENT_CLEAR) {
    auto steps = ReadFields<Net::E_MISSION_ACHIEVEMENT_CLEAR>(packet).steps;
    if (steps.empty() || ContentsLock::IsLock(ContentsID::achievements)) return Net::Result::OK();
    if (auto* item = MissionManager::Inst().achievement.FindItem(steps[0].group, steps[0].rewardStep + 1))
        AlarmBoxUI::OnAchievementComplete(item->tblData, AlarmBoxUI::MoveOnOk(ContentsID::achievements));
    return Net::Result::OK();
}
