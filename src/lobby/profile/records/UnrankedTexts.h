#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "texts/Profile.h"

// Why an account has no rank on a ladder, by whose it is and whether it has a club.
struct UnrankedTexts {
    int For(const DashBoardManager::Account& account) const {
        if (account.isMine()) return account.isMyClubCreate ? myClub : myNoClub;
        return account.isMyClubCreate ? club : noClub;
    }

    int myNoClub, myClub, noClub, club;
};

constexpr UnrankedTexts unrankedInAction{Texts::actionNeedsClub, Texts::noActionMatchThisSeason, Texts::noClubYet,
                                         Texts::hisNoMatchThisSeason};
constexpr UnrankedTexts unrankedInHighlight{Texts::highlightNeedsClub, Texts::noHighlightMatchThisSeason,
                                            Texts::noHighlightClubYet, Texts::hisNoHighlightMatch};
