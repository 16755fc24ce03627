#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/quickmatch/QuickMatchMode.h"
#include "foundation/tables/AlignedTable.h"

// What can be chosen for a quick match, and what is chosen at first.

struct QuickMatchDefaultOptionData {
    int mode = 0;
    int playTypeOptionTID = 0, weatherOptionTID = 0, timeOptionTID = 0;

    int matchType() const { return mode >= 0 && mode < +QuickMatch::Mode::Max ? mode : +QuickMatch::Mode::Max; }

    COLUMNS(mode, Skip(1), playTypeOptionTID, weatherOptionTID, timeOptionTID)
};

class QuickMatchDefaultOptionTBL : public KeyedTable<QuickMatchDefaultOptionTBL, QuickMatchDefaultOptionData,
                                                     &QuickMatchDefaultOptionData::matchType> {};

struct QuickMatchPlayTypeOptionData {
    int tID = 0;  // also that of its PlayTypeSetting
    int innings = 0;
    int playTypeString = 0, align = 0;

    PlayRuleType playRuleType() const { return PlayTypeSettingTBL::ConvertPlayType(innings); }

    COLUMNS(tID, innings, playTypeString, align)
};

class QuickMatchPlayTypeOptionTBL : public AlignedTable<QuickMatchPlayTypeOptionTBL, QuickMatchPlayTypeOptionData,
                                                        &QuickMatchPlayTypeOptionData::tID> {
public:
    static Row<Data> GetDataByPlayRuleType(PlayRuleType rule) {
        return First([=](auto& row) { return row.playRuleType() == rule; });
    }
};

// A weather or a time of day to choose.
struct QuickMatchSkyOptionData {
    int tID = 0;
    int settingTID = 0;  // 0 is drawn when the match starts
    int align = 0;

    COLUMNS(tID, settingTID, align)
};

template <class Self>
class QuickMatchSkyOptionTable : public AlignedTable<Self, QuickMatchSkyOptionData, &QuickMatchSkyOptionData::tID> {
public:
    static Row<QuickMatchSkyOptionData> GetDataBySettingTID(int settingTID) {
        return QuickMatchSkyOptionTable::First([=](auto& row) { return row.settingTID == settingTID; });
    }
    // That option, or else the one that is left to chance.
    static Row<QuickMatchSkyOptionData> GetDataOrRandom(int tID) {
        auto row = Self::GetData(tID);
        return row ? row : GetDataBySettingTID(0);
    }
};

class QuickMatchWeatherOptionTBL : public QuickMatchSkyOptionTable<QuickMatchWeatherOptionTBL> {
public:
    static Row<Data> GetRandom();  // a real weather
};

class QuickMatchTimeOptionTBL : public QuickMatchSkyOptionTable<QuickMatchTimeOptionTBL> {
public:
    static Row<Data> GetRandom();  // any but the last, which stands for chance
};

struct QuickMatchStadiumOptionData {
    int stadiumTID = 0;
    int teamGroupTID = 0;  // whose home it is
    int align = 0;

    COLUMNS(stadiumTID, teamGroupTID, align)
};

class QuickMatchStadiumOptionTBL : public AlignedTable<QuickMatchStadiumOptionTBL, QuickMatchStadiumOptionData,
                                                       &QuickMatchStadiumOptionData::stadiumTID, Repeats::Allowed> {};
