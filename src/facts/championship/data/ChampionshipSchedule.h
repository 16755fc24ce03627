#pragma once
#include <vector>

#include "facts/championship/data/ChampionshipTypes.h"
#include "runtime/object/Shared.h"

// The bracket of a championship. Rounds and matches count from 1; a side is known by its seed.
namespace Championship {
struct RoundMatch {
    bool isMatchEnd() const { return matchState == MatchState::End; }
    int loseSeedNo() const;  // 0 while nobody has won
    bool Has(int seedNo) const {
        return seedNo > 0 && (topSeedNo == seedNo || botSeedNo == seedNo);
    }  // 0: not known yet
    int Rival(int seedNo) const { return seedNo == topSeedNo ? botSeedNo : topSeedNo; }
    void ApplyResult(int winSeedNo, int topScore, int botScore);
    void ApplyDraw(DrawRecType drawType, int topRecord, int botRecord);

    int roundNo = 0, roundOf = 0;  // so many teams are in that round
    int matchNo = 0;
    int groupRoundOf = 0, groupNo = 0, groupMatchNo = 0;  // the same within its group, in a large bracket
    MatchState matchState{};
    int topSeedNo = 0, botSeedNo = 0;
    int topScore = 0, botScore = 0;
    int winSeedNo = 0;
    DrawRecType drawType{};
    int topRecord = 0, botRecord = 0;  // of what decided a drawn match
    bool isUserMatch = false;
};

struct Round {
    int Count() const { return int(matches.size()); }
    Shared<RoundMatch> Get(int index) const;
    Shared<RoundMatch> Find(int matchNo) const;
    Shared<RoundMatch> FindUserMatch(int userSeedNo) const;
    // Of a group; 0 is where the winners of the groups meet.
    std::vector<Shared<RoundMatch>> GetDivisionMatches(int divisionNo) const;
    void SortByMatchNo();
    void SortByUserMatch();  // the player's own comes first

    int roundNo = 0, roundOf = 0;
    std::vector<Shared<RoundMatch>> matches;
};

struct Schedule {
    int Count() const { return int(rounds.size()); }
    Shared<Round> Get(int index) const;
    Shared<Round> Find(int roundNo) const;
    Shared<RoundMatch> FindMatch(int roundNo, int matchNo) const;
    Shared<RoundMatch> FindUserMatch(int userSeedNo, int roundNo) const;
    void AddMatch(const RoundMatch& match);  // one that is there already takes its values
    void Sort();
    void Clear() { rounds.clear(); }

    std::vector<Shared<Round>> rounds;
};
}  // namespace Championship
