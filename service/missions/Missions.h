#pragma once
#include <climits>

#include "facts/missions/MissionType.h"
#include "protocol/packets/MissionPackets.h"
#include "service/server/Session.h"
#include "service/social/Mail.h"

struct AchievementTBLData;
struct MissionRepeatTBLData;
struct MissionRewardItem;

// Counts what players do, for all missions, achievements and records that ask for it.
namespace Service::Missions {
void Count(Session& player, MissionType type, int times = 1, int value = 0);
// He is here today. The first time, rewards that he has left behind in an earlier term come by mail.
void NoteVisit(Session& player);

int Today(Session& player);  // a clock that is moved brings no new one
// How often since that day, as Today counts. A value of 0 means any.
int Done(Session& player, MissionType type, int value = 0, int since = 0, int until = INT_MAX);

int FirstDay(Session& player, MissionTermType term);  // of the day, week or month that runs
int Progress(Session& player, const MissionRepeatTBLData& mission);
bool isPaid(Session& player, const MissionRepeatTBLData& mission);
bool isClaimable(Session& player, const MissionRepeatTBLData& mission);
void NotePaid(Session& player, const MissionRepeatTBLData& mission);

std::vector<Net::MISSION_GROW> Growth(Session& player);  // where he is in each season
int PaidSteps(Session& player, const AchievementTBLData& achievement);

// Into his mail, in one letter for each kind of item.
void Pay(Session& player, Mail::From from, const std::vector<MissionRewardItem>& items);
}  // namespace Service::Missions
