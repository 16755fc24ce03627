#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

struct SeasonSettingDifficult {
    NESTED_ENUM(Terms, Always, Played, Won)

    int level = 0;
    std::string levelName;
    int descStringID = 0;
    int gameCount = 0;  // before the post-season; 0: there is only that
    std::string gameCountString;
    std::string lineup;  // the files of the level's computer teams, and of their training; "0" is none
    std::string training;
    int aiLevel = 0;
    int openTerms = 0;  // the level that opens it, by being played or won so often
    Terms openTermsType{};
    int openTermsValue = 0;
    std::string iconRescName;  // in the atlas SeasonLevelIcon
    bool isHasPostSeason = false, isGameReward = false;

    COLUMNS(level, levelName, descStringID, gameCount, gameCountString, lineup, Skip(1), training, aiLevel, openTerms,
            openTermsType, openTermsValue, Skip(2), iconRescName, isHasPostSeason, isGameReward)
};

// The levels of a season, in their order.
class SeasonSettingDifficultTBL
    : public KeyedTable<SeasonSettingDifficultTBL, SeasonSettingDifficult, &SeasonSettingDifficult::level> {
public:
    static bool HasPennantRace(int level) {
        auto row = GetData(level);
        return !row || row->gameCount > 0;
    }
};
