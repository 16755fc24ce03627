#include "facts/season/schedule/GameLengthRules.h"

#include "facts/season/tables/SeasonPostSeasonTBL.h"

Row<PlayTypeSettingData> MyClub::Season::LengthOfGame(int level, SeriesType stage, int round) {
    auto game = SeasonPostSeasonScheduleTBL::GetScheduleData(level, stage, round);
    return game ? PlayTypeSettingTBL::GetData(game->playTypeTID) : PlayTypeSettingTBL::GetData(PlayRuleType::Inning9);
}
