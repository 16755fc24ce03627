#pragma once
#include "cards/Roster.h"
#include "club/season/MyClubBriefSeasonInfo.h"
#include "club/versus/MyClubBriefVersusInfo.h"
#include "club/versus/PlacementMatch.h"
#include "club/versus/UserLineupInfo.h"

namespace MyClub {
ENUM(CreateState, NotCreate, NowCreate, WasCreated)
ENUM(LoadState, MyClubInfo, SeasonInfo, Complete)  // what is asked for next

struct Staff {
    int uniqueID = 0;
    int expireTime = 0;  // seconds
};
}  // namespace MyClub

// The player's club.
class MyClubManager {
public:
    bool isCreate() const { return createState != MyClub::CreateState::NotCreate; }
    void SetTeamGroupTID(int groupTID);
    void RefreshCondition();  // a new day
    int mainRosterOverall() const;

    int teamGroupTID = 0, teamTID = 0;
    MyClub::CreateState createState = MyClub::CreateState::NotCreate;
    MyClub::LoadState loadState = MyClub::LoadState::MyClubInfo;
    Shared<Roster> roster = MakeShared<Roster>();
    Net::MyClubBriefSeasonInfo briefSeasonInfo;
    MyClub::Versus versus;
    Net::MyClubBriefVersusInfo briefVersusInfo;
    MyClub::PlacementMatch placementMatchRec;
    MyClub::VersusTopRank versusHomerunTopRank, versusPitcherWinTopRank;
    Net::UserLineupInfo viewedLineup;                           // of another club, asked for last
    std::vector<MyClub::DetailMyClubRecord> viewedCardRecords;  // of the card asked for last
    int patchUID = 0, uniformUID = 0;                           // items that the team wears
    std::map<int, MyClub::Staff> staff;                         // by kind: the head coach is 0
    std::map<int, int> headCoachRecruit;                        // steps by type
    std::map<int, int> teamDecks;                               // by open slot
    std::vector<int> auctionInterests;                          // cards he looks for
};
