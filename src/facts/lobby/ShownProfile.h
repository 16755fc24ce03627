#pragma once
#include "account/Union.h"
#include "facts/lobby/DashBoardManager.h"

// What the box of a profile shows. The dashboard takes its copies from here.
struct ShownProfile {
    using Account = DashBoardManager::Account;
    using Season = DashBoardManager::Season;
    struct League {
        int teamTID = 0, overall = 0;
        int leagueSeries = 0;  // below 1 there is no team
        int leagueLevel = 0, rank = 0;
        int win = 0, lose = 0, draw = 0;
    };
    template <class T>
    using ByOpponent = std::array<T, DashBoardManager::quickMatchKinds>;

    bool isMine() const { return account.isMine(); }
    // Forgets what was played; who it is stays.
    void Reset() { *this = {.tab = tab, .account = account, .union_ = union_}; }

    int tab = 0;
    Account account;
    User::Union union_;
    int myClubTeamTID = 0;  // 0 is no club
    MyClub::Ladders ladders;
    Season season;
    League league;
    User::Record myClubRecord, leagueRecord;
    ByOpponent<User::Record> quickMatchRecord;
    ByOpponent<QuickMatch::Record> quickMatchWLD;
};
