#pragma once
#include "cards/PlayerBaseList.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/GrowthRules.h"

struct MyClubEXPIncreaseData;

// The rules of growth for the player's own cards, with his wallet and masteries. What there is none of is empty or 0.
namespace MyClub::Utility {
Row<MyClubTutoringData> GetNextSkill(int cardKindTID, const Attribute& attribute);
int GetSkillLevelUpNeedPoint(int cardKindTID, const Attribute& attribute);
int GetSkillLevelUpProb(int cardKindTID, const Attribute& attribute);  // whole percent
bool IsMaxLevel(int skillTID);
bool IsAbleSkillLevelUp(int needPoint);
bool IsAbleSkillLevelUp(int cardKindTID, const Attribute& attribute);

int GetUseTP(const PlayerBase& card);  // to fill its experience
int GetUseTP(const PlayerBase& card, const MyClubEXPIncreaseData& portion);
float GetNextExpRate(const PlayerBase& card, const MyClubEXPIncreaseData& portion);

Growth::GivenCard AsGivenCard(const PlayerBase& card);
Growth::TrainingYield CalcAddTrainingPoint(const PlayerList& cards, double trainerRate);
int64_t CalcAddSkillPoint(const PlayerList& cards);

StatUnit GetEnhanceStat(int cardKindTID, int level);
bool GetAttributeStat(int skillTID, StatUnit& stat);  // adds to it; false without such a skill

struct CardsOfClass {
    int cardClassTID = 0;
    PlayerList cards;
};
std::vector<Row<PlayerData>> GetUpgradeMakePlayers(const PlayerBase& card);
Shared<PlayerBase> GetUpgradablePlayer(const PlayerBase& card);
std::vector<Row<PlayerData>> GetDefaultStatePlayer(const PlayerBase& card);
Shared<PlayerBase> GetDefaultPlayer(const PlayerBase& card);  // the root of its tree
std::vector<CardsOfClass> GetUpgradeMakePlayerList(const PlayerBase& card);
int GetPromoteTypeTID(const PlayerBase& card);
// He on another of his cards, as an upgrade leaves him: the club still helps him, but its work on him is gone.
Shared<PlayerBase> AsUpgraded(const PlayerBase& card, int cardTID);
// Chance decides which details rise, so these two are only about right.
int OverallFullyTrained(const PlayerBase& card);
int TrainingsToNextOverall(const PlayerBase& card);
float WayToNextOverall(const PlayerBase& card);  // how much of it lies behind him: 0 to 1
int OverallUpgraded(const PlayerBase& card);     // at least; 0 for who can't be
// His upgrade is due, and whatever comes of it is better than he is with the work on him.
bool GainsByUpgrade(const PlayerBase& card);
}  // namespace MyClub::Utility
