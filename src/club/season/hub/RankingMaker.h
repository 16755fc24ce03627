#pragma once

// Numbers values that come best first, equals alike: 1, 1, 3. One for each list.
class RankingMaker {
public:
    // Who has nothing to show gets 0, and doesn't count.
    int GetRanking(float value) {
        if (value <= 0) return 0;
        ++count;
        if (value != curValue) curRank = count;
        curValue = value;
        return curRank;
    }

private:
    float curValue = 0;
    int curRank = 0, count = 0;
};
