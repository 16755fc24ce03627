#pragma once
#include <map>

// How the player has fared at each level of the season, and what that has opened.
class SeasonLevels {
public:
    struct Data {
        int winCount = 0, playCount = 0;
        bool isFirstWin = false;  // it has been won, and that was paid
    };

    void Add(int level, Data data) { dicDatas.emplace(level, data); }  // the first one stays
    void Clear() { dicDatas.clear(); }
    Data GetData(int level) const { return dicDatas.contains(level) ? dicDatas.at(level) : Data(); }
    bool IsOpen(int level) const;
    int seasons() const;  // that he has played to their end

private:
    std::map<int, Data> dicDatas;
};
