#pragma once
#include "account/Account.h"
#include "account/UserRecord.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/ladder/Ladders.h"
#include "facts/quickmatch/QuickMatchRecord.h"
#include "runtime/base/Dates.h"
#include "runtime/object/Signal.h"

// The account that the dashboard and its profile show: the player's own or another one's, as the last answers told it.
class DashBoardManager {
public:
    static inline Signal changed;  // and what the player himself has learned

    struct Account : User::Account {
        bool isMine() const;

        int division = 0;
        int emblemTID = 0, skinTID = 0;
        int achievementCompleteCount = 0;
        bool isMyClubCreate = false, isLeagueCreate = false;
        int myClubOverall = 0;
    };
    struct Season {
        int seasonSeries = 0, seasonLevel = 0;
        int rank = 0;
        bool isPostSeason = false;
        int win = 0, lose = 0, draw = 0, roundNumber = 0;
    };
    // The last official championship.
    struct ChampionShipInfo {
        bool isEnd() const { return champState > +Championship::ChampState::Tournament; }
        bool isPreliminary() const {
            return !isPreliminarySkipped && champState < +Championship::ChampState::Tournament;
        }
        bool isPlaying() const { return tournamentRound == championshipRound; }
        bool isNextRound() const { return championshipRound < tournamentRound; }

        int officialIndex = 0;
        std::string champName;
        int champState = 0;
        DateTime champStartDate, champEndDate;
        int entryTID = 0, joinUserCount = 0;
        bool isPreliminarySkipped = false;
        int preliminaryRank = 0, preliminaryRankPoint = 0, preliminaryPlayCount = 0;
        int tournamentRound = 0, championshipRound = 0;
    };
    static constexpr size_t quickMatchKinds = 3;  // against the computer, anybody, a friend

    void FollowOwnAccount();  // its name and looks as they are now, while it is shown

    // Closed for everybody, or a part of the club that the player doesn't have yet.
    bool IsLocked(int contentsID) const;

    Account account;
    MyClub::Ladders ladders;
    ChampionShipInfo championShipInfo;
    int myClubTeamTID = 0;
    Season season;
    std::array<QuickMatch::Record, quickMatchKinds> quickMatchWLD;
    std::array<User::Record, quickMatchKinds> quickMatchRecord;
    User::Record myClubRecord;

    bool wasOpen = false;  // since the game started
};
