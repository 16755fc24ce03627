#pragma once
#include <span>

#include "facts/match/GameMode.h"
#include "facts/missions/play/PlayMissionManager.h"
#include "protocol/packets/PlayMissionPackets.h"

// The one door to the goals of a club's next match. It keeps them the same here and in the service. While the tables
// have no slots for them, nothing is chosen, sent or opened.
namespace PlayMissionPresenter {
using Mission::Play::ContentsType;

ContentsType ConvertContentsType(Match::GameSubMode subMode);  // None for a mode without goals
bool lockPlayMission();                                        // a match counts them, but doesn't show them

// A mode fills the empty slots before a match, reports its end, and empties them once the result has been seen.
void FillMissions(ContentsType contentsType, std::initializer_list<Mission::Play::MissionType> missionTypes);
void EndMatch(ContentsType contentsType);  // what was a limit holds, and what the service finds cleared is claimed
void ResetMissions(ContentsType contentsType);

// Good until the slots change.
std::span<PlayMissionItem> GetMissionItems(ContentsType contentsType, Mission::Play::MissionType missionType);
std::vector<PlayMissionItem> GetMissionItems(ContentsType contentsType);  // for players, for records, for the team

void OpenLobbyPopup(ContentsType contentsType, bool isAuto);  // by itself, once a day
void OpenResultPopup(ContentsType contentsType);

// In the match that is running
std::span<PlayMissionItem> GetMissionItemsByCurrentMatch(Mission::Play::MissionType missionType);
PlayMissionItem* GetMissionItemInCurrentMatch(int tID);
Shared<PlayerBase> GetCurrentPlayer();  // the club's man at the plate or on the mound, if he has a goal
bool IsShowableStatus(const PlayMissionItem& item);
void SetCount(int tID, int count);
void OnRequestUpdate();

void OnSucceedList(const Mission::Play::PKT_ListAnswerParam& answer);
void OnSucceedUpdate(const Mission::Play::PKT_ListAnswerParam& answer);
}  // namespace PlayMissionPresenter
