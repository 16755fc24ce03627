// What the mission box shows of achievements and of the hall of fame.
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "missions/box/MissionBoxUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/missions/Achievements.h"
#include "protocol/packets/AchievementPackets.h"
#include "texts/Answers.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;
using MissionTab = MissionBoxUI::MissionTab;

RECEIVE(A_MISSION_ACHIEVEMENT_INFO) {
    Net::A_MISSION_ACHIEVEMENT_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    MissionManager::Inst().achievement.SetItems(answer.groups);
    MissionBoxUI::Refresh(MissionTab::Achievement);
    return result;
}

RECEIVE(A_MISSION_ACHIEVEMENT_REWARD) {
    Net::A_MISSION_ACHIEVEMENT_REWARD answer;
    auto result = Net::Answer(packet, answer);
    auto& achievement = MissionManager::Inst().achievement;
    if (!result.isOK()) {
        achievement.CancelClaim();
        return OrShowFailure(result);
    }
    const ItemUnits rewards = achievement.CompleteAchievement(answer);
    ShowItems(rewards.empty() ? Texts::nothingToWin : Texts::rewardIsInMail, rewards);
    MissionBoxUI::Refresh(MissionTab::Achievement);
    return result;
}

// One alarm is enough: it leads to them all.
RECEIVE(E_MISSION_ACHIEVEMENT_CLEAR) {
    auto steps = ReadFields<Net::E_MISSION_ACHIEVEMENT_CLEAR>(packet).steps;
    if (steps.empty() || ContentsLock::IsLock(ContentsID::achievements)) return Net::Result::OK();
    if (auto* item = MissionManager::Inst().achievement.FindItem(steps[0].group, steps[0].rewardStep + 1))
        AlarmBoxUI::OnAchievementComplete(item->tblData, AlarmBoxUI::MoveOnOk(ContentsID::achievements));
    return Net::Result::OK();
}

// False when there is nothing more to wait for.
static bool AskNext(Hof::PacketData& data) {
    constexpr auto sameWait = Net::Waiting::Hidden;  // the box of the first request is still up
    auto& [recordType, toCome] = data.hofPacketCache;
    if (!toCome.empty()) toCome.erase(toCome.begin());
    if (!toCome.empty()) return OnSend_R_MISSION_HOF(toCome.front(), recordType, 0, sameWait).isOK();
    return !data.isLoadedMyInfo && OnSend_R_MISSION_HOF_MY_INFO(0, sameWait).isOK();
}

RECEIVE(A_MISSION_HOF) {
    Net::A_MISSION_HOF answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    auto& hof = MissionManager::Inst().hof;
    hof.SetData(answer.others);
    if (result.isOK() && AskNext(hof.packetData)) return result;
    Net::ShowWaiting(false);
    if (result.isOK()) MissionBoxUI::Refresh(MissionTab::HOF);
    return OrShowFailure(result);
}

RECEIVE(A_MISSION_HOF_MY_INFO) {
    Net::A_MISSION_HOF_MY_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& hof = MissionManager::Inst().hof;
    hof.SetData(answer);
    hof.packetData.isLoadedMyInfo = true;
    MissionBoxUI::Refresh(MissionTab::HOF);
    return result;
}
