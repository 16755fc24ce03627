#pragma once
#include "foundation/Singleton.h"
#include "lobby/account/Account.h"
#include "lobby/account/GameMoney.h"

// The player's own account, as the service tells it.
class UserInfo : public Singleton<UserInfo> {
public:
    void Initialize() { Reset(); }
    void Destroy() { Reset(); }
    void Reset();

    bool IsFreeNameChange() const { return nameChangeCount < 1; }
    void SetNameChangeCount(int count) { nameChangeCount = count; }

    User::Account account;
    GameMoney accountMoney;
    bool isCreate = false;  // from the making of the account until its first attendance popup is closed
    int nameChangeCount = 0;
    int emblemTID = 0;  // the one that is shown
};
