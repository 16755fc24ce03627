#pragma once
#include "cards/Roster.h"
#include "cards/items/ItemUnit.h"
#include "club/CardResults.h"
#include "club/season/MyClubBriefSeasonInfo.h"
#include "club/versus/MyClubBriefVersusInfo.h"
#include "club/versus/PlacementMatch.h"
#include "club/versus/UserLineupInfo.h"
#include "lobby/ranks/MainMenuRanker.h"

namespace MyClub {
ENUM(CreateState, NotCreate, NowCreate, WasCreated)
ENUM(LoadState, MyClubInfo, SeasonInfo, Complete)  // what is asked for next
ENUM(EquipType, None, Uniform, Patch)
ENUM(StaffKind, HeadCoach, Farm, Scouter, Trainer)

struct Staff {
    int uniqueID = 0;
    int expireTime = 0;  // seconds
};

// The club among all others, for the lobby. What is below 1 isn't there yet.
struct MainMenuInfo {
    int myActionRank = 0, myHighlightRank = 0, myOverall = 0;
    MainMenu::RankerEx rankers;  // the action ladder, the highlight ladder
};
}  // namespace MyClub

// The player's club.
class MyClubManager {
public:
    bool isCreate() const { return createState != MyClub::CreateState::NotCreate; }
    bool isLoadComplete() const { return loadState == MyClub::LoadState::Complete; }
    void SetTeamGroupTID(int groupTID);
    void SetPromotePlayer(Shared<PlayerBase> card) { promoteSelPlayer = std::move(card); }
    RosterType promoteSelRosterType() const;  // Max when none is chosen
    void RefreshCondition();  // a new day
    int mainRosterOverall() const;
    void TeamOnEquip(MyClub::EquipType type, int itemUID) {
        (type == MyClub::EquipType::Patch ? patchUID : uniformUID) = itemUID;
    }
    void TeamUnEquip(MyClub::EquipType type) { TeamOnEquip(type, 0); }
    void ApplyStaff(MyClub::StaffKind kind, int uniqueID, int expireTime) { staff[kind] = {uniqueID, expireTime}; }
    void ApplyTeamHeadCoachRecruitOption(int recruitType, int step) { headCoachRecruit[recruitType] = step; }

    int teamGroupTID = 0, teamTID = 0;
    MyClub::CreateState createState = MyClub::CreateState::NotCreate;
    MyClub::LoadState loadState = MyClub::LoadState::MyClubInfo;
    Shared<Roster> roster = MakeShared<Roster>();
    Shared<PlayerBase> promoteSelPlayer;  // whom training shows first
    Net::MyClubBriefSeasonInfo briefSeasonInfo;
    MyClub::MainMenuInfo mainMenuInfo;
    MyClub::Versus versus;
    Net::MyClubBriefVersusInfo briefVersusInfo;
    MyClub::PlacementMatch placementMatchRec;
    ItemUnits itemUnits;  // that the latest simulated match on a ladder brought
    MyClub::VersusTopRank versusHomerunTopRank, versusPitcherWinTopRank;
    // What was asked for last, for the boxes that show it.
    MyClub::CardResults cardResults;
    MyClub::VersusTopRank viewedTopRank;
    MyClub::VersusUserRank viewedUserRank;
    Net::UserLineupInfo viewedLineup;
    std::array<MyClub::DetailMyClubRecord, 2> lstMyClubRec;  // of one card, on both ladders

    int patchUID = 0, uniformUID = 0;  // items that the team wears
    std::map<MyClub::StaffKind, MyClub::Staff> staff;
    std::map<int, int> headCoachRecruit;  // steps by type
    std::vector<int> auctionInterests;    // cards he looks for
};
