#include <filesystem>
#include <fstream>
#include <regex>

#include "account/UserInfo.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/AchievementTables.h"
#include "facts/missions/MissionTables.h"
#include "tests/protocol/Player.h"

// What the shipped tables promise, the game keeps.
struct Promises : WithPlayer {};

TEST_F(Promises, EveryDeedThatAMissionAsksForIsCountedSomewhere) {
    std::set<std::string> counted{"FinishMissions"};  // by the missions themselves
    const std::regex counting("[cC]ount\\([^;]*MissionType::(\\w+)");
    for (auto& entry : std::filesystem::recursive_directory_iterator("service")) {
        std::ifstream file(entry.path());
        std::smatch match;
        for (std::string line; entry.is_regular_file() && std::getline(file, line);)
            if (std::regex_search(line, match, counting)) counted.insert(match.str(1));
    }
    auto expectCounted = [&](MissionType deed, int mission) {
        EXPECT_TRUE(counted.contains(std::string(NameOf(deed)))) << NameOf(deed) << " of mission " << mission;
    };
    for (auto& mission : MissionRepeatTBL::GetDatas()) expectCounted(mission.missionType, mission.TID);
    for (auto& mission : MissionGrowTBL::GetDatas()) expectCounted(mission.type, mission.tID);
    for (auto& achievement : AchievementTBL::GetDatas()) expectCounted(achievement.type, achievement.TID);
}

TEST_F(Promises, ADeckSlotThatALevelOpensIsAnnouncedAtThatLevel) {
    constexpr int decks = 10010500, places = 100;
    for (auto& slot : TeamDeckSlotTBL::GetDatas())
        if (slot.levelUnlock) {
            EXPECT_TRUE(std::ranges::any_of(ContentsLevelingTBL::GetDatas(), [&](auto& part) {
                return part.contentsID / places == decks / places && part.unlockLevel == slot.unlockLevel;
            })) << slot.slotNum;
        }
}

TEST_F(Promises, WhatTheGuidePaysOpensWhereItLeadsNext) {
    auto& account = UserInfo::Inst().account;
    account.accountExp = 0;
    ContentsLock::Instance locks;
    locks.Reset();
    std::map<int, int> seasons;
    for (auto& season : MissionGrowGroupTBL::GetDatas()) seasons[season.orderBy] = season.tID;
    for (auto& [order, season] : seasons)
        for (auto& step : MissionGrowTBL::GetDatas()) {
            if (step.seasonTID != season) continue;
            EXPECT_FALSE(locks.IsLock(step.sceneType)) << "step " << step.tID << " at level " << account.accountLevel();
            account.accountExp += MissionGrowReward::GetData(step.rewardTID)->expValue;
        }
    account.Reset();
}
