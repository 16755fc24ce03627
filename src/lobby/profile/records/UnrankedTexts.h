#pragma once
#include "facts/lobby/DashBoardManager.h"

// Why an account has no rank on a ladder, by whose it is and whether it has a club.
struct UnrankedTexts {
    int For(const DashBoardManager::Account& account) const {
        if (account.isMine()) return account.isMyClubCreate ? myClub : myNoClub;
        return account.isMyClubCreate ? club : noClub;
    }

    int myNoClub, myClub, noClub, club;
};

constexpr UnrankedTexts unrankedInAction{929171, 929172, 929187, 929192};
constexpr UnrankedTexts unrankedInHighlight{929231, 929233, 929232, 929234};
