#pragma once
#include "cards/Roster.h"
#include "cards/items/ItemUnit.h"
#include "facts/club/equipment/EquipType.h"
#include "facts/club/staff/StaffKind.h"
#include "facts/ladder/BriefLadderInfo.h"
#include "facts/ladder/PlacementMatch.h"
#include "facts/lobby/MainMenuRanker.h"
#include "facts/market/auction/AuctionManager.h"
#include "facts/market/scout/RecruitFAData.h"
#include "facts/season/MyClubBriefSeasonInfo.h"
#include "runtime/object/Signal.h"

namespace MyClub {
ENUM(CreateState, NotCreate, NowCreate, WasCreated)
ENUM(LoadState, MyClubInfo, SeasonInfo, Complete)  // what is asked for next

class TeamOption;
class TeamStaff;

// The club among all others, for the lobby. What is below 1 isn't there yet.
struct MainMenuInfo {
    int myActionRank = 0, myHighlightRank = 0;
    MainMenu::RankerEx rankers;  // the action ladder, the highlight ladder
};
}  // namespace MyClub

// The player's club.
class MyClubManager {
public:
    static inline Signal changed;       // the club, but for its cards
    static inline Signal cardsChanged;  // which he has, and where they play
    static inline Signal cardsArrived;  // new ones, into his inventory
    static inline Signal cardsGrown;    // how good they are, how they feel today, and which are locked

    MyClubManager();

    bool isCreate() const { return createState != MyClub::CreateState::NotCreate; }
    bool isLoadComplete() const { return loadState == MyClub::LoadState::Complete; }
    void SetTeamGroupTID(int groupTID);
    void RefreshCondition();  // a new day
    int mainRosterOverall() const;
    Shared<Roster> CopyOfRoster() const;  // with all that the club has made of its cards, for another mode

    // Before and after the lineup or the farm changes: what coach, equipment and staff add follows the slots.
    void ResetBuffs();
    void ReSettingBuffs();
    // Bonuses go by themselves when the time is up.
    void ApplyTeamHeadCoach(int kindTID, int expireSeconds);
    void ClearTeamHeadCoach();
    void ApplyTeamHeadCoachRecruitOption(int costTID);      // that price was paid
    void TeamOnEquip(MyClub::EquipType type, int itemUID);  // in place of what is worn
    void TeamUnEquip(MyClub::EquipType type);
    void ApplyStaff(MyClub::StaffKind kind, int staffTID, int expireSeconds);
    void ClearFarmCoach();
    void ClearScouter();
    void ClearTrainer();
    bool isFarmBuff() const;
    bool isScouterBuff() const;
    bool isTrainerBuff() const;
    double farmRate() const;
    double scouterRate() const;
    double trainerRate() const;

    int teamGroupTID = 0, teamTID = 0;
    MyClub::CreateState createState = MyClub::CreateState::NotCreate;
    MyClub::LoadState loadState = MyClub::LoadState::MyClubInfo;
    Shared<Roster> roster = MakeShared<Roster>();
    Net::MyClubBriefSeasonInfo briefSeasonInfo;
    MyClub::MainMenuInfo mainMenuInfo;
    MyClub::Ladders ladders;
    Net::BriefLadderInfo briefLadderInfo;
    MyClub::PlacementMatch placementMatchRec;
    MyClub::LadderNearRecord ladderNearRecord;

    Shared<MyClub::TeamOption> teamOption;
    Shared<MyClub::TeamStaff> teamStaff;
    MyClub::AuctionManager auctionMgr;
    MyClub::RecruitFAData faData;
};
