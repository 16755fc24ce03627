#pragma once
#include <map>
#include <string>
#include <vector>

// The hall of fame: who is the best at what, and how far the player is from him.
struct Hof {
    enum class RecordType { None, PrevSeason, Total };

    struct Item {
        int accountID = 0;  // 0: nobody yet
        int64_t accountExp = 0;
        int emblemTID = 0;
        int record = 0;
        std::string accountName;
        int myTotalRecord = 0, mySeasonRecord = 0;
    };

    std::map<int, Item> items;             // by MissionHofTBL
    std::vector<int> loadedSubCategories;  // that are still to be asked for
    RecordType recordType = RecordType::None;
    bool isLoadedMyInfo = false;
};
