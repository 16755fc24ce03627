#include "missions/play/PlayMissionPresenter.h"

#include "club/MyClubManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "missions/MissionManager.h"
#include "protocol/missions/PlayMissions.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Mission::Play;
using namespace Net::GProtocol;
using Mission::Play::Utility::ContentsTypeToGameType;

namespace PlayMissionPresenter {
namespace {
PlayMissionManager& Manager() { return MissionManager::Inst().playMisisonMgr; }

std::vector<PKT_NotifyParam> ConvertToNotifyParams(const std::vector<PlayMissionItem>& items) {
    std::vector<PKT_NotifyParam> list;
    for (auto& item : items) list.push_back({item.data->tID, item.targetCardUID, item.currentCount});
    return list;
}

int TargetOf(const MissionPlayTBLData& mission, int cardUID) {
    bool isForPlayer = mission.missionType == Mission::Play::MissionType::Player;
    return isForPlayer && DataCenter::Inst::myClubMgr->roster->FindCard(cardUID) ? cardUID : 0;
}
}  // namespace

std::vector<PlayMissionItem> GetMissionItems(ContentsType contentsType) {
    using enum Mission::Play::MissionType;
    std::vector<PlayMissionItem> items;
    for (auto type : {Player, Record, Team})
        for (auto& mission : Manager().missionList)
            if (mission.contentsType == contentsType && mission.missionType == type)
                items.insert(items.end(), mission.items.begin(), mission.items.end());
    return items;
}

void OpenResultPopup(ContentsType contentsType) {
    constexpr int title = 991207;
    if (Manager().lockPlayMission()) return;
    std::string lines;
    for (auto& item : GetMissionItems(contentsType))
        lines += Format("{0}   {1} / {2}\n", AppString::GetString(item.data->missionTitleTID), item.currentCount,
                        item.maxCount);
    MessageBoxUI::Open({.msg = lines, .title = AppString::GetString(title)});
}

void OnNotifyUpdate() {
    if (Manager().lockPlayMission()) return;
    for (auto& mission : Manager().missionList)
        OnSend_N_MISSION_INGAME_LIST(ContentsTypeToGameType(mission.contentsType),
                                     ConvertToNotifyParams(mission.items));
}

void OnReqeustUpdate(bool isMatchEnd) {
    if (Manager().lockPlayMission()) return;
    Manager().isMatchEndFlag = isMatchEnd;
    for (auto& mission : Manager().missionList)
        OnSend_R_MISSION_INGAME_UPDATE(ContentsTypeToGameType(mission.contentsType),
                                       ConvertToNotifyParams(mission.items));
}

void OnRequestReward() {
    if (Manager().lockPlayMission()) return;
    for (auto& mission : Manager().missionList) {
        std::vector<PlayMissionItem> cleared;
        for (auto& item : mission.items) {
            if (item.state() != MissionItem::State::Clear) continue;
            item.isCompleteLock = true;
            cleared.push_back(item);
        }
        OnSend_N_MISSION_INGAME_REWARD(ContentsTypeToGameType(mission.contentsType), ConvertToNotifyParams(cleared));
    }
    Manager().isMatchEndFlag = false;
}

void OnSucceedList(const PKT_ListAnswerParam& answer) {
    std::vector<PlayMissionItem> items;
    for (auto& item : answer.items)
        if (auto mission = MissionPlayTBL::GetData(item.tID))
            items.emplace_back(*mission, item.value, TargetOf(*mission, item.cardUID));
    Manager().SetItems(items);
}

void OnSucceedUpdate(const PKT_ListAnswerParam& answer) {
    OnSucceedList(answer);
    if (Manager().isMatchEndFlag) OnRequestReward();
}
}  // namespace PlayMissionPresenter
