#pragma once
#include "missions/play/PlayMissionManager.h"
#include "protocol/packets/PlayMissionPackets.h"

// Keeps the goals of the next match the same here and in the service. While they are locked nothing is sent or taken.
namespace PlayMissionPresenter {
void OnNotifyUpdate();                  // new ones were chosen
void OnReqeustUpdate(bool isMatchEnd);  // a count has changed; at the end, what is cleared is claimed
void OnRequestReward();

// Those for a player first, then those for a record, then the team's.
std::vector<PlayMissionItem> GetMissionItems(Mission::Play::ContentsType contentsType);
void OpenResultPopup(Mission::Play::ContentsType contentsType);  // how far each has come

void OnSucceedList(const Mission::Play::PKT_ListAnswerParam& answer);
void OnSucceedUpdate(const Mission::Play::PKT_ListAnswerParam& answer);
}  // namespace PlayMissionPresenter
