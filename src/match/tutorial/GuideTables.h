/*
 * Describes the rows of the guide's two tables and how they are found. Lesson steps are grouped by
 * their group number and ordered inside it; pages of text are keyed by their step. The lookups
 * hand out pointers and row lists, and null or an empty list when nothing fits.
 */
#pragma once
#include <vector>

#include "foundation/tables/Table.h"
#include "match/data/GameStateType.h"

// A step of a lesson.
struct MatchTutorialData {
    int tID = 0;
    int group = 0;
    int order = 0;  // from 1
    int gameStateType = 0;
    int playType = 0;
    int inPlayType = 0;

    bool isAttack() const { return playType < 1; }
    bool isInPlay() const { return inPlayType > 0; }

    COLUMNS(tID, group, order, gameStateType, playType, inPlayType, Skip(1))
};

class MatchTutorialTBL : public GroupTable<MatchTutorialTBL, MatchTutorialData, &MatchTutorialData::group> {
public:
    using GroupTable::GetDatas;
    static RowList<MatchTutorialData> GetDatas(Match::GameStateType state);  // the group that begins in it
    static const MatchTutorialData* GetData(int group, int order);
    static int groupCount();
};

// The texts of a page of the guide.
struct TutorialGuidStringData {
    int step = 0;
    std::vector<int> strings;

    // The row gives its own length: cells 3, 2, 501, 502 make step 3 with the strings 501 and 502.
    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        int count = 0;
        cells.Read(step, count);
        // A negative count is taken as 0, as resize would turn it into a huge size.
        strings.resize(size_t(std::max(count, 0)));
        for (int& stringID : strings) cells.Read(stringID);
    }
};

class TutorialGuidStringTBL
    : public KeyedTable<TutorialGuidStringTBL, TutorialGuidStringData, &TutorialGuidStringData::step> {
public:
    TutorialGuidStringTBL() : KeyedTable("TutorialGuideString") {}
};
